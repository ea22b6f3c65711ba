namespace GreyBastion.Art;

/// <summary>Wall parts that several themes share. The origin is the wall's foot, with the room towards +z.</summary>
internal static class Walls
{
    /// <summary>Thick enough that even a narrow strip counts as a large part, which all levels of detail show: without it, one would see the next room.</summary>
    private const float Thickness = 0.45f;

    private const float Face = 0.05f;

    /// <summary>The plain face of a wall from one height to another.</summary>
    public static void Plain(ModelBuilder builder, float width, float from, float to, Surface surface, float ahead = 0)
    {
        builder.Surface = surface;
        builder.Box(new(0, (from + to) / 2, Face + ahead - Thickness / 2), new(width, to - from, Thickness), 0, Sides.All & ~Sides.Front);
    }

    /// <summary>A band that stands out, with an edge above and below: a foot, a rail, a cornice.</summary>
    public static void Band(ModelBuilder builder, float width, float at, float height, float depth, Surface surface, float bevel = 0.04f)
    {
        builder.Surface = surface;
        builder.Box(
            new(0, at + height / 2, Face + depth / 2 - 0.05f),
            new(width, height, depth + 0.1f),
            bevel,
            Sides.Back | Sides.Left | Sides.Right | (at <= 0 ? Sides.Bottom : Sides.None)
        );
    }

    /// <summary>Sheets of metal in a frame, two to a bay.</summary>
    public static void Panels(ModelBuilder builder, float width, float from, float to, Surface sheet, Surface frame, int across = 2)
    {
        Plain(builder, width, from, to, frame);
        builder.Surface = sheet;
        var each = width / across;
        for (var i = 0; i < across; i++)
            builder.Box(new((i + 0.5f) * each - width / 2, (from + to) / 2, Face), new(each - 0.16f, to - from - 0.16f, 0.1f), 0.035f, Sides.Back);
    }

    /// <summary>Ribs of folded sheet, upright, as on containers and sheds.</summary>
    public static void Ribs(ModelBuilder builder, float width, float from, float to, Surface surface, float spacing = 0.4f)
    {
        Plain(builder, width, from, to, surface with { Albedo = surface.Albedo * 0.8f });
        builder.Surface = surface;
        var count = Math.Max(1, (int)MathF.Round(width / spacing));
        builder.Detail(
            1,
            () =>
            {
                for (var i = 0; i < count; i++)
                    builder.Box(
                        new((i + 0.5f) * width / count - width / 2, (from + to) / 2, Face),
                        new(spacing * 0.5f, to - from, 0.12f),
                        0.03f,
                        Sides.Back | Sides.Top | Sides.Bottom
                    );
            }
        );
    }

    /// <summary>The wall above an opening, and the frame around it: two posts and a beam.</summary>
    public static void Gate(ModelBuilder builder, float width, float opening, float height, Surface wall, Surface frame, float post = 0.45f, float depth = 0.7f)
    {
        if (height > opening + 0.1f)
            Plain(builder, width, opening, height, wall);
        builder.Surface = frame;
        for (var side = -1; side <= 1; side += 2)
            builder.Box(new(side * (width / 2 - post / 2 + 0.1f), opening / 2, 0), new(post, opening, depth), 0.05f, Sides.Bottom);
        builder.Box(new(0, opening + 0.1f, 0), new(width + 0.3f, 0.45f, depth + 0.06f), 0.05f);
    }

    /// <summary>A ceiling slab with its underside at y = 0.</summary>
    public static void Slab(ModelBuilder builder, float width, float depth, Surface surface)
    {
        builder.Surface = surface;
        builder.Box(new(0, 0.1f, 0), new(width, 0.2f, depth), 0, Sides.All & ~Sides.Bottom);
    }

    /// <summary>A pipe along the wall, held by clamps, with a flange now and then.</summary>
    public static void Pipe(ModelBuilder builder, float width, float at, float radius, Surface surface, Surface clamp, float ahead = 0.12f)
    {
        builder.Surface = surface;
        var z = Face + ahead + radius;
        builder.Pipe([new(-width / 2, at, z), new(width / 2, at, z)], radius, 9, isClosed: true);
        builder.Surface = clamp;
        builder.Detail(
            1,
            () =>
                builder.At(
                    Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(width * 0.27f, at, z),
                    () => builder.Lathe(Vector3.Zero, [(-0.04f, radius * 1.35f), (0.04f, radius * 1.35f)], 9)
                )
        );
        builder.Detail(1, () => builder.Box(new(-width * 0.2f, at, z - radius / 2 - ahead / 2), new(0.06f, radius * 2.3f, radius + ahead), 0.01f, Sides.Back));
    }

    /// <summary>A fluorescent tube in its holder, along x on a wall.</summary>
    public static void Tube(ModelBuilder builder, Vector3 at, float length, Surface holder, Colour colour)
    {
        builder.Surface = holder;
        builder.Box(at + new Vector3(0, 0.05f, -0.06f), new(length + 0.1f, 0.06f, 0.28f), 0.015f, Sides.Back);
        builder.Surface = Light(colour);
        builder.Box(at, new(length, 0.06f, 0.07f), 0.02f);
    }

    /// <summary>The box that holds a lamp. It reaches into the wall, however deep its panels lie, and even the coarsest level of detail has it.</summary>
    public static void Mount(ModelBuilder builder, float height, Surface surface)
    {
        builder.Surface = surface;
        builder.Box(new(0, height, -0.03f), new(0.2f, 0.32f, 0.2f), 0.02f, Sides.Back);
    }

    /// <summary>An emissive surface.</summary>
    public static Surface Light(Colour colour, float glow = 5) => new(colour.Mix(Colour.White, 0.3f), 0.4f, 0, glow);

    /// <summary>The glass of a light that is off.</summary>
    public static Surface Unlit(Colour colour) => new(colour.Mix(Colour.Black, 0.9f), 0.15f, 0.2f, 0.04f);
}
