/*
 * Builds the poses and loops of townspeople outside combat; each public property holds its
 * finished motion or clips from class initialisation on. Standing and talking loops pass a few
 * stances to the Loop overloads, which end in one method that times the keys, adds breathing and
 * moves the mouth. AtEase, Speak, Manner and Shoulder prepare stances for it. Movements with
 * uneven timing list their own keys, Type computes its pose from the time, and others borrow from
 * IdleClips or EmoteClips. Stances derive from shared ones through "with", so editing a shared
 * stance changes the clips built on it.
 */
namespace GreyBastion.Art;

/// <summary>The clips of NPCs outside combat: waiting, talking, working, thanking.</summary>
internal static class NpcClips
{
    /// <summary>
    /// The base that the stances below vary, and the first and last key of Collect, Welcome and
    /// Show, so those begin and end in the same pose. C# runs static initialisers in the order they
    /// are written. This field must therefore stay above the stances and clips that read it, or
    /// they would be built from an unset value. The same holds for talking, folded, leaning and
    /// shouldering, which must stay above the clips that use them.
    /// </summary>
    private static readonly Stance calm = IdleClips.Upright;

    // One hand speaks, the other hangs.
    private static readonly Stance talking = calm with { Head = new(0, 2, -2) },
        folded =
            calm with
            {
                Chest = new(0, -2, 3),
                RightHand = Hand.At(-0.1f, -0.185f, 0.24f, 12, 60),
                LeftHand = Hand.At(0.035f, -0.275f, 0.13f, 12, 40),
                Fingers = 0.4f,
            },
        leaning =
            calm with
            {
                HipOffset = new(0.02f, -0.02f, 0.03f),
                Hips = new(0, 8, -3),
                Chest = new(-2, 15, 2),
                Head = new(0, -8, -2),
                RightHand = Hand.At(0.27f, -0.42f, 0.24f, 14, 60),
                LeftHand = Hand.At(-0.27f, -0.42f, 0.24f, 14, 60),
                Fingers = 0.95f,
            },
        shouldering = calm with { Chest = new(-18, -2, 3), Head = new(0, 3, 7), RightHand = Hand.At(0.2f, -0.17f, 0.22f, 5), RightBlade = new(168, 50) };

    /// <summary>A hand on the hip, and a short glance aside. Men stand on the other leg.</summary>
    public static Motion Wait { get; } =
        new BlendTree(
            Parameters.IsFemale,
            AtEase("NPC_Idle", IdleClips.Man.Mirrored, new(Humanoid.RightHand, Humanoid.Hips, IdleClips.HipBone)),
            AtEase("NPC_Idle_Woman", IdleClips.Woman, IdleClips.OnHip)
        )
        {
            // IsFemale is a yes-or-no parameter, so the tree is marked as a choice between its two
            // children and not as a gradual blend of them. The order of the children carries the
            // meaning: the clip from the Man stance comes first, the one from the Woman stance
            // second. Swapping them would give each the other's stance.
            IsChoice = true,
        };

    /// <summary>The same on the other leg, looking around.</summary>
    public static Clip Relax { get; } =
        Loop(
            "NPC_Relax",
            8,
            calm.Mirrored,
            (calm with { Chest = new(2, 1, 3), Head = new(24, 0, 3) }).Mirrored,
            (calm with { Chest = new(-5, 0, 3), Head = new(-18, 2, -3) }).Mirrored
        );

    /// <summary>Chin up, the right hand on the hip.</summary>
    public static (Clip Wait, Clip Talk) Proud { get; } =
        Manner(
            "Proud",
            (IdleClips.Woman with { Chest = new(6, -3, 5) }).Mirrored,
            HeldItem.Nothing,
            HeldItem.Nothing,
            new HandRest(Humanoid.RightHand, Humanoid.Hips, IdleClips.HipBone)
        );

    /// <summary>A robot, which has no hip to rest on: straight, one forearm raised.</summary>
    public static (Clip Wait, Clip Talk) Machine { get; } =
        Manner(
            "Machine",
            Stance.Standing with
            {
                RightFoot = new(0.17f, 0, 12),
                LeftFoot = new(-0.17f, 0, -12),
                RightHand = Hand.At(0.36f, -0.28f, 0.27f, 20, 30),
                LeftHand = Hand.At(-0.38f, -0.46f, 0.12f, 20),
                Fingers = 0.3f,
            },
            HeldItem.Nothing,
            HeldItem.Nothing
        );

