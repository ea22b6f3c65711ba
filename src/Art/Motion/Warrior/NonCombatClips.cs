/*
 * Builds the warrior's clips for moments without a fight, nearly all as variations of two base
 * stances: ready, with the sword's guard, and calm, with the arms down. Hold and Pause pass a
 * stance to IdleClips.Breathe; the others list key stances with times in seconds, some of them
 * made by Fall, Reach, Rung and OnBus. Events count in fractions of the clip instead. Climb alone
 * carries the body forward, and its stances are all placed relative to where it began.
 */
namespace GreyBastion.Art;

/// <summary>The warrior's clips outside combat: waiting, opening, picking up, winning.</summary>
internal static class NonCombatClips
{
    /// <summary>
    /// RoofHeight places only the feet, and ClimbLength only the last two stances of Climb. The hip
    /// heights and distances between them are written out, so a higher or wider bus needs those
    /// changed as well. Hip heights are offsets from standing on the ground: 2.62 over a roof of
    /// 2.95 means a crouch of 0.33. The landing key has to repeat ClimbLength in its HipOffset,
    /// because that replaces the whole vector set by Moved. The three movie callbacks fall at about
    /// 0.81, 2.2 and 3.9 s, close to the leap, both feet on the roof, and the landing.
    /// </summary>
    private const float RoofHeight = 2.95f,
        ClimbLength = 3.5f;

    /// <summary>
    /// Pickup, OpenChest, Transformer and Climb begin in this stance and return to it, Climb
    /// further ahead, so a change to the sword's guard changes them too. This field and calm must
    /// stay above the clips, because static initializers run in the order of the text and would
    /// otherwise read a stance that isn't set yet.
    /// </summary>
    private static readonly Stance ready = FightingStyles.Sword.Guard;

    /// <summary>
    /// Victory and ReachOut start here but don't come back: each ends on two equal keys that hold
    /// its last pose, Victory from 2.4 to 3 s with the weapon at the shoulder, and ReachOut from
    /// 2.8 to 4 s. Whatever plays after them has to begin from those poses.
    /// </summary>
    private static readonly Stance calm = Stance.Standing with
    {
        HipOffset = new(0.02f, -0.02f, 0),
        RightHand = Hand.At(0.27f, -0.5f, 0.05f),
        LeftHand = Hand.At(-0.26f, -0.5f, 0.06f),
        RightBlade = new(8, -32),
    };

    /// <summary>
    /// ReachOut uses this for its last two keys, which keeps the hand still for 1.2 s. As a
    /// property it is worked out from calm at each read, so unlike the fields it may stand anywhere
    /// among the initializers.
    /// </summary>
    private static Stance AlmostThere =>
        calm with
        {
            HipOffset = new(0, -0.02f, 0.03f),
            Hips = new(14, 4),
            Chest = new(20, 8),
            Head = new(0, 20),
            LeftHand = Hand.At(-0.06f, -0.27f, 0.47f, 12, 70),
            Fingers = 0.12f,
        };

    /// <summary>
    /// Uses the defaults of Breathe: full depth over 4 s, which gives two breaths and one shift of
    /// weight per loop. The new head replaces the one in calm, and the breathing is added on top of
    /// it.
    /// </summary>
    public static Clip Hold { get; } = IdleClips.Breathe("Idle_Hold", calm with { Head = new(0, 10) }, HeldItem.Blade);

    /// <summary>
    /// Depth 0 multiplies every term that AddBreathing adds, so the warrior stands perfectly still
    /// in calm for the clip's 4 s. Any other depth would let him move during the pause.
    /// </summary>
    public static Clip Pause { get; } = IdleClips.Breathe("Idle_Pause", calm, HeldItem.Blade, depth: 0);

    /// <summary>
    /// The limbs go from one extreme to the other in 0.4 s and back in another 0.4 s. The first and
    /// last keys are the same stance, so the loop closes without a jump.
    /// </summary>
    public static Clip Falling { get; } = new KeyframedClip("Falling", 0.8f) { Loops = true, Keys = [(0, Fall(0)), (0.4f, Fall(1)), (0.8f, Fall(0))] };

