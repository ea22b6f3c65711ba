/*
 * Builds a bottle and a web-like shield with a Forge, each on first use and then kept in a Lazy.
 * The surface set on the forge applies to the shapes that follow.
 */
namespace GreyBastion.Art;

/// <summary>Small things that fighters take in hand for a moment.</summary>
public static class Props
{
    private static readonly Lazy<MeshData> potion = new(static () =>
    {
        var forge = new Forge { Surface = new(Colour.Hex(0xE0303A), 0.15f, 0, 1.6f) };
        forge.Turn([(-0.05f, 0.001f), (-0.05f, 0.028f), (-0.02f, 0.036f), (0.02f, 0.034f), (0.045f, 0.014f)], 14);
        forge.Surface = new(Colour.Hex(0xB9C2CF), 0.3f, 1);
        // The cap starts at the glass's last height but 0.001 wider, so it covers the neck's edge.
        forge.Turn([(0.045f, 0.015f), (0.075f, 0.014f), (0.078f, 0.001f)], 12);
        return forge.Build();
    });

    private static readonly Lazy<MeshData> shield = new(static () =>
    {
        var forge = new Forge { Surface = new(Colour.White, 0.2f, 0, 2.5f) };
        for (var ring = 0; ring < 3; ring++)
            for (var i = 0; i < 6; i++)
            {
                // Corner 6 is a full turn and falls on corner 0, which closes the hexagon.
                var (from, to) = (Corner(i, 0.34f + ring * 0.2f), Corner(i + 1, 0.34f + ring * 0.2f));
                forge.Bar(from, to, 0.012f - ring * 0.002f, 0.012f - ring * 0.002f, 5);
                // Spokes run to the next ring, so 0.54 must stay one step above 0.34; the
                // outermost ring has none.
                if (ring < 2)
                    forge.Bar(from, Corner(i, 0.54f + ring * 0.2f), 0.008f, 0.006f, 5);
            }
        return forge.Build();
    });

    /// <summary>A red bottle, upright in the hand.</summary>
    public static MeshData Potion => potion.Value;

    /// <summary>A web of light as tall as a man's trunk.</summary>
    public static MeshData Shield => shield.Value;

    /// <summary>
    /// The depth grows with the square of the radius and bends the web back: -0.04 at 0.34, -0.19
    /// at 0.74.
    /// </summary>
    private static Vector3 Corner(int place, float radius)
    {
        var (sin, cos) = MathF.SinCos(place * MathF.Tau / 6);
        return new(sin * radius, cos * radius * 1.2f, -radius * radius * 0.35f);
    }
}
