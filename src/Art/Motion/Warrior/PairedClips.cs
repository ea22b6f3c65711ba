/*
 * Builds the clips for a backstab and a riposte, where attacker and victim play separate clips
 * that must agree on the moment of the hit. The attacker's clip comes from TimedAttack, which
 * stretches an ordinary attack until its blow lands at a given second, or from the hand-keyed
 * StabThrough. The victims' clips are keyed by hand, with damage events at 0.34 and 0.46 of 1.5
 * seconds, that is 0.51 and 0.69 seconds. Moving a hit time therefore means moving the victim's
 * keys and event as well. RiseFromFront starts from the face-down stance in which BackstabVictim
 * ends, without its shift of 0.6.
 */
namespace GreyBastion.Art;

/// <summary>Paired clips that attacker and victim play at the same time.</summary>
internal static class PairedClips
{
    /// <summary>
    /// Must stay above the properties, because static initializers run in the order of the text:
    /// Backstab's initializer calls StabThrough, which reads this field, and the victims' clips
    /// read it too. Further down, it would still hold its default value when they are built.
    /// Victims start from this sword guard whatever weapon they carry. StabThrough begins and ends
    /// in the style's own guard but derives the poses between from this one, so whatever those
    /// poses leave unset comes from the sword, even for a dagger.
    /// </summary>
    private static readonly Stance ready = FightingStyles.Sword.Guard;

    // The times in seconds at which the victims' clips are hit.
    private const float BackstabHitTime = 0.5f,
        RiposteHitTime = 0.69f;

    /// <summary>The backstab for each weapon.</summary>
    public static Motion Backstab { get; } =
        new BlendTree(
            Parameters.WeaponType,
            [
                .. FightingStyles.All.Select(static style =>
                    style.Kind switch
                    {
                        WeaponModelKind.Dagger or WeaponModelKind.Sword => StabThrough($"Stab_Kill_{(int)style.Kind}", style),
                        WeaponModelKind.GreatSword or WeaponModelKind.Samurai or WeaponModelKind.Spear => TimedAttack(
                            $"Stab_Kill_{(int)style.Kind}",
                            style,
                            style.Guard,
                            new Stab { Step = 0.2f, Power = 1.3f },
                            0,
                            BackstabHitTime,
                            []
                        ),
                        _ => TimedAttack($"Stab_Kill_{(int)style.Kind}", style, style.Guard, style.Heavy!, 0, BackstabHitTime, []),
                    }
                ),
            ]
        )
        {
            // The children are whole clips for different weapons, so the tree is marked as a
            // choice between them. Apart from the number in its name, only a clip's place in the
            // list, which follows FightingStyles.All, ties it to a value of WeaponType. Dagger and
            // sword get StabThrough, whose thrust is keyed at 0.5 seconds to match BackstabHitTime
            // by hand. The three long weapons share one Stab with a short step, and the remaining
            // kinds use their own heavy attack, so Heavy must not be null for them.
            IsChoice = true,
        };

    /// <summary>The riposte after a parry: a deflection and a heavy attack.</summary>
    public static Motion Riposte { get; } =
        new BlendTree(
            Parameters.WeaponType,
            [
                .. FightingStyles.All.Select(static style =>
                    TimedAttack(
                        $"CounterAttack_{(int)style.Kind}",
                        style,
                        style.Guard with
                        {
                            HipOffset = style.Guard.HipOffset + new Vector3(-0.03f, -0.05f, 0.04f),
                            Hips = new(-10, 6),
                            Chest = new(-36, 10, -4),
                            RightHand = Hand.At(style.Guard.Grip > 0.5f ? 0 : -0.12f, -0.04f, 0.38f, 15),
                            RightBlade = new(-70, 42),
                        },
                        style.Heavy!,
                        0.2f,
                        RiposteHitTime,
                        [new(0.1f, AnimationEvent.StartCounterAttack), new(0.11f, AnimationEvent.PlaySparks)]
                    )
                ),
            ]
        )
        {
            // As in Backstab, the list holds one whole clip for each style, in the order of
            // FightingStyles.All. Here Heavy is used for each style, so none may leave it null.
            // The style's guard stands at 0 and the deflecting stance at 0.2 seconds, where the
            // heavy attack begins. The events fall before that, at 0.1 and 0.11 of 1.5 seconds,
            // that is 0.15 and 0.165 seconds. The deflection adds to the guard's hip offset but
            // replaces its hip and chest angles; a Grip of exactly 0.5 still gets the hand at
            // -0.12.
            IsChoice = true,
        };

