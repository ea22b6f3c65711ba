/*
 * Defines the warrior's rolls, drinking, throwing and exhaustion as timed stances that return to
 * the sword guard. The rolls and the drinking motions are built once, in the order they are
 * written. Throw makes a new clip on each call, because its name and strength vary, and NoEnergy
 * is built on first reading and then kept. Drinking and exhaustion also exist for slow walking: a
 * walking clip is derived from the standing one, and StandOrWalk blends the two by the stick's
 * axes. Exhaustion further chooses between blade and barrel by weapon type.
 */
namespace GreyBastion.Art;

/// <summary>The warrior's clips other than attacks.</summary>
internal static class ActionClips
{
    /// <summary>
    /// The guard in which the clips here end, and in which all but RollBack begin. Both rolls reach
    /// it with Pitch at 360 or -360, the same attitude as 0, because a last key of 0 would turn the
    /// body back through the whole roll. Mind the order of Moved and "with": values set before
    /// Moved are relative to the body, those set after it must include the distance. That is why
    /// the roll's key at 0.53 s, after Moved(2.6f), puts the hips at 2.52 and the feet at 2.42 and
    /// 2.78.
    /// </summary>
    private static readonly Stance ready = FightingStyles.Sword.Guard;

    /// <summary>Tucked with the right shoulder ahead, so that the roll runs across the back to the left hip.</summary>
    private static readonly Stance shoulderFirst = GroundStances.Ball.Rotated(-42) with { Yaw = 0 };

    /// <summary>A forward dodge roll over the right shoulder, up through a low lunge.</summary>
    public static Clip Roll { get; } =
        new KeyframedClip("Roll", 1)
        {
            Events = [new(0.12f, AnimationEvent.RollSound, 1)],
            HipsLead = 0,
            Keys =
            [
                (0, ready),
                (
                    0.09f,
                    ready with
                    {
                        HipOffset = new(0, -0.26f, 0.2f),
                        Hips = new(-14, 34),
                        Chest = new(-44, 62, 8),
                        Head = new(-30, 58),
                        RightFoot = new(0.13f, -0.2f, 20, 0, 46),
                        LeftFoot = new(-0.12f, 0.2f, 0, 0, 20),
                        RightHand = Hand.At(0.06f, -0.3f, 0.44f, 30, 70),
                        LeftHand = Hand.At(-0.26f, -0.3f, 0.4f, 20, 70),
                        RightBlade = new(-60, 0),
                        Travel = new(0, 0.25f),
                    }
                ),
                (
                    0.22f,
                    (
                        shoulderFirst with
                        {
                            Pitch = 104,
                            HipOffset = new(0, -0.32f, 0),
                            Hips = new(-30, 0),
                            Chest = new(-46, 46),
                            RightFoot = new(0.1f, -0.12f, -20, 0.06f, 40, 1),
                            LeftFoot = new(-0.12f, 0.1f, -20, 0.26f, 30, 1),
                        }
                    ).Moved(0.95f)
                ),
                (0.34f, (shoulderFirst with { Pitch = 186, GroundSnap = 1 }).Moved(1.6f)),
                (
                    0.43f,
                    (
                        shoulderFirst with
                        {
                            Pitch = 258,
                            HipOffset = new(0, -0.7f, 0),
                            Chest = new(-30, 88),
                            RightFoot = new(0.08f, 0.14f, -30, 0.4f, 0, 1),
                            LeftFoot = new(-0.14f, 0.2f, -30, 0.38f, 0, 1),
                            RightHand = Hand.At(0.28f, -0.4f, 0.1f, 20, 40),
                            LeftHand = Hand.At(-0.28f, -0.4f, 0.1f, 20, 40),
                            RightBlade = new(80, 0),
                            GroundSnap = 1,
                        }
                    ).Moved(2.06f)
                ),
                (
                    0.53f,
                    ready.Moved(2.6f) with
                    {
                        Pitch = 345,
                        HipOffset = new(0, -0.56f, 2.52f),
                        Hips = new(-6, 24),
                        Chest = new(-10, 70),
                        Head = new(0, 46),
                        RightFoot = new(0.13f, 2.42f, 10, 0, 55),
                        LeftFoot = new(-0.12f, 2.78f, -4),
                        RightHand = Hand.At(0.34f, -0.3f, 0.16f, 15, 40),
                        LeftHand = Hand.At(-0.24f, -0.36f, 0.34f, 10, 70),
                        RightBlade = new(70, 0),
                    }
                ),
                (
                    0.68f,
                    ready.Moved(3.05f) with
                    {
                        Pitch = 360,
                        HipOffset = new(0, -0.4f, 3.12f),
                        Hips = new(6, 24),
                        Chest = new(10, 48),
                        Head = new(0, 14),
                        RightFoot = new(0.13f, 2.72f, 16, 0, 50),
                        LeftFoot = new(-0.12f, 3.3f, -4),
                        RightHand = Hand.At(0.4f, -0.26f, -0.04f, 20, 40),
                        LeftHand = Hand.At(-0.28f, -0.2f, 0.36f, 10, 60),
                        RightBlade = new(80, 6),
                    }
                ),
                (0.84f, ready.Moved(3.42f) with { Pitch = 360, HipOffset = new(0, -0.2f, 3.48f), Hips = new(14, 16), Chest = new(16, 28) }),
                (1, ready.Moved(3.6f) with { Pitch = 360 }),
            ],
        };

