namespace GreyBastion.Engine;

/// <summary>Deterministic noise for visuals.</summary>
public static class Noise
{
    /// <summary>Hashes an integer to a number from 0 to 1.</summary>
    public static float Hash(int value)
    {
        var mixed = (uint)value * 0x9E3779B1u;
        mixed = (mixed ^ (mixed >> 15)) * 0x85EBCA77u;
        mixed = (mixed ^ (mixed >> 13)) * 0xC2B2AE3Du;
        return ((mixed ^ (mixed >> 16)) >> 8) / 16777216f;
    }

    /// <summary>Smooth 1D noise between -1 and 1 that changes about once per unit of time.</summary>
    public static float Smooth(double time, int seed)
    {
        var step = Math.Floor(time);
        var fraction = (float)(time - step);
        fraction = fraction * fraction * (3 - 2 * fraction);
        var index = (int)step + seed * 7919;
        return (Hash(index) + (Hash(index + 1) - Hash(index)) * fraction) * 2 - 1;
    }

    /// <summary>Tiling 2D value noise between 0 and 1.</summary>
    public static float Value(float x, float y, int repeat, int seed = 0)
    {
        var (left, low) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (a, b) = (x - left, y - low);
        a = a * a * a * (a * (a * 6 - 15) + 10);
        b = b * b * b * (b * (b * 6 - 15) + 10);
        float At(int i, int j) => Hash(((i % repeat + repeat) % repeat) + ((j % repeat + repeat) % repeat) * 4099 + seed * 131_071);
        var (near, far) = (At(left, low), At(left, low + 1));
        near += (At(left + 1, low) - near) * a;
        far += (At(left + 1, low + 1) - far) * a;
        return near + (far - near) * b;
    }

    /// <summary>Fractal value noise; each octave has half the amplitude of the one before.</summary>
    public static float Fractal(float x, float y, int repeat, int octaves, int seed = 0)
    {
        var (sum, amplitude, total) = (0f, 1f, 0f);
        for (var i = 0; i < octaves; i++, amplitude /= 2, x *= 2, y *= 2, repeat *= 2)
        {
            sum += Value(x, y, repeat, seed + i) * amplitude;
            total += amplitude;
        }
        return sum / total;
    }
}
