/*
 * Builds a bus and a car from boxes, lathes and glass panes in a ModelBuilder that the caller
 * hands over. The builder's Surface is shared state: a shape takes the one set last, so it has to
 * be set before drawing. Parts that repeat on both sides or ends are described once in a local
 * space whose +z points outwards, and At turns that space to where it belongs. Bus and Car place
 * the parts, while Glass, Lights and Wheel hold what the two have in common. The ground is at y =
 * 0.
 */
namespace GreyBastion.Art;

/// <summary>What was left standing on the streets. Their fronts face +z.</summary>
internal static class Vehicles
{
    private static readonly Surface cream = new(Colour.Hex(0xA89E86), 0.4f, 0.1f),
        roof = new(Colour.Hex(0x6E6A60), 0.45f, 0.1f),
        steel = new(Colour.Hex(0x80868A), 0.35f, 0.8f),
        tyre = new(Colour.Hex(0x17181A), 0.85f),
        dark = new(Colour.Hex(0x0C0E11), 0.8f),
        seat = new(Colour.Hex(0x2A1C14), 0.9f),
        lamp = new(Colour.Hex(0xB8BCB4), 0.15f, 0.3f),
        tail = new(Colour.Hex(0x7A1410), 0.2f, 0, 0.5f);

    private static readonly Colour indoors = Colour.Hex(0xFFC880);