    /// <summary>A round flask in the left hand, before the chest; the other hand hangs.</summary>
    public static (Clip Wait, Clip Talk) Bottle { get; } =
        Manner(
            "Bottle",
            (
                IdleClips.Woman with
                {
                    Head = new(0, 3, 5),
                    RightHand = Hand.At(0, -0.205f, 0.29f, 4, -75),
                    LeftHand = IdleClips.Upright.LeftHand,
                    Fingers = 0.2f,
                }
            ).Mirrored,
            HeldItem.Nothing,
            HeldItem.Nothing,
            new HandRest(Humanoid.RightHand)
        );

    /// <summary>A mug before the chest, while the other hand hangs.</summary>
    public static (Clip Wait, Clip Talk) Mug { get; } =
        Manner(
            "Mug",
            IdleClips.Woman with
            {
                Head = new(0, -3, 5),
                RightHand = Hand.At(0.12f, -0.17f, 0.26f, 4),
                RightBlade = new(0, 88),
                LeftHand = IdleClips.Upright.LeftHand,
            },
            HeldItem.Blade,
            HeldItem.Nothing,
            IdleClips.Beside
        );

    /// <summary>An open hand beside the chest, over which a gem floats; the other on the hip.</summary>
    public static (Clip Wait, Clip Talk) Gem { get; } =
        Manner(
            "Gem",
            IdleClips.Upright with
            {
                RightHand = Hand.At(0.42f, -0.19f, 0.17f, -20, -75),
                LeftHand = IdleClips.Woman.LeftHand,
                Fingers = -0.18f,
            },
            HeldItem.Nothing,
            HeldItem.Nothing,
            IdleClips.OnHip
        );

    /// <summary>Folded arms.</summary>
    public static (Clip Wait, Clip Talk) Folded { get; } =
        Manner("Folded", folded, HeldItem.Nothing, HeldItem.Nothing, new(Humanoid.LeftHand, Humanoid.Spine), new(Humanoid.RightHand, Humanoid.LeftArm));

    /// <summary>Upright, the chin up: somebody who gives orders.</summary>
    public static Clip Lead { get; } =
        Loop("NPC_Lead", 7, calm with { Chest = new(-2, -1, 2), Head = new(0, -3, -2) }, calm with { Chest = new(2, -1, 2), Head = new(15, -2, 2) });

    /// <summary>Thinking, chin in hand.</summary>
    public static Clip Think { get; } =
        Loop(
            "NPC_Thinking",
            4.5f,
            calm with
            {
                Chest = new(0, 6),
                Head = new(-8, 14, 6),
                RightHand = Hand.At(0.05f, 0.015f, 0.13f, -8, 30),
                LeftHand = Hand.At(-0.01f, -0.26f, 0.2f, 0, -60),
                Fingers = 0.7f,
            },
            calm with
            {
                Chest = new(4, 3),
                Head = new(12, -6, -4),
                RightHand = Hand.At(0.055f, 0.025f, 0.125f, -8, 30),
                LeftHand = Hand.At(-0.01f, -0.25f, 0.2f, 0, -60),
                Fingers = 0.7f,
            }
        );

    /// <summary>Reading a note and looking up from it.</summary>
    public static Clip Read { get; } =
        Loop(
            "InfoShop_Idle",
            5,
            calm with
            {
                Chest = new(0, 6),
                Head = new(-4, 26),
                LeftHand = Hand.At(-0.1f, -0.22f, 0.3f, 0, -50),
                RightHand = Hand.At(0.1f, -0.24f, 0.3f, 0, 60),
                Fingers = 0.4f,
            },
            calm with
            {
                Chest = new(0, 6),
                Head = new(6, 28),
                LeftHand = Hand.At(-0.1f, -0.22f, 0.3f, 0, -50),
                RightHand = Hand.At(0, -0.21f, 0.33f, 0, 60),
                Fingers = 0.3f,
            },
            calm with
            {
                Chest = new(3, 2),
                Head = new(10, 0),
                LeftHand = Hand.At(-0.12f, -0.26f, 0.28f, 0, -50),
                RightHand = Hand.At(0.16f, -0.34f, 0.22f, 0, 40),
                Fingers = 0.4f,
            }
        );

