using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The lamps that shine at a moment, ready for the shaders.</summary>
internal sealed class Lights
{
    private const float LampPower = 3.2f;

    private readonly List<(Vector3 At, float Reach, Vector3 Light)> all = new(128);
    private readonly float[] scores = new float[Most];

    /// <summary>The most lamps that one thing is lit by.</summary>
    public const int Most = 12;

    /// <summary>All lamps near the camera, with their flicker; effects that flash shine too.</summary>
    public void Gather(Stage stage, Vector3 eye, float far, uint layers, double now)
    {
        all.Clear();
        for (var i = 0; i < stage.Lamps.Count; i++)
        {
            var lamp = stage.Lamps[i];
            if ((layers & 1u << lamp.Owner.Layer) == 0)
                continue;
            var strength = lamp.Strength * (1 - lamp.Flicker * (0.5f + 0.5f * Noise.Wander((float)(now * 11 % 10_000), i)));
            Add(lamp.Owner.ToWorld(lamp.Offset), lamp.Reach, lamp.Colour, strength);
        }
        foreach (var effect in stage.Effects)
            if (effect is { Started: true, Data.Flash: { } flash } && (layers & 1u << effect.Owner.Layer) != 0)
            {
                var left = flash.Seconds > 0 ? 1 - effect.Time / flash.Seconds : effect.IsFlowing ? 0.85f + 0.15f * Noise.Wander((float)(now * 13 % 10_000), 77) : 0;
                if (left > 0)
                    Add(effect.Owner.Position + new Vector3(0, 0.3f, 0), flash.Reach, flash.Colour.Times(effect.Tint), flash.Strength * left * left);
            }

        void Add(Vector3 at, float reach, Colour colour, float strength)
        {
            if (strength > 0.01f && Vector3.Distance(at, eye) < far + reach)
                all.Add((at, reach, colour.ToLight() * (strength * LampPower)));
        }
    }

    /// <summary>Shows each to somebody: where it is, how far it reaches, and its light.</summary>
    public void Each(Action<Vector3, float, Vector3> show)
    {
        foreach (var (at, reach, light) in all)
            show(at, reach, light);
    }

    /// <summary>What all lamps together send to a point, whichever way it faces.</summary>
    public Vector3 At(Vector3 point)
    {
        var sum = Vector3.Zero;
        foreach (var (at, reach, light) in all)
            sum += light * Arriving(Vector3.DistanceSquared(at, point), reach);
        return sum;
    }

    /// <summary>The two lamps that do most for a point: where they are, and how bright they are there.</summary>
    public ((Vector3 At, float Light) First, (Vector3 At, float Light) Second) Strongest(Vector3 point)
    {
        (Vector3, float Light) first = default, second = default;
        foreach (var (at, reach, light) in all)
        {
            var arriving = Brightness(light) * Arriving(Vector3.DistanceSquared(at, point), reach);
            if (arriving > first.Light)
                (first, second) = ((at, arriving), first);
            else if (arriving > second.Light)
                second = (at, arriving);
        }
        return (first, second);
    }

    /// <summary>How bright a light is to the eye.</summary>
    public static float Brightness(Vector3 light) => light.X * 0.3f + light.Y * 0.59f + light.Z * 0.11f;

    private static float Arriving(float squared, float reach)
    {
        var window = MathF.Max(0, 1 - squared / (reach * reach));
        return window * window / (0.8f + 0.5f * squared);
    }

    /// <summary>Writes the lamps that do most for a box, brightest first; gives how many.</summary>
    public int Pick(Vector3 middle, Vector3 reach, int most, Span<Vector4> rows)
    {
        var count = 0;
        foreach (var (at, far, light) in all)
        {
            var squared = Vector3.Max(Vector3.Abs(at - middle) - reach, Vector3.Zero).LengthSquared();
            if (squared >= far * far)
                continue;
            var score = Brightness(light) * Arriving(squared, far);
            var place = count;
            while (place > 0 && scores[place - 1] < score)
                place--;
            if (place >= most)
                continue;
            count = Math.Min(count + 1, most);
            for (var i = count - 1; i > place; i--)
                (scores[i], rows[i * 2], rows[i * 2 + 1]) = (scores[i - 1], rows[i * 2 - 2], rows[i * 2 - 1]);
            (scores[place], rows[place * 2], rows[place * 2 + 1]) = (score, new(at, 1 / far), new(light, 0));
        }
        return count;
    }
}
