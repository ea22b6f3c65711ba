/*
 * Turns two blade directions and a few settings into the timed key stances of one weapon swing.
 * BuildKeys derives each stance by copying the one before, wind to land to follow to settled, so a
 * value set early carries on until a later stance replaces it. Overhead, FromBelow and Rising turn
 * the blade angles into weights that blend the poses, while WindUp and FollowThrough place the
 * right hand. RaiseKnee, AddJump and AddSpin reshape this for heavy, leaping and spinning slashes.
 */
namespace GreyBastion.Art;

/// <summary>
/// A slash: the blade swings from one direction to another in front of the body. Hands, torso and feet are derived from it, with wind-up, strike,
/// follow-through and recovery.
/// </summary>
/// <param name="From">The blade's direction at the wind-up.</param>
/// <param name="To">The blade's direction at the follow-through.</param>
internal sealed record Slash(AimAngles From, AimAngles To) : IAttackMove
{
    /// <summary>Scales the body's movement.</summary>
    public float Power { get; init; } = 1;

    /// <summary>Metres that it steps forward.</summary>
    public float Step { get; init; } = 0.4f;

    /// <summary>Whether the right foot leads.</summary>
    public bool RightLeads { get; init; }

    /// <summary>The hands' height relative to the shoulders, and their distance from the body, at the hit.</summary>
    public float Height { get; init; } = -0.16f;

    /// <inheritdoc cref="Height"/>
    public float Reach { get; init; } = 0.52f;

    /// <summary>The blade's direction at the hit.</summary>
    public AimAngles HitAim { get; init; } = new(6, 2);

    /// <summary>Degrees that the body spins before the hit.</summary>
    public float Spin { get; init; }

    /// <summary>The jump height in metres.</summary>
    public float Leap { get; init; }

    /// <summary>Whether the whole body goes into it: both hands on the hilt, the front knee high, then a deep drop.</summary>
    public bool IsHeavy { get; init; }

    /// <inheritdoc/>
    public float Duration =>
        Spin != 0 ? 1.4f
        : Leap > 0 ? 1.15f
        : 1;

    /// <inheritdoc/>
    public ClipEvent[] Events(FightingStyle style)
    {
        // The impact effects need Power above 1.45 and a From.Up above 92.5, where Overhead passes
        // 0.5; IsHeavy plays no part. The shake grows with Power, so 1.5 gives 0.15.
        ClipEvent[] calls =
        [
            new(0.26f, AnimationEvent.PlayWeaponSound, (int)style.Kind),
            new(0.3f, AnimationEvent.EnableWeaponDetection),
            new(0.5f, AnimationEvent.DisableWeaponDetection),
        ];
        // Heavy overhead slashes hit the ground.
        return Power > 1.45f && Overhead > 0.5f
            ?
            [
                .. calls,
                new(0.49f, AnimationEvent.PlayWeaponSmoke),
                new(0.49f, AnimationEvent.PlaySmallSparks),
                new(0.49f, AnimationEvent.ShakePlayersCamera, 0.1f * Power),
            ]
            : calls;
    }

