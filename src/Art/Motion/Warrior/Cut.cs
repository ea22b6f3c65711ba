namespace GreyBastion.Art;

/// <summary>
/// A cut: the blade swings from one direction to another through the space ahead. Hands, trunk and feet follow from that:
/// wind up and hold a beat, strike fast, let the weight carry on, come back softly.
/// </summary>
/// <param name="From">Where the blade points when the cut begins.</param>
/// <param name="To">Where its weight carries it.</param>
internal sealed record Cut(Aim From, Aim To) : IBlow
{
    /// <summary>How much of the body goes into it.</summary>
    public float Power { get; init; } = 1;

    /// <summary>Metres that it steps forward.</summary>
    public float Step { get; init; } = 0.4f;

    /// <summary>Whether the right foot leads.</summary>
    public bool RightLeads { get; init; }

    /// <summary>How high the hands are when it lands, seen from the shoulders, and how far out.</summary>
    public float Level { get; init; } = -0.16f;

    /// <inheritdoc cref="Level"/>
    public float Reach { get; init; } = 0.52f;

    /// <summary>Where the blade points when it lands.</summary>
    public Aim Through { get; init; } = new(6, 2);

    /// <summary>Degrees that the whole body whirls round before it lands.</summary>
    public float Spin { get; init; }

    /// <summary>How high it leaps.</summary>
    public float Leap { get; init; }

    /// <inheritdoc/>
    public float Duration => Spin != 0 ? 1.4f : Leap > 0 ? 1.15f : 1;

    /// <inheritdoc/>
    public ClipEvent[] Calls(FightingStyle style)
    {
        ClipEvent[] calls = [new(0.26f, "PlayWeaponSound", (int)style.Kind), new(0.3f, "EnableWeaponDetection"), new(0.5f, "DisableWeaponDetection")];
        // What comes down with that much weight doesn't stop at the enemy.
        return Power > 1.45f && Over > 0.5f ? [.. calls, new(0.49f, "__PlayWeaponSmokeParticle"), new(0.49f, "__ShakeCameraElastic", 0.1f * Power)] : calls;
    }

    /// <inheritdoc/>
    public (List<(float At, Stance Stance)> Keys, Stance End) Write(FightingStyle style, Stance from, float length)
    {
        var guard = style.Guard;
        var isTwoHanded = guard.Grip > 0.5f;
        var side = Math.Clamp(From.Round / 110, -1, 1) * (1 - Over);
        var feet = Feet.Ahead(from, Step, RightLeads);
        var wind = guard with
        {
            Weight = new(0.04f * side, guard.Weight.Y - 0.03f - 0.04f * Power, -0.07f - 0.03f * Power),
            Hips = new(32 * side * Power + 8, 4 - 8 * Over),
            Chest = new(Math.Clamp((isTwoHanded ? 56 : 54) * side * Power + 10 * Over, -66, 72), 5 - 20 * Over + 14 * Under, 11 * side),
            Head = new(0, 3),
            RightFoot = from.RightFoot,
            LeftFoot = from.LeftFoot,
            RightHand = WindUp(side, isTwoHanded),
            RightBlade = From,
            LeftHand = isTwoHanded ? guard.LeftHand : Hand.At(-0.2f - 0.1f * MathF.Abs(side), -0.2f, 0.36f - 0.1f * Over, 0, 50),
        };
        var land = wind with
        {
            Weight = new(-0.02f * side, guard.Weight.Y - 0.07f - 0.04f * Power, Step * 0.8f),
            Hips = new(-4 * side, 12 + 4 * Over),
            Chest = new(-8 * side, 17 + 9 * Over * Power, -6 * side),
            RightFoot = feet.Right,
            LeftFoot = feet.Left,
            RightHand = new((isTwoHanded ? 4 : 8) + 4 * side, Level, isTwoHanded ? MathF.Min(Reach, 0.47f) : Reach),
            RightBlade = Through,
            Mouth = 0.35f * Power,
            GripAt = style.SlidesTo,
            LeftHand = isTwoHanded ? guard.LeftHand : Hand.At(-0.34f, -0.26f, 0.14f, 0, 60),
            Travel = new(0, Step * 0.75f),
        };
        var follow = land with
        {
            Weight = new(-0.05f * side, guard.Weight.Y - 0.09f - 0.055f * Power, Step + 0.05f * Power),
            Hips = new(-24 * side * Power, 14 + 5 * Over),
            Chest = new(Math.Clamp(-48 * side * Power, -62, 62), 22 + 16 * Over * Power - 16 * Rising, -12 * side),
            Head = new(0, 6 + 6 * Over),
            RightHand = Follow(side, isTwoHanded),
            RightBlade = To,
            LeftHand = isTwoHanded ? guard.LeftHand : Hand.At(-0.36f, -0.3f, 0.02f - 0.1f * MathF.Max(0, side), 0, 60),
            Travel = new(0, Step),
        };
        var carried = follow with
        {
            Weight = follow.Weight + new Vector3(0, 0.012f, 0),
            Chest = follow.Chest with { Turn = follow.Chest.Turn * 1.12f },
            RightHand = follow.RightHand with { Round = follow.RightHand.Round * 1.08f, Out = follow.RightHand.Out - 0.03f },
            RightBlade = new(To.Round * 1.12f, To.Up + 4),
        };
        var beat = 0.03f + 0.02f * Power;
        List<(float, Stance)> keys =
        [
            (0, from),
            (length * (0.26f - beat), wind),
            (length * 0.275f, wind with { Chest = wind.Chest with { Turn = wind.Chest.Turn * 1.04f }, RightBlade = new(From.Round * 1.03f, From.Up) }),
            (length * 0.39f, land),
            (length * 0.51f, follow),
            (length * 0.66f, carried),
            (length, guard.Moved(Step)),
        ];
        if (Leap > 0)
            Jump(keys, length);
        if (Spin != 0)
            Whirl(keys, length);
        return (keys, carried.Moved(-Step));
    }

