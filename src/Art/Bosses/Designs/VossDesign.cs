/*
 * Describes a human-bodied boss who fights with a gun, and gives a separate Aim pose besides the
 * two stances. AddParts dresses the head with a cap, peak, badge and one dark patch, then moves to
 * the spine for the shoulder boards and a small pennant on a pole. Revolver is passed to the
 * weapon as a method and draws from the grip, with the barrel pointing along +Z.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>Sergeant Voss: an upright officer in a peaked cap and caped greatcoat, with a long revolver.</summary>
internal sealed class VossDesign() : BossDesign(2400501)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.14f,
            Shape = ShapeValues.Build(0.5f, 0),
            Chest = 14017,
            Legs = 19017,
            Head = 206,
            Hair = 102,
            HairColour = LookColours.Hair[22],
            Skin = LookColours.Skin[18],
            Cloak = 15005,
        };

    /// <summary>
    /// The point matches the muzzle: Revolver ends its barrel at z = 0.48, at a height of 0.078.
    /// Move the two together.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.Gun, Revolver, new(0, 0.07f, 0.48f));

    /// <summary>
    /// The left hand has the same place in both stances, so it stays behind the back when he
    /// changes between them.
    /// </summary>
    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                Hips = new(-16, 0),
                Chest = new(-20, -3),
                RightHand = Hand.At(0.24f, -0.04f, 0.22f, 5),
                RightBlade = new(0, 70),
                LeftHand = Hand.At(-0.16f, -0.42f, -0.14f, 45),
            },
            BossStyle.Upright with
            {
                Chest = new(-10, -6),
                RightHand = Hand.At(0.24f, 0.52f, 0.06f),
                RightBlade = new(0, 80),
                LeftHand = Hand.At(-0.16f, -0.42f, -0.14f, 45),
            }
        )
        {
            Combo = [Haymaker, Boot],
            Heavy = Boot,
            Charge = Jab,
            Shots = [BossShotPose.Fire, BossShotPose.Fire, BossShotPose.Throw],
            Entrance = BossEntrance.March,
            Death = BossDeath.Topple,
            StrikeTime = 0.85f,
            Rhythm = new(Quick: 0.5f),
            Aim = BossStyle.Upright with
            {
                Hips = new(-40, 0),
                Chest = new(-55, 0),
                RightFoot = new(0.1f, 0.2f, -10),
                LeftFoot = new(-0.14f, -0.2f, -60),
                RightHand = Hand.At(0.1f, 0, 0.64f),
                RightBlade = new(0, -3),
                LeftHand = Hand.At(-0.2f, -0.42f, -0.1f, 45),
            },
        };

    public override void AddParts(PartBuilder parts)
    {
        var cloth = Fabric.Cloth(0x1E2430);
        // The axis leans back, which tips the whole cap. Ring 1 is the band between the second and
        // third points, the nearly straight strip above the brow, and it alone is red.
        parts
            .On(Humanoid.Head)
            .Lathe(
                cloth,
                new(0, 0.15f, 0),
                new(0, 1, -0.2f),
                [(0, 0), (0, 0.098f), (0.045f, 0.1f), (0.09f, 0.16f), (0.105f, 0.155f), (0.115f, 0)],
                16,
                ring => ring == 1 ? Red : cloth
            );
        // A positive turn about X lowers the front edge, here by about 20 degrees. The last ball
        // has no mirrored twin, so it covers one side only.
        parts
            .Box(Black, new(0, 0.155f, 0.12f), new(0.15f, 0.012f, 0.09f), 0.005f, Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.35f))
            .Ball(Brass, new(0, 0.23f, 0.112f), 0.024f)
            .Ball(Black, new(0.032f, 0.1f, 0.078f), 0.022f);
        // This leaves the spine chosen, and the pole and pennant below rely on that.
        foreach (var x in PartBuilder.Sides)
            parts.On(Humanoid.Spine1).Box(Brass, new(0.22f * x, 0.215f, 0), new(0.17f, 0.025f, 0.13f));
        // The pennant's upright edge is placed at x = -0.22 and z = -0.25 because the bent pole
        // passes there at height 0.86, the middle of that edge. Reshaping the pole means moving
        // the pennant.
        parts
            .Pipe(Black, 0.007f, new(-0.12f, 0, -0.18f), new(-0.15f, 0.6f, -0.2f), new(-0.24f, 0.95f, -0.26f))
            .Plate(Red, 0.008f, [(0, 0.78f), (-0.26f, 0.86f), (0, 0.94f)], new(-0.22f, 0, -0.25f), 90);
    }

    private static void Revolver(PartBuilder parts)
    {
        // The six-sided drum has a radius of 0.04, so it bulges past the frame, which is only
        // 0.017 to each side.
        parts
            .Box(Wood, new(0, -0.01f, -0.01f), new(0.032f, 0.12f, 0.045f))
            .Box(Steel, new(0, 0.062f, 0.03f), new(0.034f, 0.06f, 0.14f))
            .Tube(Brass, new(0, 0.062f, 0.02f), new(0, 0.062f, 0.1f), 0.04f, 6);
        parts
            .Tube(Steel, new(0, 0.078f, 0.1f), new(0, 0.078f, 0.48f), 0.017f)
            .Tube(Iron, new(0, 0.042f, 0.1f), new(0, 0.042f, 0.36f), 0.02f)
            .Box(Brass, new(0, 0.104f, 0.46f), new(0.008f, 0.025f, 0.025f), 0.002f);
    }
}
