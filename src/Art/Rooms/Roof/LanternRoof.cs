namespace GreyBastion.Art;

/// <summary>
/// The gallery at the very top of the tower: the great lamp, which is dark, its switch at the railing, and the candles of those who kept it.
/// The origin is the middle of its floor, and the sea lies towards +z.
/// </summary>
public static class LanternRoof
{
    /// <summary>How far the switch is from the middle, right before the railing.</summary>
    public const float SwitchAt = 4.85f;

    private const float Railing = 5.6f,
        LensHeight = 4.1f,
        Edge = 6.1f,
        RailHeight = 0.95f,
        DrumRadius = 1.75f,
        DrumHeight = 2.6f,
        Doorway = 0.62f;
    private const int Candles = 100;

    private static readonly Surface marble = new(Colour.Hex(0x4A4854), 0.6f),
        dark = new(Colour.Hex(0x24242C), 0.35f, 0.1f),
        stone = new(Colour.Hex(0x4C505C), 0.85f),
        gold = new(Colour.Hex(0xC89A44), 0.25f, 1),
        old = new(Colour.Hex(0x7C6236), 0.4f, 0.9f),
        glass = new(Colour.Hex(0x5C7488), 0.06f, 0.35f, 0.03f),
        wax = new(Colour.Hex(0xD8CCA8), 0.6f);

    private static readonly Colour flame = Colour.Hex(0xFFC060);

    private static readonly Lazy<MeshData> gallery = new(static () => Finest(BuildGallery)),
        lamp = new(static () => Finest(BuildLamp)),
        candles = new(static () => Finest(BuildCandles));

    /// <summary>The floor, the railing and the tower below.</summary>
    public static MeshData Gallery => gallery.Value;

    /// <summary>The great lamp on its stair head, from which a door leads to the railing.</summary>
    public static MeshData Lamp => lamp.Value;

    /// <summary>A hundred candles around the lamp and along the way to the switch.</summary>
    public static MeshData CandleLight => candles.Value;

    /// <summary>Builds its meshes ahead of time, on another thread.</summary>
    public static void Prepare() => _ = (Gallery, Lamp, CandleLight, LanternSwitch.Mesh, SleepingCity.Land, SleepingCity.Sea, SleepingCity.Sky);

    /// <summary>A mesh without coarser levels of detail, as the film shows it from close by.</summary>
    internal static MeshData Finest(Action<ModelBuilder> build)
    {
        var mesh = Model.Of(build).Plain!;
        return new() { Vertices = mesh.Vertices, Indices = mesh.Indices };
    }

    private static void BuildGallery(ModelBuilder builder)
    {
        // Rings of slabs, with gold between them.
        foreach (
            var (near, far, count, lightness) in (ReadOnlySpan<(float, float, int, float)>)[(0, 2.6f, 12, 0.8f), (2.68f, 4.2f, 20, 1), (4.28f, Edge, 28, 0.85f)]
        )
            for (var slab = 0; slab < count; slab++)
            {
                var (from, wide) = (slab * 360f / count, 360f / count);
                var joint = 0.6f / MathF.Max(far, 1);
                builder.Surface = marble with { Albedo = marble.Albedo * (lightness * (0.85f + 0.3f * Noise.Hash(slab + count))) };
                builder.Patch(4, 2, (along, out_) => Polar(from + joint + (wide - 2 * joint) * along, near + (far - near) * out_, 0));
            }
        builder.Surface = old;
        builder.Lathe(new(0, -0.02f, 0), [(-0.3f, Edge), (0, Edge)], 48);
        // The tower itself, with ribs that lead the eye down.
        builder.Surface = stone;
        builder.Lathe(Vector3.Zero, [(-70, 9.5f), (-6, 5.3f), (-2.2f, 5.2f), (-1, Edge + 0.1f), (-0.4f, Edge + 0.1f), (-0.39f, Edge - 0.2f)], 48);
        for (var rib = 0; rib < 16; rib++)
        {
            builder.Surface = stone with { Albedo = stone.Albedo * 0.7f };
            builder.Beam(Polar(rib * 22.5f, 9.7f, -70), Polar(rib * 22.5f, 5.45f, -2), 0.5f, 0.5f);
            builder.Surface = dark;
            for (var window = 0; window < 5; window++)
                builder.At(
                    Polar(rib * 22.5f + 11.25f, 5.5f + window * 0.72f, -7.5f - window * 10),
                    rib * 22.5f + 11.25f,
                    () => builder.Box(Vector3.Zero, new(0.5f, 1.8f, 0.4f))
                );
        }
        for (var post = 0; post < 24; post++)
        {
            builder.Surface = dark;
            builder.Lathe(Polar(post * 15 + 7.5f, Railing, 0), [(0, 0.07f), (0.1f, 0.05f), (0.45f, 0.025f), (0.8f, 0.03f), (RailHeight, 0.045f)], 8);
            builder.Surface = gold;
            builder.Lathe(Polar(post * 15 + 7.5f, Railing, RailHeight), [(0, 0.05f), (0.06f, 0.065f), (0.12f, 0.01f)], 8);
        }
        foreach (var (height, thickness, surface) in (ReadOnlySpan<(float, float, Surface)>)[(RailHeight, 0.04f, gold), (0.5f, 0.015f, dark)])
        {
            builder.Surface = surface;
            builder.Pipe([.. Enumerable.Range(0, 49).Select(i => Polar(i * 7.5f, Railing, height))], thickness, 8);
        }
    }

