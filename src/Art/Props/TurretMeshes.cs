namespace GreyBastion.Art;

/// <summary>Meshes of the turret and of the snake guns. Guns point along +z; white glowing parts take their tint.</summary>
public static class TurretMeshes
{
    private static readonly Surface steel = new(Colour.Hex(0x9AA5B4), 0.35f, 1),
        dark = new(Colour.Hex(0x23272E), 0.45f, 0.7f),
        olive = new(Colour.Hex(0x66754A), 0.6f, 0.2f),
        light = new(Colour.White, 0.3f, 0, 4);

    /// <summary>The turret's tripod.</summary>
    public static MeshData Stand { get; } =
        Build(static builder =>
        {
            builder.Surface = steel;
            builder.Bar(new(0, 0.35f, 0), new(0, 0.95f, 0), 0.05f, 0.045f);
            for (var i = 0; i < 3; i++)
            {
                var outward = Angles.Direction(60 + i * 120);
                var knee = outward * 0.36f + new Vector3(0, 0.42f, 0);
                builder.Surface = olive;
                builder.Bar(new(0, 0.55f, 0), knee, 0.055f, 0.045f, 6);
                builder.Surface = dark;
                builder.Bar(knee, outward * 0.56f, 0.04f, 0.025f, 6);
                builder.Box(outward * 0.56f + new Vector3(0, 0.02f, 0), new(0.14f, 0.04f, 0.14f), 0.01f);
            }
            builder.Lathe([(0.42f, 0.001f), (0.44f, 0.11f), (0.62f, 0.12f), (0.68f, 0.05f)]);
        });

    /// <summary>The turret's gun.</summary>
    public static MeshData Head { get; } =
        Build(static builder =>
        {
            builder.Surface = olive;
            builder.Box(new(0, 0, -0.03f), new(0.28f, 0.24f, 0.44f), 0.035f);
            builder.Box(new(0, 0, 0.2f), new(0.44f, 0.32f, 0.03f), 0.012f);
            builder.Surface = dark;
            builder.Bar(new(0.14f, -0.03f, -0.06f), new(0.27f, -0.03f, -0.06f), 0.13f, 0.13f, 14);
            builder.Box(new(0, 0.15f, 0), new(0.09f, 0.07f, 0.2f), 0.012f);
            builder.Bar(new(0, 0, 0.5f), new(0, 0, 0.55f), 0.062f, 0.062f);
            builder.Surface = steel;
            foreach (var offset in (ReadOnlySpan<Vector3>)[new(0, 0.033f, 0), new(0.03f, -0.018f, 0), new(-0.03f, -0.018f, 0)])
                builder.Bar(offset + new Vector3(0, 0, 0.2f), offset + new Vector3(0, 0, 0.62f), 0.02f, 0.02f, 8);
        });

    /// <summary>The lights on the turret's gun that show its side.</summary>
    public static MeshData Lights { get; } =
        Build(static builder =>
        {
            builder.Surface = light;
            builder.Box(new(0, 0.15f, 0), new(0.06f, 0.035f, 0.21f));
            builder.Box(new(0, 0.05f, -0.06f), new(0.29f, 0.025f, 0.39f));
        });

    /// <summary>One link of a snake gun's arm.</summary>
    public static MeshData SnakeLink { get; } =
        Build(static builder =>
        {
            builder.Surface = dark;
            builder.Bar(new(0, 0, -0.06f), new(0, 0, 0.2f), 0.04f, 0.04f, 6);
            builder.Surface = steel;
            builder.Bar(Vector3.Zero, new(0, 0, 0.09f), 0.072f, 0.058f, 8);
        });

    /// <summary>A snake gun's head.</summary>
    public static MeshData SnakeHead { get; } =
        Build(static builder =>
        {
            builder.Surface = steel;
            builder.Bar(new(0, 0, -0.08f), new(0, 0, 0.12f), 0.07f, 0.115f, 8);
            builder.Surface = dark;
            foreach (var offset in (ReadOnlySpan<Vector3>)[new(0, 0.1f, 0), new(0.09f, -0.05f, 0), new(-0.09f, -0.05f, 0)])
                builder.Bar(offset + new Vector3(0, 0, 0.08f), offset * 0.6f + new Vector3(0, 0, 0.36f), 0.035f, 0.008f, 5);
        });

    /// <summary>The lens in a snake gun's head.</summary>
    public static MeshData SnakeLens { get; } =
        Build(static builder =>
        {
            builder.Surface = light;
            builder.Bar(new(0, 0, 0.12f), new(0, 0, 0.24f), 0.085f, 0.035f);
        });

    private static MeshData Build(Action<HardSurfaceBuilder> build)
    {
        var builder = new HardSurfaceBuilder();
        build(builder);
        return builder.Build();
    }
}
