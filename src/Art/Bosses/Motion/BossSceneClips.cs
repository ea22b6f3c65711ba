/*
 * Poses a boss for everything but its attacks. A few base stances are derived from the style's
 * guard and signature, and each public method strings them into keys for Giant.MakeClip, timed as
 * fractions from 0 to 1 of the clip's length. Entrance and Death switch on the style for one
 * stretch of keys and share the rest, so the times in each branch must fit between the shared keys
 * around it. BossAttackClips and BossShotClips also use the static stance helpers.
 */
namespace GreyBastion.Art;

/// <summary>Builds the clips in which a boss does not attack: its entrance, taunt, rage, openings and death.</summary>
internal sealed class BossSceneClips(Giant giant, BossStyle style)
{
    /// <summary>
    /// Added to the winded, taunt and rage clips; stagger, entrance and death go without it.
    /// </summary>
    private static readonly ClipEvent end = new(0.96f, AnimationEvent.BackToIdle);

    private readonly Stance guard = style.Guard,
        signature = style.Signature;

    /// <summary>Bent double, with hanging arms.</summary>
    private Stance Slumped =>
        Bowed(guard, 1) with
        {
            Grip = 0,
            RightHand = Hand.At(0.3f, -0.46f, 0.22f, 10),
            LeftHand = Hand.At(-0.28f, -0.46f, 0.22f, 10),
            RightBlade = new(25, -10),
            LeftBlade = new(-25, -10),
        };

    /// <summary>
    /// Thrown back, with the hips behind the feet and the arms flung wide. It opens both the
    /// stagger and the death.
    /// </summary>
    private Stance Reeling =>
        guard with
        {
            HipOffset = new(0, -0.1f, -0.16f),
            Hips = new(0, -10),
            Chest = new(-12, -26, 6),
            Head = new(0, -28),
            Grip = 0,
            Mouth = 0.8f,
            RightHand = Hand.At(0.5f, -0.06f, 0.12f, 20),
            LeftHand = Hand.At(-0.5f, -0.02f, 0.14f, 20),
            RightBlade = new(60, 40),
            LeftBlade = new(-60, 40),
        };

    /// <summary>
    /// Starts from Slumped, so a change to the hanging arms there shows here too.
    /// </summary>
    private Stance OnKnees =>
        Slumped with
        {
            HipOffset = new(0, -0.49f, 0.04f),
            Hips = new(0, 4),
            Chest = new(-6, 14),
            Head = new(0, 20),
            RightFoot = new(0.17f, -0.4f, 8, 0, 70),
            LeftFoot = new(-0.17f, -0.36f, -8, 0, 70),
            RightBlade = new(40, -4),
        };

    /// <summary>A stance bent forward, from 0 to 1.</summary>
    public static Stance Bowed(Stance stance, float depth) =>
        Stance.Lerp(stance, stance with { HipOffset = new(0, -0.28f, -0.08f), Hips = new(0, 28), Chest = new(0, 58), Head = new(0, 56) }, depth);

    /// <summary>A stance lifted off the ground, with the feet drawn up.</summary>
    public static Stance Airborne(Stance stance, float height) =>
        stance with
        {
            HipOffset = stance.HipOffset with { Y = height },
            RightFoot = stance.RightFoot with { Up = height + 0.12f, Heel = 40 },
            LeftFoot = stance.LeftFoot with { Up = height + 0.26f, Heel = 20 },
        };

    /// <summary>The player's opening after a heavy attack.</summary>
    public Clip Winded()
    {
        // The two poses differ in chest, head and mouth only, so alternating them reads as heavy
        // breathing while hands and feet stay put.
        var (low, high) = (Slumped, Slumped with { Chest = new(0, 46), Head = new(0, 40), Mouth = 0.7f });
        // Each fraction counts against 2.6 seconds: the boss is bent double at 0.39 and back in
        // its guard at 2.6.
        return giant.MakeClip("Action_0", 2.6f, [end], (0, guard), (0.15f, low), (0.3f, high), (0.45f, low), (0.6f, high), (0.78f, low), (1, guard));
    }

