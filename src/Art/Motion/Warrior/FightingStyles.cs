/*
 * Holds the fighting data as a table built once: a guard stance, held items, timing and moves per
 * weapon kind. Each guard is a `with` copy of the private base stance, so a change to that base
 * reaches every style that does not override the changed part. FightingStyle supplies defaults for
 * whatever an initializer omits, and turns Combo into clips when Attacks is first read, keeping
 * them for later readers. Static fields initialize from top to bottom, so the base stance must
 * stay above the styles and the array of all styles below them; a style declared after that array
 * would enter it as null.
 */
namespace GreyBastion.Art;

/// <summary>The fighting styles, one for each kind of weapon.</summary>
internal static class FightingStyles
{
    /// <summary>
    /// The left foot stands 0.2 ahead and the right foot 0.2 behind; only Samurai replaces the
    /// feet, and no style replaces Head. Two-handed guards set Grip and GripOffset and leave this
    /// LeftHand in place. The numbers of the Hand constructor and of Hand.At are not
    /// interchangeable: the first one here is -30, while Hand.At takes fractions such as -0.1 in
    /// that position.
    /// </summary>
    private static readonly Stance ready = Stance.Standing with
    {
        HipOffset = new(0, -0.07f, -0.01f),
        Hips = new(22, 4),
        Chest = new(26, 7),
        Head = new(0, 4),
        RightFoot = new(0.13f, -0.2f, 42),
        LeftFoot = new(-0.12f, 0.2f, -2),
        LeftHand = new(-30, -0.24f, 0.33f, 0, 40),
    };

    /// <summary>Bare fists: short steps, four punches and a kick.</summary>
    public static readonly FightingStyle Fists = new(
        WeaponModelKind.Punch,
        ready with
        {
            RightHand = Hand.At(0.13f, -0.14f, 0.24f, 0, 40),
            LeftHand = Hand.At(-0.1f, -0.1f, 0.36f, 0, 40),
            Fingers = 1,
        }
    )
    {
        // Right defaults to HeldItem.Blade, so empty hands have to be stated. The flag passed to
        // each move alternates from true through the whole combo, ending with the kick; Katar
        // alternates the same way but starts with false. Pace is left at 1, so the player and an
        // armed enemy strike equally fast.
        Right = HeldItem.Nothing,
        Length = 0.5f,
        Combo =
        [
            new Punch(true) { Step = 0.35f },
            new Punch(false) { Power = 1.15f, Step = 0.35f },
            new Punch(true) { Hook = 1, Step = 0.3f },
            new Punch(false)
            {
                Rise = 1,
                Power = 1.15f,
                Step = 0.35f,
            },
            new Kick(true) { Step = 0.5f },
        ],
        Heavy = new Punch(false)
        {
            Power = 1.4f,
            Rise = 1,
            Leap = 0.35f,
            Step = 0.5f,
        },
        Sprint = [new Kick { Step = 0.9f }, new Punch(false) { Power = 1.4f, Step = 0.9f }, new Kick(true) { Step = 0.8f }],
    };

