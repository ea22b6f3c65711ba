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

    /// <summary>Writes the lamps that do most for a box, brightest first; gives how many.</summary>
    public int Pick(Vector3 middle, Vector3 reach, int most, Span<Vector4> rows)
    {
        var count = 0;
        foreach (var (at, far, light) in all)
        {
            var squared = Vector3.Max(Vector3.Abs(at - middle) - reach, Vector3.Zero).LengthSquared();
            if (squared >= far * far)
                continue;
            var window = 1 - squared / (far * far);
            var score = (light.X + light.Y + light.Z) * window * window / (0.35f + squared);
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
