/*
 * Turns timed key stances into a stance for any moment, with a separate cubic curve for each
 * number in a stance. The constructor works out the slopes once; At then finds the two keys around
 * a time, blends their numbers and passes both feet to Step, which reshapes the path of feet that
 * stay near the ground. Key times must strictly ascend, because the gaps between them are
 * divisors.
 */
namespace GreyBastion.Art;

/// <summary>Monotone cubic interpolation of key stances: no value overshoots, and each comes to rest where its keys reverse or repeat.</summary>
internal sealed class StanceCurve
{
    private readonly Stance[] keys;
    private readonly float[] times;
    private readonly float[][] values;
    private readonly float[][] slopes;

    public StanceCurve(IReadOnlyList<(float At, Stance Stance)> keys, float? loopLength)
    {
        var all = keys.ToList();
        if (loopLength is { } length && keys.Count > 2)
        {
            // A loop's last key is taken to repeat its first, so the seam's neighbours are the
            // second to last and the second key. Keys at 0, 0.4 and 1 with length 1 gain copies at
            // -0.6 and 1.4, and the seam gets a real slope instead of an end's zero.
            all.Insert(0, (keys[^2].At - length, keys[^2].Stance));
            all.Add((keys[1].At + length, keys[1].Stance));
        }
        this.keys = [.. all.Select(static key => key.Stance)];
        times = [.. all.Select(static key => key.At)];
        values = [.. all.Select(static key => key.Stance.Values.ToArray())];
        // Slope reads times and values, so both must be filled first.
        slopes = [.. all.Select((_, i) => Enumerable.Range(0, values[0].Length).Select(c => Slope(i, c)).ToArray())];
    }

    public Stance At(float time)
    {
        var i = 0;
        while (i < times.Length - 2 && times[i + 1] <= time)
            i++;
        var stance = new Stance();
        var numbers = stance.Values;
        if (times.Length == 1)
        {
            values[0].CopyTo(numbers);
            return stance;
        }
        var width = times[i + 1] - times[i];
        // Clamping holds the end stances for times outside the keys.
        var t = Math.Clamp((time - times[i]) / width, 0, 1);
        var (t2, t3) = (t * t, t * t * t);
        for (var c = 0; c < numbers.Length; c++)
            numbers[c] =
                values[i][c] * (2 * t3 - 3 * t2 + 1)
                + values[i + 1][c] * (3 * t2 - 2 * t3)
                + (slopes[i][c] * (t3 - 2 * t2 + t) + slopes[i + 1][c] * (t3 - t2)) * width;
        stance.RightFoot = Step(keys[i].RightFoot, keys[i + 1].RightFoot, t, stance.RightFoot);
        stance.LeftFoot = Step(keys[i].LeftFoot, keys[i + 1].LeftFoot, t, stance.LeftFoot);
        return stance;
    }

    /// <summary>Lifts a foot that moves between two keys, and keeps it planted at both.</summary>
    private static Foot Step(in Foot from, in Foot to, float t, in Foot interpolated)
    {
        if (from.Up > 0.02f || to.Up > 0.02f || from.Tuck > 0 || to.Tuck > 0)
            return interpolated;
        var offset = new Vector2(to.X - from.X, to.Z - from.Z);
        var length = offset.Length();
        var part = t * t * (3 - 2 * t);
        // A move of 0.2 lifts the foot by 0.06 halfway; from 0.3 on the lift stays at 0.09.
        var lift = MathF.Sin(MathF.PI * t) * Math.Clamp(length * 0.3f, 0, 0.09f) * (length > 0.015f ? 1 : 0);
        return interpolated with
        {
            X = from.X + offset.X * part,
            Z = from.Z + offset.Y * part,
            Turn = from.Turn + (to.Turn - from.Turn) * part,
            Up = interpolated.Up + lift,
            Heel = interpolated.Heel + lift * 160 * (1 - t * 1.3f),
        };
    }

    private float Slope(int i, int c)
    {
        if (i == 0 || i == times.Length - 1)
            return 0;
        var (before, after) = (times[i] - times[i - 1], times[i + 1] - times[i]);
        var (rise, next) = ((values[i][c] - values[i - 1][c]) / before, (values[i + 1][c] - values[i][c]) / after);
        if (rise * next <= 0)
            return 0;
        var (a, b) = (2 * after + before, after + 2 * before);
        // A weighted harmonic mean never exceeds three times the flatter rise, which prevents
        // overshoot. Equal gaps with rises of 1 and 3 give 6 / (3 + 1) = 1.5.
        return (a + b) / (a / rise + b / next);
    }
}
