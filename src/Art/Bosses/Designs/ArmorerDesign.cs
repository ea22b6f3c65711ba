/*
 * Describes one robot boss: its chassis, its hammer, its poses and attacks, and the rigid parts
 * fixed to its joints. Because Robot is set, the base class takes the boss's size from it and not
 * from a human body. Sledgehammer is handed over as a delegate and runs when the weapon's model is
 * built, while AddParts works on the body's own builder.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Armorer: a forge robot with an anvil for a head, a fan of unfinished swords and a glowing sledgehammer.</summary>
internal sealed class ArmorerDesign() : BossDesign(2401301)
{
    /// <summary>
    /// The chassis has no head because AddParts puts the anvil in its place.
    /// </summary>
    public override RobotLook Robot =>
        new(1.62f, 0x5E5654, 0x8A2414, 0xFF6A14, RobotChassis.Barrel, RobotHead.None, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 1.3f,
            Shoulders = 1.7f,
            Arms = 1.2f,
            Legs = 0.85f,
            Extras = RobotExtras.Skirt,
        };

    /// <summary>
    /// The tip lies further along y than z, so the hand holds this as a blade, and the trail runs
    /// from a tenth of the way up to the tip.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.GreatHammer, Sledgehammer, new(0, 1.1f, 0.1f));

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                RightHand = Hand.At(0.36f, -0.16f, 0.24f, 15),
                RightBlade = new(120, 55),
                LeftHand = Hand.At(-0.36f, -0.3f, 0.26f, 30),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -8, -6),
                RightHand = Hand.At(0.2f, 0.46f, 0.12f, 20),
                RightBlade = new(-10, 88),
                LeftHand = Hand.At(-0.5f, -0.1f, 0.14f, 30),
            }
        )
        {
            Combo = [Chop, Backhand],
            Heavy = Smash,
            Charge = Sweep,
            Shots = [BossShotPose.Throw, BossShotPose.Volley, BossShotPose.Summon],
            Entrance = BossEntrance.Rise,
            Death = BossDeath.FallForward,
            StrikeTime = 1.3f,
            Rhythm = new(Combo: 1.1f, Heavy: 0.95f) { Pauses = [BossRhythm.AtOnce] },
        };

    public override void AddParts(PartBuilder parts)
    {
        // The quarter turn lays the anvil's outline across the shoulders. Half its 0.17 thickness
        // plus the 0.04 offset puts the front face at z 0.125, where the glowing slit is centred,
        // so half the slit stands out.
        parts
            .On(Humanoid.Head)
            .Plate(
                Steel,
                0.17f,
                [(-0.14f, -0.06f), (0.14f, -0.06f), (0.08f, 0.04f), (0.14f, 0.12f), (0.44f, 0.22f), (-0.26f, 0.22f), (-0.26f, 0.14f), (-0.08f, 0.05f)],
                new(0, 0, 0.04f),
                90
            )
            .Box(Fire, new(0, 0.15f, 0.125f), new(0.2f, 0.028f, 0.02f));
        parts.On(Humanoid.Spine1);
        // Seven swords, 0.38 radians apart, fan out to about 65 degrees on either side of upright.
        for (var i = -3; i <= 3; i++)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, i * 0.38f);
            // Turning before shifting keeps one shared hub behind the back, with distance measured
            // along the blade. The steel spans 0.15 to 0.75 and the glowing point starts at 0.74,
            // so no gap shows.
            Vector3 At(float distance) => Vector3.Transform(new Vector3(0, distance, 0), turn) + new Vector3(0, 0.1f, -0.3f);
            parts
                .Box(Steel, At(0.45f), new(0.075f, 0.6f, 0.016f), 0.006f, turn)
                .Spike(Fire, At(0.74f), At(0.92f), 0.04f, 4)
                .Box(Brass, At(0.3f), new(0.16f, 0.03f, 0.03f), 0.006f, turn);
        }
    }

    private static void Sledgehammer(PartBuilder parts)
    {
        parts.Tube(Iron, new(0, -0.3f, 0), new(0, 1, 0), 0.03f).Box(Iron, new(0, 0.98f, 0), new(0.26f, 0.28f, 0.46f), 0.03f);
        // The glowing slab is slightly smaller than the iron block and mostly sunk between it and
        // the steel face, leaving a seam of 0.01 at each end.
        foreach (var x in PartBuilder.Sides)
            parts.Box(Fire, new(0, 0.98f, 0.235f * x), new(0.24f, 0.26f, 0.03f)).Box(Steel, new(0, 0.98f, 0.28f * x), new(0.31f, 0.33f, 0.08f), 0.02f);
    }
}