    /// <summary>Talking with one open hand.</summary>
    public static Clip Talk { get; } =
        Speak(
            "NPC_Talk_Friend",
            6,
            talking with
            {
                RightHand = Hand.At(0.19f, -0.205f, 0.27f, 8, -35),
            },
            talking with
            {
                Chest = new(6, 2, 4),
                Head = new(2, 7, 1),
                RightHand = Hand.At(0.23f, -0.175f, 0.31f, 8, -60),
                Fingers = 0.22f,
            },
            talking with
            {
                Chest = new(0, 0, 4),
                Head = new(-3, 0, 3),
                RightHand = Hand.At(0.15f, -0.215f, 0.26f, 10, -20),
                Fingers = 0.5f,
            },
            talking with
            {
                Head = new(0, 6, -1),
                RightHand = Hand.At(0.18f, -0.225f, 0.28f, 8, -35),
            }
        );

    /// <summary>Explaining: the hand counts the points.</summary>
    public static Clip Explain { get; } =
        Speak(
            "TALK_2",
            5.4f,
            talking with
            {
                RightHand = Hand.At(0.17f, -0.155f, 0.28f, 4, 0),
            },
            talking with
            {
                Chest = new(0, 4, 4),
                Head = new(0, 8, 1),
                RightHand = Hand.At(0.2f, -0.215f, 0.32f, 4, -25),
                Fingers = 0.3f,
            },
            talking with
            {
                Chest = new(5, 1, 4),
                Head = new(2, 0, -4),
                RightHand = Hand.At(0.24f, -0.165f, 0.3f, 4, -50),
                Fingers = 0.25f,
            }
        );

    /// <summary>Talking with a tool over the shoulder.</summary>
    public static Clip TalkWithTool { get; } = Shoulder("TALK_Tool", isTalking: true);

    /// <summary>Listening with a tool over the shoulder.</summary>
    public static Clip WaitWithTool { get; } = Shoulder("WAIT_Tool", isTalking: false);

    /// <summary>Leaning on a counter with both fists, with an eye on the customer.</summary>
    public static Clip Lean { get; } =
        Loop("WAIT_Counter", 7, leaning, leaning with { Chest = new(4, 13, 3), Head = new(3, -9, 3), HipOffset = new(-0.02f, -0.02f, 0.03f) });

    /// <summary>Sorting wares on a counter with one hand, leaning on the other.</summary>
    public static Clip Sort { get; } =
        Loop(
            "WORK_2",
            6,
            leaning with
            {
                Chest = new(-4, 20, 2),
                Head = new(6, 14, 2),
                RightHand = Hand.At(0.12f, -0.34f, 0.33f, 10, 70),
                Fingers = 0.7f,
            },
            leaning with
            {
                Chest = new(6, 19, 2),
                Head = new(14, 12, 2),
                RightHand = Hand.At(0.26f, -0.32f, 0.32f, 10, 70),
                Fingers = 0.5f,
            },
            leaning with
            {
                Chest = new(-2, 17, 2),
                Head = new(4, 10, -2),
                RightHand = Hand.At(0.06f, -0.3f, 0.34f, 10, 60),
                Fingers = 0.7f,
            }
        );

    /// <summary>Hammering at a workbench.</summary>
    public static Clip Hammer { get; } =
        new KeyframedClip("WORK_1", 1.6f)
        {
            Loops = true,
            Right = HeldItem.Blade,
            Events = [new(0.44f, AnimationEvent.PlaySparks)],
            Keys =
            [
                (0, HammerStance(0)),
                (0.45f, HammerStance(1)),
                (0.55f, HammerStance(1.05f)),
                (0.7f, HammerStance(-0.15f)),
                (0.85f, HammerStance(0.1f)),
                (1.6f, HammerStance(0)),
            ],
        };

    /// <summary>Repairing a machine with both hands.</summary>
    public static Clip Repair { get; } = Loop("Repairing", 3.2f, RepairStance(0, 0), RepairStance(1, 0.3f), RepairStance(0.2f, 1), RepairStance(0.9f, 0.7f));

