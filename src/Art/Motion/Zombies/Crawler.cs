/*
 * Builds the idle, crawl, attack and death clips of a zombie that lies on its front, all starting
 * from the shared stance low. The crawl is computed from the time: Reach moves each hand through a
 * pull and a return, half a cycle apart, while the whole stance advances at the speed of the
 * pulling hand. The attack and the death are keyed by hand. The attack ends in low again, 0.35
 * further on, and the death ends in the flat ground stance instead.
 */
namespace GreyBastion.Art;

/// <summary>The clips of the legless zombie, which crawls on its hands.</summary>
internal static class Crawler
{
    /// <summary>
    /// Pull is how far a hand draws back in half a cycle. The body advances by two pulls a cycle,
    /// 0.84 in 1.5 seconds or 0.56 per second, so changing either constant changes the crawling
    /// speed.
    /// </summary>
    private const float CycleTime = 1.5f,
        Pull = 0.42f;

    /// <summary>
    /// Must stay above the clips: static initializers run in the order they are written, and those
    /// below read this value while the class is being set up.
    /// </summary>
    private static readonly Stance low = GroundStances.OnFront with
    {
        Pitch = 72,
        HipOffset = new(0, -0.77f, 0),
        Chest = new(0, -14),
        Head = new(0, -62),
        RightFoot = new(0.12f, -0.9f, 24, 0, 72),
        LeftFoot = new(-0.16f, -0.84f, -34, 0, 66),
        RightHand = Hand.At(0.26f, 0.24f, 0.32f, 40, 80),
        LeftHand = Hand.At(-0.28f, 0.16f, 0.32f, 40, 80),
        Limp = 0,
        Fingers = 0.4f,
    };

    /// <summary>Idles propped up on its elbows.</summary>
    public static Clip Idle { get; } = IdleClips.Breathe("Crawler_Idle", low, depth: 1.4f, length: 4);

    /// <summary>Crawls hand over hand.</summary>
    public static Clip Crawl { get; } =
        ClipBaker.Bake(
            "Crawler_Run",
            CycleTime,
            true,
            [new(0.1f, AnimationEvent.RightFootstep, 7), new(0.6f, AnimationEvent.LeftFootstep, 7)],
            HeldItem.Nothing,
            HeldItem.Nothing,
            static () =>
                static time =>
                {
                    var progress = time / CycleTime;
                    // One sway per cycle, zero at both ends so that the loop closes. Hips and head
                    // turn with it and the chest against it: at a quarter of the cycle they are at
                    // 10, 10 and -16.
                    var wave = MathF.Sin(MathF.Tau * progress);
                    var stance = low with
                    {
                        Hips = new(10 * wave, 2, 6 * wave),
                        Chest = new(-16 * wave, -16, -9 * wave),
                        Head = new(10 * wave, -66, 10 + 6 * wave),
                        RightHand = Reach(progress),
                        LeftHand = Reach(progress + 0.5f).Mirrored,
                        RightFoot = low.RightFoot with
                        {
                            X = low.RightFoot.X + 0.05f * wave,
                            Z = low.RightFoot.Z + 0.04f * MathF.Sin(MathF.Tau * progress + 1),
                        },
                        LeftFoot = low.LeftFoot with { X = low.LeftFoot.X + 0.04f * wave },
                    };
                    // Advances evenly by 0.84 over the cycle, exactly as fast as Reach draws the
                    // pulling hand back, so that hand stays put on the floor. Easing one without
                    // the other would make it slide.
                    return stance.Moved(2 * Pull * progress);
                }
        );