    /// <summary>A city bus, with a light on inside.</summary>
    public static void Bus(ModelBuilder builder, Surface paint)
    {
        const float Side = 1.25f,
            End = 4,
            Pane = 1.06f;
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = paint;
        // The three layers overlap so that no gap opens between them: paint from 0.46 to 1.5,
        // cream from 1.45 to 2.55, roof from 2.52 to 2.96. Cream is set back by 3 cm on each side.
        builder.Box(new(0, 0.98f, 0), new(Side * 2, 1.04f, End * 2), 0.1f);
        builder.Surface = cream;
        builder.Box(new(0, 2, 0), new(Side * 2 - 0.06f, 1.1f, End * 2 - 0.08f), 0.05f);
        builder.Surface = roof;
        builder.Box(new(0, 2.74f, 0), new(Side * 2, 0.44f, End * 2), 0.18f);
        foreach (var z in (ReadOnlySpan<float>)[-2, 1.6f])
            builder.Box(new(0, 2.99f, z), new(0.9f, 0.1f, 0.9f), 0.03f, Sides.Bottom);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            builder.Surface = cream;
            // The last argument names the faces to leave out, here the one against the body: Left
            // for the strip at +x, Right for the one at -x.
            builder.Box(new(side * Side, 1.22f, 0), new(0.02f, 0.1f, End * 2 - 0.3f), 0, side > 0 ? Sides.Left : Sides.Right);
            for (var i = 0; i < 7; i++)
            {
                // The pattern "0 or 4" binds before &&, so both doors are on the -x side. Bays
                // count from the front: the doors lie at z = 3.3 and -1.1, the lit bays 2 and 3 at
                // 1.1 and 0.
                var isDoor = side < 0 && i is 0 or 4;
                var (z, isLit) = ((3 - i) * (Pane + 0.04f), side < 0 && i is 2 or 3);
                builder.At(
                    new(side * (Side - 0.02f), isDoor ? 1.5f : 2.03f, z),
                    side * 90,
                    () =>
                    {
                        var size = new Vector2(Pane - 0.14f, isDoor ? 1.9f : 0.86f);
                        builder.Surface = dark;
                        // Depths are stacked outwards so that no two faces coincide: the frame
                        // ends at 0.04, the glass lies at 0.045, and the seat or door bar ends at
                        // 0.055 or 0.065.
                        builder.Box(new(0, 0, 0.02f), new(size.X + 0.1f, size.Y + 0.1f, 0.04f), 0.01f, Sides.Back);
                        Glass(builder, size, 0.045f, isLit);
                        builder.Surface = isLit ? seat : dark;
                        if (isLit)
                            builder.Box(new(0.12f, -0.28f, 0.05f), new(0.42f, 0.34f, 0.01f), 0, Sides.Back);
                        else if (isDoor)
                            builder.Box(new(0, 0, 0.05f), new(0.06f, size.Y, 0.03f), 0, Sides.Back);
                    }
                );
            }
            foreach (var z in (ReadOnlySpan<float>)[-2.5f, 2.2f])
                Wheel(builder, new(side * (Side - 0.12f), 0.45f, z), 0.45f, side);
        }
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
            builder.At(
                new(0, 0, end * End),
                end > 0 ? 0 : 180,
                () =>
                {
                    builder.At(new(0, 1.98f, 0), 0, () => Glass(builder, new(2.1f, 0.94f), 0.01f));
                    builder.Surface = dark;
                    builder.Box(new(0, 2.7f, 0.01f), new(1.5f, 0.26f, 0.03f), 0.01f, Sides.Back);
                    builder.Surface = Walls.Light(Colour.Hex(0xFFA030), 1.4f);
                    // The loop has one i for all its passes and the lambda reads it when it runs,
                    // so Detail has to run it before the next pass begins.
                    for (var i = 0; i < 5; i++)
                        builder.Detail(1, () => builder.Box(new(i * 0.2f - 0.4f, 2.7f, 0.03f), new(0.1f + 0.05f * (i % 2), 0.12f, 0.01f), 0, Sides.Back));
                    builder.Surface = steel;
                    builder.Box(new(0, 0.52f, 0.05f), new(2.4f, 0.2f, 0.14f), 0.05f);
                    Lights(builder, 0.95f, 0.86f, 0.14f, end > 0);
                }
            );
    }

    /// <summary>A car.</summary>
    public static void Car(ModelBuilder builder, Surface paint)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = paint;
        builder.Box(new(0, 0.5f, 0), new(1.78f, 0.42f, 4.16f), 0.12f);
        builder.TaperedBox(new(0, 0.68f, 0), new(1.74f, 0.24f, 4.06f), 0.12f);
        builder.Surface = dark;
        builder.TaperedBox(new(0, 0.9f, -0.2f), new(1.56f, 0.5f, 2.3f), 0.32f);
        builder.Surface = paint;
        builder.Box(new(0, 1.42f, -0.2f), new(1.2f, 0.07f, 1.42f), 0.03f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Side windows lean with the cabin.
            builder.At(
                Matrix4x4.CreateRotationX(-0.2f)
                    * Matrix4x4.CreateFromQuaternion(Angles.Rotation(side * 90))
                    * Matrix4x4.CreateTranslation(side * 0.7f, 1.15f, -0.2f),
                () =>
                {
                    foreach (var half in (ReadOnlySpan<float>)[-0.42f, 0.42f])
                        builder.At(new(half, 0, 0), 0, () => Glass(builder, new(0.74f, 0.36f), 0.012f));
                }
            );
            foreach (var z in (ReadOnlySpan<float>)[-1.32f, 1.32f])
                Wheel(builder, new(side * 0.8f, 0.33f, z), 0.33f, side);
        }
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
        {
            // Matrices apply from left to right: the pane tips back by 0.73 rad, about 42 degrees,
            // then turns to its end, then moves. Turned first, the rear pane would lean outwards.
            // The cabin's centre is at -0.2, which puts the panes at z = 0.73 and -1.13.
            builder.At(
                Matrix4x4.CreateRotationX(-0.73f)
                    * Matrix4x4.CreateFromQuaternion(Angles.Rotation(end > 0 ? 0 : 180))
                    * Matrix4x4.CreateTranslation(0, 1.15f, end * 0.93f - 0.2f),
                () => Glass(builder, new(1.24f, 0.54f), 0.012f)
            );
            builder.At(
                new(0, 0, end * 2.06f),
                end > 0 ? 0 : 180,
                () =>
                {
                    builder.Surface = steel;
                    builder.Box(new(0, 0.4f, 0.02f), new(1.7f, 0.14f, 0.1f), 0.03f);
                    Lights(builder, 0.66f, 0.62f, 0.1f, end > 0);
                }
            );
        }
    }

    /// <summary>A pane that mirrors the night sky above the roofs, or a lit room.</summary>
    public static void Glass(ModelBuilder builder, Vector2 size, float ahead, bool isLit = false) =>
        builder.Patch(
            1,
            4,
            (x, down) => new((x - 0.5f) * size.X, (0.5f - down) * size.Y, ahead),
            material: (x, down) =>
                isLit
                    ? new(indoors * (1 - 0.45f * down), 0.5f, 0, 1.5f - 0.8f * down)
                    : new(Colour.Hex(0x10161E).Mix(Colour.Hex(0x54708C), (1 - down) * (0.45f + 0.45f * x)), 0.12f, 0.1f, 0.08f)
        );

    /// <summary>
    /// Expects the local space of one end, with +z outwards. A radius of 0.1 gives a lamp 0.2 wide
    /// and 0.15 high. It starts 1 cm behind the origin, so that its missing back face stays inside
    /// the bodywork.
    /// </summary>
    private static void Lights(ModelBuilder builder, float aside, float height, float radius, bool isFront)
    {
        builder.Surface = isFront ? lamp : tail;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            builder.Box(new(side * aside, height, 0.02f), new(radius * 2, radius * 1.5f, 0.06f), 0.03f, Sides.Back);
    }

    // A dark arch, the tyre, and a hub. A bus's wheels are so large that corners would show.
    private static void Wheel(ModelBuilder builder, Vector3 at, float radius, int side)
    {
        // The limit parts the bus's 0.45 from the car's 0.33. Both counts are multiples of three,
        // so the hub's two thirds come out whole, as 18 and 12.
        var isLarge = radius > 0.4f;
        var sides = isLarge ? 27 : 18;
        // Lathe pairs are a distance along the axis and a radius. The turn points the axis from +y
        // away from the vehicle on either side, so the longer profiles end farther out: arch at
        // 0.14, tyre at 0.2, hub at 0.22.
        builder.At(
            Matrix4x4.CreateRotationZ(-side * MathF.PI / 2) * Matrix4x4.CreateTranslation(at),
            () =>
            {
                builder.Surface = dark;
                builder.Lathe(Vector3.Zero, [(0, radius * 1.22f), (0.14f, radius * 1.22f)], sides);
                builder.Surface = tyre;
                builder.Lathe(Vector3.Zero, [(0, radius), (0.17f, radius), (0.2f, radius * 0.9f)], sides);
                builder.Surface = steel;
                builder.Detail(
                    isLarge ? 0 : 1,
                    () => builder.Lathe(Vector3.Zero, [(0, radius * 0.58f), (0.2f, radius * 0.58f), (0.22f, radius * 0.2f)], sides * 2 / 3)
                );
            }
        );
    }
}