    /// <summary>Typing on a keyboard.</summary>
    public static Clip Type { get; } =
        ClipBaker.Bake(
            "Typing",
            2.4f,
            true,
            [],
            HeldItem.Nothing,
            HeldItem.Nothing,
            static () =>
                static time =>
                {
                    // The two hands tap at different rates, so they drift in and out of step. Both
                    // periods fit the 2.4 s loop a whole number of times, 2.4 / 0.24 = 10 taps on
                    // the right and 2.4 / 0.3 = 8 on the left, so the last instant meets the first
                    // without a jump. The added 1 shifts the left hand's phase: at time 0 the
                    // right sine is 0 and the left about 0.84.
                    var (right, left) = (MathF.Sin(MathF.Tau * time / 0.24f), MathF.Sin(MathF.Tau * time / 0.3f + 1));
                    // The slow drifts close with the loop too: the head swings once in 2.4 s, the
                    // right hand drifts sideways twice (1.2 s) and the left three times (0.8 s). A
                    // new clip length needs new periods that divide it. The right hand stays
                    // between 0.09 and 0.15 to its side and the left between -0.15 and -0.09, so
                    // they never cross. A tap moves a hand by only 0.012 up or down.
                    return calm with
                    {
                        Chest = new(0, 10),
                        Head = new(6 * MathF.Sin(MathF.Tau * time / 2.4f), 14),
                        RightHand = Hand.At(0.12f + 0.03f * MathF.Sin(MathF.Tau * time / 1.2f), -0.3f + 0.012f * right, 0.36f, 5, 85),
                        LeftHand = Hand.At(-0.12f + 0.03f * MathF.Sin(MathF.Tau * time / 0.8f), -0.3f + 0.012f * left, 0.36f, 5, 85),
                        Fingers = 0.35f,
                    };
                }
        );

    /// <summary>Sitting against a wall, holding a wound.</summary>
    public static Clip Injured { get; } =
        IdleClips.Breathe(
            "Injured",
            GroundStances.OnBack with
            {
                Pitch = 0,
                HipOffset = new(0, -0.83f, -0.2f),
                Hips = new(0, -14),
                Chest = new(4, 4, -8),
                Head = new(-6, 26, -12),
                RightFoot = new(0.16f, 0.5f, 14),
                LeftFoot = new(-0.14f, 0.72f, -24, 0, -50),
                RightHand = Hand.At(-0.06f, -0.34f, 0.18f, 10, 70),
                LeftHand = Hand.At(-0.34f, -0.5f, 0, 20, 70),
                Limp = 0,
            },
            depth: 1.4f,
            length: 3
        );

    /// <summary>On both knees, holding a wound. No thigh is raised, so a long skirt hangs down.</summary>
    public static Clip Beaten { get; } =
        IdleClips.Breathe(
            "Beaten",
            GroundStances.Kneeling with
            {
                Hips = new(0, 6),
                Chest = new(4, 20, -6),
                Head = new(-4, 12, -8),
                LeftFoot = new(-0.14f, -0.32f, -6, 0, 50),
                RightHand = Hand.At(-0.02f, -0.3f, 0.2f, 10, 70),
                LeftHand = Hand.At(-0.28f, -0.52f, 0.1f, 10, 70),
            },
            depth: 1.4f,
            length: 3
        );

    /// <summary>Bends down, picks something up, and puts it into a bag.</summary>
    public static Clip Collect { get; } =
        new KeyframedClip("Collecting", 4)
        {
            Loops = true,
            Right = HeldItem.Nothing,
            Keys =
            [
                (0, calm),
                (
                    0.9f,
                    calm with
                    {
                        HipOffset = new(0, -0.38f, 0.04f),
                        Hips = new(0, 26),
                        Chest = new(14, 56),
                        Head = new(0, 46),
                        RightFoot = new(0.14f, -0.2f, 10, 0, 40),
                        LeftFoot = new(-0.14f, 0.18f, -10),
                        RightHand = Hand.At(0.1f, -0.44f, 0.36f, 0, 80),
                        LeftHand = Hand.At(-0.2f, -0.34f, 0.3f, 10, 60),
                        Fingers = 0.1f,
                    }
                ),
                (
                    1.3f,
                    calm with
                    {
                        HipOffset = new(0, -0.38f, 0.04f),
                        Hips = new(0, 26),
                        Chest = new(10, 54),
                        Head = new(0, 46),
                        RightFoot = new(0.14f, -0.2f, 10, 0, 40),
                        LeftFoot = new(-0.14f, 0.18f, -10),
                        RightHand = Hand.At(0.06f, -0.42f, 0.34f, 0, 80),
                        LeftHand = Hand.At(-0.2f, -0.34f, 0.3f, 10, 60),
                        Fingers = 1,
                    }
                ),
                (
                    2.1f,
                    calm with
                    {
                        Chest = new(-10, 8),
                        Head = new(-20, 24),
                        RightHand = Hand.At(0.02f, -0.24f, 0.3f, 0, 10),
                        LeftHand = Hand.At(-0.2f, -0.34f, 0.24f),
                        Fingers = 1,
                    }
                ),
                (
                    2.7f,
                    calm with
                    {
                        Chest = new(-14, 10),
                        Head = new(-26, 30),
                        RightHand = Hand.At(-0.14f, -0.4f, 0.2f, 10, 40),
                        LeftHand = Hand.At(-0.28f, -0.4f, 0.14f),
                        Fingers = 0.6f,
                    }
                ),
                (4, calm),
            ],
        };