    private static void BuildLamp(ModelBuilder builder)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // The stair head is open towards the sea.
        builder.Surface = dark;
        var gap = MathF.Asin(Doorway / DrumRadius) * 180 / MathF.PI;
        builder.Patch(28, 4, (turn, up) => Polar(360 - gap - turn * (360 - 2 * gap), DrumRadius, up * DrumHeight));
        builder.Surface = stone with { Albedo = Colour.Hex(0x3A2E26) };
        builder.Patch(16, 4, (turn, up) => Polar(gap + turn * (360 - 2 * gap), DrumRadius - 0.15f, up * DrumHeight));
        builder.Surface = gold;
        for (var side = -1; side <= 1; side += 2)
            builder.Box(new(side * (Doorway + 0.05f), 1.1f, DrumRadius - 0.1f), new(0.12f, 2.2f, 0.3f), 0.02f);
        builder.Box(new(0, 2.25f, DrumRadius - 0.1f), new(2 * Doorway + 0.3f, 0.14f, 0.32f), 0.02f);
        builder.Surface = dark;
        builder.Box(new(0, 2.45f, DrumRadius - 0.16f), new(2 * Doorway + 0.1f, 0.35f, 0.14f));
        for (var i = 0; i < 12; i++)
            if (i != 0)
                builder.At(Vector3.Zero, i * 30, () => builder.Box(new(0, DrumHeight / 2, DrumRadius), new(0.16f, DrumHeight, 0.1f), 0.02f));
        // A ladder leads up into the lens.
        builder.Surface = old;
        for (var side = -1; side <= 1; side += 2)
            builder.Beam(new(side * 0.24f, 0, -0.7f), new(side * 0.24f, DrumHeight, -1), 0.05f, 0.05f);
        for (var rung = 1; rung < 8; rung++)
            builder.Beam(new(-0.24f, rung * 0.31f, -0.7f - rung * 0.036f), new(0.24f, rung * 0.31f, -0.7f - rung * 0.036f), 0.03f, 0.03f);
        builder.Surface = gold;
        builder.Lathe(Vector3.Zero, [(DrumHeight - 0.05f, 1.95f), (DrumHeight + 0.08f, 2.02f), (DrumHeight + 0.16f, 1.9f), (DrumHeight + 0.3f, 1.2f)], 36);

        // The lens: prisms in rings, narrower towards its ends.
        builder.Surface = glass;
        var profile = new List<(float, float)>();
        const int Prisms = 11;
        for (var prism = 0; prism < Prisms; prism++)
        {
            var (low, high) = (prism / (float)Prisms * 2 - 1, (prism + 1) / (float)Prisms * 2 - 1);
            profile.Add((LensHeight + low * 1.15f + 0.02f, 0.42f + 0.72f * MathF.Sqrt(1 - 0.8f * low * low)));
            profile.Add((LensHeight + (low + high) / 2 * 1.15f, 0.56f + 0.72f * MathF.Sqrt(1 - 0.8f * (low + high) * (low + high) / 4)));
            profile.Add((LensHeight + high * 1.15f - 0.02f, 0.42f + 0.72f * MathF.Sqrt(1 - 0.8f * high * high)));
        }
        builder.Lathe(Vector3.Zero, profile.ToArray(), 28);
        builder.Surface = gold;
        for (var rib = 0; rib < 8; rib++)
            builder.Pipe(
                [
                    Polar(rib * 45 + 22.5f, 1.45f, DrumHeight + 0.2f),
                    Polar(rib * 45 + 22.5f, 1.5f, LensHeight),
                    Polar(rib * 45 + 22.5f, 1.42f, LensHeight + 1.3f),
                ],
                0.045f,
                8
            );
        foreach (var height in (ReadOnlySpan<float>)[-0.62f, 0, 0.62f])
            builder.Pipe([.. Enumerable.Range(0, 33).Select(i => Polar(i * 11.25f, 1.49f, LensHeight + height))], 0.018f, 6);
        const float Top = LensHeight + 1.25f;
        builder.Lathe(Vector3.Zero, [(Top, 1.3f), (Top + 0.05f, 1.75f), (Top + 0.18f, 1.78f)], 32);
        builder.Surface = old;
        builder.Lathe(Vector3.Zero, [(Top + 0.18f, 1.7f), (Top + 0.6f, 1.4f), (Top + 1, 0.85f), (Top + 1.2f, 0.3f), (Top + 1.5f, 0.2f)], 32);
        builder.Surface = gold;
        builder.Lathe(Vector3.Zero, [(Top + 1.5f, 0.1f), (Top + 1.6f, 0.24f), (Top + 1.8f, 0.24f), (Top + 1.95f, 0.04f), (Top + 2.9f, 0.01f)], 14);
    }

    private static void BuildCandles(ModelBuilder builder)
    {
        builder.Occludes = false;
        for (var i = 0; i < Candles; i++)
        {
            var (random, height) = (Noise.Hash(i * 3 + 1), 0.07f + 0.28f * Noise.Hash(i * 3 + 2) * Noise.Hash(i * 3));
            // Two rows lead to the switch; the others crowd around the stair head.
            var foot =
                i < 30
                    ? new((i % 2 * 2 - 1) * (1 + 0.22f * random + 0.03f * (i / 2)), 0, 2.2f + i / 2 * 0.19f)
                    : Polar(28 + (i - 30) * 304f / (Candles - 30), 2.1f + 0.9f * random * random, 0);
            builder.Surface = wax;
            builder.Lathe(foot, [(0, 0.06f), (0.015f, 0.035f), (height, 0.03f), (height - 0.01f, 0.01f)], 8);
            builder.Surface = Walls.Light(flame, 8);
            builder.Lathe(foot + Vector3.UnitY * height, [(0, 0.005f), (0.025f, 0.016f), (0.085f, 0.002f)], 6);
        }
    }

    /// <summary>A point at a heading and a distance from the middle.</summary>
    private static Vector3 Polar(float heading, float radius, float height) => Angles.Direction(heading) * radius + Vector3.UnitY * height;
}
