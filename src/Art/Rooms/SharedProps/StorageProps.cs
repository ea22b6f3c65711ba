/*
 * Builds what fills storerooms: drums, shelves, cartons, papers and rubble, and a drum with a fire
 * in it. Methods take the surfaces of a theme and return a new prop at each call, while the pallet
 * and the papers look the same everywhere and are shared. Variety within a prop comes from
 * Noise.Hash with the loop's index, shifted by a different number for each use, so that size,
 * colour and angle don't move together. The shapes are laid out by hand, so heights that rest on
 * one another are separate numbers and must be changed together.
 */
namespace GreyBastion.Art;

/// <summary>Storeroom props, in the colours of a theme.</summary>
internal static class StorageProps
{
    private static readonly Surface iron = new(Colour.Hex(0x2E3036), 0.45f, 0.8f),
        carton = new(Colour.Hex(0x8C6F4A), 0.9f),
        tape = new(Colour.Hex(0xB09A6A), 0.5f),
        embers = new(Colour.Hex(0xFF6A1C), 0.7f, 0, 4);

    /// <summary>Two or three drums.</summary>
    public static RoomProp Drums(Surface paint, Surface other) =>
        new(
            "drums",
            PropPlacement.Free,
            new(1.5f, 1, 1.3f),
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                // There are three drums, with other on one of them. Their middles are at least
                // 0.66 apart, more than twice their largest radius of 0.305, so they don't cut
                // into each other.
                Drum(builder, new(-0.36f, 0, 0.2f), paint);
                Drum(builder, new(0.34f, 0, 0.28f), other);
                Drum(builder, new(0.02f, 0, -0.34f), paint);
            }
        );

    /// <summary>A shelf full of boxes and tins.</summary>
    public static RoomProp Shelf(Surface frame) =>
        new(
            "shelf",
            PropPlacement.Wall,
            new(2, 2.2f, 0.6f),
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = frame;
                for (var x = -1; x <= 1; x += 2)
                for (var z = -1; z <= 1; z += 2)
                    builder.Box(new(x * 0.96f, 1.1f, z * 0.24f), new(0.05f, 2.2f, 0.05f), 0.008f, Sides.Bottom);
                // Four boards, but goods on the lower three only, as the top one has nothing above
                // it. A board's upper face is at 0.18 + row * 0.62, the height on which the boxes
                // below are set.
                for (var row = 0; row < 4; row++)
                    builder.Box(new(0, 0.16f + row * 0.62f, 0), new(1.95f, 0.04f, 0.56f), 0.008f);
                // Here x is a cursor that the body moves, not the loop header. It goes half a
                // width to the middle of a box, then the other half and a gap of 0.03. With a
                // width of 0.4 the first box is centred at -0.7 and the next starts at -0.47.
                for (var row = 0; row < 3; row++)
                for (var (i, x) = (0, -0.9f); x < 0.6f; i++)
                {
                    // The space between two boards is 0.58, so the height of a box must stay below
                    // that.
                    var (wide, high) = (0.22f + 0.3f * Noise.Hash(row * 7 + i), 0.18f + 0.3f * Noise.Hash(row * 11 + i + 3));
                    x += wide / 2;
                    // A box that is left out still moves the cursor, which leaves a hole as wide
                    // as the box would have been.
                    if (Noise.Hash(row * 5 + i + 60) > 0.25f)
                    {
                        builder.Surface =
                            Noise.Hash(row + i * 3) > 0.4f
                                ? carton with
                                {
                                    Albedo = carton.Albedo * (0.7f + 0.5f * Noise.Hash(i + row * 9)),
                                }
                                : frame with
                                {
                                    Albedo = frame.Albedo.Mix(Colour.White, 0.2f),
                                };
                        builder.At(
                            new(x, 0.18f + row * 0.62f + high / 2, 0.02f),
                            Noise.Hash(i + row) * 16 - 8,
                            () => builder.Box(Vector3.Zero, new(wide - 0.03f, high, 0.36f), 0.008f, Sides.Bottom)
                        );
                    }
                    x += wide / 2 + 0.03f;
                }
            }
        )
        {
            MaxInRow = 3,
        };

    /// <summary>Cartons on a pallet.</summary>
    public static RoomProp Pallet { get; } =
        new(
            "pallet",
            PropPlacement.Free,
            new(1.5f, 1.2f, 1.3f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = new(Colour.Hex(0x6E5A3E), 0.9f);
                // The planks span 0.115 to 0.145 in height and so lie right on the runners, whose
                // tops are at 0.06 + 0.055 = 0.115.
                for (var i = 0; i < 5; i++)
                    builder.Box(new(i * 0.3f - 0.6f, 0.13f, 0), new(0.24f, 0.03f, 1.2f), 0.006f);
                for (var i = -1; i <= 1; i++)
                    builder.Box(new(0, 0.06f, i * 0.52f), new(1.44f, 0.11f, 0.1f), 0.006f, Sides.Bottom);
                for (var i = 0; i < 7; i++)
                {
                    // Integer division stacks the cartons: i % 2 picks the column, i / 2 % 2 the
                    // row and i / 4 the layer. Cartons 0 to 3 fill the lower layer and 4 to 6 the
                    // upper one, whose last corner stays empty. Carton 5, for example, is at
                    // (0.34, 0.9, -0.29).
                    var at = new Vector3(i % 2 * 0.68f - 0.34f, 0.4f + i / 4 * 0.5f, i / 2 % 2 * 0.58f - 0.29f);
                    builder.At(
                        at,
                        Noise.Hash(i) * 8 - 4,
                        () =>
                        {
                            // Both surfaces are set inside the lambda, because the tape of one
                            // carton would otherwise colour the next.
                            builder.Surface = carton with { Albedo = carton.Albedo * (0.8f + 0.3f * Noise.Hash(i + 5)) };
                            builder.Box(Vector3.Zero, new(0.64f, 0.49f, 0.54f), 0.012f);
                            builder.Surface = tape;
                            // The tape is a slightly larger box within the carton, which shows 1
                            // cm above the top and 5 mm at the front and back.
                            builder.Detail(1, () => builder.Box(new(0, 0.01f, 0), new(0.07f, 0.49f, 0.55f), 0.004f));
                        }
                    );
                }
            }
        );

    /// <summary>Loose papers.</summary>
    public static RoomProp Papers { get; } =
        new(
            "papers",
            PropPlacement.Floor,
            new(1.4f, 0.1f, 1.4f),
            static builder =>
            {
                builder.Occludes = false;
                for (var i = 0; i < 9; i++)
                {
                    builder.Surface = new(Colour.Hex(0xA8A595) * (0.7f + 0.4f * Noise.Hash(i + 3)), 0.95f);
                    // Each sheet lies 1 mm higher than the one before, so that sheets which
                    // overlap don't share a plane and flicker. Leaving out all sides but the top
                    // saves faces that can hardly be seen.
                    builder.At(
                        new((Noise.Hash(i) - 0.5f) * 1.5f, 0.008f + i * 0.001f, (Noise.Hash(i + 20) - 0.5f) * 1.5f),
                        Noise.Hash(i + 30) * 360,
                        () => builder.Box(Vector3.Zero, new(0.21f, 0.004f, 0.3f), 0, Sides.All & ~Sides.Top)
                    );
                }
            }
        )
        {
            Weight = 0.6f,
        };

    /// <summary>Broken stone, with dust under it.</summary>
    public static RoomProp Rubble(Surface stone) =>
        new(
            "rubble",
            PropPlacement.Floor,
            new(1.3f, 0.3f, 1.3f),
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                for (var i = 0; i < 9; i++)
                {
                    builder.Surface = stone with { Albedo = stone.Albedo * (0.75f + 0.4f * Noise.Hash(i + 5)) };
                    // Two hashes are multiplied, so a large stone needs both to be high, and small
                    // ones prevail.
                    var size = 0.08f + 0.26f * Noise.Hash(i + 40) * Noise.Hash(i + 50);
                    // A stone's middle is only a quarter of its size above the floor, which buries
                    // its lower part. The last four stones are built at detail 1.
                    builder.Detail(
                        i > 4 ? 1 : 0,
                        () =>
                            builder.Rock(
                                new((Noise.Hash(i) - 0.5f) * 1.2f, size * 0.25f, (Noise.Hash(i + 9) - 0.5f) * 1.2f),
                                new(size * 1.3f, size, size * 1.1f),
                                i,
                                6
                            )
                    );
                }
            }
        );

    /// <summary>An open drum with holes around its foot, in which a fire burns.</summary>
    public static RoomProp BurningDrum(Surface paint, Colour light) =>
        new(
            "burning drum",
            PropPlacement.Free,
            new(0.9f, 1.1f, 0.9f),
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = paint;
                // The profile climbs the outside with two ridges, turns in at the rim and goes
                // down the inside to 0.7. This gives the open top a thickness and an inner wall.
                builder.Lathe(
                    Vector3.Zero,
                    [
                        (0, 0.3f),
                        (0.28f, 0.3f),
                        (0.3f, 0.32f),
                        (0.32f, 0.3f),
                        (0.58f, 0.3f),
                        (0.6f, 0.32f),
                        (0.62f, 0.3f),
                        (0.88f, 0.3f),
                        (0.88f, 0.27f),
                        (0.7f, 0.25f),
                    ],
                    14
                );
                builder.Surface = embers;
                // The embers close the drum from 0.72 to 0.78. Their radius of 0.26 is slightly
                // more than that of the inner wall there, so they reach into it.
                builder.Cylinder(new(0, 0.72f, 0), 0.26f, 0.06f, 10);
                // The holes are glowing plates on the wall, not openings. They reach 5 mm beyond
                // its radius of 0.3, and their backs, which are inside the drum, are left out.
                for (var i = 0; i < 6; i++)
                    builder.Detail(
                        1,
                        () => builder.At(Vector3.Zero, i * 60 + 15, () => builder.Box(new(0, 0.2f, 0.295f), new(0.07f, 0.1f, 0.02f), 0, Sides.Back))
                    );
                // RoomProp takes a point 0.4 of the way up a fire as a source of light: 0.72 +
                // 0.24 = 0.96. That is 0.44 from the light at 1.4, well within the reach of 1.2; a
                // light moved further off than that would lose this source.
                builder.Fire(new(0, 0.72f, 0), 0.6f);
            }
        )
        {
            Weight = 0.9f,
            Lights = [new(new(0, 1.4f, 0), light, 1.1f, 7.5f, 0.25f)],
        };

    /// <summary>One drum.</summary>
    private static void Drum(ModelBuilder builder, Vector3 foot, Surface paint)
    {
        // Sets its own paint, so callers needn't, and leaves iron as the builder's surface.
        builder.Surface = paint;
        builder.Lathe(
            foot,
            [
                (0, 0.29f),
                (0.28f, 0.29f),
                (0.3f, 0.305f),
                (0.33f, 0.29f),
                (0.58f, 0.29f),
                (0.6f, 0.305f),
                (0.63f, 0.29f),
                (0.9f, 0.29f),
                (0.92f, 0.3f),
                (0.92f, 0.27f),
                (0.89f, 0.26f),
            ],
            16
        );
        builder.Surface = iron;
        // The cap rises from the sunken lid at 0.89 to 0.915, just below the rim at 0.92.
        builder.Detail(1, () => builder.Cylinder(foot + new Vector3(0.12f, 0.89f, 0.08f), 0.035f, 0.025f, 6));
    }
}
