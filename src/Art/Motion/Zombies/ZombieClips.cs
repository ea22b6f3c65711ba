/*
 * Builds the action clips of zombies once, as static values, from poses keyed in seconds and
 * events placed at fractions of the clip length. Most poses are variations of the shared stance
 * `ready`; what a key leaves out has the value of `ready`, not that of the key before it. The
 * private methods each produce one kind of attack or death, and the blend trees `Attack` and `Die`
 * gather their clips for the parameters that choose between them. Static initializers run from top
 * to bottom, so `ready`, `claws` and `Reactions` have to stand above the clips that read them.
 */
namespace GreyBastion.Art;

/// <summary>The attack, death and other action clips of zombies. Every attack has a visible wind-up.</summary>
internal static class ZombieClips
{
    /// <summary>
    /// The idle stance of zombie type 0, from which clips in this class start and to which they
    /// return, whichever type plays them; only the boomer's explosion starts from its own stance. A
    /// change to that type's stoop, head or hands in `ZombieStyle` therefore also changes the
    /// attacks, the throw and the first frames of the deaths. It has to stay the first field,
    /// because the initializers below read it while the class is being set up.
    /// </summary>
    private static readonly Stance ready = ZombieStyle.All[0].Stance;

    /// <summary>
    /// Shared by the swipe, the slam and the lunging attack. The times are fractions of the clip,
    /// so the same numbers give different seconds: in the swipe of 1.5 s the weapon detects from
    /// 0.6 s to 0.87 s, in the slam of 1.7 s from 0.68 s to about 0.99 s. Both windows open just
    /// after the last wind-up key and cover the blow. Moving a value here shifts it in all three
    /// attacks, so check it against the keys of each one.
    /// </summary>
    private static readonly ClipEvent[] claws =
    [
        new(0.4f, AnimationEvent.EnableWeaponDetection),
        new(0.58f, AnimationEvent.DisableWeaponDetection),
        new(0.95f, AnimationEvent.BackToIdle),
    ];

    /// <summary>The hit reactions of zombies.</summary>
    public static readonly ReactionClips Reactions = new("Zombie_", ready);

    /// <summary>What the state "Attack" plays, by the parameter "AttackType".</summary>
    public static Motion Attack { get; } =
        new BlendTree(
            Parameters.AttackType,
            Swipe("Zombie_Attack_0"),
            Slam("Zombie_Attack_1"),
            Lunge("Zombie_Attack_2", 1.5f, claws),
            Frenzy("Zombie_Attack_3")
        )
        {
            IsChoice = true,
        };

    /// <summary>The bite: half a second of wind-up, then a quick lunge.</summary>
    public static Clip Bite { get; } = Lunge("Zombie_BiteAttack", 1.4f, [new(0.4f, AnimationEvent.StopTracking)]);

    /// <summary>The boomer stops, swells and trembles before it explodes.</summary>
    public static Clip Explode { get; } =
        new KeyframedClip("Boomer_Attack", 1.3f)
        {
            Right = HeldItem.Nothing,
            Events = [new(0.1f, AnimationEvent.PlayZombieSound, 0, "1"), new(0.88f, AnimationEvent.BoomerSelfDestruct)],
            Modifier = static (time, stance) =>
            {
                // The tremble grows from nothing at 0.3 s to full strength at 1.1 s, just before
                // the self-destruct event at 0.88 * 1.3 = 1.14 s. It also quickens: the phase is
                // 40t + 30t², so its rate is 40 + 60t radians a second, about 9 shakes a second at
                // 0.3 s and 17 at 1.1 s. The result lies between -1 and 1 and is scaled below to
                // 0.012 of hip shift, 6 degrees of chest turn and 9 degrees of head tilt, added to
                // the keyed pose.
                var shake = SmoothStep.Up(time, 0.3f, 1.1f) * MathF.Sin(time * (40 + 30 * time));
                return stance with
                {
                    HipOffset = stance.HipOffset + new Vector3(0.012f * shake, 0, 0),
                    Chest = stance.Chest with { Turn = stance.Chest.Turn + 6 * shake },
                    Head = stance.Head with { Side = stance.Head.Side + 9 * shake },
                };
            },
            Keys =
            [
                (0, ZombieStyle.Boomer.Stance),
                (
                    0.28f,
                    ZombieStyle.Boomer.Stance with
                    {
                        HipOffset = new(0, -0.2f, 0),
                        Hips = new(0, 14),
                        Chest = new(0, 30),
                        Head = new(0, 44),
                        RightHand = Hand.At(0.26f, -0.36f, 0.34f, 30),
                        LeftHand = Hand.At(-0.26f, -0.36f, 0.34f, 30),
                        Fingers = 1,
                    }
                ),
                (
                    1,
                    ZombieStyle.Boomer.Stance with
                    {
                        HipOffset = new(0, 0, -0.02f),
                        Hips = new(0, -12),
                        Chest = new(0, -30),
                        Head = new(0, -44),
                        RightHand = Hand.At(0.56f, 0.1f, -0.02f, 20),
                        LeftHand = Hand.At(-0.56f, 0.1f, -0.02f, 20),
                        Fingers = 0,
                    }
                ),
                (
                    1.3f,
                    ZombieStyle.Boomer.Stance with
                    {
                        HipOffset = new(0, 0.02f, -0.03f),
                        Hips = new(0, -14),
                        Chest = new(0, -36),
                        Head = new(0, -50),
                        RightHand = Hand.At(0.56f, 0.18f, -0.04f, 20),
                        LeftHand = Hand.At(-0.56f, 0.18f, -0.04f, 20),
                        Fingers = 0,
                    }
                ),
            ],
        };