    /// <summary>A low stance with quick, long-reaching steps for a short blade.</summary>
    public static readonly FightingStyle Dagger = new(
        WeaponModelKind.Dagger,
        ready with
        {
            HipOffset = new(0, -0.12f, 0.02f),
            Chest = new(30, 14),
            RightHand = Hand.At(0.2f, -0.3f, 0.26f),
            RightBlade = new(-12, 22),
            LeftHand = Hand.At(-0.14f, -0.14f, 0.36f, 0, 40),
        }
    )
    {
        // This is the shortest Blade of all the styles, against a default of 0.85. Dagger and
        // Spear, the two extremes of Blade, are the only styles that set Reach on slashes: 0.56
        // here and 0.36 for the spear. A change to Blade therefore calls for a look at those Reach
        // values too, as they are separate literals and do not follow it.
        Blade = 0.3f,
        Length = 0.55f,
        Combo =
        [
            new Slash(new(110, 25), new(-115, -5))
            {
                // Feet.Ahead shows what a step of 0.42 means for this guard. With the left foot
                // leading, it lands at 0.42 + 0.32 = 0.74, and the right foot, standing at -0.2,
                // is clamped to the range -0.16 to 0.16 and so moves up to -0.16. The next slash
                // starts at -115, the very angle where this one ends, so the blade need not travel
                // back between them.
                Step = 0.42f,
                Power = 0.85f,
                Reach = 0.56f,
            },
            new Slash(new(-115, 5), new(100, 15))
            {
                Step = 0.38f,
                Power = 0.85f,
                Reach = 0.56f,
                RightLeads = true,
            },
            new Stab { Step = 0.5f },
            new Stab
            {
                Step = 0.45f,
                RightLeads = true,
                HitAim = new(0, 24),
                Height = -0.05f,
            },
            new Slash(new(110, 10), new(-120, -10))
            {
                Spin = -360,
                Step = 0.5f,
                Reach = 0.56f,
            },
        ],
        Heavy = new Slash(new(15, 125), new(-10, -55))
        {
            Power = 1.4f,
            Step = 0.8f,
            Reach = 0.56f,
            IsHeavy = true,
        },
        Sprint =
        [
            new Stab
            {
                // Sprint steps are about twice as long as those of the combo, which stay between
                // 0.38 and 0.5. For a step of 1.1 with the right foot leading, Feet.Ahead puts
                // that foot at 1.42 and pulls the left one from 0.2 up to 0.52, the lower end of
                // its range, so the legs are not stretched across the whole distance.
                Step = 1.1f,
                Power = 1.4f,
                RightLeads = true,
            },
            new Slash(new(110, 10), new(-120, -10)) { Spin = -360, Step = 1 },
            new Slash(new(10, 120), new(0, -45))
            {
                Leap = 0.4f,
                Step = 1.1f,
                Reach = 0.56f,
            },
        ],
    };

    /// <summary>Quick cuts from the shoulder, the free hand for balance.</summary>
    public static readonly FightingStyle Sword = new(WeaponModelKind.Sword, ready with { RightHand = new(42, -0.26f, 0.36f), RightBlade = new(-12, 48) })
    {
        // Blade, Length, Pace and Right are not set, so this style runs on the defaults of
        // FightingStyle: 0.85, 0.6 seconds, 1 and HeldItem.Blade. Changing those defaults changes
        // the sword. RightLeads is set on the second and fourth moves only, a pattern shared by
        // the combos of Dagger, GreatSword, Axe, HeavyTool, Spear, GreatHammer and GreatAxe; a
        // move inserted in the middle shifts it. A move without an initializer, such as the first,
        // keeps the defaults of its own type.
        Combo =
        [
            new Slash(new(150, 48), new(-125, -14)),
            new Slash(new(-155, 28), new(115, 24))
            {
                RightLeads = true,
                Step = 0.45f,
                Height = -0.12f,
                HitAim = new(0, 2),
            },
            new Slash(new(118, -42), new(-70, 62)) { Power = 1.15f, Step = 0.5f },
            new Stab { RightLeads = true, Step = 0.6f },
            new Slash(new(140, 20), new(-130, -10))
            {
                Spin = -360,
                Power = 1.3f,
                Step = 0.5f,
            },
        ],
        Heavy = new Slash(new(30, 140), new(-15, -52))
        {
            Power = 1.6f,
            Step = 0.5f,
            HitAim = new(2, 14),
            IsHeavy = true,
        },
        Sprint =
        [
            new Slash(new(150, 30), new(-130, -10)) { Power = 1.4f, Step = 1 },
            new Slash(new(20, 135), new(-10, -50))
            {
                Leap = 0.4f,
                Power = 1.4f,
                Step = 1.2f,
                HitAim = new(2, 12),
            },
            new Stab
            {
                Step = 1.1f,
                Power = 1.5f,
                RightLeads = true,
            },
        ],
    };

