namespace GreyBastion.Art;

/// <summary>Gates that fall, and doors that slide.</summary>
public static class Gates
{
    /// <summary>Metres up to the top of a fallen gate.</summary>
    public const float Height = 3.5f;

    private static readonly Surface iron = new(Colour.Hex(0x2A2C32), 0.4f, 0.85f), red = new(Colour.Hex(0xFF2A1E), 0.3f, 0, 5), steel = new(Colour.Hex(0x5A6068), 0.4f, 0.7f), yellow = new(Colour.Hex(0xC89A20), 0.5f);

    private static readonly Lazy<Model> portcullis = new(static () => Model.Of(static mason =>
    {
        mason.Surface = iron;
        for (var i = 0; i < 8; i++)
        {
            var x = i * 0.4f - 1.4f;
            mason.Box(new(x, Height / 2 + 0.1f, 0), new(0.1f, Height - 0.2f, 0.1f), 0.015f);
            mason.Turn(new(x, 0.2f, 0), [(-0.2f, 0.004f), (0.04f, 0.06f)], 4);
        }
        for (var i = 0; i < 4; i++)
            mason.Box(new(0, 0.55f + i * 0.9f, 0), new(3.1f, 0.13f, 0.15f), 0.02f);
        mason.Surface = red;
        mason.Box(new(0, 1.45f, 0.085f), new(0.9f, 0.05f, 0.02f), 0.005f);
        mason.Box(new(0, 1.45f, -0.085f), new(0.9f, 0.05f, 0.02f), 0.005f);
    })), leaf = new(static () => Model.Of(static mason =>
    {
        mason.Surface = steel;
        mason.Box(new(0, 1.75f, 0), new(1.6f, 3.5f, 0.14f), 0.03f, Sides.Bottom);
        mason.Surface = iron;
        for (var side = -1; side <= 1; side += 2)
        {
            mason.Box(new(0, 0.85f, side * 0.08f), new(1.3f, 1.3f, 0.04f), 0.02f);
            mason.Box(new(0, 2.6f, side * 0.08f), new(1.3f, 1.4f, 0.04f), 0.02f);
        }
        mason.Surface = yellow;
        mason.Box(new(0, 1.66f, 0), new(1.58f, 0.12f, 0.16f), 0.01f);
    }));

    /// <summary>A gate of iron bars, 3.2 m wide, standing on its spikes.</summary>
    public static Model Portcullis => portcullis.Value;

    /// <summary>One leaf of a sliding door, 1.6 m wide.</summary>
    public static Model Leaf => leaf.Value;
}