    /// <summary>Picks up a stone and throws it.</summary>
    public static Clip Throw { get; } =
        new KeyframedClip("Zombie_Shooting", 2)
        {
            Right = HeldItem.Nothing,
            Events = [new(0.25f, AnimationEvent.CreateMiniStone), new(0.62f, AnimationEvent.ThrowMiniStone), new(0.95f, AnimationEvent.BackToIdle)],
            Keys =
            [
                (0, ready),
                (
                    0.45f,
                    ready with
                    {
                        HipOffset = new(0, -0.36f, 0.04f),
                        Hips = new(0, 30),
                        Chest = new(10, 66, 0),
                        Head = new(0, 40),
                        LeftHand = Hand.At(-0.1f, -0.4f, 0.34f, 0, 60),
                        Fingers = 0.9f,
                    }
                ),
                (
                    0.95f,
                    ready with
                    {
                        HipOffset = new(0, -0.05f, -0.12f),
                        Hips = new(-24, -6),
                        Chest = new(-50, -14),
                        Head = new(0, -4, 10),
                        LeftHand = Hand.At(-0.28f, 0.3f, -0.06f),
                        RightHand = Hand.At(0.1f, -0.02f, 0.46f),
                        Fingers = 0.9f,
                    }
                ),
                (
                    1.1f,
                    ready with
                    {
                        HipOffset = new(0, -0.05f, -0.13f),
                        Hips = new(-26, -6),
                        Chest = new(-54, -16),
                        Head = new(0, -4, 10),
                        LeftHand = Hand.At(-0.28f, 0.31f, -0.08f),
                        RightHand = Hand.At(0.1f, -0.02f, 0.46f),
                        Fingers = 0.9f,
                    }
                ),
                (
                    1.27f,
                    ready with
                    {
                        HipOffset = new(0, -0.12f, 0.16f),
                        Hips = new(12, 14),
                        Chest = new(30, 34),
                        Head = new(0, 0, 10),
                        LeftHand = Hand.At(0, 0, 0.52f),
                        RightHand = Hand.At(0.4f, -0.3f, 0),
                        LeftFoot = new(-0.14f, 0.3f, -10),
                        Fingers = 0.1f,
                    }
                ),
                (
                    1.45f,
                    ready with
                    {
                        HipOffset = new(0, -0.16f, 0.2f),
                        Hips = new(20, 20),
                        Chest = new(46, 50),
                        Head = new(0, 14, 10),
                        LeftHand = Hand.At(0.16f, -0.38f, 0.36f),
                        RightHand = Hand.At(0.4f, -0.34f, -0.06f),
                        LeftFoot = new(-0.14f, 0.3f, -10),
                        Fingers = 0.2f,
                    }
                ),
                (2, ready),
            ],
        };