    /// <summary>Two-handed slashes that flow into each other.</summary>
    public static readonly FightingStyle GreatSword = new(
        WeaponModelKind.GreatSword,
        ready with
        {
            Hips = new(16, 4),
            Chest = new(14, 7),
            RightHand = Hand.At(0.1f, -0.26f, 0.3f),
            RightBlade = new(-14, 52),
            Grip = 1,
            GripOffset = -0.13f,
        }
    )
    {
        // Pace is raised above 1 in exactly the four styles whose Length is 1 second or more: this
        // one, HeavyTool, GreatHammer and GreatAxe. HitGripOffset is not set, so it copies -0.13
        // from the guard and the left hand holds the same place on the shaft at the hit. The Heavy
        // slot does not imply IsHeavy: the flag is set on the heavy slashes that fall from 125 or
        // higher to below zero, and this level spin goes without it.
        Blade = 1.3f,
        Length = 1,
        Pace = 1.28f,
        Combo =
        [
            new Slash(new(150, 35), new(-130, -12)) { Power = 1.2f, Step = 0.35f },
            new Slash(new(-140, 15), new(130, 12))
            {
                Power = 1.2f,
                Step = 0.35f,
                RightLeads = true,
            },
            new Slash(new(20, 140), new(-6, -50))
            {
                Power = 1.5f,
                Step = 0.4f,
                HitAim = new(2, 16),
            },
            new Slash(new(120, -40), new(-100, 50))
            {
                Power = 1.2f,
                Step = 0.3f,
                RightLeads = true,
            },
            new Slash(new(10, 145), new(0, -55))
            {
                Power = 1.6f,
                Step = 0.7f,
                Leap = 0.35f,
                HitAim = new(2, 16),
            },
        ],
        Heavy = new Slash(new(150, 20), new(-140, -10))
        {
            Power = 1.6f,
            Step = 0.5f,
            Spin = -360,
        },
        Sprint =
        [
            new Slash(new(150, 10), new(-130, 0)) { Power = 1.5f, Step = 1.1f },
            new Slash(new(10, 145), new(0, -55))
            {
                Power = 1.6f,
                Step = 1.2f,
                Leap = 0.45f,
                HitAim = new(2, 16),
            },
            new Slash(new(-140, 10), new(130, 10))
            {
                Power = 1.4f,
                Step = 1,
                RightLeads = true,
            },
        ],
    };

    /// <summary>One-handed chops.</summary>
    public static readonly FightingStyle Axe = new(
        WeaponModelKind.Axe,
        ready with
        {
            RightHand = Hand.At(0.28f, -0.16f, 0.22f),
            RightBlade = new(30, 72),
            LeftHand = new(-25, -0.2f, 0.34f, 0, 40),
        }
    )
    {
        // The weapon reaches less far than the default 0.85 yet takes longer than the default 0.6
        // seconds, while Pace stays at 1. The pairs of angles tell the cuts apart: the first slash
        // goes from 125 to -95 across and only from 42 to -22 in height, whereas the finisher goes
        // from 15 to 0 across and from 140 to -60 in height, which makes it almost vertical.
        Blade = 0.62f,
        Length = 0.68f,
        Combo =
        [
            new Slash(new(125, 42), new(-95, -22)) { Power = 1.1f, HitAim = new(4, 8) },
            new Slash(new(-120, 30), new(95, -10)) { Power = 1.1f, RightLeads = true },
            new Slash(new(-75, 105), new(70, -40))
            {
                Power = 1.2f,
                Step = 0.35f,
                HitAim = new(-2, 14),
            },
            new Slash(new(120, -30), new(-80, 50)) { Power = 1.2f, RightLeads = true },
            new Slash(new(15, 140), new(0, -60))
            {
                Power = 1.5f,
                Step = 0.6f,
                Leap = 0.32f,
                HitAim = new(0, 18),
            },
        ],
        Heavy = new Slash(new(15, 145), new(0, -62))
        {
            Power = 1.7f,
            Step = 0.5f,
            HitAim = new(0, 18),
            IsHeavy = true,
        },
        Sprint =
        [
            new Slash(new(60, 120), new(-50, -45))
            {
                // This cut is diagonal, turning 110 degrees across and 165 in height, between the
                // level spin and the overhead leap that share the array. With a step of 1 and the
                // left foot leading, Feet.Ahead lands that foot at 1.32 and brings the right one
                // from -0.2 to 0.42.
                Power = 1.5f,
                Step = 1,
                HitAim = new(0, 14),
            },
            new Slash(new(15, 140), new(0, -60))
            {
                Leap = 0.42f,
                Power = 1.5f,
                Step = 1.2f,
                HitAim = new(0, 18),
            },
            new Slash(new(130, 10), new(-120, 0)) { Spin = -360, Step = 0.9f },
        ],
    };