    /// <summary>A backflip from lying to standing.</summary>
    public static Clip RollBack { get; } =
        new KeyframedClip("Roll_Back", 0.8f)
        {
            Events = [new(0.1f, AnimationEvent.RollSound, 2), new(0.3f, AnimationEvent.HeavyLanding)],
            HipsLead = 0,
            Keys =
            [
                (0, GroundStances.OnBack),
                (0.12f, GroundStances.Ball with { Pitch = -110, HipOffset = new(0, -0.66f, -0.1f), GroundSnap = 1 }),
                (
                    0.27f,
                    (
                        GroundStances.Ball with
                        {
                            Pitch = -185,
                            HipOffset = new(0, -0.1f, 0),
                            Hips = new(0, 0),
                            Chest = new(0, 14),
                            Head = new(0, -10),
                            RightFoot = new(0.1f, 0.1f, 0, 0.12f, 40, 1),
                            LeftFoot = new(-0.1f, 0.05f, 0, 0.1f, 40, 1),
                            RightHand = Hand.At(0.22f, 0.42f, 0.1f),
                            LeftHand = Hand.At(-0.22f, 0.42f, 0.1f),
                        }
                    ).Moved(-0.75f)
                ),
                (
                    0.42f,
                    (
                        GroundStances.Ball with
                        {
                            Pitch = -290,
                            HipOffset = new(0, -0.02f, 0),
                            Chest = new(0, 50),
                            RightFoot = new(0.1f, 0.15f, 0, 0.3f, 20, 1),
                            LeftFoot = new(-0.1f, 0.12f, 0, 0.3f, 20, 1),
                        }
                    ).Moved(-1.5f)
                ),
                (0.54f, ready.Moved(-2) with { Pitch = -360, HipOffset = new(0, -0.34f, -2), Hips = new(10, 18), Chest = new(10, 34), Head = new(0, 10) }),
                (0.8f, ready.Moved(-2.05f) with { Pitch = -360 }),
            ],
        };