    /// <summary>
    /// A greeting that takes its whole movement from the salute emote and gives it only a clip name
    /// of its own. To change how it looks, edit EmoteClips.Salute, which changes the movement for
    /// its other callers as well.
    /// </summary>
    public static Clip Greet { get; } = EmoteClips.Salute("NPC_SayHi_Sir");

    /// <summary>
    /// Thanks with the movement of the bow emote, under its own clip name. Welcome, whose clip is
    /// THANK_2, is keyed separately below, so a change to EmoteClips.Bow does not reach it.
    /// </summary>
    public static Clip Thank { get; } = EmoteClips.Bow("THANK_1");

    /// <summary>A nod, and a hand that offers a place.</summary>
    public static Clip Welcome { get; } =
        new KeyframedClip("THANK_2", 1.8f)
        {
            Right = HeldItem.Nothing,
            Keys =
            [
                (0, calm),
                (0.35f, calm with { Chest = new(0, 2, 2), Head = new(0, 12, -2), RightHand = Hand.At(0.22f, -0.34f, 0.2f, 10, -20) }),
                (0.75f, calm with { Chest = new(3, 2, 1), Head = new(0, 0, 2), RightHand = Hand.At(0.27f, -0.31f, 0.27f, 5, -60), Fingers = 0.15f }),
                (1.1f, calm with { Chest = new(3, 2, 1), Head = new(0, 0, 2), RightHand = Hand.At(0.27f, -0.32f, 0.26f, 5, -60), Fingers = 0.15f }),
                (1.8f, calm),
            ],
        };

    /// <summary>The shopkeeper presents the result of an upgrade.</summary>
    public static Clip Show { get; } =
        new KeyframedClip("Upgrade", 1.5f)
        {
            Right = HeldItem.Nothing,
            Keys =
            [
                (0, calm),
                (
                    0.35f,
                    calm with
                    {
                        HipOffset = new(0, -0.08f, 0),
                        Chest = new(0, 20),
                        Head = new(0, 20),
                        RightHand = Hand.At(0.1f, -0.34f, 0.28f),
                        LeftHand = Hand.At(-0.1f, -0.34f, 0.28f),
                        Fingers = 1,
                    }
                ),
                (
                    0.7f,
                    calm with
                    {
                        HipOffset = new(0, 0, 0),
                        Chest = new(0, -8),
                        Head = new(0, -8),
                        RightHand = Hand.At(0.42f, 0.06f, 0.24f, 10, -60),
                        LeftHand = Hand.At(-0.42f, 0.06f, 0.24f, 10, -60),
                        Fingers = 0,
                    }
                ),
                (
                    1.1f,
                    calm with
                    {
                        HipOffset = new(0, 0, 0),
                        Chest = new(0, -6),
                        Head = new(0, -6),
                        RightHand = Hand.At(0.42f, 0.02f, 0.24f, 10, -60),
                        LeftHand = Hand.At(-0.42f, 0.02f, 0.24f, 10, -60),
                        Fingers = 0,
                    }
                ),
                (1.5f, calm),
            ],
        };

