namespace GreyBastion.Art;

/// <summary>Joint limits that are approached softly.</summary>
internal static class Limit
{
    /// <summary>Leaves an angle as it is up to a size, and eases what is beyond towards a limit.</summary>
    public static float Ease(float angle, float free, float limit)
    {
        var size = MathF.Abs(angle);
        return size <= free ? angle : MathF.CopySign(limit - (limit - free) * MathF.Exp((free - size) / (limit - free)), angle);
    }
}
