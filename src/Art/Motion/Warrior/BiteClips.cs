/*
 * Builds matching pairs of clips for player and zombie: the struggle, the bite and the shove, plus
 * a stagger for the player alone. The struggle pair is computed from sine waves by Struggle, while
 * the others are lists of timed stances that vary a few shared base stances. Both halves of a pair
 * have the same length, 0.9 for struggle and bite and 1 for the shove, so a time in one means the
 * same moment in the other; retime them together. Static initializers run from top to bottom, so
 * the base stances must stay above the clips that read them.
 */
namespace GreyBastion.Art;

/// <summary>The clips of a zombie's grab, for player and zombie, who stand face to face.</summary>
internal static class BiteClips
{
    /// <summary>
    /// The sword guard, whatever weapon the player has. PushOut ends exactly on it and Backward
    /// ends on it moved by -0.6, so a change to the guard also changes how these clips finish.
    /// Where a key calls Moved and then sets HipOffset, the `with` block is applied last and its
    /// value wins, so it has to allow for the distance moved: -0.48 beside Moved(-0.4f), for
    /// example.
    /// </summary>
    private static readonly Stance ready = FightingStyles.Sword.Guard;

    /// <summary>
    /// The player's side of the hold: hips back and chest and head at a negative lean, opposite to
    /// the zombie's forward press. The player's clips start from it and Bitten also returns to it,
    /// so they join without a jump; an edit here shifts all those joints. The feet aren't set, so
    /// they stay as in the guard.
    /// </summary>
    private static readonly Stance pressed = ready with
    {
        HipOffset = new(0, -0.1f, -0.1f),
        Hips = new(6, -10),
        Chest = new(4, -20),
        Head = new(24, -18),
        RightHand = Hand.At(0.16f, -0.04f, 0.36f, 15, 40),
        LeftHand = Hand.At(-0.16f, -0.02f, 0.36f, 15, 40),
        RightBlade = new(-60, 40),
        Fingers = 0.6f,
    };

    /// <summary>
    /// The zombie's counterpart, built on the plain standing stance, so it sets its own stride with
    /// the left foot ahead and the right behind. Grip sways around it, and Biting starts and ends
    /// on it. PushedOff repeats it at 0 and 0.2 to hold the zombie still while the player draws
    /// back for the shove, whose sound comes at 0.24; without the second key it would drift away
    /// before being hit.
    /// </summary>
    private static readonly Stance gripping = Stance.Standing with
    {
        HipOffset = new(0, -0.07f, 0.06f),
        Hips = new(0, 10),
        Chest = new(0, 26),
        Head = new(6, 4),
        RightFoot = new(0.14f, -0.24f, 14),
        LeftFoot = new(-0.14f, 0.2f, -6),
        RightHand = Hand.At(0.2f, -0.04f, 0.44f, 20, 40),
        LeftHand = Hand.At(-0.2f, 0, 0.44f, 20, 40),
        Fingers = 0.7f,
    };

    /// <summary>The player struggles against the grab.</summary>
    public static Clip Grabbed { get; } = Struggle("Player_BiteAttack_QTE", pressed, 0);

    /// <summary>The player is bitten.</summary>
    public static Clip Bitten { get; } =
        new KeyframedClip("Player_Biting_GetHit", 0.9f)
        {
            Events = [new(0.3f, AnimationEvent.BiteBloodEffect)],
            Keys =
            [
                (0, pressed),
                (
                    0.22f,
                    pressed with
                    {
                        HipOffset = new(0.03f, -0.16f, -0.14f),
                        Chest = new(-14, -24, 12),
                        Head = new(46, -10, 20),
                        RightHand = Hand.At(0.2f, 0.02f, 0.28f, 20, 40),
                    }
                ),
                (
                    0.6f,
                    pressed with
                    {
                        HipOffset = new(0, -0.2f, -0.14f),
                        Chest = new(-10, -18, 14),
                        Head = new(50, -4, 22),
                        RightHand = Hand.At(0.2f, 0, 0.26f, 20, 40),
                    }
                ),
                (0.9f, pressed),
            ],
        };

    /// <summary>The player staggers back with a hand on the neck.</summary>
    public static Clip Backward { get; } =
        new KeyframedClip("Player_Bite_Backward", 1)
        {
            Keys =
            [
                (0, pressed),
                (
                    0.3f,
                    ready.Moved(-0.4f) with
                    {
                        HipOffset = new(0, -0.14f, -0.48f),
                        Chest = new(10, -16, -6),
                        Head = new(-10, 4),
                        LeftHand = Hand.At(0.04f, 0.04f, 0.16f, 30, 60),
                        LeftFoot = new(-0.14f, -0.1f, -8),
                        RightFoot = new(0.16f, -0.64f, 30),
                    }
                ),
                (
                    0.65f,
                    ready.Moved(-0.6f) with
                    {
                        HipOffset = new(0, -0.16f, -0.64f),
                        Chest = new(14, 22),
                        Head = new(0, 20),
                        LeftHand = Hand.At(0.04f, 0.02f, 0.16f, 30, 60),
                    }
                ),
                (1, ready.Moved(-0.6f)),
            ],
        };

