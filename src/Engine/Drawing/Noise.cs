namespace GreyBastion.Engine;

/// <summary>Chance that looks the same each time, for what only pleases the eye.</summary>
public static class Noise
{
    /// <summary>A number from 0 to 1 that belongs to a whole number.</summary>
    public static float Of(int place)
    {
        var mixed = (uint)place * 0x9E3779B1u;
        mixed = (mixed ^ (mixed >> 15)) * 0x85EBCA77u;
        mixed = (mixed ^ (mixed >> 13)) * 0xC2B2AE3Du;
        return ((mixed ^ (mixed >> 16)) >> 8) / 16777216f;
    }

    /// <summary>A soft way up and down between -1 and 1, turning about once for each whole step of time.</summary>
    public static float Wander(float time, int line)
    {
        var step = MathF.Floor(time);
        var part = time - step;
        part = part * part * (3 - 2 * part);
        var place = (int)step + line * 7919;
        return (Of(place) + (Of(place + 1) - Of(place)) * part) * 2 - 1;
    }

    /// <summary>Soft hills between 0 and 1 that repeat after so many steps both ways.</summary>
    public static float Hills(float x, float y, int repeat, int line = 0)
    {
        var (left, low) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (a, b) = (x - left, y - low);
        a = a * a * a * (a * (a * 6 - 15) + 10);
        b = b * b * b * (b * (b * 6 - 15) + 10);
        float At(int i, int j) => Of(((i % repeat + repeat) % repeat) + ((j % repeat + repeat) % repeat) * 4099 + line * 131_071);
        var (near, far) = (At(left, low), At(left, low + 1));
        near += (At(left + 1, low) - near) * a;
        far += (At(left + 1, low + 1) - far) * a;
        return near + (far - near) * b;
    }

    /// <summary>Hills with smaller hills on them, each half as high as the ones before.</summary>
    public static float Clouds(float x, float y, int repeat, int octaves, int line = 0)
    {
        var (sum, height, total) = (0f, 1f, 0f);
        for (var i = 0; i < octaves; i++, height /= 2, x *= 2, y *= 2, repeat *= 2)
        {
            sum += Hills(x, y, repeat, line + i) * height;
            total += height;
        }
        return sum / total;
    }
}