    /// <summary>Climbing a ladder on the spot; the ladder moves the body.</summary>
    public static Clip Ladder { get; } =
        new KeyframedClip("ClimbLadder", 0.6f)
        {
            Loops = true,
            Right = HeldItem.Nothing,
            Keys = [(0, Rung(1)), (0.3f, Rung(-1)), (0.6f, Rung(1))],
        };

    /// <summary>
    /// Reach scales its times with the length: the hand is down at 0.28 s, has closed at 0.4 s, and
    /// the warrior is upright again at 0.8 s.
    /// </summary>
    public static Clip Pickup { get; } = Reach("Pickup", 0.8f, 0.42f);

    /// <summary>
    /// Twice as long as Pickup and less deep: the hand is down at 0.56 s and closed at 0.8 s, with
    /// the hips sinking 0.28 instead of 0.42.
    /// </summary>
    public static Clip OpenChest { get; } = Reach("OpenTreasureBox", 1.6f, 0.28f);

    /// <summary>Raising the weapon in victory.</summary>
    public static Clip Victory { get; } =
        new KeyframedClip("NewVictory", 3)
        {
            Modifier = static (time, stance) => IdleClips.AddBreathing(stance, time / 3, 0.7f),
            Keys =
            [
                (0, calm),
                (
                    0.45f,
                    calm with
                    {
                        HipOffset = new(0, -0.12f, 0),
                        Chest = new(16, 16),
                        Head = new(0, 20),
                        RightHand = Hand.At(0.2f, -0.4f, 0.24f),
                        RightBlade = new(0, -20),
                    }
                ),
                (
                    0.85f,
                    calm with
                    {
                        HipOffset = new(0, 0, 0),
                        Hips = new(-6, -4),
                        Chest = new(-10, -12, -4),
                        Head = new(0, -16),
                        RightHand = Hand.At(0.24f, 0.17f, 0.24f),
                        RightBlade = new(40, 84),
                        LeftHand = Hand.At(-0.24f, -0.34f, 0.02f, 20),
                        Fingers = 1,
                    }
                ),
                (
                    1.7f,
                    calm with
                    {
                        HipOffset = new(0, -0.01f, 0),
                        Hips = new(-6, -3),
                        Chest = new(-10, -10, -4),
                        Head = new(0, -12),
                        RightHand = Hand.At(0.24f, 0.15f, 0.25f),
                        RightBlade = new(40, 82),
                        LeftHand = Hand.At(-0.24f, -0.34f, 0.02f, 20),
                        Fingers = 1,
                    }
                ),
                (
                    2.4f,
                    calm with
                    {
                        Hips = new(12, 0),
                        Chest = new(12, -2),
                        RightHand = Hand.At(0.24f, -0.16f, 0.16f),
                        RightBlade = new(150, 56),
                        LeftHand = Hand.At(-0.24f, -0.38f, 0, 35),
                    }
                ),
                (
                    3,
                    calm with
                    {
                        Hips = new(12, 0),
                        Chest = new(12, -2),
                        RightHand = Hand.At(0.24f, -0.16f, 0.16f),
                        RightBlade = new(150, 56),
                        LeftHand = Hand.At(-0.24f, -0.38f, 0, 35),
                    }
                ),
            ],
        };

    /// <summary>Slowly reaching for something at the height of the chest with the free hand, and stopping short of it.</summary>
    public static Clip ReachOut { get; } =
        new KeyframedClip("ReachOut", 4)
        {
            Keys =
            [
                (0, calm),
                (1.3f, calm with { Hips = new(6, 2), Chest = new(10, 4), Head = new(0, 16), LeftHand = Hand.At(-0.2f, -0.36f, 0.3f, 10, 50), Fingers = 0.3f }),
                (2.8f, AlmostThere),
                (4, AlmostThere),
            ],
        };

