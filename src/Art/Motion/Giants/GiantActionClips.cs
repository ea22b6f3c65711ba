/*
 * Builds the clips of a large enemy outside its attacks, each from key poses and events timed as
 * fractions of the clip from 0 to 1. A method takes the rest stance of the giant, derives a few
 * poses from it and passes them to MakeClip with a length in seconds. Members that a pose leaves
 * out keep the value of the pose it is derived from. The clips end on the rest stance, so that the
 * next state can start from it.
 */
namespace GreyBastion.Art;

/// <summary>The other clips of large enemies: entrance, roar, taunt and phase change.</summary>
internal static class GiantActionClips
{
    /// <summary>By the parameter "AttackType": a roar or a taunt.</summary>
    public static BlendTree Action(Giant giant) => new(Parameters.AttackType, Rage(giant, "Action_0"), Taunt(giant)) { IsChoice = true };

    /// <summary>Crouches, then roars.</summary>
    public static Clip Rage(Giant giant, string name)
    {
        var stance = giant.Stance;
        // Base of the keys from 0.32 to 0.76. They replace only the head, and at the end the
        // chest, so hips, hands and mouth hold still through the roar.
        var open = stance with
        {
            HipOffset = new(0, -0.02f, 0),
            Hips = new(0, -8),
            Chest = new(0, -26),
            Head = new(0, -38),
            RightHand = Hand.At(0.5f, -0.18f, -0.02f, 25, 20),
            LeftHand = Hand.At(-0.5f, -0.18f, -0.02f, 25, 20),
            Fingers = 1,
            Mouth = 1,
        };
        // The sound at 0.3 leads the full roar pose at 0.32 and the shake follows at 0.34, so
        // these three move together. The first number of Head then goes 9, -9, 8, -6 and back to
        // 0, a shake of the head that dies down.
        return giant.MakeClip(
            name,
            2.4f,
            [new(0.3f, AnimationEvent.PlayZombieSound, 0, "1"), new(0.34f, AnimationEvent.ShakeCamera, 0.3f), new(0.96f, AnimationEvent.BackToIdle)],
            (0, stance),
            (
                0.18f,
                stance with
                {
                    HipOffset = new(0, -0.26f, 0.02f),
                    Hips = new(0, 22),
                    Chest = new(0, 58),
                    Head = new(0, 50),
                    RightHand = Hand.At(0.16f, -0.4f, 0.3f),
                    LeftHand = Hand.At(-0.16f, -0.4f, 0.3f),
                    Fingers = 1,
                }
            ),
            (0.32f, open),
            (0.4f, open with { Head = new(9, -40) }),
            (0.48f, open with { Head = new(-9, -40) }),
            (0.56f, open with { Head = new(8, -38) }),
            (0.64f, open with { Head = new(-6, -36) }),
            (0.76f, open with { Head = new(0, -20), Chest = new(0, -12) }),
            (1, stance)
        );
    }

    /// <summary>The phase change: kneels, then rises with a new skin.</summary>
    public static Clip PhaseChange(Giant giant)
    {
        // Derived from the shared kneeling pose and not from the giant's stance, so the feet and
        // whatever else is not set here come from GroundStances.
        var kneeling = GroundStances.Kneeling with
        {
            Chest = new(0, 62),
            Head = new(0, 70),
            RightHand = Hand.At(0.14f, -0.28f, 0.26f),
            LeftHand = Hand.At(-0.14f, -0.28f, 0.26f),
            Fingers = 1,
        };
        var open = giant.Stance with
        {
            HipOffset = new(0, 0.01f, 0),
            Hips = new(0, -10),
            Chest = new(0, -30),
            Head = new(0, -42),
            RightHand = Hand.At(0.52f, 0.06f, -0.06f, 20, 10),
            LeftHand = Hand.At(-0.52f, 0.06f, -0.06f, 20, 10),
            Fingers = 0,
        };
        // The skin changes at 0.5, during the quick rise from the lowest kneel at 0.46 to the open
        // pose at 0.55. The hip changes are subtracted from kneeling.HipOffset because a plain
        // value would lose the height of the kneel.
        return giant.MakeClip(
            "Transformer",
            3,
            [
                new(0.5f, AnimationEvent.ChangeSkinTextureByStage),
                new(0.5f, AnimationEvent.HeavyLanding),
                new(0.52f, AnimationEvent.ShakeCamera, 0.4f),
                new(0.97f, AnimationEvent.BackToIdle),
            ],
            (0, giant.Stance),
            (0.16f, kneeling),
            (0.26f, kneeling with { Chest = new(6, 66), HipOffset = kneeling.HipOffset - new Vector3(0, 0.03f, 0) }),
            (0.36f, kneeling with { Chest = new(-6, 68) }),
            (0.46f, kneeling with { Chest = new(0, 72), HipOffset = kneeling.HipOffset - new Vector3(0, 0.05f, 0) }),
            (0.55f, open),
            (0.74f, open with { Chest = new(0, -27), Head = new(0, -38) }),
            (1, giant.Stance)
        );
    }

