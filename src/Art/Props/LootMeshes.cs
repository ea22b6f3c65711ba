/*
 * Models the loot in code, one mesh for each kind. A mesh is built when its property is first read
 * and then kept and shared. Each build goes through Make, which gives it a builder of its own, so
 * no surface or transform carries over from one mesh to the next. Within a build both stay in
 * force until they are set again, so the order of the lines matters.
 */
namespace GreyBastion.Art;

/// <summary>Meshes of the loot that lies on the floor.</summary>
public static class LootMeshes
{
    private static readonly Surface gold = new(Colour.Hex(0xFFC83D), 0.28f, 1, 0.25f),
        steel = new(Colour.Hex(0xAEB8C6), 0.35f, 1),
        leather = new(Colour.Hex(0x6A4630), 0.8f),
        paint = new(Colour.Hex(0x4D5B3A), 0.7f, 0.2f);

    private static readonly Lazy<MeshData> coin = new(static () =>
        Make(static builder =>
        {
            builder.Surface = gold;
            // The rim reaches 0.02 from the middle and the face inside it only 0.016, which gives
            // the coin a raised edge on both sides.
            builder.Lathe(
                [(-0.016f, 0.001f), (-0.016f, 0.098f), (-0.02f, 0.104f), (-0.02f, 0.12f), (0.02f, 0.12f), (0.02f, 0.104f), (0.016f, 0.098f), (0.016f, 0.001f)],
                20
            );
            // One box marks both sides: it is 0.046 high and so stands 0.007 out of each face.
            builder.Box(Vector3.Zero, new(0.07f, 0.046f, 0.07f), 0.012f);
        })
    );

    private static readonly Lazy<MeshData> orb = new(static () =>
        Make(static builder =>
        {
            builder.Surface = new(Colour.Hex(0x5BE37A), 0.2f, 0, 2.2f);
            builder.Lathe([(-0.12f, 0.001f), (-0.1f, 0.06f), (-0.04f, 0.11f), (0.04f, 0.11f), (0.1f, 0.06f), (0.12f, 0.001f)], 14);
        })
    );

    /// <summary>
    /// Both kinds share one shape: five short rounds for the pistol, four of twice the length for
    /// the rifle.
    /// </summary>
    private static readonly Lazy<MeshData> pistolRounds = new(static () => Make(static builder => Ammunition(builder, 5, 0.05f))),
        rifleRounds = new(static () => Make(static builder => Ammunition(builder, 4, 0.1f)));

