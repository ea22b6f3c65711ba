/*
 * Makes the projectile meshes by name, each built when Of first asks for it and then kept. Define
 * wraps a build action in a Lazy and gives it a fresh builder, whose transform is set before the
 * shapes are added. Lathes turn around the y axis, so long shapes are modelled with their tip at
 * +y and laid down along +z by isHorizontal. Ball, Boulder and ArcPoint supply the profiles and
 * outlines that several entries share.
 */
namespace GreyBastion.Art;

/// <summary>Meshes of what enemies throw and shoot. All point along +z.</summary>
public static class ProjectileMeshes
{
    private static readonly Surface steel = new(Colour.Hex(0xAEB8C6), 0.3f, 1),
        paint = new(Colour.Hex(0x4D5B3A), 0.6f, 0.2f),
        red = new(Colour.Hex(0xB83A26), 0.5f, 0.2f),
        wood = new(Colour.Hex(0x9A7B4F), 0.8f),
        grip = new(Colour.Hex(0x2B2420), 0.8f);

    /// <summary>
    /// The names are case-sensitive keys, and Of throws a KeyNotFoundException for one that isn't
    /// here.
    /// </summary>
    private static readonly Dictionary<string, Lazy<MeshData>> all = new()
    {
        ["Stone"] = Define(static builder => Boulder(builder, 0.24f)),
        ["Pebble"] = Define(static builder => Boulder(builder, 0.1f)),
        ["Knife"] = Define(
            static builder =>
            {
                builder.Surface = steel;
                // The blade's outline starts at y = 0, where the grip ends, and comes to its tip
                // at 0.2.
                builder.Plate([new(-0.018f, 0), new(-0.02f, 0.13f), new(0, 0.2f), new(0.016f, 0.13f), new(0.014f, 0)], 0.006f, 0.002f);
                builder.Surface = grip;
                builder.Bar(new(0, -0.11f, 0), new(0, 0, 0), 0.013f, 0.012f, 8);
            },
            isHorizontal: true
        ),
        ["Rocket"] = Define(
            static builder =>
            {
                builder.Surface = paint;
                builder.Lathe([(-0.2f, 0.05f), (-0.17f, 0.062f), (0.1f, 0.062f)], 12);
                builder.Surface = red;
                // The nose starts with the body's last point, (0.1, 0.062), so the two lathes meet
                // without a step. They are separate only to change the surface.
                builder.Lathe([(0.1f, 0.062f), (0.18f, 0.045f), (0.24f, 0.001f)], 12);
                builder.Surface = steel;
                // Two thin boxes crossed at right angles give four fins.
                for (var i = 0; i < 2; i++)
                    builder.Box(new(0, -0.17f, 0), i == 0 ? new(0.2f, 0.09f, 0.008f) : new(0.008f, 0.09f, 0.2f), 0.002f);
            },
            isHorizontal: true
        ),
        ["Crescent"] = Define(
            static builder =>
            {
                builder.Surface = new(Colour.Hex(0x9FE8FF), 0.2f, 0, 6);
                // The outline goes along one arc from left to right and back along a narrower one
                // that lies 0.1 higher. The second arc has to run backwards, or the outline would
                // cross itself.
                var rim = Enumerable
                    .Range(0, 13)
                    .Select(static i => ArcPoint(i / 12f, 0.9f))
                    .Concat(Enumerable.Range(0, 13).Select(static i => ArcPoint(1 - i / 12f, 0.62f) + new Vector2(0, 0.1f)));
                builder.Plate([.. rim], 0.02f, 0.004f);
            },
            isHorizontal: true
        ),
        ["Orb"] = Define(static builder =>
        {
            builder.Surface = new(Colour.White, 0.3f, 0, 5);
            builder.Lathe([.. Ball(0.11f)], 14);
        }),
        ["Box"] = Define(static builder =>
        {
            builder.Surface = wood;
            builder.Box(Vector3.Zero, new(0.46f, 0.4f, 0.46f), 0.02f);
            builder.Surface = grip;
            // The band is 0.02 wider than the box, so it stands 0.01 proud on the four sides.
            builder.Box(Vector3.Zero, new(0.48f, 0.06f, 0.48f), 0.01f);
        }),
        ["Fruit"] = Define(static builder =>
        {
            builder.Surface = new(Colour.White, 0.35f);
            builder.Lathe([.. Ball(0.1f)], 14);
        }),
        ["Cylinder"] = Define(static builder =>
        {
            builder.Surface = red;
            builder.Lathe([(-0.26f, 0.001f), (-0.25f, 0.13f), (-0.2f, 0.15f), (0.16f, 0.15f), (0.23f, 0.1f), (0.25f, 0.04f), (0.25f, 0.001f)], 16);
            builder.Surface = steel;
            builder.Bar(new(0, 0.25f, 0), new(0, 0.31f, 0), 0.03f, 0.04f, 8);
        }),
    };

    /// <summary>The mesh with the given name.</summary>
    public static MeshData Of(string name) => all[name].Value;

    /// <summary>
    /// A quarter turn about x takes +y to +z and lays a shape down; the others keep their upright
    /// axis.
    /// </summary>
    private static Lazy<MeshData> Define(Action<HardSurfaceBuilder> build, bool isHorizontal = false) =>
        new(() =>
        {
            var builder = new HardSurfaceBuilder { Transform = isHorizontal ? Matrix4x4.CreateRotationX(MathF.PI / 2) : Matrix4x4.Identity };
            build(builder);
            return builder.Build();
        });

    /// <summary>
    /// The profile scales with size, so Stone and Pebble differ only in scale: a size of 0.24 spans
    /// y from -0.192 to 0.204.
    /// </summary>
    private static void Boulder(HardSurfaceBuilder builder, float size)
    {
        builder.Surface = new(Colour.Hex(0x77726A), 0.95f);
        builder.Crease = 0.2f;
        builder.Lathe([(-size * 0.8f, 0.001f), (-size * 0.6f, size * 0.7f), (size * 0.1f, size), (size * 0.7f, size * 0.6f), (size * 0.85f, 0.001f)], 7, 0.85f);
    }

    /// <summary>
    /// Runs from pole to pole in eight steps. The sine at the poles is zero or a rounding error
    /// that may be negative, so the radius is held at 0.001: a ball of 0.11 starts at (-0.11,
    /// 0.001) and is widest at i = 4.
    /// </summary>
    private static IEnumerable<(float Y, float Radius)> Ball(float radius) =>
        Enumerable.Range(0, 9).Select(i => (-radius * MathF.Cos(MathF.PI * i / 8), MathF.Max(0.001f, radius * MathF.Sin(MathF.PI * i / 8))));

    /// <summary>
    /// Progress from 0 to 1 sweeps the angle from -1.1 to 1.1 radians. The middle lies at the
    /// origin and the ends fall back to y = -0.27; a width of 0.9 puts them at x = -0.8 and 0.8.
    /// </summary>
    private static Vector2 ArcPoint(float progress, float width)
    {
        var angle = (progress - 0.5f) * 2.2f;
        return new(MathF.Sin(angle) * width, MathF.Cos(angle) * 0.5f - 0.5f);
    }
}
