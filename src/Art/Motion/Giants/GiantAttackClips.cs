/*
 * Builds the melee clips of a large enemy from key poses and events timed as fractions of the
 * clip. Attacks travel forward: Moved shifts a pose by a distance, and the last key is the rest
 * stance shifted by the whole distance, so the body does not slide back to where it began.
 * HitWindow supplies the events that switch the weapon on and off, and its span has to enclose the
 * striking poses. Slam serves both the standing attack and the two jumps, while Hook and Airborne
 * make poses for Flurry and Slam.
 */
namespace GreyBastion.Art;

/// <summary>The melee attacks of large enemies. Each has a wind-up of half a second.</summary>
internal static class GiantAttackClips
{
    /// <summary>By the parameter "AttackType": an overhead slam, a wide sweep, a charge and a flurry.</summary>
    public static BlendTree Attack(Giant giant) =>
        new(Parameters.AttackType, Slam(giant, "Attack_0", 0), Sweep(giant), Charge(giant), Flurry(giant)) { IsChoice = true };

    /// <summary>By the parameter "RandomValue": a short and a long jump attack.</summary>
    public static BlendTree Jump(Giant giant) => new(Parameters.RandomValue, Slam(giant, "Jump_0", 0.7f), Slam(giant, "Jump_1", 1.1f)) { IsChoice = true };

    /// <summary>A two-fisted overhead slam, with an optional leap.</summary>
    public static Clip Slam(Giant giant, string name, float leap)
    {
        var stance = giant.Stance;
        // Distance covered by the whole clip. Without a leap it is 0.35; leaps of 0.7 and 1.1 give
        // 2.03 and 2.99.
        var step = 0.35f + 2.4f * leap;
        var up = stance with
        {
            HipOffset = new(0, 0, -0.12f),
            Hips = new(0, -10),
            Chest = new(0, -24),
            Head = new(0, -16),
            RightHand = Hand.At(0.2f, 0.42f, 0.02f, 10, 40),
            LeftHand = Hand.At(-0.2f, 0.42f, 0.02f, 10, 40),
            Fingers = 1,
        };
        // A jump has to crouch before it takes off. Without a leap the fists go straight overhead,
        // and the key at 0.36 only leans back a little further.
        var coiled =
            leap > 0
                ? stance with
                {
                    HipOffset = new(0, -0.36f, 0),
                    Hips = new(0, 26),
                    Chest = new(0, 46),
                    Head = new(0, -4),
                    RightHand = Hand.At(0.4f, -0.34f, -0.14f),
                    LeftHand = Hand.At(-0.4f, -0.34f, -0.14f),
                }
                : up;
        // Moved comes last here, so the numbers inside are relative to the landing spot and the
        // same pose serves each leap.
        var land = (
            stance with
            {
                HipOffset = new(0, -0.2f, 0.08f),
                Hips = new(0, 22),
                Chest = new(0, 46),
                Head = new(0, 6),
                RightFoot = stance.RightFoot with { Z = 0.24f },
                RightHand = Hand.At(0.14f, -0.04f, 0.54f, 10, 70),
                LeftHand = Hand.At(-0.14f, -0.04f, 0.54f, 10, 70),
                Fingers = 1,
            }
        ).Moved(step);
        // Adds to land.HipOffset because that already contains the step; a plain value would pull
        // the hips back towards the start. The feet stay as they landed.
        var ground = land with
        {
            HipOffset = land.HipOffset + new Vector3(0, -0.16f, 0.06f),
            Hips = new(0, 34),
            Chest = new(0, 74),
            Head = new(0, 34),
            RightHand = Hand.At(0.2f, -0.44f, 0.36f, 0, 70),
            LeftHand = Hand.At(-0.2f, -0.44f, 0.36f, 0, 70),
        };
        // Fists reach the ground at 0.52, together with the landing and shake events and inside
        // the hit window of 0.42 to 0.56. The leap also lengthens the clip and strengthens the
        // shake: 1.1 gives 2.44 seconds and 0.31. At 0.36 a jump is at its highest, halfway along
        // the step.
        return giant.MakeClip(
            name,
            2 + 0.4f * leap,
            [
                .. HitWindow(0.42f, 0.56f),
                new(0.52f, AnimationEvent.HeavyLanding),
                new(0.52f, AnimationEvent.ShakeCamera, 0.2f + 0.1f * leap),
                new(0.95f, AnimationEvent.BackToIdle),
            ],
            (0, stance),
            (0.22f, coiled),
            (0.36f, leap > 0 ? Airborne(up, step * 0.5f, leap) : up with { Chest = new(0, -28), HipOffset = new(0, 0.01f, -0.14f) }),
            (0.46f, land),
            (0.52f, ground),
            (0.66f, ground with { HipOffset = ground.HipOffset + new Vector3(0, 0.02f, 0) }),
            (1, stance.Moved(step))
        );
    }