    /// <summary>The entrance: drops from above, lands in a crouch and looks up.</summary>
    public static Clip Appear(Giant giant)
    {
        var stance = giant.Stance;
        // The deepest point of the landing. Later keys replace HipOffset as a whole, so their -0.4
        // or -0.48 is not added to the -0.52 here.
        var landed = stance with
        {
            HipOffset = new(0, -0.52f, 0),
            Hips = new(0, 24),
            Chest = new(-10, 56),
            Head = new(0, 56),
            RightFoot = new(0.2f, -0.34f, 14, 0, 50),
            LeftFoot = new(-0.2f, 0.24f, -10),
            RightHand = Hand.At(0.16f, -0.46f, 0.34f, 0, 60),
            LeftHand = Hand.At(-0.5f, -0.04f, -0.1f, 20),
            Fingers = 1,
        };
        // The first key lifts the feet by 3.1 and 3.3 as well as the hips by 3, because the feet
        // are placed separately from the hips. The hips arrive at -0.4 at 0.1 and sink on to -0.52
        // at 0.14, which shows the weight; the landing events at 0.11 fall between the two.
        return giant.MakeClip(
            "Appear",
            3,
            [new(0.11f, AnimationEvent.HeavyLanding), new(0.11f, AnimationEvent.ShakeCamera, 0.4f), new(0.62f, AnimationEvent.PlayZombieSound, 0, "1")],
            (
                0,
                stance with
                {
                    HipOffset = new(0, 3, 0),
                    RightFoot = new(0.2f, -0.2f, 10, 3.1f, 40),
                    LeftFoot = new(-0.2f, 0.1f, -10, 3.3f, 30),
                    RightHand = Hand.At(0.4f, 0.3f, 0.1f),
                    LeftHand = Hand.At(-0.44f, 0.3f, 0),
                }
            ),
            (0.1f, landed with { HipOffset = new(0, -0.4f, 0) }),
            (0.14f, landed),
            (0.34f, landed),
            (0.46f, landed with { Head = new(0, -6), HipOffset = new(0, -0.48f, 0) }),
            (0.56f, landed with { Head = new(0, -8), HipOffset = new(0, -0.47f, 0) }),
            (
                0.74f,
                stance with
                {
                    Chest = new(0, -8),
                    Head = new(0, -4),
                    RightHand = Hand.At(0.44f, -0.34f, 0.06f, 30),
                    LeftHand = Hand.At(-0.44f, -0.34f, 0.06f, 30),
                }
            ),
            (1, stance)
        );
    }

    /// <summary>
    /// Beckons twice. The keys at 0.38 and 0.62 close the fingers from 0.1 to 0.9 and draw the left
    /// hand in, and the plain open pose at 0.5 separates them; without it they would be one long
    /// gesture.
    /// </summary>
    private static Clip Taunt(Giant giant)
    {
        var stance = giant.Stance;
        var open = stance with
        {
            HipOffset = new(0.03f, -0.04f, -0.02f),
            Chest = new(14, 0),
            Head = new(0, -4, 8),
            RightHand = Hand.At(0.46f, -0.34f, 0.16f, 20, -40),
            LeftHand = Hand.At(-0.2f, -0.14f, 0.48f, 10, -50),
            Fingers = 0.1f,
        };
        return giant.MakeClip(
            "Action_1",
            2,
            [new(0.96f, AnimationEvent.BackToIdle)],
            (0, stance),
            (0.24f, open),
            (0.38f, open with { Fingers = 0.9f, LeftHand = Hand.At(-0.18f, -0.08f, 0.4f, 10, -50) }),
            (0.5f, open),
            (0.62f, open with { Fingers = 0.9f, LeftHand = Hand.At(-0.18f, -0.08f, 0.4f, 10, -50) }),
            (1, stance)
        );
    }
}