    /// <summary>A person's own way to stand, while listening and while talking.</summary>
    private static (Clip Wait, Clip Talk) Manner(string name, Stance stance, HeldItem right, HeldItem left, params HandRest[] rests)
    {
        // Both clips come from the same stance, hands and held items, so a person who starts to
        // speak keeps the pose and differs in nods, mouth and pace. The prefix completes the clip
        // name: "Mug" gives WAIT_Mug, 8 s long, and TALK_Mug, 6 s long. Renaming a manner
        // therefore renames two clips.
        return (Make("WAIT_", 8, false), Make("TALK_", 6, true));

        // Three stances share the length: the manner's own, one turned by 3 and one turned by -3.
        // That is about 2.67 s for each while waiting and 2 s while talking. The speaker nods 7
        // and then 1, the listener only 1 and then -2. The rests go to both clips; a manner that
        // names none, such as Machine, passes an empty list.
        Clip Make(string kind, float length, bool isTalking) =>
            Loop(kind + name, length, isTalking, right, left, stance, Turned(3, isTalking ? 7 : 1, 4), Turned(-3, isTalking ? 1 : -2, -3)).Resting(rests);

        // Chest turn and head tilt are added to the stance's own values, but the head's turn and
        // nod replace them. For the talking Mug, whose head is (0, -3, 5), Turned(3, 7, 4) gives
        // (3, 7, 9): the -3 is dropped, while the tilt grows from 5 to 9. A nod written into a
        // manner's stance therefore shows only in the first of its three stances. Hands and feet
        // stay as they are.
        Stance Turned(float turn, float nod, float tilt) =>
            stance with
            {
                Chest = stance.Chest with { Turn = stance.Chest.Turn + turn },
                Head = new(turn, nod, stance.Head.Side + tilt),
            };
    }

    /// <summary>
    /// Alternates the stance with one glance aside. With two stances in 7 s, each has 3.5 s: the
    /// stance holds until about 1.9 s, the glance is reached at 3.5 s and held until about 5.4 s,
    /// and the clip is back at the stance at 7 s. The chest adds 2 to its turn while the head takes
    /// fixed values. These are not mirrored, so the man and the woman of Wait glance to the same
    /// side although they stand on opposite legs.
    /// </summary>
    private static Clip AtEase(string name, Stance stance, HandRest rest) =>
        Loop(name, 7, stance, stance with { Chest = stance.Chest with { Turn = stance.Chest.Turn + 2 }, Head = new(13, 1, 2) }).Resting(rest);

    /// <summary>A loop that holds each stance for a while.</summary>
    private static Clip Loop(string name, float length, params Stance[] stances) => Loop(name, length, false, stances);

    /// <summary>
    /// Talking with empty hands: passes true so that the mouth moves, and rests a hand with
    /// IdleClips.Beside, as Mug does for its hanging hand. The stances passed in should leave the
    /// left hand as it is in talking, because that is the hand meant to hang; Talk and Explain move
    /// only the right one.
    /// </summary>
    private static Clip Speak(string name, float length, params Stance[] stances) => Loop(name, length, true, stances).Resting(IdleClips.Beside);

    /// <summary>
    /// Fills in two empty hands for loops that hold nothing. A clip with something in its hand,
    /// such as Mug or the tool over the shoulder, must call the longer overload and name the item
    /// itself.
    /// </summary>
    private static Clip Loop(string name, float length, bool isTalking, params Stance[] stances) =>
        Loop(name, length, isTalking, HeldItem.Nothing, HeldItem.Nothing, stances);

    /// <summary>
    /// The shorter overloads, Manner and Shoulder all end here, so a change to timing, breathing or
    /// mouth reaches all of their loops. The modifier works on the pose at each time and sets the
    /// mouth outright, so a Mouth value in a stance passed here has no effect. While talking,
    /// MouthOpening runs whole cycles over the loop and so closes without a jump. It starts at
    /// 0.05, never exceeds 0.3, and falls to 0 in two pauses, one of them around 0.375 of the
    /// length.
    /// </summary>
    private static Clip Loop(string name, float length, bool isTalking, HeldItem right, HeldItem left, params Stance[] stances)
    {
        // The time that belongs to one stance, including the move to the next. Four stances in 6 s
        // get 1.5 s each. At least one stance is needed: with none, the division gives infinity
        // without an error, and reading stances[0] for the last key then throws.
        var each = length / stances.Length;
        // Each stance is keyed twice, at the start of its share and at 55 % of it, so the body
        // holds still and then uses the remaining 45 % to reach the next. Sort, with three stances
        // in 6 s, gets keys at 0, 1.1, 2, 3.1, 4, 5.1 and 6 s. The extra key at the full length
        // repeats the first stance; without it the loop would jump when it starts again.
        return new KeyframedClip(name, length)
        {
            Loops = true,
            Right = right,
            Left = left,
            // A glance begins with the head; the shoulders follow it.
            HipsLead = -0.3f,
            Modifier = (time, stance) => IdleClips.AddBreathing(stance, time / length, 0.5f) with { Mouth = isTalking ? MouthOpening(time / length) : 0 },
            Keys = [.. stances.SelectMany((stance, i) => new[] { (i * each, stance), ((i + 0.55f) * each, stance) }), (length, stances[0])],
        };
    }