    /// <summary>An attack from an opening stance, timed to hit at a given moment.</summary>
    private static Clip TimedAttack(string name, FightingStyle style, Stance first, IAttackMove blow, float start, float hitTime, ClipEvent[] events)
    {
        // HitFraction is the part of an attack's length at which its blow is taken to land. In
        // Punch, for one, it lies between the hit key at 0.37 and the follow-through at 0.46. An
        // attack whose keys peak much earlier or later would miss the victim's reaction. Length is
        // the same 1.5 seconds as in the victims' clips, so both sides end together and an event's
        // fraction means the same second in each of them.
        const float HitFraction = 0.385f,
            Length = 1.5f;
        // Solves for the attack length that puts the blow at hitTime once the keys are delayed by
        // start. The backstab gives 0.5 / 0.385, about 1.3 seconds; the riposte gives (0.69 - 0.2)
        // / 0.385, about 1.27 seconds, so its blow lands at 0.2 + 0.49 = 0.69. Thus hitTime must
        // be greater than start, or the length is zero or negative. The end stance is dropped,
        // since no further attack is chained to these clips.
        var (keys, _) = blow.BuildKeys(style, first, (hitTime - start) / HitFraction);
        // Event times are fractions of the clip, hence the division: the weapon sound comes 0.06
        // seconds before the hit, at 0.44 / 1.5, about 0.293, for the backstab and at 0.63 / 1.5 =
        // 0.42 for the riposte. Keys are in seconds. A delayed attack needs the extra guard key at
        // 0, because its own first key moves to start; with start at 0 that key would be a
        // duplicate. Keys past the end are clamped to 1.5, and DistinctBy then keeps only the
        // first of those that share a time.
        return new KeyframedClip(name, Length)
        {
            Right = style.Right,
            Left = style.Left,
            Blade = style.Blade,
            Events = [.. events, new((hitTime - 0.06f) / Length, AnimationEvent.PlayWeaponSound, (int)style.Kind)],
            Keys =
            [
                .. start > 0 ? new[] { (0f, style.Guard) } : [],
                .. keys.Select(key => (MathF.Min(Length, key.At + start), key.Stance)).DistinctBy(static key => key.Item1),
            ],
        };
    }

