/*
 * Describes a robot-bodied boss with a narrow chassis and long limbs. AddParts builds a signal
 * lamp box on the head bone, then a mast on the spine with three arms, each placed by turning its
 * offset about a pivot. Lever is handed to the weapon as a method and draws a shaft with a plate
 * near its top, measured from the grip.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Switchman: a thin signal mast on stilts, with semaphore arms and a points lever.</summary>
internal sealed class SwitchmanDesign() : BossDesign(2400401)
{
    public override RobotLook Robot =>
        new(1.4f, 0x4A5A70, 0xB8A468, 0x8A4CFF, RobotChassis.Tower, RobotHead.None, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 0.62f,
            Shoulders = 1.05f,
            Arms = 1.35f,
            Legs = 1.3f,
        };

    public override BossWeapon Weapon => new(WeaponModelKind.GreatSword, Lever, new(0, 1.3f, 0));

    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                RightHand = Hand.At(0.36f, -0.42f, 0.14f, 10),
                RightBlade = new(25, -30),
                LeftHand = Hand.At(-0.42f, -0.1f, 0.24f, 20),
            },
            BossStyle.Upright with
            {
                RightHand = Hand.At(0.6f, 0.16f, 0.04f),
                RightBlade = new(80, 45),
                LeftHand = Hand.At(-0.6f, -0.14f, 0.02f),
            }
        )
        {
            Combo = [Sweep, Chop],
            Heavy = Smash,
            Charge = Thrust,
            Shots = [BossShotPose.Fire, BossShotPose.Volley, BossShotPose.Summon],
            Entrance = BossEntrance.March,
            Death = BossDeath.Topple,
            StrikeTime = 1.15f,
            Rhythm = new(Heavy: 0.25f) { IsHeavyFeinted = true },
        };

    public override void AddParts(PartBuilder parts)
    {
        parts.On(Humanoid.Head).Box(Black, new(0, 0.22f, 0.03f), new(0.17f, 0.44f, 0.13f), 0.04f);
        // Index pairs each colour with its position, and the position sets the height, so the
        // first colour is the lowest lamp: 0.09, 0.22, 0.35. The cast gives the list a type to
        // call Index on. Each hood sits 0.055 above its lamp's centre, just clear of the 0.05
        // radius.
        foreach (var (i, colour) in ((int[])[0x40E070, 0xFFB020, 0xFF3020]).Index())
            parts
                .Ball(Fabric.Light(Colour.Hex(colour), 1.2f), new(0, 0.09f + i * 0.13f, 0.085f), 0.05f)
                .Box(Black, new(0, 0.145f + i * 0.13f, 0.12f), new(0.12f, 0.012f, 0.1f), 0.004f);
        parts.On(Humanoid.Spine1).Tube(White, new(0, 0, -0.17f), new(0, 1.1f, -0.17f), 0.028f).Spike(Brass, new(0, 1.1f, -0.17f), new(0, 1.26f, -0.17f), 0.04f);
        // Each entry is a side, a pivot height and a tilt in radians.
        foreach (var (x, y, tilt) in (ReadOnlySpan<(int, float, float)>)[(-1, 1, 0), (1, 0.84f, 0.55f), (-1, 0.62f, -0.5f)])
        {
            // Multiplying by the side makes a positive tilt raise an arm on either side and a
            // negative one lower it.
            var (turn, pivot) = (Quaternion.CreateFromAxisAngle(Vector3.UnitZ, tilt * x), new Vector3(0, y, -0.14f));
            // A box turns about its own middle, so the offset of half the arm's length must be
            // turned as well to keep the inner end on the pivot. The arm tilted by 0.55 ends about
            // 0.46 out and 0.28 up.
            parts.Box(Red, pivot + Vector3.Transform(new Vector3(0.27f * x, 0, 0), turn), new(0.54f, 0.1f, 0.02f), 0.005f, turn);
            parts
                .Box(White, pivot + Vector3.Transform(new Vector3(0.42f * x, 0, 0), turn), new(0.07f, 0.104f, 0.026f), 0.005f, turn)
                .Ball(Lightning, pivot, 0.045f);
        }
    }

    private static void Lever(PartBuilder parts)
    {
        parts.Tube(Steel, new(0, -0.2f, 0), new(0, 1, 0), 0.022f).Pipe(Brass, 0.01f, new(0, -0.1f, 0.07f), new(0, 0.15f, 0.04f), new(0, 0.9f, 0.04f));
        // The disc is 0.05 thick against 0.035 for the plate, so it shows on both faces.
        parts
            .Plate(White, 0.035f, [(0, 0.86f), (0.24f, 1.1f), (0, 1.34f), (-0.24f, 1.1f)], rim: Lightning)
            .Tube(Red, new(-0.025f, 1.1f, 0), new(0.025f, 1.1f, 0), 0.1f);
    }
}