    /// <summary>
    /// Kept as a KeyframedClip because DrinkWhileMoving calls Walking on it, while the public Drink
    /// shows it only as a Clip. Both properties read this field in their initialisers, so it must
    /// stay above them. The left hand does the drinking and the right lowers the weapon out of the
    /// way. The flask is at the mouth from 0.7 to 1.25 s; in that time the hand rises from 0.14 to
    /// 0.18 and the head tips further back, from -24 to -32. The first and last keys are the guard,
    /// so the clip leaves it and returns to it without a jump.
    /// </summary>
    private static readonly KeyframedClip drink = new("Potion", 2)
    {
        Keys =
        [
            (0, ready),
            (
                0.35f,
                ready with
                {
                    Chest = new(14, 4),
                    LeftHand = Hand.At(-0.12f, -0.3f, 0.3f, 0, 0),
                    RightHand = Hand.At(0.3f, -0.42f, 0.12f),
                    RightBlade = new(10, -20),
                }
            ),
            (
                0.7f,
                ready with
                {
                    Chest = new(6, -8),
                    Head = new(0, -24),
                    LeftHand = Hand.At(-0.07f, 0.14f, 0.2f, 35, 40),
                    RightHand = Hand.At(0.3f, -0.44f, 0.1f),
                    RightBlade = new(10, -24),
                    Fingers = 0.8f,
                }
            ),
            (
                1.25f,
                ready with
                {
                    Chest = new(6, -11),
                    Head = new(0, -32),
                    LeftHand = Hand.At(-0.07f, 0.18f, 0.2f, 45, 40),
                    RightHand = Hand.At(0.3f, -0.44f, 0.1f),
                    RightBlade = new(10, -24),
                    Fingers = 0.8f,
                }
            ),
            (
                1.6f,
                ready with
                {
                    Chest = new(16, 8),
                    Head = new(0, 6),
                    LeftHand = Hand.At(-0.3f, -0.3f, 0.24f),
                    RightHand = Hand.At(0.3f, -0.4f, 0.16f),
                    RightBlade = new(10, 0),
                }
            ),
            (2, ready),
        ],
    };

    /// <summary>Drinking a potion.</summary>
    public static Clip Drink { get; } = drink;

    /// <summary>Drinking a potion, standing or walking slowly.</summary>
    public static Motion DrinkWhileMoving { get; } = StandOrWalk(Drink, drink.Walking("Potion_Walk", 1.1f));