    /// <summary>Climbing over a bus: a leap to the edge of its roof, a few crouched steps across, and the drop behind it.</summary>
    public static Clip Climb { get; } =
        new KeyframedClip("ClimbOverBus", 4.5f)
        {
            HipsLead = 0,
            Right = HeldItem.Nothing,
            Events =
            [
                new(0.18f, AnimationEvent.CallbackByMovie, 1),
                new(0.49f, AnimationEvent.CallbackByMovie, 2),
                new(0.87f, AnimationEvent.CallbackByMovie, 3),
            ],
            Keys =
            [
                (0, ready),
                (0.35f, ready with { HipOffset = new(0, -0.32f, 0), Hips = new(0, 24), Chest = new(0, 34), Head = new(0, -24) }),
                (0.6f, OnBus(0.1f, 0.5f, 4, (0.1f, 0.42f), (-0.05f, 0.5f), (0.5f, 0.3f))),
                (0.8f, OnBus(0.12f, 0.84f, 8, (0.25f, 1), (0.2f, 0.8f), (0.56f, 0.38f))),
                (1.3f, OnBus(0.18f, 1.5f, 26, (0.35f, 1.75f), (0.3f, 1.3f), (-0.02f, 0.42f))),
                (1.75f, OnBus(0.5f, 2.15f, 58, (0.85f, RoofHeight), (0.3f, 2.2f), (-0.42f, 0.34f))),
                (2.2f, OnBus(0.95f, 2.5f, 46, (1.15f, RoofHeight), (0.75f, RoofHeight), (-0.4f, 0.24f))),
                (2.65f, OnBus(1.7f, 2.62f, 34, (1.6f, RoofHeight), (2, RoofHeight), (-0.36f, 0.2f))),
                (3.1f, OnBus(2.6f, 2.4f, 50, (2.9f, RoofHeight), (2.5f, RoofHeight), (-0.46f, 0.2f))),
                (3.4f, OnBus(3.15f, 1.7f, 20, (3.25f, 1.85f), (3.1f, 2), (0.1f, 0.3f))),
                (3.7f, OnBus(3.45f, 0.3f, 16, (3.5f, 0.4f), (3.35f, 0.45f), (0.05f, 0.3f))),
                (3.9f, ready.Moved(ClimbLength) with { HipOffset = new(0, -0.42f, ClimbLength), Chest = new(10, 40), Hips = new(10, 26) }),
                (4.5f, ready.Moved(ClimbLength)),
            ],
        };

    /// <summary>Crouching, then throwing the arms wide for a transformation.</summary>
    public static Clip Transformer { get; } =
        new KeyframedClip("Transformer", 2)
        {
            Keys =
            [
                (0, ready),
                (
                    0.5f,
                    ready with
                    {
                        HipOffset = new(0, -0.24f, 0),
                        Hips = new(0, 14),
                        Chest = new(0, 44),
                        Head = new(0, 50),
                        RightHand = Hand.At(0.14f, -0.26f, 0.32f),
                        LeftHand = Hand.At(-0.14f, -0.26f, 0.32f),
                    }
                ),
                (
                    1.1f,
                    ready with
                    {
                        HipOffset = new(0, 0, 0),
                        Hips = new(0, -8),
                        Chest = new(0, -26),
                        Head = new(0, -34),
                        RightHand = Hand.At(0.5f, 0.04f, -0.04f),
                        LeftHand = Hand.At(-0.5f, 0.04f, -0.04f),
                        RightBlade = new(70, 60),
                        Fingers = 0,
                    }
                ),
                (
                    1.6f,
                    ready with
                    {
                        HipOffset = new(0, 0, 0),
                        Hips = new(0, -6),
                        Chest = new(0, -22),
                        Head = new(0, -28),
                        RightHand = Hand.At(0.5f, 0.02f, -0.02f),
                        LeftHand = Hand.At(-0.5f, 0.02f, -0.02f),
                        RightBlade = new(70, 58),
                        Fingers = 0,
                    }
                ),
                (2, ready),
            ],
        };

