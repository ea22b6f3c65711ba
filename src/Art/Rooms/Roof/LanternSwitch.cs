/*
 * Models a knife switch in the open position, with a lit candle and a cloth beside it. The mesh is
 * built on first use and kept. Its parts are placed from the public handle and candle points, so
 * moving either point moves geometry too. The builder keeps its current surface until another is
 * set, so the order of the steps decides what each shape is made of.
 */
namespace GreyBastion.Art;

/// <summary>The switch of the great lamp: copper blades on a dusty post, and the cloth that keeps it clean. It is used from -z.</summary>
public static class LanternSwitch
{
    /// <summary>Where its handle is.</summary>
    public static readonly Vector3 Handle = new(0, 1.13f, -0.36f);

    /// <summary>Where the flame of the candle beside it is.</summary>
    public static readonly Vector3 Candle = new(-0.25f, 1, -0.12f);

    private static readonly Surface iron = new(Colour.Hex(0x3A3C44), 0.5f, 0.6f),
        dust = new(Colour.Hex(0x5C5850), 0.95f),
        slate = new(Colour.Hex(0x1C1E24), 0.3f),
        marble = new(Colour.Hex(0x86847E), 0.12f),
        wax = new(Colour.Hex(0xD8CCA8), 0.6f),
        copper = new(Colour.Hex(0xD07840), 0.3f, 0.4f),
        brass = new(Colour.Hex(0x9A8048), 0.25f, 0.6f),
        ebonite = new(Colour.Hex(0x74140E), 0.35f),
        cloth = new(Colour.Hex(0xB8B0A0), 0.95f);

    /// <summary>
    /// LanternRoof.Prepare reads this ahead of time on another thread; Lazy runs the build once,
    /// and a reader who comes meanwhile waits for it.
    /// </summary>
    private static readonly Lazy<MeshData> mesh = new(static () => LanternRoof.Finest(Build));

    /// <summary>The switch, which is off.</summary>
    public static MeshData Mesh => mesh.Value;

    private static void Build(ModelBuilder builder)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = iron;
        builder.Lathe(Vector3.Zero, [(0, 0.3f), (0.06f, 0.3f), (0.1f, 0.14f), (0.7f, 0.1f), (0.82f, 0.2f)], 16);
        builder.Surface = dust;
        // Its top lies at 0.86 + 0.04 = 0.9, the height on which the candle and the cloth below
        // rely.
        builder.Box(new(0, 0.86f, 0), new(0.62f, 0.08f, 0.5f), 0.015f);
        // The board leans back, so that whoever stands before it sees the blades.
        builder.At(
            Matrix4x4.CreateRotationX(0.5f) * Matrix4x4.CreateTranslation(0, 0.93f, 0.02f),
            () =>
            {
                builder.Surface = iron;
                builder.Box(new(0, 0.13f, 0.035f), new(0.4f, 0.38f, 0.04f), 0.01f);
                builder.Surface = marble;
                builder.Box(new(0, 0.13f, 0.005f), new(0.35f, 0.33f, 0.03f), 0.008f);
                for (var side = -1; side <= 1; side += 2)
                {
                    builder.Surface = brass;
                    // Reaches from z = -0.05 to 0, so it is sunk 0.01 into the marble, whose front
                    // is at -0.01.
                    builder.Box(new(side * 0.08f, 0.25f, -0.025f), new(0.045f, 0.045f, 0.05f), 0.006f);
                    builder.Box(new(side * 0.08f, 0.02f, -0.025f), new(0.045f, 0.045f, 0.05f), 0.006f);
                    foreach (var height in (ReadOnlySpan<float>)[-0.01f, 0.27f])
                        builder.Lathe(new(side * 0.15f, height, -0.01f), [(-0.01f, 0.006f), (0, 0.012f), (0.01f, 0.006f)], 8);
                }
            }
        );
        // Outside the tilted space of the board, yet at the front of the lower contacts, so the
        // blades seem hinged there.
        var pivot = new Vector3(0, 0.97f, -0.02f);
        // Stops the blades 0.1 short of the handle, at about (0, 1.09, -0.27), which leaves room
        // for the crossbar and the stem.
        var end = Handle - Vector3.Normalize(Handle - pivot) * 0.1f;
        builder.Surface = copper;
        for (var side = -1; side <= 1; side += 2)
            builder.Beam(pivot + Vector3.UnitX * (side * 0.08f), end + Vector3.UnitX * (side * 0.08f), 0.035f, 0.018f, 0.003f);
        builder.Surface = slate;
        builder.Beam(end - Vector3.UnitX * 0.11f, end + Vector3.UnitX * 0.11f, 0.035f, 0.03f, 0.008f);
        builder.Surface = brass;
        builder.Pipe([end, Handle], 0.012f, 8);
        builder.Surface = ebonite;
        // Half an ellipse turned around the vertical: the radius is 0 at both ends and 0.034 in
        // the middle, which closes the knob.
        builder.Lathe(
            Handle,
            [.. Enumerable.Range(0, 13).Select(static i => (-0.045f * MathF.Cos(i * MathF.PI / 12), 0.034f * MathF.Sin(i * MathF.PI / 12)))],
            24
        );
        builder.Surface = wax;
        // The wax is 0.1 high, so its foot meets the top at 0.9 only while Candle.Y is 1.
        builder.Lathe(Candle - Vector3.UnitY * 0.1f, [(0, 0.05f), (0.01f, 0.03f), (0.1f, 0.026f)], 10);
        builder.Surface = Walls.Light(Colour.Hex(0xFFC060), 8);
        builder.Lathe(Candle, [(0, 0.005f), (0.025f, 0.015f), (0.08f, 0.002f)], 8);
        // Folded, and hung over the edge.
        builder.Surface = cloth;
        // It passes the edge at x = 0.31 when along is about 0.28, and sinks only from 0.35 on, so
        // it doesn't cut through the top.
        builder.Patch(
            8,
            10,
            static (across, along) =>
                new(
                    0.2f + 0.13f * Math.Clamp(along * 3, 0, 1) + 0.012f * MathF.Sin(across * 14) * along,
                    0.915f - 0.24f * MathF.Max(0, along - 0.35f) * (1 + 0.2f * across),
                    -0.2f + 0.17f * across + 0.02f * along
                ),
            isTwoSided: true
        );
    }
}