    /// <summary>
    /// Reaches 94% of the signature at 0.6 seconds and creeps through the rest until 1.44, so the
    /// pose never freezes.
    /// </summary>
    public Clip Taunt() => giant.MakeClip("Action_1", 2, [end], (0, guard), (0.3f, Stance.Lerp(guard, signature, 0.94f)), (0.72f, signature), (1, guard));

    /// <summary>The reaction to a counter.</summary>
    public Clip Stagger() =>
        giant.MakeClip(
            "GetHit",
            1.3f,
            [],
            (0, guard),
            (0.16f, Reeling.Moved(-0.15f)),
            (0.45f, Slumped.Moved(-0.4f)),
            (0.7f, Slumped.Moved(-0.4f)),
            (1, guard.Moved(-0.4f))
        );

    /// <summary>
    /// The caller's events join the shared roar and camera shake. Those come at 0.4 and 0.42, just
    /// before the head is fully thrown back at 0.44; the head then swings 8 degrees to either side.
    /// </summary>
    public Clip Rage(string name, params ClipEvent[] events) =>
        giant.MakeClip(
            name,
            2.6f,
            [.. events, Roar(0.4f), new(0.42f, AnimationEvent.ShakeCamera, 0.35f), end],
            (0, guard),
            (0.16f, Bowed(guard, 0.9f)),
            (0.3f, Bowed(guard, 1)),
            (0.44f, Roaring(8)),
            (0.54f, Roaring(-8)),
            (0.64f, Roaring(8)),
            (0.78f, Roaring(0)),
            (1, guard)
        );

    /// <summary>
    /// The arrival fills the time up to 0.46 at the latest. After it each entrance roars at 0.62,
    /// strikes the signature at 0.84 and ends in the guard.
    /// </summary>
    public Clip Entrance()
    {
        const float Seconds = 3,
            Walked = 1.2f;
        // Takes the guard's left blade angle, while the right blade gets an angle of its own for
        // kneeling.
        var kneeling = GroundStances.Kneeling with { Head = new(0, 50), RightBlade = new(30, 10), LeftBlade = guard.LeftBlade };
        // Legs and body of the upright stance, but the guard's right hand and blade angles, so the
        // weapons shift little when the turn ends in the guard.
        var away = BossStyle.Upright with { RightHand = guard.RightHand, RightBlade = guard.RightBlade, LeftBlade = guard.LeftBlade };
        (float, Stance)[] arrival = style.Entrance switch
        {
            BossEntrance.Drop =>
            [
                (0, Airborne(signature, 3)),
                (0.12f, Airborne(guard, 0.2f)),
                (0.17f, kneeling),
                (0.32f, kneeling),
                (0.42f, kneeling with { Head = new(0, -6) }),
            ],
            BossEntrance.Wake =>
            [
                (0, Slumped),
                (0.12f, Slumped),
                (0.2f, Slumped with { Head = new(25, 10) }),
                (0.3f, Slumped with { Head = new(-20, 0), Chest = new(-14, 44) }),
                (0.44f, Bowed(guard, 0.3f)),
            ],
            BossEntrance.Rise => [(0, kneeling), (0.14f, kneeling), (0.26f, kneeling with { Head = new(0, -6) }), (0.45f, Bowed(guard, 0.4f))],
            BossEntrance.Turn =>
            [
                (0, away.Rotated(170)),
                (0.1f, away.Rotated(170)),
                (0.22f, (away with { Head = new(-70, 6), Chest = new(-24, 0) }).Rotated(170)),
                (0.34f, away.Rotated(85)),
                (0.46f, guard),
            ],
            _ => [(0, guard), (0.46f, guard.Moved(Walked))],
        };
        // Read from the last arrival key, so that the closing poses stay where the boss arrived.
        // Marching ends 1.2 ahead; without the shift the boss would slide back while it roars.
        var distance = arrival[^1].Item2.Travel.Y;
        // Only the drop lands, at 0.14, between its last airborne key at 0.12 and the crouch at
        // 0.17.
        ClipEvent[] landing =
            style.Entrance == BossEntrance.Drop ? [new(0.14f, AnimationEvent.HeavyLanding), new(0.14f, AnimationEvent.ShakeCamera, 0.4f)] : [];
        // A leg cycle is made only when ground was covered. It stops at 0.44, just before the
        // march's last key at 0.46.
        return giant.MakeClip(
            "Appear",
            Seconds,
            [.. landing, Roar(0.6f)],
            distance > 0 ? new LegCycle(0, 0.44f, giant.MakeGait(1, 1.3f, 0.64f)) : null,
            [.. arrival, (0.62f, Roaring(0).Moved(distance)), (0.84f, signature.Moved(distance)), (1, guard.Moved(distance))]
        );
    }