    /// <summary>Throws its head back and screams.</summary>
    public static Clip Scream { get; } =
        new KeyframedClip("Zombie_OtherAction", 2.2f)
        {
            Right = HeldItem.Nothing,
            Events = [new(0.95f, AnimationEvent.BackToIdle)],
            Modifier = static (time, stance) =>
                stance with
                {
                    Head = stance.Head with
                    {
                        Turn = stance.Head.Turn + 7 * MathF.Sin(time * 47) * SmoothStep.Up(time, 0.6f, 0.8f) * SmoothStep.Down(time, 1.4f, 1.7f),
                    },
                },
            Keys =
            [
                (0, ready),
                (
                    0.5f,
                    ready with
                    {
                        HipOffset = new(0, -0.2f, 0),
                        Hips = new(0, 20),
                        Chest = new(0, 54),
                        Head = new(0, 60),
                        RightHand = Hand.At(0.2f, -0.44f, 0.2f),
                        LeftHand = Hand.At(-0.2f, -0.44f, 0.2f),
                    }
                ),
                (
                    0.8f,
                    ready with
                    {
                        HipOffset = new(0, -0.04f, 0),
                        Hips = new(0, -8),
                        Chest = new(0, -22),
                        Head = new(0, -46),
                        RightHand = Hand.At(0.46f, -0.3f, -0.08f),
                        LeftHand = Hand.At(-0.46f, -0.3f, -0.08f),
                        Fingers = 0.2f,
                        Mouth = 1,
                    }
                ),
                (
                    1.5f,
                    ready with
                    {
                        HipOffset = new(0, -0.05f, 0),
                        Hips = new(0, -8),
                        Chest = new(4, -20),
                        Head = new(0, -42),
                        RightHand = Hand.At(0.46f, -0.26f, -0.06f),
                        LeftHand = Hand.At(-0.46f, -0.26f, -0.06f),
                        Fingers = 0.2f,
                        Mouth = 1,
                    }
                ),
                (2.2f, ready),
            ],
        };

    /// <summary>Playing dead, and getting up again.</summary>
    public static Clip Hide { get; } = IdleClips.Breathe("Zombie_Hide", GroundStances.OnFront, depth: 0.15f);

    /// <inheritdoc cref="Hide"/>
    public static Clip Wake { get; } =
        new KeyframedClip("Zombie_HideToStand", 2)
        {
            HipsLead = 0,
            Right = HeldItem.Nothing,
            Keys =
            [
                (0, GroundStances.OnFront),
                (0.35f, GroundStances.OnFront with { Head = new(20, -30), Chest = new(6, -12) }),
                (
                    0.8f,
                    GroundStances.OnFront with
                    {
                        Pitch = 64,
                        HipOffset = new(0, -0.64f, -0.1f),
                        Chest = new(10, 0),
                        Head = new(10, -20, 20),
                        RightHand = Hand.At(0.3f, -0.04f, 0.44f, 30, 80),
                        LeftHand = Hand.At(-0.3f, 0, 0.42f, 30, 80),
                        RightFoot = new(0.16f, -0.66f, 8, 0, 60),
                        LeftFoot = new(-0.2f, -0.34f, -20, 0, 40),
                    }
                ),
                (1.3f, GroundStances.Kneeling with { Chest = new(14, 56, 10), Head = new(0, 30, 24) }),
                (1.65f, ready with { HipOffset = new(0.04f, -0.2f, 0.02f), Chest = new(10, 50, 12), Head = new(-10, 30, 24) }),
                (2, ready),
            ],
        };

    /// <summary>Climbs out of the water.</summary>
    public static Clip ClimbFromWater { get; } =
        new KeyframedClip("Zombie_ClimbFromWater", 2.6f)
        {
            HipsLead = 0,
            Right = HeldItem.Nothing,
            Keys =
            [
                (0, InWater(-1.75f, -0.35f, 0)),
                (0.5f, InWater(-1.5f, -0.35f, 0.3f)),
                (0.75f, InWater(-1.45f, -0.34f, 0.32f)),
                (
                    1.25f,
                    InWater(-0.5f, -0.28f, -0.1f) with
                    {
                        Pitch = 30,
                        Chest = new(10, 40),
                        RightFoot = new(0.13f, -0.4f, 0, -0.75f, 40),
                        LeftFoot = new(-0.15f, -0.4f, -10, -0.65f, 40),
                    }
                ),
                (1.7f, GroundStances.Kneeling with { Chest = new(14, 56, 10), Head = new(0, 30, 24) }),
                (2.1f, ready with { HipOffset = new(0.04f, -0.22f, 0.02f), Chest = new(10, 52, 12), Head = new(-10, 34, 24) }),
                (2.6f, ready),
            ],
        };