    /// <summary>Punches with a blade on each fist.</summary>
    public static readonly FightingStyle Katar = new(
        WeaponModelKind.Katar,
        ready with
        {
            HipOffset = new(0, -0.1f, 0.02f),
            Chest = new(20, 12),
            RightHand = Hand.At(0.2f, -0.2f, 0.26f, 12),
            RightBlade = new(-4, 20),
            LeftHand = Hand.At(-0.16f, -0.16f, 0.36f, 12),
            LeftBlade = new(6, 24),
        }
    )
    {
        // Both hands are stated because Right would otherwise be a Blade and Left the enum's zero
        // value; no other style sets Left or a LeftBlade in its guard. Barrel is also what Gun and
        // Rifle hold, so code that tests for Barrel meets this melee style as well. Pace below 1
        // occurs only here and means that the player strikes a little slower than an armed enemy.
        Right = HeldItem.Barrel,
        Left = HeldItem.Barrel,
        Length = 0.5f,
        Pace = 0.92f,
        Combo =
        [
            new Punch(false) { Step = 0.45f },
            new Punch(true)
            {
                Step = 0.4f,
                Hook = 1,
                Power = 1.15f,
            },
            new Punch(false)
            {
                Step = 0.4f,
                Hook = 1,
                Power = 1.15f,
            },
            new Punch(true)
            {
                Rise = 1,
                Step = 0.4f,
                Power = 1.1f,
            },
            new Punch(false)
            {
                Power = 1.4f,
                Step = 0.8f,
                Leap = 0.25f,
            },
        ],
        Heavy = new Punch(false)
        {
            Power = 1.4f,
            Rise = 1,
            Leap = 0.4f,
            Step = 0.7f,
        },
        Sprint =
        [
            new Punch(false) { Power = 1.4f, Step = 1.1f },
            new Punch(true)
            {
                Power = 1.3f,
                Hook = 0.8f,
                Step = 1,
            },
            new Punch(false) { Rise = 0.8f, Step = 0.9f },
        ],
    };

    /// <summary>Very slow two-handed swings.</summary>
    public static readonly FightingStyle HeavyTool = new(
        WeaponModelKind.HeavyTool,
        ready with
        {
            HipOffset = new(0.02f, -0.1f, -0.03f),
            Hips = new(26, 6),
            Chest = new(34, 12, 4),
            RightHand = Hand.At(0.22f, -0.4f, 0.14f),
            RightBlade = new(60, -32),
            Grip = 1,
            GripOffset = -0.14f,
        }
    )
    {
        // Length and Pace are the highest of all styles, so a change to the range of either shows
        // here first. Steps in the combo stay between 0.3 and 0.5. The grip stays at the guard's
        // -0.14 through the hit, since HitGripOffset is left to its default; only Spear and
        // GreatHammer override that.
        Blade = 1.25f,
        Length = 1.25f,
        Pace = 1.39f,
        Combo =
        [
            new Slash(new(140, 5), new(-125, 5)) { Power = 1.4f, Step = 0.3f },
            new Slash(new(-155, 42), new(125, -5))
            {
                Power = 1.4f,
                Step = 0.4f,
                RightLeads = true,
            },
            new Slash(new(75, 112), new(-70, -42))
            {
                Power = 1.5f,
                Step = 0.35f,
                HitAim = new(2, 16),
            },
            new Slash(new(130, -35), new(-70, 60))
            {
                Power = 1.5f,
                Step = 0.3f,
                RightLeads = true,
            },
            new Slash(new(140, 5), new(-105, 0))
            {
                Power = 1.4f,
                Spin = -360,
                Step = 0.5f,
            },
        ],
        Heavy = new Slash(new(10, 150), new(0, -60))
        {
            Power = 1.8f,
            Step = 0.5f,
            HitAim = new(0, 20),
            IsHeavy = true,
        },
        Sprint =
        [
            new Slash(new(145, -10), new(-105, 12)) { Power = 1.4f, Step = 1 },
            new Slash(new(10, 150), new(0, -60))
            {
                Power = 1.8f,
                Leap = 0.35f,
                Step = 1,
                HitAim = new(0, 20),
            },
            new Slash(new(-135, 10), new(125, -5))
            {
                Power = 1.5f,
                Step = 0.9f,
                RightLeads = true,
            },
        ],
    };