    /// <inheritdoc/>
    public (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length)
    {
        var guard = style.Guard;
        var isTwoHanded = IsHeavy || guard.Grip > 0.5f;
        // Sideways share of the swing, from -1 to 1, which scales the turns below. A From with yaw
        // 55 and Up 92.5 gives 0.5 * 0.5 = 0.25; from Up 115 it is 0, so the slash comes straight
        // down.
        var side = Math.Clamp(From.Yaw / 110, -1, 1) * (1 - Overhead);
        // The free arm goes where the blade doesn't, as a counterweight.
        var isBackhand = side < -0.3f;
        var feet = Footwork.StepForward(from, Step, RightLeads);
        // The feet stay where the previous stance left them until the hit. The chest's clamp
        // limits strong slashes: one-handed with side 1, Power 1 turns it 62, while 1.5 would give
        // 93 and stops at 72.
        var wind = guard with
        {
            HipOffset = new(0.06f * side, guard.HipOffset.Y - 0.05f - 0.04f * Power + 0.06f * Overhead, -0.1f - 0.05f * Power),
            Hips = new(30 * side * Power + 8, 6 - 14 * Overhead, -4 * side),
            Chest = new(
                Math.Clamp((isTwoHanded ? 56 : 62) * side * Power + 16 * Overhead, -70, 72),
                10 - 32 * Overhead + 18 * FromBelow,
                15 * side + 6 * Overhead
            ),
            Head = new(0, 4, -5 * side),
            RightFoot = from.RightFoot,
            LeftFoot = from.LeftFoot,
            RightHand = WindUp(side, isTwoHanded),
            RightBlade = From,
            LeftHand =
                isTwoHanded ? guard.LeftHand
                : isBackhand ? Hand.At(-0.44f, -0.26f, -0.1f, 15, 60)
                : Hand.At(-0.12f, -0.08f + 0.1f * Overhead, 0.46f, 10, 70),
            Grip = isTwoHanded ? 1 : guard.Grip,
            GripOffset = guard.Grip > 0.5f ? guard.GripOffset : -0.1f,
        };
        // The raised knee lasts only for the wind-up, because land copies wind but sets its own
        // hips, chest and feet.
        if (IsHeavy)
            wind = RaiseKnee(wind);
        // The turn unwinds through zero: with side 1 and Power 1, the one-handed chest goes from
        // 62 to -4 here and -58 in follow. Two hands on the hilt cap Reach at 0.47, which shortens
        // the default 0.52.
        var land = wind with
        {
            HipOffset = new(-0.03f * side, guard.HipOffset.Y - 0.09f - 0.05f * Power, Step * 0.8f),
            Hips = new(-14 * side * Power, 14 + 6 * Overhead, 4 * side),
            Chest = new(-4 * side, 18 + 12 * Overhead * Power, -9 * side),
            Head = new(0, 4),
            RightFoot = feet.Right,
            LeftFoot = feet.Left,
            RightHand = new((isTwoHanded ? 4 : 8) + 4 * side, Height, isTwoHanded ? MathF.Min(Reach, 0.47f) : Reach),
            RightBlade = HitAim,
            Mouth = 0.35f * Power,
            GripOffset = guard.Grip > 0.5f ? style.HitGripOffset : -0.1f,
            LeftHand =
                isTwoHanded ? guard.LeftHand
                : isBackhand ? Hand.At(-0.46f, -0.16f, 0.12f, 15, 60)
                : Hand.At(-0.42f, -0.2f, 0.02f, 10, 60),
            Travel = new(0, Step * 0.75f),
        };
        var follow = land with
        {
            HipOffset = new(-0.07f * side, guard.HipOffset.Y - 0.12f - 0.07f * Power - (IsHeavy ? 0.14f : 0), Step + 0.08f * Power),
            Hips = new(-30 * side * Power, 16 + 8 * Overhead * Power, 6 * side),
            Chest = new(Math.Clamp(-58 * side * Power, -70, 70), 26 + 22 * Overhead * Power - 24 * Rising, -17 * side),
            Head = new(0, 6 + 8 * Overhead, 4 * side),
            RightHand = FollowThrough(side, isTwoHanded),
            RightBlade = To,
            LeftHand =
                isTwoHanded ? guard.LeftHand
                : isBackhand ? Hand.At(-0.34f, -0.3f, 0.26f, 10, 60)
                : Hand.At(-0.42f, -0.06f, -0.26f, 25, 60),
            Travel = new(0, Step),
        };
        var settled = follow with
        {
            HipOffset = follow.HipOffset + new Vector3(0, 0.014f, 0.015f),
            Chest = follow.Chest with { Turn = follow.Chest.Turn * 1.1f, Lean = follow.Chest.Lean + 3 },
            RightHand = follow.RightHand with { Yaw = follow.RightHand.Yaw * 1.08f, Out = follow.RightHand.Out - 0.03f },
            RightBlade = new(To.Yaw * 1.12f, To.Up + 4),
        };
        // A stronger slash reaches the wind-up sooner and holds it longer: Power 1 gives 0.05 and
        // a key at 21% of the length, Power 2 gives 0.07 and 19%.
        var beat = 0.03f + 0.02f * Power;
        List<(float, Stance)> keys =
        [
            (0, from),
            (length * (0.26f - beat), wind),
            (
                length * 0.275f,
                wind with
                {
                    HipOffset = wind.HipOffset - new Vector3(0, 0.012f, 0.015f),
                    Chest = wind.Chest with { Turn = wind.Chest.Turn * 1.04f, Lean = wind.Chest.Lean - 3 * Overhead },
                    RightBlade = new(From.Yaw * 1.03f, From.Up),
                }
            ),
            (length * 0.39f, land),
            (length * 0.51f, follow),
            (length * (IsHeavy ? 0.72f : 0.66f), settled),
            (length, guard.Moved(Step)),
        ];
        // The jump comes first because it finds the two wind-up keys at index 1 and 2, and AddSpin
        // inserts a key in front of them. The spin then also turns the keys that the jump has
        // changed.
        if (Leap > 0)
            AddJump(keys, length);
        if (Spin != 0)
            AddSpin(keys, length);
        // End is the settled stance, not the closing guard, with the step taken back out. It comes
        // from the local value, so the jump and spin, which only edit the list, don't affect it.
        return (keys, settled.Moved(-Step));
    }

    /// <summary>How much the slash comes from overhead or from below, and how much it rises, each from 0 to 1.</summary>
    private float Overhead => Math.Clamp((From.Up - 70) / 45, 0, 1);