    /// <summary>The death clips, by "RandomValue": up to 1.1 a random fall, and 2 is being thrown backwards.</summary>
    public static Motion Die { get; } =
        new BlendTree(
            Parameters.RandomValue,
            (0, Fall("Zombie_Dead_0", true)),
            (0.36f, Fall("Zombie_Dead_1", false)),
            (0.72f, Spin("Zombie_Dead_2")),
            (1.08f, Fall("Zombie_Dead_3", false)),
            (2, Reactions.Thrown)
        )
        {
            // The entries are alternatives and not stages of one motion: a mixture of lying on the
            // back and lying on the front would be no usable pose. The four falls stand 0.36
            // apart, from 0 to 1.08, inside the random range, while the value 2 is well outside
            // it, so a random roll does not reach the thrown clip. A new fall needs a value of its
            // own within that range, and the values should stay in rising order.
            IsChoice = true,
        };

    /// <summary>
    /// A blow with the right hand across the body. The chest winds up to a turn of 52 degrees and
    /// creeps on to 56, so the pose does not freeze before the blow, then whips round to -52
    /// between 0.54 s and 0.82 s. Weapon detection runs from 0.6 s to 0.87 s, over that same
    /// stretch. The right foot steps forward to 0.42 and keeps that place through three keys, so it
    /// stays planted while the hips move over it. `Travel` grows from 0.24 to 0.34, and the last
    /// pose is moved by 0.35, which continues the advance without a jump back.
    /// </summary>
    private static Clip Swipe(string name) =>
        new KeyframedClip(name, 1.5f)
        {
            Right = HeldItem.Nothing,
            Events = claws,
            Keys =
            [
                (0, ready),
                (
                    0.36f,
                    ready with
                    {
                        HipOffset = new(0.04f, -0.06f, -0.08f),
                        Hips = new(24, 0),
                        Chest = new(52, 2, 12),
                        Head = new(0, -4, 16),
                        RightHand = Hand.At(0.46f, 0.16f, -0.02f, 15, 30),
                        LeftHand = Hand.At(-0.1f, -0.2f, 0.42f),
                        Fingers = 0.2f,
                    }
                ),
                (
                    0.54f,
                    ready with
                    {
                        Mouth = 0.9f,
                        HipOffset = new(0.04f, -0.07f, -0.09f),
                        Hips = new(26, 0),
                        Chest = new(56, 0, 13),
                        Head = new(0, -6, 18),
                        RightHand = Hand.At(0.45f, 0.19f, -0.05f, 15, 30),
                        LeftHand = Hand.At(-0.1f, -0.18f, 0.42f),
                        Fingers = 0.2f,
                    }
                ),
                (
                    0.68f,
                    ready with
                    {
                        HipOffset = new(-0.02f, -0.12f, 0.24f),
                        Hips = new(-4, 16),
                        Chest = new(-6, 34, -4),
                        Head = new(0, 4, 10),
                        RightFoot = new(0.13f, 0.42f, 0),
                        RightHand = Hand.At(0.1f, -0.04f, 0.54f, 20, 60),
                        LeftHand = Hand.At(-0.34f, -0.3f, 0.1f),
                        Travel = new(0, 0.24f),
                        Fingers = 0.35f,
                    }
                ),
                (
                    0.82f,
                    ready with
                    {
                        HipOffset = new(-0.05f, -0.15f, 0.34f),
                        Hips = new(-20, 22),
                        Chest = new(-52, 44, -10),
                        Head = new(0, 16, 10),
                        RightFoot = new(0.13f, 0.42f, 0),
                        RightHand = Hand.At(-0.28f, -0.32f, 0.36f, 0, 60),
                        LeftHand = Hand.At(-0.42f, -0.32f, -0.04f),
                        Travel = new(0, 0.32f),
                        Fingers = 0.5f,
                    }
                ),
                (
                    1.05f,
                    ready with
                    {
                        HipOffset = new(-0.04f, -0.14f, 0.36f),
                        Hips = new(-18, 20),
                        Chest = new(-46, 42, -10),
                        Head = new(0, 14, 12),
                        RightFoot = new(0.13f, 0.42f, 0),
                        RightHand = Hand.At(-0.24f, -0.36f, 0.34f, 0, 60),
                        LeftHand = Hand.At(-0.4f, -0.34f, 0),
                        Travel = new(0, 0.34f),
                        Fingers = 0.5f,
                    }
                ),
                (1.5f, ready.Moved(0.35f)),
            ],
        };

