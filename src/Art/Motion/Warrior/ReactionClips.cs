/*
 * Builds a body's reactions from its ready stance, as timed stances that either return to ready or
 * end on the ground. The clip properties create their motion on first use and keep it, while
 * Shoves and Rise build new clips at each call. This laziness lets Warrior be initialized before
 * Toppling and Fallen, which its deaths read later. Flinches are computed from push, strength and
 * weight; the other clips are keyed by hand and ignore weight. KnockDown ends on the back, where
 * Rise begins, and Thrown reuses it as a death.
 */
namespace GreyBastion.Art;

/// <summary>Hit reactions: flinching, falling, getting up, dying.</summary>
/// <param name="name">The prefix of the clips' names.</param>
/// <param name="ready">The stance that the clips start from and return to.</param>
/// <param name="weight">The body's mass factor; heavier bodies move less.</param>
internal sealed class ReactionClips(string name, Stance ready, float weight = 1)
{
    /// <summary>A warrior, armed or not.</summary>
    public static readonly ReactionClips Warrior = new("", FightingStyles.Sword.Guard);

    /// <summary>Tipping over from the knees, which stay where they are.</summary>
    private static readonly Stance Toppling = GroundStances.OnFront with
    {
        HipOffset = new(0, -0.5f, 0.02f),
        Pitch = 50,
        Hips = new(4, 0),
        Chest = new(-4, 6, -6),
        Head = new(-12, 20),
        RightFoot = new(0.13f, -0.64f, 4, 0, 80),
        LeftFoot = new(-0.13f, -0.6f, -4, 0, 80),
        RightHand = Hand.At(0.32f, -0.24f, 0.2f, 20),
        LeftHand = Hand.At(-0.28f, -0.3f, 0.14f, 20),
        RightBlade = new(50, 20),
        Limp = 0,
    };

    /// <summary>The first moment on the belly: the legs still follow.</summary>
    private static readonly Stance Fallen = GroundStances.OnFront with
    {
        Hips = new(-4, 2),
        Chest = new(2, -6),
        Head = new(-20, -10),
        RightFoot = new(0.13f, -0.82f, 4, 0.06f, 110),
        LeftFoot = new(-0.14f, -0.74f, -4, 0.12f, 110),
        Limp = 0,
    };

    /// <summary>Flinches for hits from the front, the right, behind and the left, at three strengths.</summary>
    public Motion GetHit =>
        field ??= new BlendTree(
            Parameters.GetHitType,
            [
                .. Enumerable
                    .Range(0, 3)
                    .Select(strength => new DirectionalBlend(
                        Parameters.Axis_HitHorizontal,
                        Parameters.Axis_HitVertical,
                        null,
                        [
                            Flinch($"GetHit_Front_{strength}", 180, strength),
                            Flinch($"GetHit_Left_{strength}", 90, strength),
                            Flinch($"GetHit_Back_{strength}", 0, strength),
                            Flinch($"GetHit_Right_{strength}", -90, strength),
                        ]
                    )),
            ]
        )
        {
            // The outer tree chooses a strength, 0, 1 or 2 in list order, and the inner blend
            // mixes four directions. The names say where the hit comes from, the angles where it
            // pushes the body: a hit from the front pushes backward, so Front gets 180, and one
            // from behind gets 0. A flinch's length depends on strength and weight but not on
            // direction, so the four clips mixed together always last equally long: 0.55, 0.675 or
            // 0.8 seconds at weight 1. Shoves uses the same four angles in the same order.
            IsChoice = true,
        };

