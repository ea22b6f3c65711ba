/*
 * Describes a human-bodied boss whose head and armour are built from parts. AddParts first passes
 * the builder to AddCrucible with the head already chosen; AddShields then picks the hips and each
 * thigh itself and calls AddShield for every plate. AddShield chooses no bone, so it draws on
 * whichever one its caller picked last. Ladle is given to the weapon as a method, and the static
 * Copper is shared by the fittings and, in an altered copy, the shields.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Smelter: a founder with a crucible for a head and a skirt of heat shields, and a long ladle of molten iron.</summary>
internal sealed class SmelterDesign() : BossDesign(2400301)
{
    private static readonly Surface Copper = Fabric.Steel(0x784228, 0.6f);

    public override BodyRecipe Body =>
        new()
        {
            Size = 1.32f,
            Shape = ShapeValues.Build(0.6f, 0),
            Chest = 14030,
            Legs = 19017,
            Female = true,
            Hair = 0,
        };

    /// <summary>
    /// The 0.4 is also the GripOffset of the first pose. It is positive, so the second hand goes
    /// further up the shaft, towards the bowl.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.Spear, Ladle, new(0, 1.5f, 0)) { SecondGrip = new(0, 0.4f, 0) };

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                HipOffset = new(0, -0.05f, 0),
                Hips = new(32, 0),
                Chest = new(36, 6),
                RightHand = Hand.At(0.24f, -0.38f, 0.04f),
                RightBlade = new(-25, 32),
                Grip = 1,
                GripOffset = 0.4f,
            },
            BossStyle.Upright with
            {
                Chest = new(0, -10, -8),
                RightHand = Hand.At(0.26f, 0.36f, 0.1f, 20),
                RightBlade = new(-70, 35),
                LeftHand = Hand.At(-0.5f, -0.2f, 0.1f, 20),
            }
        )
        {
            Combo = [Sweep, Backhand, Thrust],
            Heavy = Smash,
            Charge = Scoop,
            Shots = [BossShotPose.Slash, BossShotPose.Spin, BossShotPose.Throw],
            Entrance = BossEntrance.Turn,
            Death = BossDeath.Kneel,
            StrikeTime = 1,
            Rhythm = new(Combo: 0.8f) { Pauses = [BossRhythm.AtOnce, BossRhythm.AtOnce] },
        };

    public override void Dress(ClothingBuilder clothes) => Skirt(clothes, Fabric.Leather(0x3A2A20, 0.8f), 0.72f, 0.09f, ragged: 0.08f);

    public override void AddParts(PartBuilder parts)
    {
        AddCrucible(parts.On(Humanoid.Head));
        // The copy changes only the shields; the crucible's ring and lugs keep the plain Copper.
        AddShields(parts, Copper with { Roughness = 0.75f, Grain = Grain.Leather });
    }

    /// <summary>A crucible in place of a head: wide at the top, full to the brim and running over, with one round spyhole.</summary>
    private static void AddCrucible(PartBuilder parts)
    {
        // The profile climbs the outer wall to the rim at 0.44, then steps back inside to 0.42.
        // Ring 7 is the last band, the flat disc from radius 0.22 to 0, so only the surface of the
        // melt burns. Adding or removing a point shifts that number.
        parts
            .Lathe(
                Iron,
                new(0, -0.13f, 0),
                Vector3.UnitY,
                [(0, 0), (0, 0.13f), (0.05f, 0.18f), (0.36f, 0.235f), (0.38f, 0.27f), (0.44f, 0.27f), (0.44f, 0.225f), (0.42f, 0.22f), (0.42f, 0)],
                14,
                static ring => ring >= 7 ? Fire : Iron
            )
            .Ring(Copper, new(0, -0.01f, 0), Vector3.UnitY, 0.2f, 0.018f);
        foreach (var x in PartBuilder.Sides)
            parts.Tube(Copper, new(0.2f * x, 0.17f, 0), new(0.32f * x, 0.17f, 0), 0.05f, 8);
        parts.Tube(Fire, new(0, 0.1f, 0.17f), new(0, 0.1f, 0.235f), 0.066f, 10).Ring(Brass, new(0, 0.1f, 0.235f), Vector3.UnitZ, 0.078f, 0.02f);
        // Each pair is a direction in degrees and the length of one run-off, in two groups on
        // opposite sides.
        foreach (var (turn, length) in (ReadOnlySpan<(float, float)>)[(28, 0.2f), (52, 0.1f), (-128, 0.26f), (-152, 0.14f)])
        {
            var outward = Angles.Direction(turn);
            // The 0.27 is the radius of the crucible's rim. Every stream starts inside it at 0.2,
            // crosses the lip and falls, drawing in by a tenth of its length: the first, 0.2 long,
            // ends at radius 0.25 and height 0.1.
            var lip = outward * 0.27f + new Vector3(0, 0.3f, 0);
            parts.Pipe(Fire, 0.018f, outward * 0.2f + new Vector3(0, 0.3f, 0), lip, lip - new Vector3(0, length, 0) - outward * length * 0.1f);
        }
    }

    /// <summary>Heat shields that hang from her belt and, further down, swing with her legs.</summary>
    private static void AddShields(PartBuilder parts, Surface metal)
    {
        const int AtBelt = 9;
        parts.On(Humanoid.Hips).Ring(Iron, new(0, 0.09f, 0.01f), Vector3.UnitY, 0.2f, 0.028f);
        // Nine shields stand 40 degrees apart, the odd ones 12 percent darker.
        for (var i = 0; i < AtBelt; i++)
            AddShield(parts, metal.Tone(1 - i % 2 * 0.12f), i * 360f / AtBelt, new(0.26f, -0.1f), new(0.17f, 0.38f), -24);
        foreach (var side in PartBuilder.Sides)
        {
            // The choice stays in the builder for the five calls below. Here y runs down the leg,
            // so height and tilt are positive, unlike at the belt. Multiplying the angle by the
            // side mirrors the set: -4, 39, 82, 125 and 168 degrees on one leg, the opposite on
            // the other.
            parts.On(Humanoid.RightUpLeg, side);
            for (var i = 0; i < 5; i++)
                AddShield(parts, metal.Tone(0.72f + i % 2 * 0.12f), side * (i * 43 - 4), new(0.27f, 0.38f + i % 2 * 0.03f), new(0.19f, 0.5f), 15);
        }
    }

    /// <summary>One shield with a glowing lower edge.</summary>
    /// <param name="at">How far out and how high its middle is.</param>
    /// <param name="size">Its width and height.</param>
    /// <param name="tilt">How far its lower end stands out, in degrees; below 0 where y points up.</param>
    private static void AddShield(PartBuilder parts, Surface metal, float turn, Vector2 at, Vector2 size, float tilt)
    {
        // The right-hand rotation applies first: the plate tilts about its own width and is then
        // turned to face outward. Swapped, plates at the sides would lean sideways.
        var facing = Angles.Rotation(turn) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(tilt));
        var middle = Angles.Direction(turn) * at.X + Vector3.UnitY * at.Y;
        // The sign of the tilt says which way is down, so the lower end swings outward in both
        // cases: -24 degrees at height 0.38 moves it out by about 0.08, 15 degrees at 0.5 by about
        // 0.06. Tilt must not be 0, because Sign then gives 0 and both strips land on the middle.
        var down = Vector3.Transform(Vector3.UnitY * (MathF.Sign(tilt) * size.Y / 2), facing);
        parts
            .Box(metal, middle, new(size.X, size.Y, 0.022f), 0.008f, facing)
            .Box(Iron, middle - down * 0.86f, new(size.X * 0.7f, 0.03f, 0.034f), 0.006f, facing)
            .Box(Fire, middle + down, new(size.X * 0.96f, 0.014f, 0.026f), 0.004f, facing);
    }

    private static void Ladle(PartBuilder parts)
    {
        parts.Tube(Iron, new(0, -0.6f, 0), new(0, 1.22f, 0), 0.02f).Ring(Brass, new(0, -0.66f, 0), Vector3.UnitX, 0.06f, 0.014f);
        // The bowl lies on its side with its mouth towards +Z. Its wall is about 0.18 from the
        // centre where the shaft meets it, so the shaft's end at 1.22 reaches just inside. Rings
        // from 4 on are the inner lip and the melt.
        parts
            .Lathe(
                Iron,
                new(0, 1.38f, -0.16f),
                Vector3.UnitZ,
                [(0, 0), (0.02f, 0.11f), (0.12f, 0.18f), (0.3f, 0.2f), (0.3f, 0.17f), (0.27f, 0.165f), (0.27f, 0)],
                14,
                ring => ring >= 4 ? Fire : Iron
            )
            .Ring(Fire, new(0, 1.38f, 0), Vector3.UnitZ, 0.185f, 0.014f);
        parts.Spike(Fire, new(0, 1.54f, 0.13f), new(0, 1.68f, 0.24f), 0.04f);
    }
}