    /// <summary>
    /// Both hands rise above the head by 0.42 s, hang there until 0.62 s and come down to -0.4 by
    /// 0.92 s as the chest folds from -28 to 66 degrees. The keys are in seconds but `claws` scales
    /// with the length, so changing only the 1.7 would pull the two apart: with 2 s, detection
    /// would open at 0.8 s, when the hands are already down in front of the chest. The last pose is
    /// moved by 0.3, the same distance that `Travel` has reached, so the zombie recovers on the
    /// spot where it struck.
    /// </summary>
    private static Clip Slam(string name) =>
        new KeyframedClip(name, 1.7f)
        {
            Right = HeldItem.Nothing,
            Events = claws,
            Keys =
            [
                (0, ready),
                (
                    0.42f,
                    ready with
                    {
                        HipOffset = new(0, -0.01f, -0.1f),
                        Hips = new(0, -8),
                        Chest = new(0, -24),
                        Head = new(0, -26, 8),
                        RightHand = Hand.At(0.2f, 0.44f, -0.04f),
                        LeftHand = Hand.At(-0.2f, 0.42f, -0.04f),
                        Fingers = 0.3f,
                    }
                ),
                (
                    0.62f,
                    ready with
                    {
                        Mouth = 1,
                        HipOffset = new(0, 0, -0.11f),
                        Hips = new(0, -9),
                        Chest = new(0, -28),
                        Head = new(0, -28, 8),
                        RightHand = Hand.At(0.2f, 0.44f, -0.08f),
                        LeftHand = Hand.At(-0.2f, 0.42f, -0.08f),
                        Fingers = 0.3f,
                    }
                ),
                (
                    0.78f,
                    ready with
                    {
                        HipOffset = new(0, -0.16f, 0.24f),
                        Hips = new(0, 22),
                        Chest = new(0, 42),
                        Head = new(0, 0, 8),
                        RightFoot = new(0.13f, 0.4f, 0),
                        RightHand = Hand.At(0.14f, -0.02f, 0.52f, 10, 70),
                        LeftHand = Hand.At(-0.14f, -0.02f, 0.52f, 10, 70),
                        Travel = new(0, 0.25f),
                        Fingers = 0.6f,
                    }
                ),
                (
                    0.92f,
                    ready with
                    {
                        HipOffset = new(0, -0.26f, 0.3f),
                        Hips = new(0, 32),
                        Chest = new(0, 66),
                        Head = new(0, 26, 8),
                        RightFoot = new(0.13f, 0.4f, 0),
                        RightHand = Hand.At(0.16f, -0.4f, 0.36f, 0, 70),
                        LeftHand = Hand.At(-0.16f, -0.4f, 0.36f, 0, 70),
                        Travel = new(0, 0.3f),
                        Fingers = 0.6f,
                    }
                ),
                (
                    1.2f,
                    ready with
                    {
                        HipOffset = new(0, -0.24f, 0.3f),
                        Hips = new(0, 30),
                        Chest = new(4, 62),
                        Head = new(0, 24, 12),
                        RightFoot = new(0.13f, 0.4f, 0),
                        RightHand = Hand.At(0.16f, -0.42f, 0.34f, 0, 70),
                        LeftHand = Hand.At(-0.16f, -0.42f, 0.34f, 0, 70),
                        Travel = new(0, 0.3f),
                        Fingers = 0.6f,
                    }
                ),
                (1.7f, ready.Moved(0.3f)),
            ],
        };