    /// <summary>Upright two-handed slashes with short stops.</summary>
    public static readonly FightingStyle Samurai = new(
        WeaponModelKind.Samurai,
        ready with
        {
            HipOffset = new(0, -0.09f, 0),
            Hips = new(8, 2),
            Chest = new(8, 3),
            RightFoot = new(0.1f, 0.2f, 4),
            LeftFoot = new(-0.1f, -0.24f, -22),
            RightHand = Hand.At(0.05f, -0.34f, 0.32f),
            RightBlade = new(-4, 34),
            Grip = 1,
            GripOffset = -0.15f,
        }
    )
    {
        // Reach is slightly longer and an attack slightly shorter than the defaults of 0.85 and
        // 0.6, and Pace stays at 1 although both hands hold the weapon. The guard differs from the
        // others in its feet: the right one stands ahead at 0.2 and the left one behind at -0.24,
        // which suits moves that lead with the right.
        Blade = 0.95f,
        Length = 0.58f,
        Combo =
        [
            new Slash(new(20, 125), new(-35, -30))
            {
                // The right foot leads in four of the five moves, all but the second, instead of
                // in every other one as with the other slashing styles. From this guard the rear
                // foot hardly moves: for a step of 0.35, Feet.Ahead clamps the left foot to the
                // range -0.23 to 0.09, so it goes from -0.24 to -0.23 while the right one lands at
                // 0.67.
                RightLeads = true,
                Step = 0.35f,
                Power = 0.9f,
                HitAim = new(0, 10),
            },
            new Slash(new(-125, -20), new(95, 25)) { Step = 0.3f, Power = 0.9f },
            new Slash(new(140, 5), new(-115, 0)) { RightLeads = true, Step = 0.4f },
            new Stab { RightLeads = true, Step = 0.5f },
            new Slash(new(5, 140), new(0, -35))
            {
                RightLeads = true,
                Step = 0.6f,
                Power = 1.3f,
                HitAim = new(0, 12),
            },
        ],
        Heavy = new Slash(new(155, -15), new(-110, 35))
        {
            RightLeads = true,
            Step = 0.9f,
            Power = 1.4f,
        },
        Sprint =
        [
            new Slash(new(150, -5), new(-115, 10))
            {
                // No other move has a step this long. Feet.Ahead would land the right foot at 1.82
                // and drag the left one from -0.24 to 0.92, leaving them 0.9 apart. That is the
                // widest its clamp permits for any step; the narrowest is 0.32 + 0.26 = 0.58.
                RightLeads = true,
                Step = 1.5f,
                Power = 1.3f,
            },
            new Slash(new(5, 135), new(0, -35))
            {
                Leap = 0.35f,
                Step = 1.2f,
                RightLeads = true,
                HitAim = new(0, 12),
            },
            new Stab { Step = 1.2f, RightLeads = true },
        ],
    };

