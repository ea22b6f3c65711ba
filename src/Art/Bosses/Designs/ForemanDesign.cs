/*
 * Describes a boss who fights with a different item in each hand, and the clock case he carries on
 * his back. Weapon pairs the builders Wrench and Megaphone, main hand and off hand, and both poses
 * in Style therefore set a blade angle for the left hand too. AddParts selects Spine1 once, and
 * the case, clock, hands and pipes all follow on that bone. Its positions are plain numbers
 * measured from the same case, so moving the case means moving the rest with it.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Foreman: a barrel-chested man in a hard hat, with the works clock on his back, a megaphone and a pipe wrench.</summary>
internal sealed class ForemanDesign() : BossDesign(2401401)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.4f,
            Shape = ShapeValues.Build(1.8f, 1.2f),
            Chest = 14019,
            Legs = 19028,
            Hair = 102,
            Head = 206,
            Helmet = 12002,
            HairColour = LookColours.Hair[21],
            Skin = LookColours.Skin[26],
        };

    /// <summary>
    /// The megaphone's point is the centre of its mouth: the horn starts at z = -0.06 and reaches
    /// 0.4 along its axis, which gives 0.34 at height 0.1.
    /// </summary>
    public override BossWeapon Weapon =>
        new(WeaponModelKind.Axe, Wrench, new(0, 1.05f, 0.06f)) { OffHand = new(WeaponModelKind.Katar, Megaphone, new(0, 0.1f, 0.34f)) };

    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                Chest = new(0, -4),
                RightHand = Hand.At(0.3f, -0.14f, 0.24f, 10),
                RightBlade = new(140, 40),
                LeftHand = Hand.At(-0.4f, -0.38f, 0.12f, 35),
                LeftBlade = new(-20, -30),
            },
            BossStyle.Ready with
            {
                Hips = new(10, 0),
                Chest = new(24, -8),
                Head = new(40, 4),
                RightHand = Hand.At(0.48f, -0.06f, 0.3f, 10),
                RightBlade = new(30, 35),
                LeftHand = Hand.At(0.08f, -0.02f, 0.28f, 20),
                LeftBlade = new(52, 14),
            }
        )
        {
            // The two Pauses match the two gaps between the three strikes of Combo.
            Combo = [Sweep, Boot, Chop],
            Heavy = Smash,
            Charge = Backhand,
            Shots = [BossShotPose.Summon, BossShotPose.Throw, BossShotPose.Stamp],
            Entrance = BossEntrance.Rise,
            Death = BossDeath.Kneel,
            StrikeTime = 1,
            Rhythm = new(Charge: 0.15f) { Pauses = [BossRhythm.Late, BossRhythm.AtOnce] },
        };

    public override void AddParts(PartBuilder parts)
    {
        var yellow = Fabric.Paint(0xD09C1C);
        // The case is centred at y = 0.2 and 1.1 tall, so its top is at 0.75. The gable starts at
        // 0.74 to overlap it, and the yaw of 90 turns its outline across the back.
        parts
            .On(Humanoid.Spine1)
            .Box(Wood, new(0, 0.2f, -0.27f), new(0.42f, 1.1f, 0.16f), 0.02f)
            .Plate(yellow, 0.22f, [(-0.3f, 0.74f), (0.3f, 0.74f), (0, 0.98f)], new(0, 0, -0.27f), 90);
        // The case spans z = -0.35 to -0.19, and this disc runs right through it, showing 0.02 on
        // both sides.
        parts
            .Tube(White with { Glow = 0.25f }, new(0, 0.58f, -0.37f), new(0, 0.58f, -0.17f), 0.15f, 16)
            .Ring(Brass, new(0, 0.58f, -0.17f), Vector3.UnitZ, 0.155f, 0.018f);
        // Both clock hands are one pipe through the centre at y = 0.58, lying 0.005 in front of
        // the face so that it doesn't hide them.
        parts.Pipe(Black, 0.01f, new(0, 0.7f, -0.165f), new(0, 0.58f, -0.165f), new(0, 0.5f, -0.165f));
        // The second pipe stands 0.1 further out and has a shorter whistle: 0.42 to 0.6 high,
        // against 0.48 to 0.72 for the first.
        for (var i = 0; i < 2; i++)
            parts
                .Pipe(Brass, 0.014f, new(-0.2f, 0.3f - i * 0.1f, -0.27f), new(-0.3f - i * 0.1f, 0.34f - i * 0.1f, -0.27f), new(-0.3f - i * 0.1f, 0.5f, -0.27f))
                .Tube(Brass, new(-0.3f - i * 0.1f, 0.48f - i * 0.06f, -0.27f), new(-0.3f - i * 0.1f, 0.72f - i * 0.12f, -0.27f), 0.036f);
    }

    private static void Wrench(PartBuilder parts)
    {
        parts.Box(Red, new(0, 0.3f, 0), new(0.04f, 1, 0.075f)).Tube(Brass, new(0, 0.68f, -0.06f), new(0, 0.76f, -0.06f), 0.05f);
        // The points go round the outline in order. The step in to 0 between heights 0.86 and 0.98
        // is the open mouth of the jaws, 0.12 wide.
        parts.Plate(
            Steel,
            0.06f,
            [
                (-0.1f, 0.6f),
                (-0.04f, 0.6f),
                (-0.04f, 0.76f),
                (0.2f, 0.78f),
                (0.2f, 0.86f),
                (0, 0.86f),
                (0, 0.98f),
                (0.24f, 0.98f),
                (0.2f, 1.08f),
                (-0.04f, 1.1f),
                (-0.1f, 1.02f),
            ]
        );
    }

    private static void Megaphone(PartBuilder parts)
    {
        // Profile pairs are distance along the axis, then radius. After 0.4 the profile turns back
        // to 0.2, which hollows the horn. Ring 3 starts at the fourth point, so the rim and the
        // inside are red.
        parts
            .Box(Black, default, new(0.03f, 0.12f, 0.04f))
            .Lathe(
                White,
                new(0, 0.1f, -0.06f),
                Vector3.UnitZ,
                [(0, 0), (0, 0.04f), (0.14f, 0.045f), (0.36f, 0.14f), (0.4f, 0.16f), (0.2f, 0.04f), (0.2f, 0)],
                14,
                ring => ring >= 3 ? Red : White
            );
    }
}