    /// <summary>A heavy stagger.</summary>
    public Clip BigGetHit =>
        field ??= new KeyframedClip(name + "BigGetHit", 1)
        {
            HipsLead = -0.02f,
            Keys =
            [
                (0, ready),
                (
                    0.07f,
                    ready.Moved(-0.12f) with
                    {
                        HipOffset = new(0, -0.12f, -0.26f),
                        Hips = new(6, 22),
                        Chest = new(10, 48),
                        Head = new(4, 26),
                        RightHand = Hand.At(0.3f, -0.12f, 0.44f, 10, 40),
                        LeftHand = Hand.At(-0.26f, -0.1f, 0.46f, 10, 40),
                        RightBlade = new(20, 20),
                        LeftFoot = ready.LeftFoot with { Heel = -14 },
                        Fingers = 0.1f,
                    }
                ),
                (
                    0.17f,
                    ready.Moved(-0.45f) with
                    {
                        HipOffset = new(0, -0.2f, -0.62f),
                        Hips = new(10, 14),
                        Chest = new(18, 44),
                        Head = new(0, 34),
                        RightFoot = new(0.18f, -0.9f, 40, 0.05f, 30),
                        LeftFoot = new(-0.14f, -0.05f, -4, 0.02f, -10),
                        RightHand = Hand.At(0.38f, -0.22f, 0.26f, 10, 40),
                        LeftHand = Hand.At(-0.34f, -0.18f, 0.34f, 10, 40),
                        RightBlade = new(50, 10),
                    }
                ),
                (
                    0.34f,
                    ready.Moved(-0.85f) with
                    {
                        HipOffset = new(0.03f, -0.3f, -0.95f),
                        Hips = new(26, 18),
                        Chest = new(36, 40, 6),
                        Head = new(0, 20),
                        RightFoot = new(0.2f, -1.28f, 50),
                        LeftFoot = new(-0.16f, -0.6f, -4),
                        RightHand = Hand.At(0.44f, -0.3f, 0.02f, 10, 40),
                        LeftHand = Hand.At(-0.14f, -0.4f, 0.34f, 10, 60),
                        RightBlade = new(80, -10),
                    }
                ),
                (
                    0.55f,
                    ready.Moved(-1) with
                    {
                        HipOffset = new(0.02f, -0.26f, -1.06f),
                        Hips = new(26, 14),
                        Chest = new(34, 34, 4),
                        Head = new(0, 8),
                        RightFoot = new(0.2f, -1.28f, 50),
                        LeftFoot = new(-0.16f, -0.74f, -4),
                        RightHand = Hand.At(0.42f, -0.3f, 0.06f, 10, 40),
                        LeftHand = Hand.At(-0.16f, -0.36f, 0.34f, 10, 60),
                        RightBlade = new(70, 0),
                    }
                ),
                (1, ready.Moved(-1)),
            ],
        };

    /// <summary>The stagger after a blocked hit.</summary>
    public Clip Shaken => field ??= Flinch("Shaken", 180, 1.5f, 1);

    /// <summary>Being knocked onto the back.</summary>
    public Clip KnockDown =>
        field ??= new KeyframedClip(name + "Knock_Down", 1.2f)
        {
            Events = [new(0.3f, AnimationEvent.RollSound, 1)],
            HipsLead = 0,
            Keys =
            [
                (0, ready),
                (
                    0.1f,
                    ready with
                    {
                        HipOffset = new(0, -0.05f, -0.18f),
                        Hips = new(0, -18),
                        Chest = new(0, -26),
                        Head = new(0, 22),
                        RightHand = Hand.At(0.42f, 0.05f, 0.22f, 20),
                        LeftHand = Hand.At(-0.4f, 0.02f, 0.26f, 20),
                        RightBlade = new(40, 60),
                        Travel = new(0, -0.15f),
                    }
                ),
                (
                    0.28f,
                    GroundStances.OnBack.Moved(-0.75f) with
                    {
                        Pitch = -58,
                        HipOffset = new(0, -0.34f, -0.75f),
                        Hips = new(10, -2),
                        RightFoot = new(0.12f, -0.02f, 4, 0.24f, -30),
                        LeftFoot = new(-0.1f, -0.1f, -4, 0.46f, -20),
                        Chest = new(4, 14),
                        Head = new(0, 26),
                        RightHand = Hand.At(0.42f, -0.16f, 0.26f, 20),
                        LeftHand = Hand.At(-0.4f, -0.06f, 0.3f, 20),
                        RightBlade = new(60, 66),
                        Limp = 0,
                    }
                ),
                (
                    0.42f,
                    GroundStances.OnBack.Moved(-1.15f) with
                    {
                        Hips = new(34, -2),
                        Chest = new(2, 8),
                        Head = new(0, 20),
                        RightFoot = new(0.16f, -0.5f, 8, 0.14f, -40),
                        LeftFoot = new(-0.08f, -0.5f, -4, 0.26f, -30),
                        Limp = 0,
                    }
                ),
                (
                    0.54f,
                    GroundStances.OnBack.Moved(-1.25f) with
                    {
                        HipOffset = new(0, -0.79f, -1.25f),
                        Hips = new(34, -2),
                        Chest = new(-2, 2),
                        Head = new(-10, 4),
                        LeftFoot = new(0, -0.5f, 10, 0.05f, -40),
                        Limp = 0.5f,
                    }
                ),
                (0.66f, GroundStances.OnBack.Moved(-1.28f)),
                (1.2f, GroundStances.OnBack.Moved(-1.28f) with { Head = new(-30, 0, -4) }),
            ],
        };

