namespace GreyBastion.Art;

/// <summary>What is heard in a place where nothing happens.</summary>
public sealed record Air
{
    private const float Seconds = 11, Overlap = 1.5f;

    /// <summary>Wind: how loud, from 0 to 1, and how high it sings.</summary>
    public float Wind { get; init; }

    /// <inheritdoc cref="Wind"/>
    public float WindPitch { get; init; } = 380;

    /// <summary>The current in the walls: how loud, and its pitch.</summary>
    public float Hum { get; init; }

    /// <inheritdoc cref="Hum"/>
    public float HumPitch { get; init; } = 50;

    /// <summary>A machine that works somewhere below: how loud, and its strokes in a second.</summary>
    public float Engine { get; init; }

    /// <inheritdoc cref="Engine"/>
    public float Strokes { get; init; } = 1;

    /// <summary>Fire behind the walls.</summary>
    public float Fire { get; init; }

    /// <summary>How the place answers to what sounds in it.</summary>
    public Hall Hall { get; init; } = new(1.1f, 0.2f, 0.5f);

    /// <summary>What is heard from far away now and then: families below "Sound/Far/", and how many there are of each.</summary>
    public (string Name, int Count)[] Far { get; init; } = [];

    /// <summary>Makes a round of it, left and right.</summary>
    internal short[] Play()
    {
        var (left, right) = (Side(1), Side(2));
        right.Gain(MathF.Sqrt(left.Samples.Sum(static x => x * x) / right.Samples.Sum(static x => x * x)));
        var samples = new short[left.Samples.Length * 2];
        for (var i = 0; i < left.Samples.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (Bend(left.Samples[i]), Bend(right.Samples[i]));
        return samples;

        static short Bend(float sample) => (short)(MathF.Tanh(sample * 2) * short.MaxValue);
    }

    private Signal Side(int side)
    {
        var air = Signal.Noise(Seconds, side).Low(190).Rough(0.7f, 0.5f, side).Gain(0.1f);
        if (Wind > 0)
            air.Add(Signal.Noise(Seconds, side + 2).Band(t => WindPitch * (1 + 0.35f * MathF.Sin(t * 0.9f + side) + 0.15f * MathF.Sin(t * 2.3f)), 3).Rough(0.8f, 0.8f, side + 4), 0, 0.3f * Wind)
                .Add(Signal.Noise(Seconds, side + 6).Band(WindPitch * 2.6f, 7).Rough(0.5f, 1, side + 8), 0, 0.2f * Wind);
        if (Hum > 0)
            air.Add(Signal.Tone(Seconds, _ => HumPitch + 0.09f * side, 0.3f, 1, 0.25f, 0.6f, 0.2f, 0.35f, 0.1f, 0.2f).Rough(3, 0.15f, side), 0, 0.022f * Hum);
        if (Fire > 0)
            air.Add(Wreckage.Fire(Seconds, side + 12).Low(1400), 0, 0.16f * Fire);
        air.Loop(Overlap);
        // A whole number of strokes fits into a round, or the machine would stumble in each.
        var strokes = Engine > 0 ? (int)MathF.Round(air.Seconds * Strokes) : 0;
        for (var i = 0; i < strokes; i++)
        {
            var at = i * air.Seconds / strokes;
            air.Add(Signal.Noise(0.4f, side + 9).Low(330).Swell(0.05f, 0.3f), at, 0.22f * Engine).Add(Signal.Steel(150, 0.05f, 3, 480), at + 0.03f, 0.03f * Engine);
        }
        return air;
    }
}