    /// <summary>
    /// Each death reels, slumps and gets less than halfway to the signature before it falls. The
    /// branches start at 0.5 or later, after the shared keys, and repeat their last pose so that
    /// the body lies still.
    /// </summary>
    public Clip Death()
    {
        var (front, back) = (GroundStances.OnFront with { RightBlade = new(12, 104) }, GroundStances.OnBack);
        // Lifting replaces both blade angles, so it has to come after the stance is otherwise
        // complete.
        var (slumped, kneeling) = (LiftWeapons(Slumped), LiftWeapons(OnKnees));
        // The deepest bow on the knees, used only by Kneel, which holds it from 0.6 to 0.7 before
        // slumping over.
        var bowed = LiftWeapons(OnKnees with { HipOffset = new(0, -0.58f, -0.1f), Chest = new(-6, 44, 6), Head = new(-10, 66) });
        (float, Stance)[] fall = style.Death switch
        {
            BossDeath.Topple =>
            [
                (0.56f, Reeling),
                (
                    0.68f,
                    back.Moved(-0.6f) with
                    {
                        Pitch = -42,
                        Limp = 0,
                        HipOffset = new(0, -0.3f, -0.62f),
                        RightFoot = guard.RightFoot,
                        LeftFoot = guard.LeftFoot,
                    }
                ),
                (0.78f, back.Moved(-0.9f)),
                (1, back.Moved(-0.9f)),
            ],
            BossDeath.FallForward =>
            [
                (0.54f, kneeling),
                (0.66f, LiftWeapons(OnKnees with { Chest = new(-8, 26), Head = new(0, 46) })),
                (0.78f, front.Moved(0.5f)),
                (1, front.Moved(0.5f)),
            ],
            BossDeath.Kneel =>
            [
                (0.5f, kneeling with { Head = new(0, -30) }),
                (0.6f, bowed),
                (0.7f, bowed),
                (0.82f, front.Moved(0.45f)),
                (1, front.Moved(0.45f)),
            ],
            _ => [(0.52f, Reeling.Rotated(60)), (0.65f, kneeling.Rotated(130)), (0.78f, front.Rotated(160)), (1, front.Rotated(160))],
        };
        // The thud and shake at 0.78, or 2.34 seconds, fall on the key where Topple, FallForward
        // and the spin lie down. No BackToIdle is sent, so the clip does not call the boss back to
        // its feet.
        return giant.MakeClip(
            "Dead",
            3,
            [new(0.78f, AnimationEvent.HeavyLanding), new(0.78f, AnimationEvent.ShakeCamera, 0.3f)],
            [
                (0, guard),
                (0.08f, Reeling),
                (0.2f, slumped),
                (0.34f, Stance.Lerp(slumped, signature, 0.4f)),
                (0.42f, Stance.Lerp(slumped, signature, 0.45f)),
                .. fall,
            ]
        );
    }

    /// <summary>Holds the weapons so high that their heads stay above the floor.</summary>
    private static Stance LiftWeapons(Stance stance) => stance with { RightBlade = new(40, 27), LeftBlade = new(-40, 27) };

    /// <summary>
    /// Adds to the signature's own head angles, so a boss that looks aside in its signature roars
    /// to that side.
    /// </summary>
    private Stance Roaring(float headTurn) => signature with { Head = new(signature.Head.Turn + headTurn, signature.Head.Lean - 20), Mouth = 1 };

    private static ClipEvent Roar(float at) => new(at, AnimationEvent.PlayZombieSound, 0, "1");
}