    /// <summary>Pushed aside without harm, from the front, the left, behind and the right.</summary>
    public Clip[] Shoves(string clipName) => [.. new[] { 180f, 90, 0, -90 }.Select((push, i) => Flinch($"{clipName}_{i}", push, 0.6f))];

    /// <summary>Standing up after <see cref="KnockDown"/>.</summary>
    public Clip StandUp => field ??= Rise("Knock_StandUp", 0.8f);

    /// <summary>Deaths: a random value up to 1.1 picks one, and 2 knocks the body down.</summary>
    public Motion Dead =>
        field ??= new BlendTree(
            Parameters.RandomValue,
            (0, DieBackward("Dead")),
            (0.36f, DieForward("Dead_1")),
            (0.72f, DieSpinning("Dead_2")),
            (1.08f, DieSlowly("Dead_3")),
            (2, Thrown)
        )
        {
            // The thresholds must keep rising. The first four are 0.36 apart, from 0 to 1.08, and
            // so lie within the random range, while the 2 of Thrown lies well outside it and has
            // to be set on purpose. Another random death would need a threshold below 1.1 and the
            // spacing shared out again. Building this tree also builds Thrown, and through it
            // KnockDown, so a change to the knock-down's keys shows in that death too. The four
            // random deaths reach the ground before 1.2 seconds and lie there until 1.5.
            IsChoice = true,
        };

    /// <summary>Death by being knocked down.</summary>
    public Clip Thrown => field ??= KnockDown.With(name + "Dead_4", [new(0.3f, AnimationEvent.RollSound, 1)]);

    /// <summary>Standing up from the back into the guard stance.</summary>
    public Clip Rise(string clipName, float length) =>
        new KeyframedClip(name + clipName, length)
        {
            HipsLead = 0,
            Keys =
            [
                (0, GroundStances.OnBack),
                // Half up on the left hand, the left foot under the body.
                (
                    length * 0.2f,
                    GroundStances.OnBack with
                    {
                        Pitch = -50,
                        HipOffset = new(0, -0.8f, 0.04f),
                        Hips = new(24, 0),
                        Chest = new(30, 26, -10),
                        Head = new(16, 40),
                        RightFoot = new(0.2f, 0.52f, 30, 0, 0),
                        LeftFoot = new(-0.08f, 0.5f, 0),
                        RightHand = Hand.At(0.3f, -0.24f, 0.28f),
                        LeftHand = Hand.At(-0.42f, -0.42f, -0.12f),
                        Limp = 0.2f,
                    }
                ),
                // Over the left foot onto the right knee.
                (
                    length * 0.46f,
                    GroundStances.Kneeling.Moved(0.26f) with
                    {
                        HipOffset = new(-0.02f, -0.5f, 0.24f),
                        Hips = new(14, 20),
                        Chest = new(16, 48, -6),
                        Head = new(4, 22),
                        RightHand = Hand.At(0.28f, -0.36f, 0.26f),
                        LeftHand = Hand.At(-0.2f, -0.44f, 0.36f, 10, 60),
                    }
                ),
                (
                    length * 0.72f,
                    ready.Moved(0.3f) with
                    {
                        HipOffset = new(-0.02f, -0.24f, 0.38f),
                        Hips = new(18, 16),
                        Chest = new(20, 34),
                        Head = new(0, 10),
                        RightFoot = new(0.14f, 0.02f, 24, 0, 34),
                    }
                ),
                (length, ready.Moved(0.32f)),
            ],
        };

