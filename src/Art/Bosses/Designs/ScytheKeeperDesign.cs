/*
 * Describes a human-bodied boss whose hood point, eyes and wings are added to the body as loose
 * parts. AddParts builds both wings in one loop by multiplying each x by the side, and switches
 * bones within that loop, so the order of its statements decides what moves with the head and what
 * with the spine. Scythe is handed to the weapon as a method and draws in the weapon's own space.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The second Keeper: a hooded reaper with wings of broken lens glass and a scythe.</summary>
internal sealed class ScytheKeeperDesign() : BossDesign(2401502)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.42f,
            Shape = ShapeValues.Build(0.2f, -0.8f),
            Chest = 14031,
            Legs = 19031,
            Hair = 0,
            Helmet = 12039,
        };

    /// <summary>
    /// The second grip matches the GripOffset of -0.3 in the first pose; change the two together.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.GreatAxe, Scythe, new(0, 1.3f, 0.3f)) { SecondGrip = new(0, -0.3f, 0) };

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                Chest = new(18, 20),
                RightHand = Hand.At(0.22f, -0.2f, 0.26f, 10),
                RightBlade = new(55, 55),
                Grip = 1,
                GripOffset = -0.3f,
            },
            BossStyle.Upright with
            {
                Chest = new(0, -12),
                RightHand = Hand.At(0.5f, 0.16f, 0.14f, 10),
                RightBlade = new(50, 60),
                LeftHand = Hand.At(-0.56f, -0.1f, 0.1f, 10),
            }
        )
        {
            // A with expression makes a changed copy, so the combo and the charge still use the
            // plain Sweep. Pauses holds two entries for three strikes, one for each gap.
            Combo = [Sweep, Backhand, Scoop],
            Heavy = Sweep with { Power = 1.7f, Step = 0.7f },
            Charge = Sweep,
            Shots = [BossShotPose.Slash, BossShotPose.Spin, BossShotPose.Summon],
            Entrance = BossEntrance.Drop,
            Death = BossDeath.FallForward,
            StrikeTime = 0.9f,
            Rhythm = new() { Pauses = [BossRhythm.Late, BossRhythm.AtOnce] },
        };

    public override void Dress(ClothingBuilder clothes) => Skirt(clothes, Fabric.Cloth(0x1A1630), 0.95f, 0.1f, 180, 0.3f);

    public override void AddParts(PartBuilder parts)
    {
        var glass = Fabric.Glass(0x5A48A0) with { Glow = 0.2f };
        parts.On(Humanoid.Head).Spike(Fabric.Cloth(0x141418), new(0, 0.13f, -0.06f), new(0, 0.1f, -0.34f), 0.1f, 10);
        foreach (var x in PartBuilder.Sides)
        {
            parts.On(Humanoid.Head).Ball(Lightning, new(0.035f * x, 0.11f, 0.12f), 0.016f);
            // The panes below hang on this bone too, since no later On replaces it within the
            // pass.
            parts.On(Humanoid.Spine1).Pipe(Iron, 0.022f, new(0.05f * x, 0.1f, -0.14f), new(0.36f * x, 0.52f, -0.26f), new(0.88f * x, 0.62f, -0.26f));
            for (var i = 0; i < 5; i++)
            {
                // The top edges follow the iron spar, which is steep up to x = 0.36 and nearly
                // flat beyond. At 0.26 it is about 0.38 high, hence the special first pane; at 0.4
                // it is about 0.53, which the formula gives for i = 1.
                var (from, top) = (0.26f + i * 0.14f, i == 0 ? 0.38f : 0.5f + i * 0.03f);
                parts.Plate(
                    glass,
                    0.014f,
                    [((from - 0.07f) * x, top), ((from + 0.06f) * x, top), ((from + i * 0.05f) * x, top - 0.42f - i * 0.07f)],
                    new(0, 0, -0.26f),
                    90,
                    Lightning
                );
            }
        }
    }

    private static void Scythe(PartBuilder parts)
    {
        parts.Pipe(Black, 0.02f, new(0, -0.65f, 0), new(0, 0.6f, -0.03f), new(0, 1.34f, 0));
        // The blade crosses the shaft between 1.18 and 1.38, so the shaft's end at 1.34 is hidden
        // within it.
        parts.Plate(
            Steel,
            0.018f,
            [(-0.1f, 1.3f), (0, 1.18f), (0.34f, 1.2f), (0.62f, 1.08f), (0.84f, 0.84f), (0.7f, 1.18f), (0.38f, 1.36f), (0, 1.38f)],
            rim: Lightning
        );
    }
}