    /// <summary>
    /// 0 for a From at or above the horizontal, 0.5 at Up -20 and 1 from -40 down.
    /// </summary>
    private float FromBelow => Math.Clamp(-From.Up / 40, 0, 1);

    /// <summary>
    /// Reads To, unlike the other two: 0 up to Up 20, 0.5 at 40 and 1 from 60.
    /// </summary>
    private float Rising => Math.Clamp((To.Up - 20) / 40, 0, 1);

    /// <summary>Lifts the leading foot and leans back over the other.</summary>
    private Stance RaiseKnee(in Stance wind)
    {
        var lifted = new Foot(RightLeads ? 0.1f : -0.1f, 0.2f, RightLeads ? 10 : -10, 0.3f, 24);
        var support = RightLeads ? wind.LeftFoot : wind.RightFoot;
        // The hips shift over the standing foot, at a fixed height whatever Power is. A support
        // foot at X 0.13 and Z -0.2 puts them at 0.065 and -0.18.
        return wind with
        {
            HipOffset = new(support.X * 0.5f, -0.06f, support.Z * 0.7f - 0.04f),
            Chest = wind.Chest with { Lean = wind.Chest.Lean - 8 },
            RightFoot = RightLeads ? lifted : wind.RightFoot,
            LeftFoot = RightLeads ? wind.LeftFoot : lifted,
        };
    }

    private Hand WindUp(float side, bool isTwoHanded)
    {
        // Lowest for a slash from below and highest for one from overhead: Up -40 gives -0.32, 60
        // gives 0.04 and 115 gives 0.34.
        var up = -0.06f + 0.3f * Overhead - 0.26f * FromBelow + 0.1f * Math.Clamp(From.Up / 60, 0, 1);
        if (isTwoHanded)
            return Hand.At(0.27f * side + 0.05f, up + 0.02f, 0.24f - 0.08f * MathF.Abs(side) + 0.02f * Overhead, 10);
        return side < 0 ? Hand.At(-0.16f, up - 0.05f, 0.3f, 12) : Hand.At(0.12f + 0.26f * side, up, 0.12f + 0.12f * (1 - side), 15);
    }

    private Hand FollowThrough(float side, bool isTwoHanded)
    {
        var up = Height - 0.12f - 0.2f * Overhead + 0.3f * Rising;
        if (isTwoHanded)
            return Hand.At(-0.3f * side + 0.03f, up, 0.34f - 0.07f * MathF.Abs(side));
        return side < 0 ? Hand.At(0.44f, up, 0.22f) : Hand.At(-0.3f * side + 0.04f, up, 0.34f + 0.08f * Overhead);
    }

    private void AddJump(List<(float At, Stance Stance)> keys, float length)
    {
        // Only the two wind-up keys are lifted; land keeps its own height, so the body is down
        // again at the hit. The second moves from 27.5% to 29.5% of the length, still ahead of the
        // hit at 39%.
        for (var i = 1; i <= 2; i++)
        {
            var stance = keys[i].Stance.Moved(Step * 0.3f * i);
            keys[i] = (
                keys[i].At + length * 0.02f,
                stance with
                {
                    HipOffset = stance.HipOffset + new Vector3(0, Leap * (i == 1 ? 0.85f : 1), 0),
                    RightFoot = stance.RightFoot with { Up = Leap * 0.9f, Heel = 45 },
                    LeftFoot = stance.LeftFoot with { Up = Leap * 1.3f, Heel = 15 },
                }
            );
        }
        // The crouch before take-off, hips lowered and feet still planted. Inserting it before the
        // loop would shift the indices that the loop uses.
        keys.Insert(
            1,
            (
                length * 0.1f,
                Stance.Lerp(keys[0].Stance, keys[1].Stance, 0.25f) with
                {
                    HipOffset = keys[0].Stance.HipOffset - new Vector3(0, 0.12f, 0),
                    RightFoot = keys[0].Stance.RightFoot,
                    LeftFoot = keys[0].Stance.LeftFoot,
                }
            )
        );
    }

    private void AddSpin(List<(float At, Stance Stance)> keys, float length)
    {
        var (start, end) = (length * 0.02f, length * 0.42f);
        // A step halfway keeps the feet on their arc, clear of each other.
        keys.Insert(1, ((keys[0].At + keys[1].At) / 2, Stance.Lerp(keys[0].Stance, keys[1].Stance, 0.5f)));
        // Each key turns by the share of Spin due at its time: none at the start, all from 42% of
        // the length on. The hit at 39% has 92.5%, or 333 of 360 degrees. Travel is restored
        // unrotated, which keeps the step straight.
        for (var i = 0; i < keys.Count; i++)
        {
            var part = Math.Clamp((keys[i].At - start) / (end - start), 0, 1);
            keys[i] = (keys[i].At, keys[i].Stance.Rotated(Spin * part) with { Travel = keys[i].Stance.Travel });
        }
    }
}
