/*
 * Describes one human boss, burnt and heavy, who swings an axe. Body supplies the figure, Style
 * the stooped poses and the attacks, and AddParts the ladder and the fires, all fixed to the upper
 * spine so that they move as one with the back. FireAxe is built separately, when the weapon's
 * model is made.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Burned Man: a charred, stooping fireman with a burning ladder on his back and a fire axe.</summary>
internal sealed class BurnedManDesign() : BossDesign(2410201)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.36f,
            Shape = ShapeValues.Build(1.2f, 0),
            Chest = 14020,
            Legs = 19021,
            Hair = 0,
            Helmet = 12006,
            Skin = Colour.Hex(0x3A2C28),
            Decay = new(Elemental.Fire.Light(), 22, 5, true, 0.8f),
        };

    public override BossWeapon Weapon => new(WeaponModelKind.GreatAxe, FireAxe, new(0, 1, 0.1f));

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                Hips = new(8, 12),
                Chest = new(10, 30, 14),
                Head = new(0, 6, -14),
                RightHand = Hand.At(0.36f, -0.48f, 0.04f, 5),
                RightBlade = new(50, -20),
                LeftHand = Hand.At(-0.24f, -0.2f, 0.46f, 10, -40),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -20),
                Head = new(0, -12),
                RightHand = Hand.At(0.56f, -0.1f, 0.2f, 10),
                RightBlade = new(70, 10),
                LeftHand = Hand.At(-0.54f, -0.06f, 0.26f, 10, -50),
            }
        )
        {
            Combo = [Chop, Scoop, Sweep],
            Heavy = Smash,
            Charge = Chop,
            Shots = [BossShotPose.Throw, BossShotPose.Spin, BossShotPose.Stamp],
            Entrance = BossEntrance.Rise,
            Death = BossDeath.FallForward,
            StrikeTime = 1,
            Rhythm = new() { Pauses = [BossRhythm.AtOnce, BossRhythm.Late] },
        };

    public override void AddParts(PartBuilder parts)
    {
        var charred = Fabric.Leather(0x2A1E18, 0.9f);
        parts.On(Humanoid.Spine1);
        // The ladder leans behind the back from foot to top, and across is half its width. It is
        // at right angles to that line (0.12 * 0.62 is about 0.055 * 1.35), so moving either end
        // needs a new across to keep the rungs square.
        var (foot, top, across) = (new Vector3(0.26f, -0.5f, -0.2f), new Vector3(-0.36f, 0.85f, -0.2f), new Vector3(0.12f, 0.055f, 0));
        foreach (var x in PartBuilder.Sides)
            parts.Pipe(charred, 0.022f, foot + across * x, top + across * x);
        // Seven rungs sit at the eighths of the ladder, leaving both ends free. Rungs 6 and 7
        // glow, as they are nearest to the flames at the top.
        for (var i = 1; i < 8; i++)
            parts.Pipe(i > 5 ? Fire : charred, 0.015f, Vector3.Lerp(foot, top, i / 8f) - across, Vector3.Lerp(foot, top, i / 8f) + across);
        // Starting 0.1 below the top lets the flames wrap the ends of the rails instead of
        // floating above them.
        Flames(parts, top - new Vector3(0, 0.1f, 0), 0.13f, 0.42f);
        Flames(parts, new(0.21f, 0.16f, -0.03f), 0.09f, 0.36f);
        Flames(parts, new(-0.22f, 0.16f, -0.03f), 0.06f, 0.2f);
    }

    private static void FireAxe(PartBuilder parts)
    {
        parts.Tube(Wood, new(0, -0.22f, 0), new(0, 1, 0), 0.024f);
        // The outline is given as depth and height: the cutting edge is at 0.27 to 0.3 in front of
        // the shaft and the pick ends 0.3 behind it. The rim makes the outline glow.
        parts.Plate(
            Red,
            0.04f,
            [(-0.3f, 0.84f), (-0.04f, 0.86f), (0.1f, 0.84f), (0.27f, 0.72f), (0.3f, 0.9f), (0.27f, 1.06f), (0.08f, 0.99f), (-0.06f, 0.99f)],
            rim: Fire
        );
    }
}
