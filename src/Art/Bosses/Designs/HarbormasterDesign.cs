/*
 * Describes a robot boss with a crane on its back and an anchor as its weapon. Robot supplies the
 * chassis without a head, and AddParts builds the wheelhouse in its place before it switches to
 * the chest for the buoy, jib, cable and hook. The jib hangs on two points, foot and top, from
 * which its legs and lacing are worked out, while the hook's position is written as plain numbers.
 * Weapon passes on Anchor, which draws in the space of the held item.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Harbormaster: an iced-over dock crane with a wheelhouse for a head, dragging an anchor.</summary>
internal sealed class HarbormasterDesign() : BossDesign(2400801)
{
    public override RobotLook Robot =>
        new(1.55f, 0x7898B0, 0xB84A24, 0x7AD0FF, RobotChassis.Bunker, RobotHead.None, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 1.35f,
            Shoulders = 1.85f,
            Legs = 0.8f,
            Extras = RobotExtras.Ice,
        };

    /// <summary>
    /// The point at y = 1.15 lies in the anchor's crown, which spans 1.05 to 1.2 on the centre
    /// line.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.HeavyTool, Anchor, new(0, 1.15f, 0));

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                RightHand = Hand.At(0.46f, -0.42f, 0, 15),
                RightBlade = new(70, -10),
                LeftHand = Hand.At(-0.38f, -0.28f, 0.26f, 30),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -6, -6),
                RightHand = Hand.At(0.4f, 0.36f, 0.1f, 25),
                RightBlade = new(30, 75),
                LeftHand = Hand.At(-0.5f, -0.26f, 0.1f, 30),
            }
        )
        {
            Combo = [Sweep, Backhand],
            Heavy = Smash,
            Charge = Scoop,
            Shots = [BossShotPose.Stamp, BossShotPose.Spin, BossShotPose.Throw],
            Entrance = BossEntrance.Drop,
            Death = BossDeath.Kneel,
            StrikeTime = 1.35f,
            Rhythm = new(Combo: 0.8f),
        };

    public override void AddParts(PartBuilder parts)
    {
        var yellow = Fabric.Paint(0xD09C1C);
        parts.On(Humanoid.Head).Box(White, new(0, 0.07f, 0.04f), new(0.3f, 0.2f, 0.24f)).Box(Red, new(0, 0.18f, 0.05f), new(0.36f, 0.03f, 0.3f));
        // Three panes 0.07 wide at steps of 0.09, which leaves 0.02 between them. They are centred
        // on the front wall at z = 0.16, so half their depth stands out.
        for (var i = -1; i <= 1; i++)
            parts.Box(Ice, new(i * 0.09f, 0.09f, 0.16f), new(0.07f, 0.08f, 0.02f));
        // From here on shapes belong to the chest; the wheelhouse has to be finished before this.
        parts.On(Humanoid.Spine1).Ring(Red, new(0, 0, 0.25f), Vector3.UnitZ, 0.1f, 0.035f);
        var (foot, top) = (new Vector3(0.14f, 0.1f, -0.28f), new Vector3(-0.72f, 1.02f, -0.2f));
        // A single pipe goes up one leg, bends at top and comes down to the second foot at (-0.12,
        // 0.04, -0.28).
        parts.Pipe(yellow, 0.024f, foot, top, foot - new Vector3(0.26f, 0.06f, 0));
        // Lacing between the legs. Step i = 0 goes from the first foot to 1/6 up the second leg,
        // then to 1/6 up the first, where i = 1 takes over. It ends at 5/6, since the legs meet at
        // 1. The divisor must stay a float, or i / 6 would be 0 throughout.
        for (var i = 0; i < 5; i++)
            parts.Pipe(
                yellow,
                0.014f,
                Vector3.Lerp(foot, top, i / 6f),
                Vector3.Lerp(foot - new Vector3(0.26f, 0.06f, 0), top, (i + 1) / 6f),
                Vector3.Lerp(foot, top, (i + 1) / 6f)
            );
        // The cable bends over the wheel at top, and its last point is repeated as the ball's
        // centre below. If top moves, move the ball and hook by hand.
        parts
            .Tube(Iron, top - new Vector3(0, 0, 0.03f), top + new Vector3(0, 0, 0.03f), 0.07f)
            .Pipe(Black, 0.009f, new(0.3f, 0.2f, -0.26f), top, new(-0.76f, 0.66f, -0.2f));
        parts
            .Ball(Red, new(-0.76f, 0.66f, -0.2f), 0.05f)
            .Pipe(
                Steel,
                0.02f,
                new(-0.76f, 0.64f, -0.2f),
                new(-0.76f, 0.54f, -0.2f),
                new(-0.69f, 0.48f, -0.2f),
                new(-0.75f, 0.4f, -0.2f),
                new(-0.84f, 0.47f, -0.2f)
            );
    }

    private static void Anchor(PartBuilder parts)
    {
        // The ring's top, -0.22 + 0.08, meets the end of the shank at -0.14.
        parts
            .Tube(Iron, new(0, -0.14f, 0), new(0, 1.1f, 0), 0.04f)
            .Ring(Rust, new(0, -0.22f, 0), Vector3.UnitX, 0.08f, 0.022f)
            .Pipe(Rust, 0.03f, new(0, 0.2f, -0.2f), new(0, 0.2f, 0.2f));
        // The two halves share the edge from 1.05 to 1.2 at 0. With x = -1 the outline runs the
        // other way round, so Plate is given both directions.
        foreach (var x in PartBuilder.Sides)
            parts.Plate(
                Iron,
                0.07f,
                [
                    (0, 1.2f),
                    (0.24f * x, 1.1f),
                    (0.4f * x, 0.9f),
                    (0.48f * x, 0.92f),
                    (0.42f * x, 0.64f),
                    (0.26f * x, 0.84f),
                    (0.32f * x, 0.87f),
                    (0.2f * x, 1),
                    (0, 1.05f),
                ],
                rim: Ice
            );
    }
}
