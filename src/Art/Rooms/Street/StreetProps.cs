/*
 * Describes props for an outdoor road, each with its placement, its size and a lambda that fills a
 * ModelBuilder. They are created once with the class and then shared. The burning car takes its
 * body from Vehicles.Car; the fence and the lane mark are built here from boxes and beams.
 */
namespace GreyBastion.Art;

/// <summary>What only the last street before the tower has.</summary>
public static class StreetProps
{
    private static readonly Surface fencePost = new(Colour.Hex(0x4A4E52), 0.5f, 0.6f),
        soot = new(Colour.Hex(0x1C1A1A), 0.95f),
        paint = new(Colour.Hex(0x8C8C84), 0.9f);

    private static readonly Colour fire = Colour.Hex(0xFF9440);

    /// <summary>A car on fire.</summary>
    public static RoomProp BurningCar { get; } =
        new(
            "burning car",
            PropPlacement.Free,
            new(2, 1.5f, 4.3f),
            static builder =>
            {
                Vehicles.Car(builder, soot);
                // The flames shrink from front to back, and the light below sits at z = 0.8,
                // nearer to the largest one.
                builder.Fire(new(0.1f, 0.95f, 1.35f), 1.5f);
                builder.Fire(new(-0.2f, 1.3f, -0.3f), 1.1f);
                builder.Fire(new(0.3f, 0.8f, -1.5f), 0.7f);
            }
        )
        {
            Lights = [new(new(0, 2.2f, 0.8f), fire, 1.9f, 12, 0.2f)],
        };

    /// <summary>A length of wire fence between two posts.</summary>
    public static RoomProp Fence { get; } =
        new(
            "fence",
            PropPlacement.Free,
            new(3, 2.4f, 0.2f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = fencePost;
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 1.46f, 1.2f, 0), new(0.09f, 2.4f, 0.09f), 0.01f, Sides.Bottom);
                builder.Box(new(0, 2.32f, 0), new(2.9f, 0.06f, 0.06f), 0.01f);
                builder.Box(new(0, 0.1f, 0), new(2.9f, 0.06f, 0.06f), 0.01f);
                // Two wires cross at each i, and Clamp keeps their ends between the posts. For i =
                // 6 and lean = 1 the foot is at 1.36, but the top is pulled in from 2.96 to 1.45,
                // so wires get steeper near the posts.
                for (var i = -7; i <= 7; i++)
                for (var lean = -1; lean <= 1; lean += 2)
                    builder.Detail(
                        i % 2 == 0 ? 0 : 1,
                        () => builder.Beam(new(Clamp(i * 0.36f - lean * 0.8f), 0.1f, 0), new(Clamp(i * 0.36f + lean * 0.8f), 2.3f, 0), 0.02f, 0.02f, 0)
                    );

                static float Clamp(float x) => Math.Clamp(x, -1.45f, 1.45f);
            }
        );

    /// <summary>A worn dash of the line along the middle of the road.</summary>
    public static RoomProp LaneMark { get; } =
        new(
            "lane mark",
            PropPlacement.Floor,
            new(0.2f, 0.02f, 1.8f),
            static builder =>
            {
                builder.Occludes = false;
                builder.Surface = paint;
                // Only the top face is built, 8 mm above the road. The second piece is narrower
                // and starts after a gap of 10 cm, which makes the dash look worn.
                builder.Box(new(0, 0.004f, 0.3f), new(0.14f, 0.008f, 1), 0, Sides.All & ~Sides.Top);
                builder.Box(new(0.01f, 0.004f, -0.55f), new(0.12f, 0.008f, 0.5f), 0, Sides.All & ~Sides.Top);
            }
        );
}