    private static Clip Sweep(Giant giant)
    {
        var stance = giant.Stance;
        var wind = stance with
        {
            HipOffset = new(-0.06f, -0.16f, -0.06f),
            Hips = new(-30, 8),
            Chest = new(-66, 14, -8),
            Head = new(0, 4),
            RightHand = Hand.At(-0.26f, -0.2f, 0.34f, 10, 60),
            LeftHand = Hand.At(-0.44f, -0.34f, -0.16f, 20, 30),
            Fingers = 1,
        };
        // These values replace those of the moved stance, so they must include the 0.35
        // themselves: 0.42 puts the hips 0.07 ahead of the new spot. The left foot is not set and
        // keeps its moved place.
        var hit = stance.Moved(0.35f) with
        {
            HipOffset = new(0, -0.18f, 0.42f),
            Hips = new(6, 12),
            Chest = new(0, 18),
            RightFoot = new(0.22f, 0.6f, 14),
            RightHand = Hand.At(0.12f, -0.14f, 0.58f, 20, 60),
            LeftHand = Hand.At(-0.4f, -0.24f, 0.1f, 30, 30),
            Fingers = 1,
        };
        var through = hit with
        {
            HipOffset = new(0.08f, -0.16f, 0.44f),
            Hips = new(34, 8),
            Chest = new(66, 10, 12),
            RightHand = Hand.At(0.58f, -0.02f, 0.08f, 20, 60),
            LeftHand = Hand.At(-0.16f, -0.26f, 0.4f, 20, 40),
        };
        // The first number of Chest runs from -70 through 0 to 66 between 0.4 and 0.57, which is
        // the swing itself. The hit window of 0.4 to 0.58 covers just that part, and the
        // follow-through to 72 does no damage.
        return giant.MakeClip(
            "Attack_1",
            1.9f,
            [.. HitWindow(0.4f, 0.58f), new(0.95f, AnimationEvent.BackToIdle)],
            (0, stance),
            (0.28f, wind),
            (0.4f, wind with { Chest = new(-70, 14, -8) }),
            (0.49f, hit),
            (0.57f, through),
            (0.7f, through with { Chest = new(72, 8, 12) }),
            (1, stance.Moved(0.35f))
        );
    }

    /// <summary>A shoulder charge.</summary>
    private static Clip Charge(Giant giant)
    {
        var stance = giant.Stance;
        var low = stance with
        {
            HipOffset = new(0, -0.24f, -0.1f),
            Hips = new(20, 20),
            Chest = new(38, 44),
            Head = new(0, -4),
            RightFoot = new(0.2f, -0.3f, 20, 0, 20),
            RightHand = Hand.At(0.3f, -0.36f, 0.1f, 40),
            LeftHand = Hand.At(-0.16f, -0.1f, 0.34f, 60, 90),
        };
        // The gait drives the legs, while Modifier replaces chest, head, hands and fingers in each
        // pose, so that the shoulder stays in front and the arms do not swing.
        var run = new Gait
        {
            Footsteps = giant.Soles,
            Speed = 6.5f,
            CycleTime = 0.6f,
            ContactFraction = 0.34f,
            Lift = 0.16f,
            Crouch = 0.2f,
            Width = 0.14f,
            Lean = 40,
            Twist = 8,
            Modifier = (_, moving) =>
                moving with
                {
                    Chest = new(-34, 48, -6),
                    Head = new(0, 0),
                    RightHand = Hand.At(0.36f, -0.4f, -0.1f, 30),
                    LeftHand = Hand.At(-0.14f, -0.12f, 0.34f, 60, 90),
                    Fingers = 1,
                },
        };
        const float End = 5;
        // The footstep events are worked out in real time, so the fractions 0.38 and 0.72 are
        // multiplied by the scaled length. The 2.4 has to match the length passed to MakeClip.
        var seconds = 2.4f * giant.DurationScale;
        // The run lasts from 0.38 to 0.72 in both leg cycles and in the keys, so change all of
        // them together. DirectionMove and StopDirectionMove enclose it at 0.34 and 0.74. Tracking
        // stops at 0.5, before the hit window closes at 0.74. The key at 0.82 plants the right
        // foot 0.3 beyond End with the hips 0.1 short of it, which brakes the body.
        return giant.MakeClip(
            "Attack_2",
            2.4f,
            [
                new(0.34f, AnimationEvent.DirectionMove),
                new(0.35f, AnimationEvent.StartTracking),
                .. HitWindow(0.4f, 0.74f),
                new(0.5f, AnimationEvent.StopTracking),
                new(0.74f, AnimationEvent.StopDirectionMove),
                new(0.95f, AnimationEvent.BackToIdle),
                .. new LegCycle(0.38f * seconds, 0.72f * seconds, run).Steps(seconds),
            ],
            new LegCycle(0.38f, 0.72f, run, true),
            [
                (0, stance),
                (0.2f, low),
                (0.3f, low with { HipOffset = new(0, -0.26f, -0.14f) }),
                (0.38f, low.Moved(0.3f)),
                (0.72f, low.Moved(End - 0.4f)),
                (
                    0.82f,
                    stance.Moved(End) with
                    {
                        HipOffset = new(0, -0.26f, End - 0.1f),
                        Hips = new(-10, 4),
                        Chest = new(-24, -4, -8),
                        Head = new(0, 6),
                        RightFoot = stance.RightFoot with { Z = End + 0.3f },
                        RightHand = Hand.At(0.44f, -0.2f, 0.1f, 30),
                        LeftHand = Hand.At(-0.4f, -0.2f, 0.2f, 30),
                    }
                ),
                (1, stance.Moved(End)),
            ]
        );
    }