    /// <summary>Grabs the shoulder, stabs through the back and pulls the blade out.</summary>
    private static Clip StabThrough(string name, FightingStyle style) =>
        new KeyframedClip(name, 1.5f)
        {
            Blade = style.Blade,
            Keys =
            [
                (0, style.Guard),
                (
                    0.2f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, 0.06f),
                        Hips = new(20, 4),
                        Chest = new(44, 6),
                        LeftHand = Hand.At(-0.1f, 0.02f, 0.46f, 10, 70),
                        RightHand = Hand.At(0.32f, -0.34f, -0.06f, 10),
                        RightBlade = new(0, 8),
                    }
                ),
                (
                    0.38f,
                    ready with
                    {
                        HipOffset = new(0, -0.12f, 0.08f),
                        Hips = new(20, 4),
                        Chest = new(50, 6),
                        LeftHand = Hand.At(-0.1f, 0.02f, 0.44f, 10, 70),
                        RightHand = Hand.At(0.34f, -0.36f, -0.1f, 10),
                        RightBlade = new(0, 10),
                    }
                ),
                (
                    0.5f,
                    ready with
                    {
                        HipOffset = new(0, -0.12f, 0.2f),
                        Hips = new(-8, 8),
                        Chest = new(-16, 10),
                        LeftHand = Hand.At(-0.14f, 0.02f, 0.36f, 10, 70),
                        RightHand = Hand.At(0.06f, -0.26f, 0.46f),
                        RightBlade = new(0, 12),
                        Travel = new(0, 0.1f),
                    }
                ),
                (
                    0.95f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, 0.18f),
                        Hips = new(-8, 6),
                        Chest = new(-14, 6),
                        LeftHand = Hand.At(-0.14f, 0.04f, 0.34f, 10, 70),
                        RightHand = Hand.At(0.06f, -0.22f, 0.44f),
                        RightBlade = new(0, 16),
                        Travel = new(0, 0.1f),
                    }
                ),
                (
                    1.1f,
                    ready with
                    {
                        HipOffset = new(0, -0.06f, 0.02f),
                        Hips = new(24, 0),
                        Chest = new(46, -2),
                        LeftHand = Hand.At(-0.1f, -0.06f, 0.5f, 0, 70),
                        RightHand = Hand.At(0.34f, -0.24f, 0.02f),
                        RightBlade = new(20, 14),
                        Travel = new(0, 0.06f),
                    }
                ),
                (1.5f, style.Guard),
            ],
        };

    /// <summary>The backstab's victim arches, then falls face down.</summary>
    public static Clip BackstabVictim { get; } =
        new KeyframedClip("Backstab_Dying", 1.5f)
        {
            HipsLead = 0,
            Events = [new(0.34f, AnimationEvent.BackStabDamage)],
            Keys =
            [
                (0, ready),
                (0.4f, ready with { Chest = new(10, 4), Head = new(40, -4) }),
                (
                    0.52f,
                    ready with
                    {
                        HipOffset = new(0, -0.02f, 0.1f),
                        Hips = new(0, -14),
                        Chest = new(0, -30),
                        Head = new(0, -38),
                        RightHand = Hand.At(0.44f, -0.06f, -0.06f, 20),
                        LeftHand = Hand.At(-0.44f, -0.02f, -0.06f, 20),
                        RightBlade = new(60, 40),
                        Fingers = 0,
                    }
                ),
                (
                    0.95f,
                    ready with
                    {
                        HipOffset = new(0, -0.06f, 0.1f),
                        Hips = new(0, -8),
                        Chest = new(4, -16),
                        Head = new(0, -14),
                        RightHand = Hand.At(0.36f, -0.3f, 0.04f, 10),
                        LeftHand = Hand.At(-0.2f, -0.3f, 0.26f, 10),
                        RightBlade = new(60, 0),
                    }
                ),
                (
                    1.18f,
                    ready with
                    {
                        HipOffset = new(0, -0.46f, 0.26f),
                        Hips = new(0, 12),
                        Chest = new(0, 30),
                        Head = new(0, 40),
                        RightFoot = new(0.15f, -0.22f, 8, 0, 70),
                        LeftFoot = new(-0.15f, -0.18f, -8, 0, 70),
                        RightHand = Hand.At(0.34f, -0.4f, 0.16f),
                        LeftHand = Hand.At(-0.3f, -0.4f, 0.2f),
                        RightBlade = new(30, -10),
                        Travel = new(0, 0.2f),
                    }
                ),
                (1.38f, GroundStances.OnFront.Moved(0.6f)),
                (1.5f, GroundStances.OnFront.Moved(0.6f)),
            ],
        };

    /// <summary>The riposte's victim is thrown open, then falls backward.</summary>
    public static Clip RiposteVictim { get; } =
        new KeyframedClip("CounterAttack_Dying", 1.5f)
        {
            HipsLead = 0,
            Events = [new(0.46f, AnimationEvent.CounterAttackDamage)],
            Keys =
            [
                (0, ready),
                (
                    0.16f,
                    ready with
                    {
                        HipOffset = new(0.06f, -0.04f, -0.1f),
                        Hips = new(30, -8),
                        Chest = new(58, -14, 12),
                        Head = new(10, -10),
                        RightHand = Hand.At(0.5f, 0.04f, -0.06f, 20),
                        RightBlade = new(110, 40),
                        LeftHand = Hand.At(-0.3f, 0.05f, 0.3f, 20),
                    }
                ),
                (
                    0.5f,
                    ready with
                    {
                        HipOffset = new(0.04f, -0.1f, -0.12f),
                        Hips = new(24, -4),
                        Chest = new(44, -6, 10),
                        Head = new(0, 10),
                        RightHand = Hand.At(0.46f, -0.2f, -0.08f, 10),
                        RightBlade = new(110, 0),
                        LeftHand = Hand.At(-0.3f, -0.05f, 0.3f, 20),
                    }
                ),
                (0.7f, ready with { HipOffset = new(0, -0.12f, -0.16f), Hips = new(10, -4), Chest = new(10, -4), Head = new(0, -12) }),
                (
                    0.82f,
                    GroundStances.OnBack.Moved(-0.5f) with
                    {
                        Pitch = -40,
                        HipOffset = new(0, -0.42f, -0.45f),
                        RightFoot = new(0.2f, -0.1f, 10, 0.1f, -20),
                        LeftFoot = new(-0.16f, 0.1f, -10, 0.06f, -20),
                        Chest = new(0, 14),
                        Head = new(0, 24),
                        RightBlade = new(80, 50),
                        Limp = 0,
                    }
                ),
                (0.98f, GroundStances.OnBack.Moved(-0.95f)),
                (1.06f, GroundStances.OnBack.Moved(-1) with { HipOffset = new(0, -0.79f, -1), Chest = new(0, 5), Head = new(8, 8) }),
                (1.2f, GroundStances.OnBack.Moved(-1)),
                (1.5f, GroundStances.OnBack.Moved(-1)),
            ],
        };

    /// <summary>Standing up from lying face down.</summary>
    public static Clip RiseFromFront { get; } =
        new KeyframedClip("Backstab_StandUp", 0.8f)
        {
            HipsLead = 0,
            Keys =
            [
                (0, GroundStances.OnFront),
                (
                    0.2f,
                    GroundStances.OnFront with
                    {
                        Pitch = 62,
                        HipOffset = new(0, -0.62f, -0.06f),
                        Head = new(0, 30),
                        RightHand = Hand.At(0.3f, -0.04f, 0.42f, 20, 80),
                        LeftHand = Hand.At(-0.3f, -0.04f, 0.42f, 20, 80),
                        RightFoot = new(0.16f, -0.6f, 8, 0, 60),
                        LeftFoot = new(-0.2f, -0.3f, -8, 0, 40),
                    }
                ),
                (0.42f, GroundStances.Kneeling.Moved(0.05f)),
                (0.8f, ready.Moved(0.1f)),
            ],
        };
}