    private static readonly Lazy<MeshData> armour = new(static () =>
        Make(static builder =>
        {
            // Makes the front and the back from the same outlines; the sign only decides which way
            // they are moved along z.
            foreach (var side in (ReadOnlySpan<float>)[1, -1])
            {
                // Set outright and not multiplied, so the shift of the panel before does not add
                // up.
                builder.Transform = Matrix4x4.CreateTranslation(0, 0, side * 0.075f);
                builder.Surface = leather;
                builder.Plate(
                    [
                        new(-0.17f, -0.2f),
                        new(0.17f, -0.2f),
                        new(0.2f, 0.06f),
                        new(0.15f, 0.2f),
                        new(0.07f, 0.12f),
                        new(-0.07f, 0.12f),
                        new(-0.15f, 0.2f),
                        new(-0.2f, 0.06f),
                    ],
                    0.03f,
                    0.008f
                );
                // Further out than the leather, so that the steel lies on its outer side.
                builder.Transform = Matrix4x4.CreateTranslation(0, 0, side * 0.1f);
                builder.Surface = steel;
                builder.Plate(
                    [new(-0.14f, -0.02f), new(0.14f, -0.02f), new(0.17f, 0.07f), new(0.11f, 0.11f), new(-0.11f, 0.11f), new(-0.17f, 0.07f)],
                    0.03f,
                    0.01f
                );
                builder.Plate([new(-0.12f, -0.16f), new(0.12f, -0.16f), new(0.14f, -0.04f), new(-0.14f, -0.04f)], 0.025f, 0.01f);
            }
            // The straps are given in the coordinates of the whole vest. Without this they would
            // be moved by the last plate's -0.1 in z.
            builder.Transform = Matrix4x4.Identity;
            builder.Surface = leather;
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // Two bars meet at the top of the shoulder, at height 0.21 and z 0, and so bridge
                // the front and back panels.
                builder.Bar(new(side * 0.12f, 0.17f, 0.08f), new(side * 0.12f, 0.21f, 0), 0.026f, 0.026f, 6);
                builder.Bar(new(side * 0.12f, 0.21f, 0), new(side * 0.12f, 0.17f, -0.08f), 0.026f, 0.026f, 6);
                builder.Box(new(side * 0.185f, -0.08f, 0), new(0.02f, 0.05f, 0.16f), 0.004f);
            }
        })
    );

    private static readonly Lazy<MeshData> stone = new(static () =>
        Make(static builder =>
        {
            // Its faces must differ, or it would be a flat white patch.
            builder.Surface = new(Colour.Hex(0xC8C8C8), 0.15f, 0.1f, 0.12f);
            // Six sides keep the facets large. The widest part is a band from -0.04 to 0.03, with
            // a longer point below it than above.
            builder.Lathe([(-0.16f, 0.001f), (-0.04f, 0.085f), (0.03f, 0.085f), (0.13f, 0.001f)], 6);
        })
    );

    private static readonly Lazy<MeshData> parts = new(static () =>
        Make(static builder =>
        {
            builder.Surface = leather;
            builder.Box(new(0, -0.03f, 0), new(0.26f, 0.15f, 0.18f), 0.02f);
            builder.Surface = steel;
            // The lid starts at 0.04, a little below the box's top at 0.045, and is 0.01 wider and
            // deeper, so no gap shows and it has a lip.
            builder.Box(new(0, 0.055f, 0), new(0.27f, 0.03f, 0.19f), 0.008f);
            // Both rods start at 0.07, the top of the lid, and lean different ways.
            builder.Bar(new(-0.08f, 0.07f, 0.02f), new(0.05f, 0.15f, -0.03f), 0.02f, 0.02f, 6);
            builder.Bar(new(0.07f, 0.07f, -0.02f), new(0.03f, 0.17f, 0.04f), 0.014f, 0.014f, 6);
        })
    );

    private static readonly Lazy<MeshData> card = new(static () =>
        Make(static builder =>
        {
            builder.Surface = new(Colour.Hex(0xF4EBD6), 0.5f);
            builder.Box(Vector3.Zero, new(0.2f, 0.29f, 0.012f), 0.004f);
            builder.Surface = gold;
            // Thicker than the card by 0.006, so this one box shows as a raised panel 0.003 high
            // on both faces.
            builder.Box(Vector3.Zero, new(0.12f, 0.18f, 0.018f), 0.004f);
        })
    );

    /// <summary>A coin, lying flat.</summary>
    public static MeshData Coin => coin.Value;

    /// <summary>A healing orb.</summary>
    public static MeshData Orb => orb.Value;

    /// <summary>A box of pistol rounds, and one of rifle rounds.</summary>
    public static MeshData PistolRounds => pistolRounds.Value;

    /// <inheritdoc cref="PistolRounds"/>
    public static MeshData RifleRounds => rifleRounds.Value;

    /// <summary>An armoured vest, used for all equipment.</summary>
    public static MeshData Armour => armour.Value;

    /// <summary>A cut stone, white so that it can be tinted.</summary>
    public static MeshData Stone => stone.Value;

    /// <summary>A bundle of parts, used for all other items.</summary>
    public static MeshData Parts => parts.Value;

    public static MeshData Card => card.Value;

    /// <summary>
    /// The builder is used for this one mesh only, and the mesh is taken from it after all solids
    /// have been added.
    /// </summary>
    private static MeshData Make(Action<HardSurfaceBuilder> build)
    {
        var builder = new HardSurfaceBuilder();
        build(builder);
        return builder.Build();
    }

    /// <summary>
    /// Draws a box with a row of upright rounds; the length is that of the case, and the tip adds
    /// 0.03.
    /// </summary>
    private static void Ammunition(HardSurfaceBuilder builder, int count, float length)
    {
        builder.Surface = paint;
        builder.Box(new(0, -0.04f, 0), new(0.24f, 0.1f, 0.12f), 0.012f);
        for (var i = 0; i < count; i++)
        {
            // Centres the row on x 0 within a width of 0.2, whatever the count. Five rounds stand
            // 0.04 apart from -0.08 to 0.08, four stand 0.05 apart from -0.075 to 0.075. The 2f
            // matters: whole-number division would push an even count off centre.
            var x = (i - (count - 1) / 2f) * 0.2f / count;
            builder.Surface = gold;
            // Starts at 0, just below the box's top at 0.01, so that the case looks stuck into it.
            builder.Bar(new(x, 0, 0), new(x, length, 0), 0.016f, 0.016f, 8);
            builder.Surface = new(Colour.Hex(0xB5652E), 0.3f, 1);
            // Begins slightly thinner than the case and narrows to 0.003, which makes the point of
            // the bullet.
            builder.Bar(new(x, length, 0), new(x, length + 0.03f, 0), 0.015f, 0.003f, 8);
        }
    }
}