    /// <summary>A flinch in the direction of the push, caught with a step.</summary>
    private Clip Flinch(string clipName, float push, float strength, float length = 0)
    {
        // Zero, the default, stands for a length derived from the strength, so a caller can't ask
        // for a clip of no length. GetHit passes strengths 0 to 2 and gets 0.55, 0.675 and 0.8
        // seconds; Shoves passes 0.6 and gets 0.625. Shaken gives 1 second itself, where its
        // strength of 1.5 would have led to about 0.74, and so recovers more slowly than a hit of
        // that strength. These are the values for weight 1, before the scaling below.
        if (length == 0)
            length = 0.55f + 0.125f * strength;
        // Heavier bodies recover more slowly, though by the square root only: a weight of 4
        // doubles the length, while the same weight cuts force and offset to a quarter. The
        // scaling also applies to a length the caller gave, so Shaken lasts 2 seconds at that
        // weight. Weight has to be positive, since a negative one gives NaN here and zero makes
        // the divisions below infinite. Only the later keys stretch with the length; the blow
        // itself keeps its fixed times.
        length *= MathF.Sqrt(weight);
        // Force scales the angles of the trunk and the dip of the hips. At weight 1 the strengths
        // 0, 1 and 2 give 0.65, 0.95 and 1.25, so even the weakest hit shows clearly, and a weight
        // of 2 halves each of them. Strength is also used directly below, for the open mouth and
        // the time of the head's whip, and there weight plays no part: a heavy body moves less but
        // opens its mouth just as far.
        var force = (0.65f + 0.3f * strength) / weight;
        // X is the sideways part of the push and Z the part along the body's facing, negative when
        // the body is driven backward. The callers pass only 180, 90, 0 and -90, so one part is
        // about 1 or -1 and the other about 0. Most tests below therefore compare with 0.5 instead
        // of 0, which keeps a rounding remainder on the idle axis from choosing a side or a foot.
        // The signs carry straight into the angles: with Z at -1 the chest's lean becomes negative
        // and it bends back.
        var direction = Angles.Direction(push);
        // The distance that the body ends up displaced: 0.14, 0.24 or 0.34 for strengths 0, 1 and
        // 2 at weight 1, and half of that at weight 2. The poses spend it in stages. The struck
        // hips have covered half of it and Travel 0.4, the caught stance all of it, and the
        // stepping foot goes to 1.5 times as far. Moved takes the forward shift first and the
        // sideways shift second, so the calls below pass offset.Z before offset.X; swapping them
        // would send the body off at a right angle to the push.
        var offset = direction * ((0.14f + 0.1f * strength) / weight);
        // Gives the trunk a turn to go with the push; without it hips and chest would turn by 8
        // and 10 degrees whatever the direction. The sideways cases are tested first, so the sign
        // of Z counts only for pushes along the facing. The chest turns more than the hips: for a
        // hit from the front at strength 1 the hips get 8 - 8 = 0 and the chest 10 - 16 * 1.4 *
        // 0.95, about -11. The head starts with 0.4 of the twist and takes the whole of it at the
        // next key.
        var twist =
            direction.X > 0.5f ? 24
            : direction.X < -0.5f ? -24
            : direction.Z < 0 ? -16
            : 14;
        // The trunk is thrown first; the hips follow and the head whips after it.
        var struck = ready with
        {
            HipOffset = ready.HipOffset + offset * 0.5f - new Vector3(0, 0.05f * force, 0),
            Hips = new(8 + twist * 0.5f, 10 * direction.Z * force, 10 * direction.X * force),
            Chest = new(10 + twist * 1.4f * force, 36 * direction.Z * force, 32 * direction.X * force),
            Head = new(twist * 0.4f, -8 * direction.Z, -18 * direction.X * force),
            RightHand = Hand.At(0.4f - 0.14f * direction.X, -0.14f + 0.08f * force, 0.22f - 0.18f * direction.Z, 20, 30),
            RightBlade = new(30, 40 + 10 * force),
            LeftHand = Hand.At(-0.4f - 0.14f * direction.X, -0.1f + 0.04f * force, 0.22f - 0.18f * direction.Z, 25, 30),
            Mouth = 0.3f + 0.2f * strength,
            Travel = new(offset.X * 0.4f, offset.Z * 0.4f),
        };
        // The body regains balance with one step. For the four pushes in use exactly one foot
        // moves: the right when driven right or backward, the left when driven left or forward. It
        // lands at 1.5 times the offset, beyond the hips, so the body is caught over it: at
        // strength 1 from the front the hips go back 0.24 and the right foot 0.36. The other foot
        // is set to its ready place on purpose, as the blended stance would otherwise let it
        // slide. Only the last key brings both feet under the moved ready stance.
        var caught = Stance.Lerp(struck, ready.Moved(offset.Z, offset.X), 0.45f) with
        {
            HipOffset = ready.HipOffset + offset - new Vector3(0, 0.05f * force, 0),
            RightFoot =
                direction.X > 0.5f || direction.Z < -0.5f
                    ? ready.RightFoot with
                    {
                        X = ready.RightFoot.X + offset.X * 1.5f,
                        Z = ready.RightFoot.Z + offset.Z * 1.5f,
                    }
                    : ready.RightFoot,
            LeftFoot =
                direction.X < -0.5f || direction.Z > 0.5f
                    ? ready.LeftFoot with
                    {
                        X = ready.LeftFoot.X + offset.X * 1.5f,
                        Z = ready.LeftFoot.Z + offset.Z * 1.5f,
                    }
                    : ready.LeftFoot,
            Travel = new(offset.X, offset.Z),
        };
        // Keys must stay in order of time. At strength 1 and weight 1 they fall at 0, 0.07, 0.14,
        // about 0.30 and 0.675 seconds. The second and third don't scale with length, so a weight
        // below about 0.24 would put the caught stance before the whip at strength 0. In that
        // third key the trunk swings 12 percent further and the head follows: from the front the
        // chest leans from -34 to -38 while the head goes from 8 forward to -32. The clip ends
        // displaced by the offset and not where it began.
        return new KeyframedClip(name + clipName, length)
        {
            HipsLead = -0.02f,
            Keys =
            [
                (0, ready),
                (0.07f, struck),
                (
                    0.12f + 0.02f * strength,
                    struck with
                    {
                        Chest = struck.Chest with { Lean = struck.Chest.Lean * 1.12f, Side = struck.Chest.Side * 1.12f },
                        Head = new(twist, (direction.Z < 0 ? -34 : 26) * force, 20 * direction.X * force),
                    }
                ),
                (length * 0.45f, caught),
                (length, ready.Moved(offset.Z, offset.X)),
            ],
        };
    }

