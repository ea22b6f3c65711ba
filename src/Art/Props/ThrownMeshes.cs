namespace GreyBastion.Art;

/// <summary>Meshes of the thrown combat items.</summary>
public static class ThrownMeshes
{
    private static readonly Surface steel = new(Colour.Hex(0xAEB8C6), 0.3f, 1),
        dark = new(Colour.Hex(0x23272E), 0.45f, 0.7f),
        olive = new(Colour.Hex(0x5B7040), 0.6f, 0.2f);

    public static MeshData Grenade { get; } = Build(BuildGrenade);

    public static MeshData Molotov { get; } = Build(BuildMolotov);

    public static MeshData PoisonFlask { get; } = Build(BuildFlask);

    public static MeshData FireBomb { get; } = Build(static builder => BuildBomb(builder, Palette.Fire));

    public static MeshData IceBomb { get; } = Build(static builder => BuildBomb(builder, Palette.Ice));

    public static MeshData ThunderBomb { get; } = Build(static builder => BuildBomb(builder, Palette.Lightning));

    public static MeshData FoldedTurret { get; } = Build(BuildTurret);

    private static MeshData Build(Action<HardSurfaceBuilder> build)
    {
        var builder = new HardSurfaceBuilder();
        build(builder);
        return builder.Build();
    }

    private static void BuildGrenade(HardSurfaceBuilder builder)
    {
        builder.Surface = olive;
        foreach (var (y, radius) in (ReadOnlySpan<(float, float)>)[(-0.075f, 0.052f), (-0.037f, 0.068f), (0.001f, 0.068f), (0.039f, 0.052f)])
            builder.Lathe(
                [(y, 0.001f), (y, radius - 0.012f), (y + 0.008f, radius), (y + 0.028f, radius), (y + 0.036f, radius - 0.012f), (y + 0.036f, 0.001f)],
                10
            );
        builder.Surface = steel;
        builder.Bar(new(0, 0.07f, 0), new(0, 0.11f, 0), 0.022f, 0.02f, 8);
        builder.Bar(new(0.015f, 0.11f, 0), new(0.07f, 0.06f, 0), 0.009f, 0.009f, 5);
        builder.Bar(new(0.07f, 0.06f, 0), new(0.08f, -0.03f, 0), 0.009f, 0.007f, 5);
        builder.Surface = new(Colour.Hex(0xFF3B30), 0.3f, 0, 5);
        builder.Bar(new(0, 0.11f, 0), new(0, 0.122f, 0), 0.013f, 0.009f, 8);
    }

    private static void BuildMolotov(HardSurfaceBuilder builder)
    {
        builder.Surface = new(Colour.Hex(0x9A5A1C), 0.12f, 0, 0.5f);
        builder.Lathe([(-0.11f, 0.001f), (-0.11f, 0.048f), (0.03f, 0.05f), (0.07f, 0.02f), (0.14f, 0.018f)], 12);
        builder.Surface = new(Colour.Hex(0xD9CFB8), 0.9f);
        builder.Lathe([(-0.07f, 0.052f), (0, 0.052f)], 12);
        builder.Bar(new(0, 0.13f, 0), new(0.03f, 0.19f, 0), 0.018f, 0.026f, 6);
        builder.Surface = new(Palette.Fire, 0.5f, 0, 5);
        builder.Bar(new(0.03f, 0.19f, 0), new(0.035f, 0.26f, 0), 0.028f, 0.003f, 6);
    }

    private static void BuildFlask(HardSurfaceBuilder builder)
    {
        builder.Surface = new(Colour.Hex(0x6FD63A), 0.12f, 0, 1.4f);
        builder.Lathe([(-0.08f, 0.001f), (-0.08f, 0.075f), (-0.06f, 0.08f), (0.04f, 0.026f), (0.09f, 0.024f)], 12);
        builder.Surface = dark;
        builder.Lathe([(0.075f, 0.031f), (0.12f, 0.033f), (0.12f, 0.001f)], 10);
    }

    private static void BuildBomb(HardSurfaceBuilder builder, Colour core)
    {
        builder.Surface = new(core, 0.3f, 0, 3);
        builder.Lathe([(-0.04f, 0.07f), (0, 0.08f), (0.04f, 0.07f)], 14);
        builder.Surface = dark;
        builder.Lathe([(0.03f, 0.085f), (0.065f, 0.065f), (0.088f, 0.03f), (0.09f, 0.001f)], 14);
        builder.Lathe([(-0.09f, 0.001f), (-0.088f, 0.03f), (-0.065f, 0.065f), (-0.03f, 0.085f)], 14);
        builder.Surface = steel;
        builder.Bar(new(0, 0.085f, 0), new(0, 0.115f, 0), 0.02f, 0.016f, 8);
        for (var i = 0; i < 4; i++)
            builder.Box(Angles.Direction(i * 90) * 0.08f, new(0.018f, 0.08f, 0.018f));
    }

    private static void BuildTurret(HardSurfaceBuilder builder)
    {
        builder.Surface = olive;
        builder.Box(Vector3.Zero, new(0.2f, 0.16f, 0.28f), 0.02f);
        builder.Surface = dark;
        builder.Bar(new(0, 0, 0.1f), new(0, 0, 0.22f), 0.035f, 0.03f, 8);
        builder.Surface = new(Palette.Price, 0.4f, 0, 1.5f);
        builder.Box(Vector3.Zero, new(0.21f, 0.03f, 0.2f));
    }
}
