using System.Globalization;
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A gamma-encoded colour with channels from 0 to 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    /// <summary>Plain white and plain black.</summary>
    public static readonly Colour White = new(1, 1, 1),
        Black = new(0, 0, 0),
        Clear = new(1, 1, 1, 0);

    /// <summary>From a number such as 0x49D6FF.</summary>
    public static Colour Hex(int rgb, float alpha = 1) =>
        new(((rgb >> 16) & 255) / 255f, ((rgb >> 8) & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>Parses text such as "#49D6FF" or "49D6FF80"; white when invalid.</summary>
    public static Colour Parse(ReadOnlySpan<char> text)
    {
        text = text.TrimStart('#');
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return White;
        return text.Length == 6 ? Hex((int)value) : Hex((int)(value >> 8), (value & 255) / 255f);
    }

    /// <summary>The colour with its alpha multiplied.</summary>
    public Colour Fade(float alpha) => this with { A = A * alpha };

    /// <summary>Interpolates linearly towards another colour.</summary>
    public Colour Mix(Colour other, float t) =>
        new(R + (other.R - R) * t, G + (other.G - G) * t, B + (other.B - B) * t, A + (other.A - A) * t);

    /// <summary>Multiplies two colours channel by channel.</summary>
    public Colour Times(Colour other) => new(R * other.R, G * other.G, B * other.B, A * other.A);

    /// <summary>Converts to linear RGB.</summary>
    public Vector3 ToLinear() => new(MathF.Pow(MathF.Max(0, R), 2.2f), MathF.Pow(MathF.Max(0, G), 2.2f), MathF.Pow(MathF.Max(0, B), 2.2f));

    /// <summary>How linear light is seen: tone-mapped by the same curve as in the shaders, and gamma-encoded.</summary>
    public static Colour ToneMap(Vector3 light)
    {
        var shown = light * (2.51f * light + new Vector3(0.03f)) / (light * (2.43f * light + new Vector3(0.59f)) + new Vector3(0.14f));
        return new(Gamma(shown.X), Gamma(shown.Y), Gamma(shown.Z));

        static float Gamma(float value) => MathF.Pow(Math.Clamp(value, 0, 1), 1 / 2.2f);
    }

    /// <summary>Brighter above 1, darker below; the alpha stays.</summary>
    public static Colour operator *(Colour colour, float by) => colour with { R = colour.R * by, G = colour.G * by, B = colour.B * by };
}