    /// <summary>Rises on one arm and claws at the legs.</summary>
    public static Clip Attack { get; } =
        new KeyframedClip("Crawler_Attack", 1.5f)
        {
            Right = HeldItem.Nothing,
            HipsLead = 0,
            Events =
            [
                new(0.2f, AnimationEvent.PlayZombieSound, 0, "1"),
                new(0.42f, AnimationEvent.EnableWeaponDetection),
                new(0.6f, AnimationEvent.DisableWeaponDetection),
                new(0.95f, AnimationEvent.BackToIdle),
            ],
            Keys =
            [
                (0, low),
                (
                    0.42f,
                    low with
                    {
                        Pitch = 52,
                        HipOffset = new(0.04f, -0.7f, -0.06f),
                        Chest = new(34, -10, 10),
                        Head = new(0, -46),
                        RightHand = Hand.At(0.38f, 0.34f, -0.04f, 20, 40),
                        LeftHand = Hand.At(-0.24f, -0.16f, 0.5f, 20, 80),
                        Fingers = 0,
                    }
                ),
                (
                    0.58f,
                    low with
                    {
                        Pitch = 50,
                        HipOffset = new(0.04f, -0.7f, -0.08f),
                        Chest = new(38, -10, 10),
                        Head = new(0, -46),
                        RightHand = Hand.At(0.38f, 0.38f, -0.08f, 20, 40),
                        LeftHand = Hand.At(-0.24f, -0.16f, 0.5f, 20, 80),
                        Fingers = 0,
                    }
                ),
                (
                    0.72f,
                    low.Moved(0.3f) with
                    {
                        Pitch = 66,
                        HipOffset = new(0, -0.74f, 0.36f),
                        Chest = new(-20, -16, -6),
                        Head = new(0, -64),
                        RightHand = Hand.At(0.04f, 0.44f, 0.3f, 20, 70),
                        LeftHand = Hand.At(-0.3f, -0.1f, 0.3f, 30, 80),
                        Fingers = 0.3f,
                    }
                ),
                (
                    0.9f,
                    low.Moved(0.35f) with
                    {
                        Chest = new(-26, -10, -8),
                        Head = new(-10, -50, 14),
                        RightHand = Hand.At(-0.04f, 0.2f, 0.28f, 20, 70),
                        Fingers = 1,
                    }
                ),
                (1.5f, low.Moved(0.35f)),
            ],
        };

    /// <summary>The death clip.</summary>
    public static Clip Die { get; } =
        new KeyframedClip("Crawler_Dead", 1.2f)
        {
            Right = HeldItem.Nothing,
            HipsLead = 0,
            Keys =
            [
                (0, low),
                (0.15f, low with { Chest = new(10, -26), Head = new(16, -80), Fingers = 0 }),
                (0.5f, GroundStances.OnFront with { Head = new(-40, 0), RightHand = Hand.At(0.2f, 0.46f, 0.08f, 20, 80) }),
                (1.2f, GroundStances.OnFront with { Head = new(-50, 0), RightHand = Hand.At(0.2f, 0.45f, 0.07f, 20, 80), Fingers = 0.5f }),
            ],
        };

    /// <summary>
    /// Gives the right hand's place at a point in the cycle. The left hand uses the same path
    /// mirrored and half a cycle later, so one hand pulls while the other returns.
    /// </summary>
    private static Hand Reach(float progress)
    {
        // Wraps to the range from 0 up to 1, since the left hand's progress runs on to 1.5; 1.2
        // becomes 0.2.
        progress -= MathF.Floor(progress);
        // The pull is linear, from 0.42 down to 0, to match the body's even advance; halfway
        // through, at 0.25, it is 0.21.
        if (progress < 0.5f)
            return Hand.At(0.25f, Pull - Pull * progress / 0.5f, 0.35f, 40, 80);
        // The hand is back in front by 0.98, just before the next pull. The sines are 0 at both
        // ends, so the return joins the pull without a jump; where back is 0.5, the hand is 0.08
        // further out to the side and 0.16 closer to the body.
        var back = SmoothStep.Up(progress, 0.5f, 0.98f);
        return Hand.At(0.25f + 0.08f * MathF.Sin(MathF.PI * back), Pull * back, 0.35f - 0.16f * MathF.Sin(MathF.PI * back), 40, 80);
    }
}