    /// <summary>
    /// Crouches, leaps and lands 1.3 further on; it serves both the lunging attack and the bite.
    /// The caller passes the events because the attack needs the weapon window of `claws`, while
    /// the bite stops tracking at 0.4 * 1.4 = 0.56 s, between the crouch at 0.46 s and the leap at
    /// 0.68 s. Only the last key depends on `length`, so a different length stretches or shortens
    /// the recovery alone, and it has to be more than 1.04 to keep the keys in order. At 0.68 s
    /// both feet are off the ground, at heights 0.22 and 0.16.
    /// </summary>
    private static Clip Lunge(string name, float length, ClipEvent[] events) =>
        new KeyframedClip(name, length)
        {
            Right = HeldItem.Nothing,
            Events = events,
            Keys =
            [
                (0, ready),
                (
                    0.3f,
                    ready with
                    {
                        HipOffset = new(0, -0.24f, -0.08f),
                        Hips = new(0, 14),
                        Chest = new(0, 40),
                        Head = new(0, -14),
                        RightHand = Hand.At(0.26f, -0.26f, 0.12f, 20, 40),
                        LeftHand = Hand.At(-0.26f, -0.26f, 0.12f, 20, 40),
                        RightFoot = new(0.14f, -0.2f, 10, 0, 20),
                        LeftFoot = new(-0.14f, 0.14f, -10),
                    }
                ),
                (
                    0.46f,
                    ready with
                    {
                        HipOffset = new(0, -0.27f, -0.1f),
                        Hips = new(0, 16),
                        Chest = new(0, 44),
                        Head = new(0, -18),
                        RightHand = Hand.At(0.28f, -0.24f, 0.08f, 20, 40),
                        LeftHand = Hand.At(-0.28f, -0.24f, 0.08f, 20, 40),
                        RightFoot = new(0.14f, -0.2f, 10, 0, 20),
                        LeftFoot = new(-0.14f, 0.14f, -10),
                    }
                ),
                (
                    0.68f,
                    ready with
                    {
                        HipOffset = new(0, -0.03f, 0.6f),
                        Hips = new(0, 34),
                        Chest = new(0, 50),
                        Head = new(0, -10),
                        RightHand = Hand.At(0.2f, 0.1f, 0.48f, 15, 60),
                        LeftHand = Hand.At(-0.2f, 0.12f, 0.48f, 15, 60),
                        RightFoot = new(0.14f, 0.6f, 6, 0.22f, 10),
                        LeftFoot = new(-0.14f, 0.1f, -10, 0.16f, 60),
                        Travel = new(0, 0.62f),
                        Fingers = 0.1f,
                        Mouth = 1,
                    }
                ),
                (
                    0.84f,
                    ready with
                    {
                        HipOffset = new(0, -0.16f, 1.2f),
                        Hips = new(0, 24),
                        Chest = new(0, 38),
                        Head = new(0, 6),
                        RightHand = Hand.At(0.14f, 0, 0.46f, 15, 60),
                        LeftHand = Hand.At(-0.14f, 0.02f, 0.46f, 15, 60),
                        RightFoot = new(0.14f, 1.42f, 4),
                        LeftFoot = new(-0.14f, 0.9f, -10, 0.06f, 40),
                        Travel = new(0, 1.2f),
                        Fingers = 0.8f,
                        Mouth = 0.6f,
                    }
                ),
                (
                    1.04f,
                    ready with
                    {
                        HipOffset = new(0, -0.14f, 1.3f),
                        Hips = new(0, 20),
                        Chest = new(0, 34),
                        Head = new(0, 20),
                        RightHand = Hand.At(0.12f, -0.06f, 0.36f, 15, 60),
                        LeftHand = Hand.At(-0.12f, -0.04f, 0.36f, 15, 60),
                        RightFoot = new(0.14f, 1.42f, 4),
                        LeftFoot = new(-0.14f, 1.1f, -10),
                        Travel = new(0, 1.3f),
                        Fingers = 0.9f,
                    }
                ),
                (length, ready.Moved(1.3f)),
            ],
        };

