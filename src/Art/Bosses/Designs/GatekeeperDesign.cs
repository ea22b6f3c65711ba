/*
 * Describes a robot boss built as a gatehouse, with the key in one hand and the gate in the other.
 * Robot gives the chassis and leaves the head out, and AddParts fills that gap with a wedge and
 * lit slits after it has put two turrets on the chest. Weapon passes on the builders Key and
 * Portcullis, which work in the space of the held item and select no bone. Style keeps the gate at
 * the same blade angle in both poses.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Gatekeeper: a walking gatehouse with two turrets, a portcullis for a shield and a huge key.</summary>
internal sealed class GatekeeperDesign() : BossDesign(2400101)
{
    public override RobotLook Robot =>
        new(1.5f, 0x8A8274, 0x5A4A3A, 0xFFC860, RobotChassis.Loader, RobotHead.None, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 1.25f,
            Shoulders = 1.8f,
            Legs = 0.78f,
            Wear = 0.5f,
            Extras = RobotExtras.Stripes,
        };

    /// <summary>
    /// The off-hand point has z = 0.14, the plane in which Portcullis sets its upright bars.
    /// </summary>
    public override BossWeapon Weapon =>
        new(WeaponModelKind.Axe, Key, new(0, 1.05f, 0.08f)) { OffHand = new(WeaponModelKind.Axe, Portcullis, new(0, 0.4f, 0.14f)) };

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                RightHand = Hand.At(0.4f, -0.16f, 0.14f, 25),
                RightBlade = new(50, 75),
                LeftHand = Hand.At(-0.3f, -0.26f, 0.34f, 25),
                LeftBlade = new(0, 88),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -8),
                RightHand = Hand.At(0.36f, 0.42f, 0.08f, 20),
                RightBlade = new(10, 85),
                LeftHand = Hand.At(-0.46f, -0.24f, 0.22f, 25),
                LeftBlade = new(0, 88),
            }
        )
        {
            Combo = [Sweep, Backhand],
            Heavy = Smash,
            Charge = Chop,
            Shots = [BossShotPose.Stamp, BossShotPose.Spin, BossShotPose.Stamp],
            Entrance = BossEntrance.Wake,
            Death = BossDeath.Topple,
            StrikeTime = 1.2f,
            Rhythm = new(Heavy: 1.15f),
        };

    public override void AddParts(PartBuilder parts)
    {
        var stone = Fabric.Paint(0x8A8478, 0.85f);
        // Selects the chest for everything in the loop below; the head is selected only after it.
        parts.On(Humanoid.Spine1);
        foreach (var x in PartBuilder.Sides)
        {
            // Pairs are height, then radius. The wall narrows from 0.12 to 0.11 and then flares to
            // 0.16 for the parapet, whose top is at y = 0.14 + 0.48 = 0.62.
            parts.Lathe(
                stone,
                new(0.3f * x, 0.14f, -0.08f),
                Vector3.UnitY,
                [(0, 0), (0, 0.12f), (0.36f, 0.11f), (0.42f, 0.16f), (0.48f, 0.16f), (0.48f, 0)],
                10
            );
            // The turret's front surface at this height is at about z = 0.033. The window spans
            // 0.02 to 0.04, so it is sunk in the wall but still shows.
            parts.Box(Lamp, new(0.3f * x, 0.38f, 0.03f), new(0.03f, 0.13f, 0.02f));
            for (var i = 0; i < 5; i++)
            {
                // Five battlements, 72 degrees apart. The same angle places and turns the block,
                // which keeps its thin side facing outwards. Their undersides at y = 0.61 sink
                // 0.01 into the parapet.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
                parts.Box(
                    stone,
                    new(0.3f * x + sin * 0.125f, 0.66f, cos * 0.125f - 0.08f),
                    new(0.08f, 0.1f, 0.05f),
                    0.008f,
                    Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * MathF.Tau / 5)
                );
            }
        }
        // The two slits form a T. The upright one sits 0.003 further forward, as faces in the same
        // plane would flicker where they cross.
        parts
            .On(Humanoid.Head)
            .Wedge(Iron, new(0, 0.04f, 0.04f), new(0.22f, 0.22f, 0.22f), new(0.18f, 0.18f))
            .Box(Lamp, new(0, 0.07f, 0.145f), new(0.15f, 0.03f, 0.02f))
            .Box(Lamp, new(0, 0.02f, 0.148f), new(0.03f, 0.1f, 0.02f));
    }

    private static void Key(PartBuilder parts)
    {
        // The bow's centre is at -0.27 with radius 0.13, so its top meets the shaft's lower end at
        // -0.14.
        parts
            .Tube(Brass, new(0, -0.14f, 0), new(0, 1.05f, 0), 0.036f)
            .Ring(Brass, new(0, -0.27f, 0), Vector3.UnitX, 0.13f, 0.035f)
            .Ball(Brass, new(0, 1.06f, 0), 0.055f)
            .Ring(Iron, new(0, 0.2f, 0), Vector3.UnitY, 0.045f, 0.025f);
        // Three teeth reach out to 0.3, 0.26 and 0.32, with gaps cut back to 0.16 between them.
        parts.Plate(
            Brass,
            0.06f,
            [
                (0, 0.64f),
                (0.3f, 0.64f),
                (0.3f, 0.73f),
                (0.16f, 0.73f),
                (0.16f, 0.79f),
                (0.26f, 0.79f),
                (0.26f, 0.86f),
                (0.16f, 0.86f),
                (0.16f, 0.92f),
                (0.32f, 0.92f),
                (0.32f, 1.01f),
                (0, 1.01f),
            ],
            rim: Steel
        );
    }

    private static void Portcullis(PartBuilder parts)
    {
        // One index lays out both directions of the grid: i = -2 gives the upright at x = -0.25
        // and the crossbar at y = -0.36.
        for (var i = -2; i <= 2; i++)
        {
            // The spike starts at the bar's lower end: -0.02 - 0.43 = -0.45.
            parts
                .Box(Iron, new(i * 0.125f, -0.02f, 0.14f), new(0.04f, 0.86f, 0.035f))
                .Spike(Steel, new(i * 0.125f, -0.45f, 0.14f), new(i * 0.125f, -0.6f, 0.14f), 0.03f, 4);
            // Crossbars sit 0.015 in front of the uprights, so they stay visible where they cross.
            parts.Box(Rust, new(0, i * 0.18f, 0.155f), new(0.6f, 0.045f, 0.035f));
        }
    }
}
