namespace GreyBastion.Game;

/// <summary>Rays of light that turn slowly behind a prize.</summary>
public sealed class LightRays : Image
{
    private const int Rays = 14,
        Layers = 12;

    private static readonly Icon rays = new([
        .. Enumerable.Range(1, Layers).Select(static layer => new Icon.Shape(Wedges(12f * layer / Layers), 1, 0.075f)),
    ]);

    /// <summary>Rays of a colour.</summary>
    public LightRays(Colour colour, float size = 250)
        : base(rays, colour, size)
    {
        BlocksTouches = false;
        Attach(LoopEffect.Spin(16));
    }

    /// <summary>One layer; stacked layers of growing length make the rays fade outwards.</summary>
    private static Outline Wedges(float length)
    {
        var outline = new Outline();
        for (var ray = 0; ray < Rays; ray++)
            outline.Polygon(new(12, 12), Tip(ray - 0.24f), Tip(ray + 0.24f));
        return outline;

        Vector2 Tip(float ray) => new(12 + length * MathF.Sin(ray * MathF.Tau / Rays), 12 - length * MathF.Cos(ray * MathF.Tau / Rays));
    }
}
