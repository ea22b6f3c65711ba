/*
 * Builds the furniture of wards and laboratories from simple shapes, in metres, with the floor at
 * y = 0. The drip and the trolley are made once and shared, while the bed and the tank take
 * arguments and are made anew at each call. The shapes wait in lambdas that RoomProp runs when it
 * needs a model. Within a lambda a surface holds until the next one is set, so the order of steps
 * decides what a shape is made of. The tank keeps its fluid out of the still model, so that it can
 * switch between an unlit and a lit look.
 */
namespace GreyBastion.Art;

/// <summary>Props that hospitals and laboratories share.</summary>
internal static class HospitalProps
{
    private static readonly Surface chrome = new(Colour.Hex(0xA8B2B8), 0.25f, 1),
        sheet = new(Colour.Hex(0xB8B8AC), 0.95f),
        glass = new(Colour.Hex(0x9CC8C8), 0.1f),
        tube = new(Colour.Hex(0x6A1512), 0.3f);

    /// <summary>A bed on wheels, with what is left of its sheets.</summary>
    public static RoomProp Bed(Surface mattress) =>
        new(
            "ward bed",
            PropPlacement.Wall,
            new(1.1f, 1.1f, 2.2f),
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = chrome;
                for (var end = -1; end <= 1; end += 2)
                {
                    // The end at -1 is the one at the wall. It gets the higher rail, which also
                    // sets the bed's stated height of 1.1.
                    var top = end < 0 ? 1.1f : 0.85f;
                    builder.Pipe([new(-0.45f, 0, end), new(-0.45f, top, end), new(0.45f, top, end), new(0.45f, 0, end)], 0.025f, 6);
                    // The lambda reads the loop's own variable end, so it has to run before the
                    // loop moves on. The bars start at 0.5, inside the frame, which spans 0.455 to
                    // 0.505.
                    builder.Detail(
                        1,
                        () =>
                        {
                            for (var i = -1; i <= 1; i++)
                                builder.Pipe([new(i * 0.2f, 0.5f, end), new(i * 0.2f, top, end)], 0.012f, 5);
                        }
                    );
                }
                builder.Box(new(0, 0.48f, 0), new(0.92f, 0.05f, 2), 0.01f);
                builder.Surface = mattress;
                // The underside is at 0.58 - 0.075 = 0.505, exactly the top of the frame, so a
                // change to one height needs the same change to the other.
                builder.Box(new(0, 0.58f, 0), new(0.88f, 0.15f, 1.92f), 0.05f);
                builder.Surface = sheet;
                // The sheet starts from 0.675, 2 cm above the mattress, and noise wrinkles it.
                // Beyond 0.42 from the middle, which is 0.445 m and just past the mattress's edge
                // at 0.44, it falls steeply: at x = 0 by 0.08 * 3.2 = 0.256. Along the bed it runs
                // from -0.3 to 0.9 and leaves the head end bare.
                builder.Patch(
                    7,
                    10,
                    static (x, z) =>
                        new(
                            (x - 0.5f) * 1.06f,
                            0.675f + 0.05f * Noise.Value(x * 4, z * 5, 5) - MathF.Max(0, MathF.Abs(x - 0.5f) - 0.42f) * 3.2f,
                            -0.3f + z * 1.2f
                        )
                );
            }
        )
        {
            MaxInRow = 3,
        };

    /// <summary>A drip on its stand.</summary>
    public static RoomProp Drip { get; } =
        new(
            "drip",
            PropPlacement.Free,
            new(0.6f, 1.9f, 0.6f),
            static builder =>
            {
                builder.Surface = chrome;
                builder.Pipe([new(0, 0.08f, 0), new(0, 1.85f, 0)], 0.015f, 5);
                // Five feet, 72 degrees apart, close the circle. They slope from 0.1 on the pole
                // to 0.04 at a radius of 0.26, which stays within the stated width of 0.6.
                for (var i = 0; i < 5; i++)
                    builder.Beam(new(0, 0.1f, 0), Angles.Direction(i * 72) * 0.26f + Vector3.UnitY * 0.04f, 0.025f, 0.025f);
                builder.Surface = tube;
                builder.Box(new(0.08f, 1.6f, 0), new(0.12f, 0.22f, 0.04f), 0.02f);
                // The tube starts just inside the bag, whose underside is at 1.49, and its other
                // end hangs loose at 0.7.
                builder.Rope(new(0.08f, 1.5f, 0), new(0.2f, 0.7f, 0.2f), 0.2f, 0.006f, 5);
            }
        )
        {
            Weight = 0.6f,
        };

    /// <summary>A trolley with a tray of instruments.</summary>
    public static RoomProp Trolley { get; } =
        new(
            "trolley",
            PropPlacement.Free,
            new(0.9f, 0.95f, 0.6f),
            static builder =>
            {
                builder.Surface = chrome;
                for (var x = -1; x <= 1; x += 2)
                for (var z = -1; z <= 1; z += 2)
                    builder.Keep(() => builder.Pipe([new(x * 0.38f, 0, z * 0.22f), new(x * 0.38f, 0.9f, z * 0.22f)], 0.014f, 5));
                builder.Box(new(0, 0.3f, 0), new(0.8f, 0.03f, 0.48f), 0.01f);
                builder.Box(new(0, 0.82f, 0), new(0.8f, 0.03f, 0.48f), 0.01f);
                // The instruments begin in one line at z = -0.12, and the hash moves only their
                // far ends, so they differ in length and lean a little.
                for (var i = 0; i < 5; i++)
                    builder.Detail(
                        1,
                        () =>
                            builder.Beam(
                                new(i * 0.11f - 0.25f, 0.85f, -0.12f),
                                new(i * 0.11f - 0.22f, 0.85f, 0.08f + 0.06f * Noise.Hash(i)),
                                0.014f,
                                0.01f,
                                0.003f
                            )
                    );
                builder.Surface = glass;
                // The bottles stand at 0.315, the top of the lower shelf: 0.3 plus half of its
                // thickness of 0.03.
                for (var i = 0; i < 4; i++)
                    builder.Detail(
                        1,
                        () => builder.Lathe(new(i * 0.16f - 0.24f, 0.315f, 0), [(0, 0.045f), (0.12f, 0.045f), (0.15f, 0.02f), (0.18f, 0.02f)], 8)
                    );
            }
        )
        {
            Weight = 0.7f,
        };

    /// <summary>A tall glass cylinder with something in it.</summary>
    public static RoomProp Tank(Colour light, int inside) =>
        new(
            "tank",
            PropPlacement.Wall,
            new(1.5f, 3, 1.5f),
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = chrome;
                builder.Lathe(Vector3.Zero, [(0, 0.72f), (0.12f, 0.72f), (0.2f, 0.6f), (0.42f, 0.6f), (0.46f, 0.55f)], 18);
                // The lid's profile begins at 2.4 and ends 0.6 higher, at the tank's stated height
                // of 3.
                builder.Lathe(new(0, 2.4f, 0), [(0, 0.55f), (0.05f, 0.62f), (0.3f, 0.62f), (0.42f, 0.4f), (0.6f, 0.36f)], 18);
                // The specimen shows as a dark silhouette against the light.
                builder.Surface = new(Colour.Hex(0x14201C), 0.9f);
                // Moved forward by 0.4 and flattened to half its depth, the trunk reaches 0.4 +
                // 0.19 / 2 = 0.495 at the front, just within the fluid's radius of 0.5. A thicker
                // or more advanced figure would break through.
                builder.At(new(0, 0.62f, 0.4f), 0, () => Specimen(builder, inside));
                builder.Surface = chrome;
                // Starting at 45 degrees puts the struts at 45, 135, 225 and 315, so that none
                // stands before the figure. Their inner faces, at 0.535, clear the fluid.
                for (var i = 0; i < 4; i++)
                    builder.At(Vector3.Zero, 45 + i * 90, () => builder.Box(new(0, 1.44f, 0.56f), new(0.06f, 2, 0.05f), 0.01f));
            }
        )
        {
            MaxInRow = 3,
            Switched = new(SwitchCause.Passing, builder => Fluid(builder, Walls.Unlit(light)), builder => Fluid(builder, Walls.Light(light, 0.9f)))
            {
                // As one of the OnLights it belongs to the lit look and takes no part in the
                // prop's Halos, which are found for Lights only. At 1.1 it is in front of the
                // base, whose radius is 0.72.
                OnLights = [new(new(0, 1.5f, 1.1f), light, 0.9f, 6, 0.04f)],
            },
        };

    /// <summary>
    /// Both looks of the tank come from here, so they differ in surface and not in shape. The
    /// column runs from 0.44 to 2.42 and overlaps the base and the lid by 2 cm each, which hides
    /// its ends.
    /// </summary>
    private static void Fluid(ModelBuilder builder, Surface surface)
    {
        builder.Surface = surface;
        builder.Cylinder(new(0, 0.44f, 0), 0.5f, 1.98f, 16);
    }

    // A curled-up human figure.
    private static void Specimen(ModelBuilder builder, int kind)
    {
        // No surface is set here, so the figure takes the one that the caller has set.
        builder.At(
            Matrix4x4.CreateScale(1, 1, 0.5f),
            () =>
            {
                builder.Lathe(new(0.02f, 1.2f, 0), [(0, 0.05f), (0.06f, 0.11f), (0.17f, 0.12f), (0.25f, 0.07f), (0.28f, 0.01f)], 10);
                builder.Lathe(new(0, 0.55f, 0), [(0, 0.1f), (0.15f, 0.14f), (0.45f, 0.19f), (0.6f, 0.13f), (0.68f, 0.05f)], 10);
                for (var side = -1; side <= 1; side += 2)
                {
                    // Kind 0 draws the hands in to 0.1 from the middle; other kinds spread them to
                    // 0.3.
                    builder.Pipe([new(side * 0.17f, 1.08f, 0), new(side * 0.28f, 0.8f, 0.05f), new(side * (kind == 0 ? 0.1f : 0.3f), 0.55f, 0.14f)], 0.045f, 6);
                    builder.Pipe([new(side * 0.09f, 0.58f, 0), new(side * 0.2f, 0.34f, 0.12f), new(side * 0.1f, 0.08f, 0)], 0.06f, 6);
                }
                // A positive kind gets four more limbs below the trunk, all alike whatever the
                // number. They fan out from the middle: for i = 0 the x runs from -0.15 through
                // -0.3 to -0.24.
                if (kind > 0)
                    for (var i = 0; i < 4; i++)
                        builder.Pipe([new((i - 1.5f) * 0.1f, 0.6f, 0), new((i - 1.5f) * 0.2f, 0.3f, 0.1f), new((i - 1.5f) * 0.16f, 0, 0)], 0.03f, 5);
            }
        );
    }
}