    /// <summary>A throw with the left hand, over the shoulder.</summary>
    public static Clip Throw(string name, float power) =>
        new KeyframedClip(name, 1)
        {
            Events = [new(0.42f, AnimationEvent.SubActionThrowItem), new(0.9f, AnimationEvent.BackToIdle)],
            Keys =
            [
                (0, ready),
                (
                    0.28f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, -0.12f),
                        Hips = new(-28, -4),
                        Chest = new(-52 * power, -8, -4),
                        LeftHand = Hand.At(-0.36f, 0.1f, -0.12f, 20, 0),
                        RightHand = Hand.At(0.1f, -0.1f, 0.42f),
                        RightBlade = new(-10, 40),
                        Fingers = 0.8f,
                    }
                ),
                (
                    0.34f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, -0.1f),
                        Hips = new(-22, -2),
                        Chest = new(-54 * power, -8, -4),
                        LeftHand = Hand.At(-0.36f, 0.12f, -0.12f, 20, 0),
                        RightHand = Hand.At(0.1f, -0.1f, 0.42f),
                        RightBlade = new(-10, 40),
                        Fingers = 0.8f,
                    }
                ),
                (
                    0.43f,
                    ready with
                    {
                        HipOffset = new(0, -0.1f, 0.08f),
                        Hips = new(10, 8),
                        Chest = new(22, 12 * power, 6),
                        LeftHand = Hand.At(-0.12f, 0.2f, 0.44f, 10, 40),
                        RightHand = Hand.At(0.36f, -0.26f, 0.06f),
                        RightBlade = new(40, 20),
                        Fingers = 0.1f,
                    }
                ),
                (
                    0.56f,
                    ready with
                    {
                        HipOffset = new(0, -0.14f, 0.14f),
                        Hips = new(22, 12),
                        Chest = new(46 * power, 24, 6),
                        LeftHand = Hand.At(0.1f, -0.24f, 0.46f, 0, 60),
                        RightHand = Hand.At(0.38f, -0.3f, 0),
                        RightBlade = new(50, 10),
                        Fingers = 0.2f,
                    }
                ),
                (1, ready),
            ],
        };

    /// <summary>Out of breath: bent over, a hand on the knee, the weapon hanging.</summary>
    public static Motion NoEnergy =>
        field ??= ByHeldItem(
            Breathless("NoEnergy", HeldItem.Blade, ready),
            Breathless("NoEnergy_Gun", HeldItem.Barrel, ready with { RightBlade = new(-6, -25) })
        );

    /// <summary>
    /// Makes one child for each fighting style, in the order of FightingStyles.All, and WeaponType
    /// picks among them. A style's place in that list must therefore agree with its WeaponType
    /// value, or a weapon would get the wrong motion. Only two motions exist, and they are
    /// repeated: styles holding blade, barrel, blade would give the children blade, barrel, blade.
    /// Whatever is not a barrel in the right hand gets the blade motion. IsChoice marks the
    /// children as alternatives, since a mix of neighbouring weapon types would have no meaning.
    /// </summary>
    private static BlendTree ByHeldItem(Motion blade, Motion barrel) =>
        new(Parameters.WeaponType, [.. FightingStyles.All.Select(style => style.Right == HeldItem.Barrel ? barrel : blade)]) { IsChoice = true };

    /// <summary>
    /// Builds the exhausted motion for one kind of held item. The upright stance is both the first
    /// and the last key and also the base of the bent one, so the body leaves and regains the guard
    /// that suits the weapon. NoEnergy passes the plain sword guard for blades and a version with
    /// another RightBlade for barrels. The name must differ between the calls, because the walking
    /// clip's name is derived from it as well.
    /// </summary>
    private static Motion Breathless(string name, HeldItem held, Stance upright)
    {
        // What is not set here, the feet among it, comes from upright, so the feet stay planted
        // while the hips sink by 0.14 and move back by 0.06. RightBlade is set here for both kinds
        // of weapon, so sword and gun hang at the same angle, and the caller's own angle returns
        // only with the last key. The later key at 1.1 s copies this stance and changes hips,
        // chest and head, so the open mouth and the hand on the knee last from 0.35 to 1.1 s.
        var bent = upright with
        {
            HipOffset = new(-0.02f, -0.14f, -0.06f),
            Hips = new(10, 24),
            Chest = new(8, 46, -4),
            Head = new(0, 42),
            LeftHand = Hand.At(-0.1f, -0.5f, -0.06f, 25, 80),
            RightHand = Hand.At(0.26f, -0.46f, 0.06f),
            RightBlade = new(10, -42),
            Mouth = 0.6f,
        };
        // The modifier adds heavy breathing on top of the keys by rocking the chest's lean up to 4
        // either way, with one breath in about 0.7 s (2π / 9). The two smooth steps fade it in
        // from 0.1 to 0.4 s and out from 1.1 to 1.5 s. Without them the chest would still be off
        // the guard when the clip ends, and the change to the next clip would show. Between the
        // fades the swing has its full size: about -4 at 0.52 s and +4 at 0.87 s.
        var standing = new KeyframedClip(name, 1.5f)
        {
            Right = held,
            Modifier = static (time, stance) =>
                stance with
                {
                    Chest = stance.Chest with
                    {
                        Lean = stance.Chest.Lean + 4 * MathF.Sin(time * 9) * SmoothStep.Up(time, 0.1f, 0.4f) * SmoothStep.Down(time, 1.1f, 1.5f),
                    },
                },
            Keys =
            [
                (0, upright),
                (0.35f, bent),
                (1.1f, bent with { HipOffset = new(-0.02f, -0.13f, -0.06f), Hips = new(10, 22), Chest = new(8, 42, -4), Head = new(0, 24) }),
                (1.5f, upright),
            ],
        };
        // The walking clip is derived from the finished standing one, so a change to the keys or
        // the breathing above needs no second edit. The suffix gives NoEnergy_Walk and
        // NoEnergy_Gun_Walk. Both clips go into one motion, so the warrior can start or stop
        // walking while out of breath, just as DrinkWhileMoving allows with the potion.
        return StandOrWalk(standing, standing.Walking(name + "_Walk", 0.8f));
    }

    /// <summary>Blends from a standing clip to a walking one as the stick is pushed.</summary>
    public static Motion StandOrWalk(Clip standing, Clip walking) =>
        new DirectionalBlend(Parameters.Axis_Horizontal, Parameters.Axis_Vertical, standing, walking);
}
