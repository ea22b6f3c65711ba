using static GreyBastion.Art.BasementSurfaces;

namespace GreyBastion.Art;

/// <summary>What the basement's people hold. The hand's grip is the origin; y runs to the thumb, z along the knuckles, and -x out of a right hand's palm.</summary>
public static class KeeperTools
{
    // Upright in the open palm of a left hand, behind its fingers.
    private static readonly Matrix4x4 inPalm = Matrix4x4.CreateRotationZ(0.33f - MathF.PI / 2) * Matrix4x4.CreateTranslation(-0.025f, 0.02f, 0.004f);

    private static readonly (float Y, float Radius)[] bulb =
    [
        (0, 0.001f),
        (0.0015f, 0.016f),
        (0.008f, 0.031f),
        (0.02f, 0.0435f),
        (0.034f, 0.0495f),
        (0.048f, 0.05f),
        (0.062f, 0.046f),
        (0.075f, 0.037f),
        (0.086f, 0.025f),
        (0.095f, 0.0165f),
        (0.106f, 0.0135f),
        (0.16f, 0.0125f),
        (0.163f, 0.017f),
        (0.169f, 0.017f),
        (0.17f, 0.012f),
    ];

    private const int Full = 6;

    /// <summary>The smith's hammer.</summary>
    public static MeshData Hammer { get; } =
        Make(static builder =>
        {
            builder.Surface = Wood;
            // The handle comes out above the head.
            builder.Box(new(0, 0.142f, 0), new(0.035f, 0.464f, 0.035f));
            builder.Surface = Steel;
            builder.Box(new(0, 0.32f, 0), new(0.18f, 0.08f, 0.08f), 0.012f);
            builder.Box(new(0, 0.272f, 0), new(0.05f, 0.03f, 0.05f), 0.006f);
        });

    /// <summary>The clear glass of a round flask.</summary>
    public static MeshData Flask { get; } =
        Make(static builder =>
        {
            builder.Surface = new(Colour.Hex(0xA8C4C4), 0.04f);
            builder.At(inPalm, () => builder.Lathe(default, bulb, 28));
        });

    /// <summary>The medicine in it, and its cork.</summary>
    public static MeshData Medicine { get; } =
        Make(static builder =>
            builder.At(
                inPalm,
                () =>
                {
                    // More light comes through it where it is thin.
                    for (var ring = 0; ring < Full; ring++)
                    {
                        var part = ring / (Full - 1f);
                        builder.Surface = new(Colour.Hex(0xC0182C).Mix(Colour.Hex(0x6A0818), part), 0.1f, 0, float.Lerp(0.3f, 0.04f, part));
                        builder.Lathe(default, [Inside(bulb[ring]), Inside(bulb[ring + 1])], 24);
                    }
                    builder.Surface = new(Colour.Hex(0xD8404C), 0.08f, 0, 0.15f);
                    builder.Lathe(default, [Inside(bulb[Full]), (bulb[Full].Y + 0.0005f, 0.001f)], 24);
                    builder.Surface = Wood;
                    builder.Lathe(default, [(0.15f, 0.001f), (0.15f, 0.0105f), (0.17f, 0.0115f), (0.186f, 0.0135f), (0.188f, 0.012f), (0.188f, 0.001f)], 14);
                }
            )
        );

    /// <summary>An enamelled mug of coffee, held by its handle.</summary>
    public static MeshData Mug { get; } =
        Make(static builder =>
        {
            const int Sides = 28;
            var foot = new Vector3(-0.07f, -0.045f, 0.005f);
            var (outside, inside) = (new Surface(Colour.Hex(0x3A4A50), 0.2f), new Surface(Colour.Hex(0xC8C2B0), 0.2f));
            builder.Surface = outside;
            builder.Lathe(foot, [(0, 0.001f), (0, 0.036f), (0.004f, 0.04f), (0.084f, 0.042f)], Sides);
            Vector3[] handle =
            [
                new(0.04f, 0.076f, 0),
                new(0.058f, 0.078f, 0),
                new(0.068f, 0.07f, 0),
                new(0.07f, 0.045f, 0),
                new(0.066f, 0.022f, 0),
                new(0.056f, 0.014f, 0),
                new(0.039f, 0.014f, 0),
            ];
            builder.Pipe([.. handle.Select(point => point + foot)], 0.0055f);
            builder.Surface = inside;
            builder.Lathe(foot, [(0.084f, 0.042f), (0.086f, 0.0437f), (0.089f, 0.0437f), (0.0905f, 0.0415f), (0.088f, 0.0395f), (0.05f, 0.0385f)], Sides);
            builder.Surface = new(Colour.Hex(0x2A140A), 0.06f);
            builder.Lathe(foot, [(0.074f, 0.0395f), (0.0742f, 0.001f)], Sides);
        });

    /// <summary>A gem that floats over the palm.</summary>
    public static MeshData FloatingGem { get; } =
        Make(static builder =>
        {
            // It stands upright over a palm that tilts towards the customer.
            var place = Matrix4x4.CreateRotationZ(MathF.PI / 2 - 0.68f) * Matrix4x4.CreateTranslation(-0.066f, 0.08f, 0.045f);
            builder.At(place, () => Stalls.Gem(builder, default, 0.09f, Colour.Hex(0xB070FF), 0.5f));
        });

    private static (float Y, float Radius) Inside((float Y, float Radius) ring) => (ring.Y + 0.002f, MathF.Max(0.001f, ring.Radius - 0.0025f));

    private static MeshData Make(Action<ModelBuilder> build) => Model.Of(build).Plain!;
}