    /// <summary>
    /// The body reels, steps back with the right foot, sits down and rolls onto its back. Limp
    /// rises from 0 at 0.72 seconds through 0.3 and 0.7 before the stance on the back takes its own
    /// value, so the body slackens as it lands and not while it still holds itself up. At 1 second
    /// HipOffset is set after Moved and replaces what Moved left there, which is why its Z repeats
    /// the shift of -0.95. Whoever changes the shift has to change that number too, or the hips
    /// jump.
    /// </summary>
    private Clip DieBackward(string clipName) =>
        new KeyframedClip(name + clipName, 1.5f)
        {
            HipsLead = 0,
            Keys =
            [
                (0, ready),
                (
                    0.14f,
                    ready with
                    {
                        HipOffset = new(0, -0.06f, -0.1f),
                        Hips = new(0, -10),
                        Chest = new(-8, -24),
                        Head = new(0, -28),
                        RightHand = Hand.At(0.4f, -0.1f, 0.2f),
                        LeftHand = Hand.At(-0.38f, -0.06f, 0.2f),
                        RightBlade = new(50, 30),
                    }
                ),
                (
                    0.4f,
                    ready with
                    {
                        HipOffset = new(0.04f, -0.2f, -0.3f),
                        Hips = new(6, -14),
                        Chest = new(16, -22, 8),
                        Head = new(0, -10),
                        RightFoot = new(0.16f, -0.42f, 24),
                        RightHand = Hand.At(0.42f, -0.3f, 0.1f),
                        LeftHand = Hand.At(-0.3f, -0.3f, 0.2f),
                        RightBlade = new(50, -10),
                        Travel = new(0, -0.2f),
                    }
                ),
                (
                    0.72f,
                    GroundStances.OnBack.Moved(-0.85f) with
                    {
                        Pitch = -34,
                        HipOffset = new(0.04f, -0.64f, -0.74f),
                        Hips = new(14, 0),
                        Chest = new(20, 14, 6),
                        Head = new(10, 24),
                        RightFoot = new(0.14f, -0.3f, 12),
                        LeftFoot = new(-0.1f, 0.0f, 0, 0, -14),
                        RightHand = Hand.At(0.42f, -0.34f, -0.1f, 20),
                        LeftHand = Hand.At(-0.34f, -0.2f, 0.26f, 20),
                        Travel = new(0, -0.6f),
                        Limp = 0,
                    }
                ),
                (
                    0.9f,
                    GroundStances.OnBack.Moved(-0.95f) with
                    {
                        Hips = new(34, -2),
                        Chest = new(4, 6),
                        Head = new(0, 4),
                        RightFoot = new(0.2f, -0.42f, 30),
                        LeftFoot = new(0, -0.16f, 8, 0, -20),
                        Limp = 0.3f,
                    }
                ),
                (1, GroundStances.OnBack.Moved(-0.95f) with { HipOffset = new(0, -0.8f, -0.95f), Hips = new(35, -2), Head = new(-6, 6), Limp = 0.7f }),
                (1.15f, GroundStances.OnBack.Moved(-0.95f) with { Head = new(-26, -6) }),
                (1.5f, GroundStances.OnBack.Moved(-0.95f)),
            ],
        };