    /// <summary>
    /// Strikes at 0.32, 0.46, 0.6 and 0.74, right hand first and then alternating, each 0.25
    /// further on. The key 0.07 after a strike winds up the other hand for the next one; the last
    /// strike has none and goes back to the stance at distance 1. Hit windows such as 0.28 to 0.36
    /// and 0.42 to 0.5 do not touch, so each blow has its own.
    /// </summary>
    private static Clip Flurry(Giant giant)
    {
        var stance = giant.Stance;
        var keys = new List<(float, Stance)> { (0, stance), (0.2f, Hook(stance, true, 0, false)) };
        var events = new List<ClipEvent>();
        for (var i = 0; i < 4; i++)
        {
            var at = 0.32f + 0.14f * i;
            keys.Add((at, Hook(stance, i % 2 == 0, 0.25f * (i + 1), true)));
            if (i < 3)
                keys.Add((at + 0.07f, Hook(stance, i % 2 == 1, 0.25f * (i + 1), false)));
            events.AddRange(HitWindow(at - 0.04f, at + 0.04f));
        }
        keys.Add((1, stance.Moved(1)));
        return giant.MakeClip("Attack_3", 2.7f, [.. events, new(0.95f, AnimationEvent.BackToIdle)], [.. keys]);
    }

    /// <summary>
    /// Poses one hook, wound up or struck through. The numbers describe a right hook; for a left
    /// one they are applied to the mirrored stance and the result is mirrored back.
    /// </summary>
    private static Stance Hook(in Stance stance, bool isRight, float distance, bool isThrough)
    {
        var hook = (isRight ? stance : stance.Mirrored) with
        {
            HipOffset = new(isThrough ? -0.04f : 0.05f, -0.18f, 0.06f),
            Hips = new(isThrough ? -22 : 24, 10),
            Chest = new(isThrough ? -52 : 52, 20, isThrough ? -6 : 8),
            Head = new(0, 4),
            RightHand = isThrough ? Hand.At(-0.1f, -0.16f, 0.5f, 30, 60) : Hand.At(0.48f, -0.04f, 0.08f, 50, 40),
            LeftHand = isThrough ? Hand.At(-0.46f, -0.14f, 0.04f, 50, 40) : Hand.At(-0.1f, -0.24f, 0.4f, 30, 60),
            Fingers = 1,
        };
        // The feet come from the stance itself, so both sides share one footing. Moved has to
        // follow, or the feet would stay behind while the body advances.
        return ((isRight ? hook : hook.Mirrored) with { RightFoot = stance.RightFoot, LeftFoot = stance.LeftFoot }).Moved(distance);
    }

    /// <summary>
    /// The hips and feet replace the moved values, so each includes the distance again. The feet
    /// rise by different amounts, 0.56 and 0.77 for a leap of 0.7, so that the legs do not move as
    /// one.
    /// </summary>
    private static Stance Airborne(in Stance up, float distance, float leap) =>
        up.Moved(distance) with
        {
            HipOffset = new(0, leap, distance),
            RightFoot = new(0.2f, distance - 0.2f, 10, leap * 0.8f, 50),
            LeftFoot = new(-0.2f, distance, -10, leap * 1.1f, 30),
        };

    /// <summary>
    /// Sounds the punch 0.03 before the weapon turns on, so a window must not start earlier than
    /// 0.03. OpensHitWindow and ClosesHitWindow recognise the other two events.
    /// </summary>
    private static ClipEvent[] HitWindow(float from, float to) =>
        [new(from - 0.03f, AnimationEvent.PunchSound), new(from, AnimationEvent.EnableWeaponDetection), new(to, AnimationEvent.DisableWeaponDetection)];
}