    /// <summary>
    /// Four quick blows with alternating hands while the zombie keeps advancing. The keys come from
    /// a loop instead of a written list, since the blows differ only in hand, time and distance.
    /// The events repeat the same rhythm of 0.22 s on their own, so the count, the spacing and the
    /// start time have to be changed in both places together.
    /// </summary>
    private static Clip Frenzy(string name)
    {
        // The wind-up: the right claw is raised by 0.4 s with the body and feet drawn back by 0.1.
        // This leaves a readable pause before the first blow at 0.55 s, and the step back makes
        // the first advance larger, from -0.1 to 0.
        var keys = new List<(float, Stance)> { (0, ready), (0.4f, Claw(true, -0.1f, false)) };
        for (var i = 0; i < 4; i++)
        {
            // Each round adds two keys: one hand striking, and 0.11 s later the other hand raised
            // for the next blow. Even rounds strike with the right hand. For i = 1 the left claw
            // is down at 0.77 s at distance 0.12, and the right one is up at 0.88 s at distance
            // 0.18. The next round begins 0.11 s after that, at 0.99 s, so the keys stay evenly
            // spaced and in rising order, and the distance grows by 0.06 a key.
            var at = 0.55f + 0.22f * i;
            keys.Add((at, Claw(i % 2 == 0, 0.12f * i, true)));
            keys.Add((at + 0.11f, Claw(i % 2 == 1, 0.12f * i + 0.06f, false)));
        }
        // The loop ends at 1.32 s at distance 0.42, so the resting pose at 0.45 carries the
        // advance a little further and leaves about 0.7 s to recover. A smaller distance than 0.42
        // would make the zombie slide back. With more rounds, this time and distance have to grow
        // as well.
        keys.Add((2, ready.Moved(0.45f)));
        // The events below are written in seconds and divided by the length of 2, as events take
        // fractions while the keys take seconds; a new length has to replace the divisor too. Each
        // window reaches from 0.07 s before a blow to 0.07 s after it: for the first blow at 0.55
        // s that is 0.48 s to 0.62 s, or 0.24 to 0.31 of the clip. The next opens at 0.70 s, so
        // detection is off for 0.08 s between blows and each blow has a window of its own.
        return new KeyframedClip(name, 2)
        {
            Right = HeldItem.Nothing,
            Events =
            [
                .. Enumerable
                    .Range(0, 4)
                    .SelectMany(static i =>
                        new ClipEvent[]
                        {
                            new((0.48f + 0.22f * i) / 2, AnimationEvent.EnableWeaponDetection),
                            new((0.62f + 0.22f * i) / 2, AnimationEvent.DisableWeaponDetection),
                        }
                    ),
                new(0.95f, AnimationEvent.BackToIdle),
            ],
            Keys = keys,
        };
    }

    /// <summary>
    /// One pose of the frenzy: `isRight` names the hand that strikes or is raised, `isDown` tells
    /// the blow from the raised claw, and `distance` is how far the zombie has advanced since the
    /// start of the clip, which may be negative for the wind-up. A raised pose already has the
    /// other hand low in front, where the blow before it ended, so alternating the two kinds gives
    /// a continuous exchange of hands.
    /// </summary>
    private static Stance Claw(bool isRight, float distance, bool isDown)
    {
        // The pose is first written for the right hand only. Between raised and struck the chest
        // turns from 36 to -34 degrees and the hips from 14 to -10, so the blow comes from the
        // whole torso and not just the arm. The hips lead the distance by 0.06, which keeps the
        // weight forward.
        var stance = ready with
        {
            HipOffset = new(0, -0.14f, distance + 0.06f),
            Hips = new(isDown ? -10 : 14, 16),
            Chest = new(isDown ? -34 : 36, 32),
            Head = new(0, 0, isDown ? -8 : 12),
            RightHand = isDown ? Hand.At(0, -0.14f, 0.5f, 10, 60) : Hand.At(0.34f, 0.18f, 0.16f, 20, 30),
            LeftHand = isDown ? Hand.At(-0.34f, 0.12f, 0.1f, 20, 30) : Hand.At(-0.08f, -0.3f, 0.44f, 10, 60),
        };
        // A left-handed pose is the mirrored right-handed one, with the hip offset put back as it
        // was. The feet are then set for both hands from `ready`, so the legs do not swap sides
        // from one blow to the next; they only move forward by `distance`. For a left blow at
        // 0.12, the right foot is at 0.06 + 0.12 = 0.18, the left at -0.08 + 0.12 = 0.04 and the
        // hips at 0.18. `Travel` gets the same distance, so it agrees with the feet.
        return (isRight ? stance : stance.Mirrored with { HipOffset = stance.HipOffset }) with
        {
            RightFoot = ready.RightFoot with { Z = ready.RightFoot.Z + distance },
            LeftFoot = ready.LeftFoot with { Z = ready.LeftFoot.Z + distance },
            Travel = new(0, distance),
        };
    }