    /// <summary>
    /// The body folds, drops to its knees by 0.5 seconds and sags there until 0.72, with the feet
    /// keyed at the same places so that they don't slide. The hips sink step by step, -0.47, -0.49,
    /// -0.5, -0.76 and -0.785, before the stance on the front takes over. Toppling and Fallen also
    /// serve DieSpinning and DieSlowly, so changing them alters three deaths. Those two turn the
    /// stances with Rotated, and DieSlowly shifts them after turning: its hip offset of -0.27 and
    /// 0.32 repeats Moved(0.32, -0.27) in the order X, Z.
    /// </summary>
    private Clip DieForward(string clipName) =>
        new KeyframedClip(name + clipName, 1.5f)
        {
            HipsLead = 0,
            Keys =
            [
                (0, ready),
                (
                    0.15f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, -0.04f),
                        Hips = new(0, 10),
                        Chest = new(6, 34),
                        Head = new(0, 44),
                        RightHand = Hand.At(0.12f, -0.34f, 0.2f),
                        LeftHand = Hand.At(-0.08f, -0.34f, 0.22f),
                        RightBlade = new(-20, -40),
                    }
                ),
                (
                    0.5f,
                    ready with
                    {
                        HipOffset = new(0, -0.47f, 0.12f),
                        Hips = new(0, 4),
                        Chest = new(-6, 18, -6),
                        Head = new(-8, 36),
                        RightFoot = new(0.15f, -0.32f, 8, 0, 70),
                        LeftFoot = new(-0.15f, -0.28f, -8, 0, 70),
                        RightHand = Hand.At(0.3f, -0.46f, 0.1f),
                        LeftHand = Hand.At(-0.26f, -0.46f, 0.12f),
                        RightBlade = new(20, -20),
                        Travel = new(0, 0.1f),
                    }
                ),
                (
                    0.72f,
                    ready with
                    {
                        HipOffset = new(0, -0.49f, 0.16f),
                        Hips = new(0, 6),
                        Chest = new(-8, 26, -8),
                        Head = new(-10, 48),
                        RightFoot = new(0.15f, -0.32f, 8, 0, 70),
                        LeftFoot = new(-0.15f, -0.28f, -8, 0, 70),
                        RightHand = Hand.At(0.3f, -0.46f, 0.1f),
                        LeftHand = Hand.At(-0.26f, -0.46f, 0.12f),
                        RightBlade = new(20, -20),
                        Travel = new(0, 0.15f),
                    }
                ),
                (0.87f, Toppling.Moved(0.34f)),
                (0.98f, Fallen.Moved(0.42f) with { HipOffset = new(0, -0.76f, 0.42f) }),
                (1.08f, GroundStances.OnFront.Moved(0.45f) with { HipOffset = new(0, -0.785f, 0.45f), Limp = 0.6f }),
                (1.2f, GroundStances.OnFront.Moved(0.45f)),
                (1.5f, GroundStances.OnFront.Moved(0.45f)),
            ],
        };

    /// <summary>A death in which the hit spins the body round.</summary>
    private Clip DieSpinning(string clipName) =>
        new KeyframedClip(name + clipName, 1.5f)
        {
            HipsLead = 0,
            Keys =
            [
                (0, ready),
                (
                    0.12f,
                    ready with
                    {
                        HipOffset = new(0.05f, -0.06f, -0.06f),
                        Hips = new(26, -4),
                        Chest = new(70, -8, 14),
                        Head = new(84, -6, 10),
                        RightHand = Hand.At(0.46f, 0.02f, -0.16f, 20),
                        LeftHand = Hand.At(0.02f, -0.08f, 0.46f, 20),
                        RightBlade = new(120, 20),
                    }
                ),
                (
                    0.38f,
                    (
                        ready with
                        {
                            HipOffset = new(0, -0.14f, 0),
                            Hips = new(10, 6),
                            Chest = new(44, 14, 10),
                            Head = new(30, 24),
                            RightFoot = new(0.16f, 0.16f, 20),
                            RightHand = Hand.At(0.48f, -0.16f, 0.02f),
                            LeftHand = Hand.At(-0.34f, -0.1f, 0.24f),
                            RightBlade = new(90, -10),
                        }
                    ).Rotated(70)
                ),
                (
                    0.62f,
                    (
                        ready with
                        {
                            HipOffset = new(-0.04f, -0.4f, 0.06f),
                            Hips = new(0, 14),
                            Chest = new(10, 30, -8),
                            Head = new(0, 40),
                            RightFoot = new(0.18f, -0.26f, 10, 0, 60),
                            LeftFoot = new(-0.16f, -0.1f, -10, 0, 30),
                            RightHand = Hand.At(0.4f, -0.36f, 0.1f),
                            LeftHand = Hand.At(-0.24f, -0.3f, 0.34f),
                            RightBlade = new(70, -20),
                        }
                    ).Rotated(140)
                ),
                (0.82f, Toppling.Rotated(155)),
                (0.94f, Fallen.Rotated(165)),
                (1.02f, GroundStances.OnFront.Rotated(165) with { HipOffset = GroundStances.OnFront.HipOffset + new Vector3(0, 0.02f, 0), Limp = 0.6f }),
                (1.12f, GroundStances.OnFront.Rotated(165)),
                (1.5f, GroundStances.OnFront.Rotated(165)),
            ],
        };

    /// <summary>A death in which the body clutches the wound, kneels and slumps over to the left.</summary>
    private Clip DieSlowly(string clipName) =>
        new KeyframedClip(name + clipName, 1.5f)
        {
            HipsLead = 0,
            Keys =
            [
                (0, ready),
                (
                    0.16f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, -0.08f),
                        Hips = new(0, 12),
                        Chest = new(10, 38, 6),
                        Head = new(0, 50),
                        LeftHand = Hand.At(0.02f, -0.34f, 0.2f, 0, 80),
                        RightHand = Hand.At(0.3f, -0.42f, 0.16f),
                        RightBlade = new(30, -40),
                    }
                ),
                (
                    0.5f,
                    ready with
                    {
                        HipOffset = new(-0.05f, -0.2f, -0.12f),
                        Hips = new(0, 10),
                        Chest = new(6, 30, -12),
                        Head = new(-6, 46),
                        LeftHand = Hand.At(0.02f, -0.34f, 0.19f, 0, 80),
                        RightHand = Hand.At(0.34f, -0.44f, 0.08f),
                        RightBlade = new(40, -50),
                        LeftFoot = new(-0.2f, 0.0f, -20),
                    }
                ),
                (
                    0.7f,
                    ready with
                    {
                        HipOffset = new(-0.06f, -0.49f, -0.02f),
                        Hips = new(0, 0, -4),
                        Chest = new(8, 18, -14),
                        Head = new(-8, 40, -8),
                        RightFoot = new(0.15f, -0.32f, 8, 0, 70),
                        LeftFoot = new(-0.17f, -0.26f, -10, 0, 70),
                        LeftHand = Hand.At(0.02f, -0.34f, 0.19f, 0, 80),
                        RightHand = Hand.At(0.3f, -0.46f, 0.06f),
                        RightBlade = new(40, -50),
                    }
                ),
                (0.83f, Toppling.Rotated(-22).Moved(0.2f, -0.16f)),
                (0.94f, Fallen.Rotated(-35).Moved(0.3f, -0.25f)),
                (1.03f, GroundStances.OnFront.Rotated(-35).Moved(0.32f, -0.27f) with { HipOffset = new(-0.27f, -0.785f, 0.32f), Limp = 0.6f }),
                (1.14f, GroundStances.OnFront.Rotated(-35).Moved(0.32f, -0.27f)),
                (1.5f, GroundStances.OnFront.Rotated(-35).Moved(0.32f, -0.27f)),
            ],
        };
}
