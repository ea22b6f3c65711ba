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
}