    /// <summary>
    /// Runs from 0 to 1 and moves the limbs against each other, so that the fall looks like
    /// flailing. The right hand rises from 0.02 to 0.12 while the left sinks from 0.12 to 0.02; the
    /// right foot rises from 0.2 to 0.26 while the left drops from 0.3 to 0.22.
    /// </summary>
    private static Stance Fall(float part) =>
        ready with
        {
            HipOffset = new(0, 0, 0),
            Hips = new(0, 6),
            Chest = new(6 * part, 16),
            RightFoot = new(0.16f, -0.16f, 8, 0.2f + 0.06f * part, 30),
            LeftFoot = new(-0.14f, 0.16f, -8, 0.3f - 0.08f * part, 10),
            RightHand = Hand.At(0.46f, 0.02f + 0.1f * part, 0.06f),
            LeftHand = Hand.At(-0.46f, 0.12f - 0.1f * part, 0.06f),
            RightBlade = new(60, 40),
            Fingers = 0.1f,
        };

    /// <summary>
    /// Bends down in the first 35% of the length, closes the hand by 50%, and takes the other half
    /// to rise. The two low stances are nearly equal, so what shows between them is the fingers
    /// going from 0.1 to 1. The depth lowers only the hips; the bend of the back and the place of
    /// the hand are fixed, so a very different depth needs those adjusted too.
    /// </summary>
    private static Clip Reach(string name, float length, float depth) =>
        new KeyframedClip(name, length)
        {
            Keys =
            [
                (0, ready),
                (
                    length * 0.35f,
                    ready with
                    {
                        HipOffset = new(0, -depth, 0.02f),
                        Hips = new(10, 26),
                        Chest = new(20, 54),
                        Head = new(0, 40),
                        LeftHand = Hand.At(-0.02f, -0.42f, 0.36f, 0, 80),
                        RightHand = Hand.At(0.34f, -0.26f, -0.04f),
                        RightBlade = new(60, 0),
                        Fingers = 0.1f,
                    }
                ),
                (
                    length * 0.5f,
                    ready with
                    {
                        HipOffset = new(0, -depth, 0.02f),
                        Hips = new(10, 26),
                        Chest = new(18, 52),
                        Head = new(0, 40),
                        LeftHand = Hand.At(-0.02f, -0.4f, 0.34f, 0, 80),
                        RightHand = Hand.At(0.34f, -0.26f, -0.04f),
                        RightBlade = new(60, 0),
                        Fingers = 1,
                    }
                ),
                (length, ready),
            ],
        };

    /// <summary>
    /// Side 1 and -1 are mirror images, and Ladder alternates between them. At 1 the right hand is
    /// up at 0.38 and the left down at -0.02, while the right foot is low at 0.04 and the left high
    /// at 0.44, so each hand climbs together with the opposite foot. No Travel is set here, because
    /// the ladder itself moves the body.
    /// </summary>
    private static Stance Rung(float side) =>
        calm with
        {
            HipOffset = new(0.03f * side, -0.04f, -0.04f),
            Head = new(0, -18),
            RightHand = Hand.At(0.22f, 0.18f + 0.2f * side, 0.32f, 0, 80),
            LeftHand = Hand.At(-0.22f, 0.18f - 0.2f * side, 0.32f, 0, 80),
            RightFoot = new(0.12f, 0.2f, 4, 0.24f - 0.2f * side),
            LeftFoot = new(-0.12f, 0.2f, -4, 0.24f + 0.2f * side),
            Fingers = 1,
        };

    /// <summary>A stance on the way over a bus. Places are metres from where the climb began.</summary>
    private static Stance OnBus(
        float along,
        float hips,
        float lean,
        (float Along, float Up) right,
        (float Along, float Up) left,
        (float Up, float Ahead) hands
    ) =>
        ready with
        {
            HipOffset = new(0, hips, along),
            Hips = new(0, lean * 0.6f),
            Chest = new(0, lean),
            Head = new(0, lean * 0.3f - 12),
            RightFoot = new(0.13f, right.Along, 6, right.Up, 12),
            LeftFoot = new(-0.13f, left.Along, -6, left.Up, 12),
            RightHand = Hand.At(0.24f, hands.Up, hands.Ahead, 0, 80),
            LeftHand = Hand.At(-0.24f, hands.Up, hands.Ahead, 0, 80),
            Travel = new(0, along),
        };
}