    /// <summary>Thrusts and sweeps; the shaft slides through the front hand.</summary>
    public static readonly FightingStyle Spear = new(
        WeaponModelKind.Spear,
        ready with
        {
            HipOffset = new(0, -0.1f, -0.02f),
            Hips = new(34, 4),
            Chest = new(38, 8),
            RightHand = Hand.At(0.24f, -0.36f, 0.0f),
            RightBlade = new(-10, 10),
            Grip = 1,
            GripOffset = 0.42f,
        }
    )
    {
        // HitGripOffset must be set for the hand to slide: left out, it would copy the guard's
        // 0.42 and the grip would stay put. With 0.14 the left hand is 0.28 nearer to the right
        // one at the hit than in the guard. When the guard's GripOffset changes, this value does
        // not follow. All slashes of this style carry a Reach of 0.36, so a new one needs it as
        // well to match them.
        Blade = 1.65f,
        Length = 0.75f,
        HitGripOffset = 0.14f,
        Combo =
        [
            new Stab { Step = 0.35f },
            new Stab
            {
                Step = 0.3f,
                HitAim = new(0, 10),
                Height = -0.2f,
                RightLeads = true,
            },
            new Slash(new(110, 10), new(-95, -5))
            {
                Power = 1.1f,
                Step = 0.25f,
                Reach = 0.36f,
            },
            new Slash(new(-100, -10), new(90, 15))
            {
                Power = 1,
                Step = 0.25f,
                Reach = 0.36f,
                RightLeads = true,
            },
            new Stab { Step = 0.8f, Power = 1.5f },
        ],
        Heavy = new Slash(new(12, 130), new(0, -38))
        {
            Power = 1.6f,
            Step = 0.4f,
            Reach = 0.36f,
            HitAim = new(0, 8),
            IsHeavy = true,
        },
        Sprint =
        [
            new Stab { Step = 1.3f, Power = 1.5f },
            new Slash(new(110, 5), new(-100, 0))
            {
                Spin = -360,
                Step = 0.9f,
                Reach = 0.36f,
            },
            new Stab
            {
                Step = 1.2f,
                Power = 1.4f,
                HitAim = new(0, -12),
                RightLeads = true,
            },
        ],
    };

    /// <summary>Overhead smashes; the upper hand slides down the shaft.</summary>
    public static readonly FightingStyle GreatHammer = new(
        WeaponModelKind.GreatHammer,
        ready with
        {
            HipOffset = new(0.01f, -0.09f, -0.02f),
            Hips = new(20, 4),
            Chest = new(22, 9),
            RightHand = Hand.At(0.2f, -0.42f, 0.14f),
            RightBlade = new(-30, 52),
            Grip = 1,
            GripOffset = 0.34f,
        }
    )
    {
        // As with the spear, an explicit HitGripOffset makes the hand slide, here by 0.21, from
        // 0.34 in the guard to 0.13 at the hit. Four of the five combo moves have a Power of at
        // least 1.35, and the heavy attack's 1.9 is the highest in the table. The finisher and the
        // heavy attack share the same angles; Leap sets the first apart and IsHeavy the second.
        Blade = 1.25f,
        Length = 1.1f,
        Pace = 1.34f,
        HitGripOffset = 0.13f,
        Combo =
        [
            new Slash(new(135, 24), new(-115, -8)) { Power = 1.35f, Step = 0.3f },
            new Slash(new(-120, 20), new(110, 10))
            {
                Power = 1.3f,
                Step = 0.3f,
                RightLeads = true,
            },
            new Slash(new(125, -35), new(-75, 60)) { Power = 1.5f, Step = 0.4f },
            new Slash(new(130, 5), new(-115, 10))
            {
                Power = 1.4f,
                Step = 0.3f,
                RightLeads = true,
            },
            new Slash(new(10, 150), new(0, -60))
            {
                Power = 1.8f,
                Step = 0.55f,
                Leap = 0.4f,
                HitAim = new(0, 22),
            },
        ],
        Heavy = new Slash(new(10, 150), new(0, -60))
        {
            Power = 1.9f,
            Step = 0.45f,
            HitAim = new(0, 22),
            IsHeavy = true,
        },
        Sprint =
        [
            new Slash(new(135, 5), new(-115, 10)) { Power = 1.6f, Step = 1.1f },
            new Slash(new(10, 150), new(0, -60))
            {
                Power = 1.8f,
                Step = 1.2f,
                Leap = 0.5f,
                HitAim = new(0, 22),
            },
            new Slash(new(130, -30), new(-60, 60)) { Power = 1.5f, Step = 0.9f },
        ],
    };