    /// <summary>The player shoves the zombie off.</summary>
    public static Clip PushOut { get; } =
        new KeyframedClip("Player_Pushout", 1)
        {
            Events = [new(0.24f, AnimationEvent.PunchSound)],
            Keys =
            [
                (0, pressed),
                (
                    0.16f,
                    pressed with
                    {
                        HipOffset = new(0, -0.2f, -0.12f),
                        Chest = new(0, 4),
                        RightHand = Hand.At(0.18f, -0.1f, 0.24f, 20, 60),
                        LeftHand = Hand.At(-0.18f, -0.1f, 0.24f, 20, 60),
                    }
                ),
                (
                    0.27f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, 0.14f),
                        Hips = new(0, 12),
                        Chest = new(0, 18),
                        Head = new(0, 4),
                        RightHand = Hand.At(0.16f, -0.06f, 0.56f, 10, 60),
                        LeftHand = Hand.At(-0.16f, -0.06f, 0.56f, 10, 60),
                        RightBlade = new(-40, 60),
                        Fingers = 0,
                    }
                ),
                (
                    0.42f,
                    ready with
                    {
                        HipOffset = new(0, -0.12f, 0.16f),
                        Hips = new(0, 14),
                        Chest = new(0, 22),
                        Head = new(0, 4),
                        RightHand = Hand.At(0.16f, -0.08f, 0.55f, 10, 60),
                        LeftHand = Hand.At(-0.16f, -0.08f, 0.55f, 10, 60),
                        RightBlade = new(-40, 60),
                        Fingers = 0,
                    }
                ),
                (1, ready),
            ],
        };

    /// <summary>The zombie holds the player.</summary>
    public static Clip Grip { get; } = Struggle("Zombie_BiteAttack_QTE", gripping, MathF.PI);

    /// <summary>The zombie bites.</summary>
    public static Clip Biting { get; } =
        new KeyframedClip("Zombie_Biting", 0.9f)
        {
            Right = Art.HeldItem.Nothing,
            Events = [new(0.3f, AnimationEvent.BiteBloodEffect)],
            Keys =
            [
                (0, gripping),
                (0.12f, gripping with { Chest = new(0, 14), Head = new(0, -24), Mouth = 1 }),
                (0.25f, gripping with { HipOffset = new(0, -0.12f, 0.16f), Chest = new(-10, 38, 8), Head = new(-24, 40, 14) }),
                (0.45f, gripping with { HipOffset = new(0, -0.1f, 0.14f), Chest = new(-4, 34, 8), Head = new(-8, 34, 20), Mouth = 0.5f }),
                (0.6f, gripping with { HipOffset = new(0, -0.12f, 0.16f), Chest = new(-12, 38, 8), Head = new(-30, 42, 8) }),
                (0.9f, gripping),
            ],
        };

    /// <summary>The zombie is shoved off.</summary>
    public static Clip PushedOff { get; } =
        new KeyframedClip("Zombie_Pushout", 1)
        {
            Right = Art.HeldItem.Nothing,
            Keys =
            [
                (0, gripping),
                (0.2f, gripping),
                (
                    0.36f,
                    gripping.Moved(-0.35f) with
                    {
                        HipOffset = new(0, -0.1f, -0.5f),
                        Hips = new(0, -14),
                        Chest = new(0, -30),
                        Head = new(0, 0),
                        RightHand = Hand.At(0.34f, 0.14f, 0.3f),
                        LeftHand = Hand.At(-0.36f, 0.2f, 0.24f),
                        Fingers = 0.1f,
                    }
                ),
                (
                    0.62f,
                    gripping.Moved(-0.85f) with
                    {
                        HipOffset = new(0, -0.14f, -0.9f),
                        Hips = new(0, -4),
                        Chest = new(10, -8),
                        RightHand = Hand.At(0.4f, -0.1f, 0.2f),
                        LeftHand = Hand.At(-0.4f, 0, 0.2f),
                    }
                ),
                (1, gripping.Moved(-1) with { RightHand = Hand.At(0.24f, -0.3f, 0.36f), LeftHand = Hand.At(-0.22f, -0.2f, 0.4f) }),
            ],
        };

    /// <summary>
    /// Sways a stance to and fro for 0.9 seconds with empty hands and no events. The phase sets who
    /// leads: 0 for the player, pi for the zombie, which flips the sign of the push. As the two
    /// face each other, opposite signs in their own directions carry both bodies the same way, as
    /// if locked together. The phase also picks the mouth movement below, so a player clip with a
    /// phase above 0 would get the zombie's mouth.
    /// </summary>
    private static Clip Struggle(string name, Stance stance, float phase) =>
        ClipBaker.Bake(
            name,
            0.9f,
            true,
            [],
            Art.HeldItem.Nothing,
            Art.HeldItem.Nothing,
            () =>
                time =>
                {
                    // One slow push and three quick shakes fit in the length, both whole cycles,
                    // so the last moment matches the first. The 0.9 here must equal the length
                    // given to Bake, or the ends no longer meet. At 0.225 the push is 1 for the
                    // player and -1 for the zombie: hips go from -0.1 to -0.07 and from 0.06 to
                    // 0.03.
                    var (push, shake) = (MathF.Sin(MathF.Tau * time / 0.9f + phase), MathF.Sin(MathF.Tau * 3 * time / 0.9f));
                    // Offsets are added to the base stance, except for the third angle of chest
                    // and head and the mouth, which are replaced; a sideways tilt in the base
                    // would be lost. The zombie's mouth runs from 0.1 to 1 with the shake, while
                    // the player's stays at 0.3.
                    return stance with
                    {
                        HipOffset = stance.HipOffset + new Vector3(0.012f * shake, 0, 0.03f * push),
                        Chest = new(stance.Chest.Turn + 5 * shake, stance.Chest.Lean + 6 * push, 3 * shake),
                        Head = new(stance.Head.Turn + 8 * shake, stance.Head.Lean + 6 * push, 6 * shake),
                        RightHand = stance.RightHand with { Out = stance.RightHand.Out + 0.02f * push },
                        LeftHand = stance.LeftHand with { Out = stance.LeftHand.Out + 0.02f * push },
                        Mouth = phase > 0 ? 0.55f + 0.45f * shake : 0.3f,
                    };
                }
        );
}
