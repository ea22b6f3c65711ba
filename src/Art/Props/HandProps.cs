/*
 * Builds five small meshes, each on first read, and keeps them in a Lazy so that later readers
 * share one mesh. Each factory has a HardSurfaceBuilder of its own, sets a surface, adds the
 * shapes that wear it and goes on to the next surface. Positions are metres from the point where
 * the prop is attached, so shifting the coordinates shifts the prop on the fighter.
 */
namespace GreyBastion.Art;

/// <summary>Small props that fighters hold for a moment.</summary>
public static class HandProps
{
    private static readonly Lazy<MeshData> potion = new(static () =>
    {
        var builder = new HardSurfaceBuilder { Surface = new(Colour.Hex(0xE0303A), 0.15f, 0, 1.6f) };
        // The pairs are height and radius, from the bottom up. The first two share a height, which
        // gives the bottle a flat base; the near-zero radius closes it.
        builder.Lathe([(-0.05f, 0.001f), (-0.05f, 0.028f), (-0.02f, 0.036f), (0.02f, 0.034f), (0.045f, 0.014f)], 14);
        builder.Surface = new(Colour.Hex(0xB9C2CF), 0.3f, 1);
        // The cap starts at the height where the glass ends and is 1 mm wider, so it covers the
        // rim.
        builder.Lathe([(0.045f, 0.015f), (0.075f, 0.014f), (0.078f, 0.001f)], 12);
        return builder.Build();
    });

    private static readonly Lazy<MeshData> scabbard = new(static () =>
    {
        // Three points give the sheath its bend: it falls and runs backwards from the mouth at z =
        // 0.14 to the tip at z = -0.62. Both bars have the same thickness at the middle, so no
        // step shows there.
        Vector3 mouth = new(-0.2f, 0.06f, 0.14f),
            middle = new(-0.24f, -0.14f, -0.22f),
            tip = new(-0.27f, -0.3f, -0.62f);
        var builder = new HardSurfaceBuilder { Surface = new(Colour.Hex(0x2A0C10), 0.25f) };
        builder.Bar(mouth, middle, 0.022f, 0.021f, 8);
        builder.Bar(middle, tip, 0.021f, 0.017f, 8);
        builder.Surface = new(Colour.Hex(0xB08A3C), 0.3f, 1);
        // The fittings cover the first tenth of the upper bar and the last tenth of the lower one.
        // They must stay thicker than the bar beneath or they vanish inside it.
        builder.Bar(mouth, Vector3.Lerp(mouth, middle, 0.1f), 0.026f, 0.026f, 8);
        builder.Bar(Vector3.Lerp(middle, tip, 0.9f), tip, 0.021f, 0.02f, 8);
        return builder.Build();
    });

    private static readonly Lazy<MeshData> shield = new(static () =>
    {
        var builder = new HardSurfaceBuilder { Surface = new(Colour.White, 0.2f, 0, 2.5f) };
        // Three hexagons with radii 0.34, 0.54 and 0.74, drawn in ever thinner bars. Corner i + 1
        // reaches 6 on the last side, which is a full turn and so closes the ring.
        for (var ring = 0; ring < 3; ring++)
        for (var i = 0; i < 6; i++)
        {
            var (from, to) = (Corner(i, 0.34f + ring * 0.2f), Corner(i + 1, 0.34f + ring * 0.2f));
            builder.Bar(from, to, 0.012f - ring * 0.002f, 0.012f - ring * 0.002f, 5);
            // A spoke joins each corner to the next ring out; the outermost has none to join. The
            // 0.54 is the first radius plus the spacing and must change with them.
            if (ring < 2)
                builder.Bar(from, Corner(i, 0.54f + ring * 0.2f), 0.008f, 0.006f, 5);
        }
        return builder.Build();
    });

    private static readonly Lazy<MeshData> shotGun = new(static () =>
    {
        var builder = new HardSurfaceBuilder { Surface = new(Colour.Hex(0x9AA5B4), 0.4f, 0.6f) };
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            builder.Bar(new(side * 0.017f, 0.045f, 0.05f), new(side * 0.017f, 0.045f, 0.62f), 0.018f, 0.017f, 12);
        builder.Box(new(0, 0.035f, 0.03f), new(0.052f, 0.075f, 0.16f), 0.008f);
        builder.Surface = new(Colour.Hex(0xA0602F), 0.6f);
        builder.Box(new(0, 0.02f, 0.3f), new(0.056f, 0.04f, 0.2f), 0.012f);
        builder.Box(new(0, -0.01f, -0.03f), new(0.036f, 0.12f, 0.05f), 0.012f);
        return builder.Build();
    });

    private static readonly Lazy<MeshData> launcher = new(static () =>
    {
        var builder = new HardSurfaceBuilder { Surface = new(Colour.Hex(0x8A9670), 0.55f, 0.4f) };
        builder.Bar(new(0, 0.12f, -0.5f), new(0, 0.12f, 0.62f), 0.062f, 0.062f, 18);
        builder.Surface = new(Colour.Hex(0x22262B), 0.4f, 0.7f);
        // Four bands, each 5 cm long and thicker than the tube so that they stand out from it.
        foreach (var z in (ReadOnlySpan<float>)[-0.5f, -0.16f, 0.28f, 0.58f])
            builder.Bar(new(0, 0.12f, z), new(0, 0.12f, z + 0.05f), 0.074f, 0.074f, 18);
        builder.Box(new(0, 0.02f, 0), new(0.034f, 0.13f, 0.05f), 0.01f);
        builder.Box(new(0.08f, 0.19f, 0.14f), new(0.05f, 0.06f, 0.16f), 0.01f);
        builder.Surface = new(Colour.Hex(0xB56BFF), 0.3f, 0, 4);
        // The glowing disc ends at z = 0.625, 5 mm beyond the tube, which would otherwise hide it,
        // and 5 mm behind the front of the last band, which frames it.
        builder.Bar(new(0, 0.12f, 0.6f), new(0, 0.12f, 0.625f), 0.05f, 0.05f, 18);
        return builder.Build();
    });

    /// <summary>A short double-barrelled shotgun.</summary>
    public static MeshData ShotGun => shotGun.Value;

    /// <summary>A shoulder launcher with a glowing muzzle.</summary>
    public static MeshData Launcher => launcher.Value;

    /// <summary>A red bottle, upright in the hand.</summary>
    public static MeshData Potion => potion.Value;

    /// <summary>A hexagonal energy shield that covers the torso.</summary>
    public static MeshData Shield => shield.Value;

    /// <summary>
    /// Corner 0 points straight up and the rest follow at 60°. Height is stretched by 1.2, and the
    /// depth grows with the square of the radius: 4 cm back at 0.34 but 19 cm at 0.74, so the
    /// shield is domed.
    /// </summary>
    private static Vector3 Corner(int index, float radius)
    {
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / 6);
        return new(sin * radius, cos * radius * 1.2f, -radius * radius * 0.35f);
    }

    /// <summary>A samurai sword's scabbard, placed for the hips joint.</summary>
    public static MeshData Scabbard => scabbard.Value;
}