    /// <summary>How far the mouth is open while talking, with a pause between sentences.</summary>
    private static float MouthOpening(float part) =>
        MathF.Max(0, MathF.Sin(MathF.Tau * 2 * part) + 0.5f) * 0.1f * (1 + MathF.Sin(MathF.Tau * 17 * part) * MathF.Cos(MathF.Tau * 5 * part));

    /// <summary>
    /// Both tool clips use the same three stances of 2 s each, so listening and talking match but
    /// for the mouth and the nod in the second stance, 7 when talking and 0 when not. The tool
    /// counts as a blade in the right hand, aimed by RightBlade in shouldering. The variants change
    /// only chest and head and leave the hand and RightBlade alone, which keeps the tool on the
    /// shoulder while the body sways.
    /// </summary>
    private static Clip Shoulder(string name, bool isTalking) =>
        Loop(
            name,
            6,
            isTalking,
            HeldItem.Blade,
            HeldItem.Nothing,
            shouldering,
            shouldering with
            {
                Chest = new(-16, 1, 3),
                Head = new(2, isTalking ? 7 : 0, 8),
            },
            shouldering with
            {
                Chest = new(-21, -1, 3),
                Head = new(-2, 0, 5),
            }
        );

    /// <summary>
    /// One number drives the whole blow: 0 is the low position and 1 the raised hammer. It is not
    /// clamped, and Hammer uses that, with 1.05 for the end of the backswing and -0.15 for the
    /// impact. The hand's height goes from -0.3 at 0 to 0.06 at 1 and down to -0.354 at the impact,
    /// while the blade's second angle goes from 4 to 84 and then -8. The chest leans less as the
    /// arm rises. The impact key at 0.7 s is about 0.44 of the 1.6 s, the number given to the
    /// sparks event, so move both together.
    /// </summary>
    private static Stance HammerStance(float up) =>
        calm with
        {
            HipOffset = new(0, -0.04f, 0.02f),
            Chest = new(6 + 10 * up, 18 - 10 * up),
            Head = new(0, 26),
            RightHand = Hand.At(0.14f + 0.06f * up, -0.3f + 0.36f * up, 0.34f - 0.1f * up, 10),
            RightBlade = new(-6, 4 + 80 * up),
            LeftHand = Hand.At(-0.12f, -0.36f, 0.36f, 0, 70),
            Fingers = 0.8f,
        };

    /// <summary>
    /// Each argument moves one hand outward and up from its place near the middle, 0 being the
    /// start and 1 the full reach. The chest turns by the difference, so it follows the hand that
    /// reaches further and faces ahead when both are equal. RepairStance(1, 0.3) puts the right
    /// hand at 0.2 and the left at -0.104 with a chest turn of 5.6; RepairStance(0.2, 1) turns it
    /// by -6.4. From 0 upwards the hands only move apart, so they cannot cross.
    /// </summary>
    private static Stance RepairStance(float right, float left) =>
        calm with
        {
            HipOffset = new(0, -0.12f, 0.02f),
            Hips = new(0, 12),
            Chest = new(8 * (right - left), 34),
            Head = new(0, 30),
            RightHand = Hand.At(0.1f + 0.1f * right, -0.3f + 0.05f * right, 0.38f, 5, 70),
            LeftHand = Hand.At(-0.08f - 0.08f * left, -0.3f + 0.06f * left, 0.38f, 5, 70),
            Fingers = 0.7f,
        };
}