    /// <summary>Wide two-handed chops, each winding up the next.</summary>
    public static readonly FightingStyle GreatAxe = new(
        WeaponModelKind.GreatAxe,
        ready with
        {
            Hips = new(20, 4),
            Chest = new(20, 9, 3),
            RightHand = Hand.At(0.18f, -0.26f, 0.24f),
            RightBlade = new(50, 62),
            Grip = 1,
            GripOffset = -0.16f,
        }
    )
    {
        // Each cut ends on the side where the next one starts, so the order of the combo matters.
        // The first ends at -110 and the second starts at -140; that ends at 125 and the third
        // starts at 145; the third, after its full turn, ends at -105 and the fourth starts at
        // -80. Only the finisher breaks the chain, starting overhead at 10. Moving or mirroring
        // one slash means adjusting its neighbours.
        Blade = 1.3f,
        Length = 1.05f,
        Pace = 1.31f,
        Combo =
        [
            new Slash(new(135, 38), new(-110, -18)) { Power = 1.35f, Step = 0.35f },
            new Slash(new(-140, 25), new(125, 0))
            {
                Power = 1.35f,
                Step = 0.35f,
                RightLeads = true,
            },
            new Slash(new(145, 0), new(-105, 5))
            {
                Power = 1.3f,
                Step = 0.35f,
                Spin = -360,
            },
            new Slash(new(-80, 110), new(70, -40))
            {
                Power = 1.4f,
                Step = 0.35f,
                RightLeads = true,
                HitAim = new(-2, 14),
            },
            new Slash(new(10, 148), new(0, -60))
            {
                Power = 1.7f,
                Step = 0.6f,
                Leap = 0.35f,
                HitAim = new(0, 26),
            },
        ],
        Heavy = new Slash(new(10, 150), new(0, -60))
        {
            Power = 1.8f,
            Step = 0.5f,
            HitAim = new(0, 18),
            IsHeavy = true,
        },
        Sprint =
        [
            new Slash(new(140, 0), new(-100, -4)) { Power = 1.4f, Step = 1.1f },
            new Slash(new(10, 148), new(0, -60))
            {
                Power = 1.7f,
                Step = 1.2f,
                Leap = 0.45f,
                HitAim = new(0, 18),
            },
            new Slash(new(-140, 20), new(125, 0))
            {
                Power = 1.5f,
                Step = 1,
                RightLeads = true,
            },
        ],
    };

    /// <summary>A pistol held low; the melee attack is a kick.</summary>
    public static readonly FightingStyle Gun = new(
        WeaponModelKind.Gun,
        ready with
        {
            Hips = new(14, 3),
            Chest = new(10, 5),
            RightHand = Hand.At(0.12f, -0.3f, 0.34f),
            RightBlade = new(-6, -32),
            Grip = 1,
            GripOffset = 0.005f,
        }
    )
    {
        // Combo stays empty, so readers must not take a first combo move for granted; Heavy and
        // Sprint hold the melee attacks. Sprint has a single entry here and in Rifle but three in
        // the other styles, so an index into it has to respect its length. Blade, Length and Pace
        // keep their defaults.
        Right = HeldItem.Barrel,
        Heavy = new Kick(),
        Sprint = [new Kick { Step = 0.9f }],
    };

    /// <summary>A rifle held at the hip; the melee attack is a kick.</summary>
    public static readonly FightingStyle Rifle = new(
        WeaponModelKind.Rifle,
        ready with
        {
            Hips = new(26, 3),
            Chest = new(24, 7),
            RightHand = Hand.At(0.15f, -0.32f, 0.16f),
            RightBlade = new(-32, -22),
            Grip = 1,
            GripOffset = 0.26f,
        }
    )
    {
        // The moves equal those of Gun but are separate instances, so a change to the kick has to
        // be made in both styles. The styles differ in the guard, where the left hand sits 0.26
        // along the weapon instead of 0.005. The place of a style in the array below is
        // independent of where it is declared: Gun comes second there and Rifle last, so a new
        // style must be added at the position of its kind.
        Right = HeldItem.Barrel,
        Heavy = new Kick(),
        Sprint = [new Kick { Step = 0.9f }],
    };

    /// <summary>All of them, in the order of <see cref="WeaponModelKind"/>.</summary>
    public static readonly FightingStyle[] All = [Fists, Gun, Dagger, Sword, GreatSword, Axe, Katar, HeavyTool, Samurai, Spear, GreatHammer, GreatAxe, Rifle];
}