    /// <summary>How far the cut comes from overhead, from below, and how far it rises.</summary>
    private float Over => Math.Clamp((From.Up - 70) / 45, 0, 1);

    private float Under => Math.Clamp(-From.Up / 40, 0, 1);

    private float Rising => Math.Clamp((To.Up - 20) / 40, 0, 1);

    private Hand WindUp(float side, bool isTwoHanded)
    {
        var up = -0.06f + 0.3f * Over - 0.26f * Under + 0.1f * Math.Clamp(From.Up / 60, 0, 1);
        if (isTwoHanded)
            return Hand.At(0.27f * side + 0.05f, up + 0.02f, 0.24f - 0.08f * MathF.Abs(side) + 0.02f * Over, 10);
        return side < 0 ? Hand.At(-0.16f, up - 0.05f, 0.3f, 12) : Hand.At(0.12f + 0.26f * side, up, 0.12f + 0.12f * (1 - side), 15);
    }

    private Hand Follow(float side, bool isTwoHanded)
    {
        var up = Level - 0.12f - 0.2f * Over + 0.3f * Rising;
        if (isTwoHanded)
            return Hand.At(-0.25f * side + 0.03f, up, 0.34f - 0.05f * MathF.Abs(side));
        return side < 0 ? Hand.At(0.44f, up, 0.22f) : Hand.At(-0.3f * side + 0.04f, up, 0.34f + 0.08f * Over);
    }

    private void Jump(List<(float At, Stance Stance)> keys, float length)
    {
        for (var i = 1; i <= 2; i++)
        {
            var stance = keys[i].Stance.Moved(Step * 0.3f * i);
            keys[i] = (keys[i].At + length * 0.02f, stance with
            {
                Weight = stance.Weight + new Vector3(0, Leap * (i == 1 ? 0.85f : 1), 0),
                RightFoot = stance.RightFoot with { Up = Leap * 0.9f, Heel = 45 },
                LeftFoot = stance.LeftFoot with { Up = Leap * 1.3f, Heel = 15 },
            });
        }
        keys.Insert(1, (length * 0.1f, Stance.Mix(keys[0].Stance, keys[1].Stance, 0.25f) with { Weight = keys[0].Stance.Weight - new Vector3(0, 0.12f, 0), RightFoot = keys[0].Stance.RightFoot, LeftFoot = keys[0].Stance.LeftFoot }));
    }

    private void Whirl(List<(float At, Stance Stance)> keys, float length)
    {
        var (start, end) = (length * 0.02f, length * 0.42f);
        for (var i = 0; i < keys.Count; i++)
        {
            var part = Math.Clamp((keys[i].At - start) / (end - start), 0, 1);
            keys[i] = (keys[i].At, keys[i].Stance.Spun(Spin * part) with { Travel = keys[i].Stance.Travel });
        }
    }
}
