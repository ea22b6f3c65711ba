namespace GreyBastion.Art;

/// <summary>Ropes and cables.</summary>
public static class Ropes
{
    private static readonly Lazy<MeshData> taut = new(static () =>
    {
        var builder = new HardSurfaceBuilder { Surface = new(Colour.Hex(0x3C3E42), 0.6f, 0.5f) };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            builder.Bar(new(side * 0.07f, 0, 0), new(side * 0.07f, 1, 0), 0.018f, 0.018f, 6);
        return builder.Build();
    });

    /// <summary>Two cables side by side, a metre long from the origin upwards.</summary>
    public static MeshData Taut => taut.Value;
}