    /// <summary>
    /// A collapse on the back or on the front: a jerk from the hit at 0.12 s, the knees giving way
    /// at 0.45 s and the ground at 0.85 s. `isBack` picks the signs, so the hips and head are
    /// thrown towards the side to which the body will fall. Three of the death clips come from
    /// here, two of them on the front with equal keys, so a change shows in all three. There are no
    /// events, since a dead zombie does not return to idle.
    /// </summary>
    private static Clip Fall(string name, bool isBack)
    {
        // The lying pose is moved in the direction of the fall, 0.7 backwards or 0.5 forwards,
        // because the body tips over from where the feet stood. It is kept in a variable as four
        // keys use it. At 0.93 s the hips rise by 0.025 for a small bounce, added to the offset of
        // the pose; setting the offset outright would lose the place where the body lies. From
        // 1.02 s on the body is still.
        var down = isBack ? GroundStances.OnBack.Moved(-0.7f) : GroundStances.OnFront.Moved(0.5f);
        return new KeyframedClip(name, 1.5f)
        {
            HipsLead = 0,
            Right = HeldItem.Nothing,
            Keys =
            [
                (0, ready),
                (
                    0.12f,
                    ready with
                    {
                        HipOffset = new(0, -0.08f, isBack ? -0.12f : 0.02f),
                        Hips = new(0, isBack ? -8 : 6),
                        Chest = new(20, isBack ? -26 : 10),
                        Head = new(10, isBack ? -30 : 30),
                        RightHand = Hand.At(0.4f, -0.1f, 0.1f),
                        LeftHand = Hand.At(-0.4f, -0.05f, 0.1f),
                    }
                ),
                (
                    0.45f,
                    ready with
                    {
                        HipOffset = new(0.02f, -0.26f, isBack ? -0.24f : 0.08f),
                        Hips = new(0, isBack ? -12 : 14),
                        Chest = new(14, isBack ? -16 : 30, 10),
                        Head = new(0, isBack ? 6 : 40, 20),
                        RightHand = Hand.At(0.3f, -0.4f, 0.14f),
                        LeftHand = Hand.At(-0.3f, -0.4f, 0.14f),
                    }
                ),
                (0.85f, down),
                (0.93f, down with { HipOffset = down.HipOffset + new Vector3(0, 0.025f, 0) }),
                (1.02f, down),
                (1.5f, down),
            ],
        };
    }

    /// <summary>
    /// The hit twists the body round before it drops. At 0.15 s the hips, chest and head are turned
    /// by -30, -70 and -80 degrees, so the head leads; then the whole pose is rotated to -110 and
    /// at last to -150, always the same way, so the spin does not reverse. The sinking pose is put
    /// together first and rotated afterwards, which is why it stands in parentheses: its offset and
    /// limbs have to turn along with it. The last three keys are equal and keep the body still from
    /// 0.9 s.
    /// </summary>
    private static Clip Spin(string name) =>
        new KeyframedClip(name, 1.5f)
        {
            HipsLead = 0,
            Right = HeldItem.Nothing,
            Keys =
            [
                (0, ready),
                (
                    0.15f,
                    ready with
                    {
                        HipOffset = new(-0.04f, -0.08f, -0.04f),
                        Hips = new(-30, 0),
                        Chest = new(-70, 0, -10),
                        Head = new(-80, 0),
                        RightHand = Hand.At(0.1f, 0.05f, 0.5f),
                        LeftHand = Hand.At(-0.4f, -0.1f, -0.14f),
                    }
                ),
                (0.5f, (ready with { HipOffset = new(-0.02f, -0.3f, 0), Hips = new(0, 10), Chest = new(-10, 26), Head = new(0, 30) }).Rotated(-110)),
                (0.9f, GroundStances.OnFront.Rotated(-150)),
                (1.05f, GroundStances.OnFront.Rotated(-150)),
                (1.5f, GroundStances.OnFront.Rotated(-150)),
            ],
        };

    /// <summary>A pose in the water with the arms on the edge.</summary>
    private static Stance InWater(float height, float behind, float reach) =>
        ready with
        {
            HipOffset = new(0, height, behind),
            Chest = new(0, 14),
            Head = new(0, -20, 10),
            RightFoot = new(0.12f, behind - 0.1f, 0, height - 0.1f, 30),
            LeftFoot = new(-0.12f, behind, 0, height, 20),
            RightHand = Hand.At(0.24f, reach, 0.4f, 30, 80),
            LeftHand = Hand.At(-0.24f, reach - 0.06f, 0.42f, 30, 80),
            GroundSnap = -1,
            Fingers = 0.5f,
        };
}
