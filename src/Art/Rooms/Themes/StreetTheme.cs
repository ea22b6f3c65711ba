namespace GreyBastion.Art;

/// <summary>The last street before the tower, at night: tall house fronts, a cold moon, and warm light along the way.</summary>
internal sealed class StreetTheme : WastelandTheme
{
    /// <summary>Below this height a chamber has no house fronts, because something else ends the street there.</summary>
    private const float LowestHouse = 2;

    private static readonly Surface glass = new(Colour.Hex(0x141C26), 0.08f, 0.2f),
        sill = new(Colour.Hex(0x5A5E62), 0.85f);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.55f, 1, -0.5f),
            Key = Colour.Hex(0xA8BEE8),
            KeyStrength = 0.95f,
            Sky = Colour.Hex(0x3E4A62),
            Ground = Colour.Hex(0x24242A),
            FillStrength = 1.15f,
            Fog = Colour.Hex(0x1A2230),
            FogDensity = 0.3f,
            Rim = Colour.Hex(0x9CB4E0),
            AmbientParticles = new(Colour.Hex(0xFF9A48), 240, 0.018f, 0.3f, 3),
        };

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        if (height < LowestHouse)
            return;
        base.BuildBay(builder, width, height, variant);
        if (width < 3)
            return;

        // The upper storeys are dark; whoever lived there has left, or keeps the lights off.
        for (var storey = 1; 4.15f + storey * 3 < height + 0.8f; storey++)
        for (var side = -1; side <= 1; side += 2)
        {
            var at = new Vector3(side * width / 4, 4.15f + storey * 3, 0.055f);
            builder.Surface = glass;
            builder.Box(at, new(0.9f, 1.3f, 0.03f), 0, Sides.Back);
            builder.Surface = sill;
            builder.Box(at - new Vector3(0, 0.72f, -0.06f), new(1.1f, 0.1f, 0.2f), 0.02f, Sides.Back);
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        if (height >= LowestHouse)
            base.BuildPillar(builder, height);
    }
}
