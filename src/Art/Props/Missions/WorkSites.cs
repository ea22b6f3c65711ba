/*
 * Defines the scenery for each kind of work, as a room prop with one collider and one light. Of
 * looks the prop up in a table that is filled once by Site, which wraps a build method so that the
 * floor occlusion is set first, then the site is built and the shared work light is added last.
 * Positions are relative to the NPC at the origin, so a bench or pump at positive z is in front of
 * them. The builder's Surface holds until it is set again, so the order of the drawing steps
 * matters.
 */
namespace GreyBastion.Art;

/// <summary>The props around a defended NPC, who stands at the origin and faces +z.</summary>
public static class WorkSites
{
    /// <summary>
    /// Must stay above the table: its initialiser passes these colours to Site, and static
    /// initialisers run in textual order.
    /// </summary>
    private static readonly Colour warm = Colour.Hex(0xFFC27A),
        screen = Colour.Hex(0x4CE0FF);
    private static readonly Surface steel = new(Colour.Hex(0x59606A), 0.4f, 0.8f);
    private static readonly Surface dark = new(Colour.Hex(0x1E2024), 0.55f, 0.5f);
    private static readonly Surface red = new(Colour.Hex(0xA82A1E), 0.45f, 0.2f);
    private static readonly Surface olive = new(Colour.Hex(0x4D5B3A), 0.7f, 0.1f);

    /// <summary>
    /// Of uses the enum value as an index, so the order here must be that of WorkSite: Sickbed is
    /// 0, Radio is 3. A new kind of work needs an entry at the same place, or Of throws or returns
    /// the wrong prop.
    /// </summary>
    private static readonly RoomProp[] all =
    [
        Site("sickbed", new(0, 0.35f, -0.75f), new(1, 0.7f, 0.6f), warm, BuildSickbed),
        Site("pump", new(0, 0.75f, 1), new(1.5f, 1.5f, 0.9f), warm, BuildPump),
        Site("terminal", new(0, 0.7f, 0.75f), new(1.4f, 1.4f, 0.7f), screen, BuildTerminal),
        Site("radio", new(0, 0.6f, 0.8f), new(1.3f, 1.2f, 0.7f), warm, BuildRadio),
    ];

    public static RoomProp Of(WorkSite site) => all[(int)site];

    private static RoomProp Site(string name, Vector3 centre, Vector3 size, Colour light, Action<ModelBuilder> build) =>
        new(
            name,
            PropPlacement.Free,
            size,
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                build(builder);
                BuildWorkLight(builder);
            }
        )
        {
            // The collider is this one box around the main object; the work light and loose pieces
            // beyond it add none here. The light hangs at the lamp's height but about 0.67 nearer
            // to the NPC and the middle than the lamp's head.
            Colliders = [(centre, size)],
            Lights = [new(new(-0.7f, 1.9f, 0.3f), light, 1.3f, 7)],
        };

    private static void BuildWorkLight(ModelBuilder builder)
    {
        var top = new Vector3(-1, 1.9f, 0.9f);
        builder.Surface = dark;
        builder.Pipe([top with { Y = 0.5f }, top], 0.02f, 5);
        // The legs meet the pole at 0.55, just above its lower end at 0.5, and reach the floor 0.3
        // out, at 0, 120 and 240 degrees.
        for (var leg = 0; leg < 3; leg++)
            builder.Pipe([top with { Y = 0.55f }, top with { Y = 0 } + Angles.Direction(leg * 120) * 0.3f], 0.015f, 5);
        // The lit face is on the head's +z side. A turn of 130 degrees points it along about
        // (0.77, 0, -0.64), close to the direction from the lamp back to the NPC.
        builder.At(
            top,
            130,
            () =>
            {
                builder.Box(Vector3.Zero, new(0.3f, 0.22f, 0.12f), 0.02f);
                builder.Surface = Walls.Light(warm);
                builder.Box(new(0, 0, 0.06f), new(0.24f, 0.16f, 0.02f), 0.005f);
            }
        );
    }

    private static void BuildSickbed(ModelBuilder builder)
    {
        builder.Surface = olive;
        builder.Box(new(0, 0.03f, 0.25f), new(0.9f, 0.06f, 1.5f), 0.03f);
        // The same centre and size as the sickbed's collider in the table; change both together.
        builder.Box(new(0, 0.35f, -0.75f), new(1, 0.7f, 0.6f), 0.04f);
        builder.Surface = new(Colour.Hex(0xD8D8D0), 0.6f);
        builder.Box(new(0.75f, 0.1f, 0), new(0.36f, 0.2f, 0.26f), 0.02f);
        builder.Surface = red;
        // Two bars with swapped sides form a cross. They are centred on the case's top at 0.2, so
        // half of their thickness shows.
        builder.Box(new(0.75f, 0.2f, 0), new(0.18f, 0.012f, 0.05f), 0);
        builder.Box(new(0.75f, 0.2f, 0), new(0.05f, 0.012f, 0.18f), 0);
    }

    private static void BuildPump(ModelBuilder builder)
    {
        builder.Surface = dark;
        builder.Box(new(0, 0.15f, 1), new(1.5f, 0.3f, 0.9f), 0.03f);
        builder.Surface = new(Colour.Hex(0x2F6078), 0.45f, 0.3f);
        // The tank's centre at 0.7 less its radius of 0.4 gives 0.3, the top of the skid, where
        // the upright vessel starts as well.
        builder.Pipe([new(-0.65f, 0.7f, 1), new(0.2f, 0.7f, 1)], 0.4f, 16, isClosed: true);
        builder.Lathe(new(0.48f, 0.3f, 1), [(0, 0.26f), (0.9f, 0.26f), (1.08f, 0.18f), (1.15f, 0.05f)], 14);
        builder.Surface = steel;
        builder.Pipe([new(-0.3f, 1, 1), new(-0.3f, 1.4f, 1), new(-0.3f, 1.4f, 1.32f), new(-0.3f, 0, 1.4f)], 0.1f, 10);
        builder.Pipe([new(0, 0.9f, 0.8f), new(0, 0.9f, 0.52f)], 0.03f, 6);
        builder.Surface = red;
        builder.Ring(new(0, 0.9f, 0.52f), 0.2f, 0.025f);
        // The spoke's length of 0.4 is the diameter of the wheel, whose stem ends at the same
        // point.
        builder.Box(new(0, 0.9f, 0.52f), new(0.4f, 0.03f, 0.03f), 0.005f);
        builder.Box(new(0.8f, 0.11f, 0.1f), new(0.22f, 0.22f, 0.5f), 0.02f);
        // The lit gauge runs right through the vessel: it is 0.55 deep against a diameter of 0.52,
        // so a sliver shows at the front and the back.
        builder.Surface = Walls.Light(Colour.Hex(0x5BE37A), 3);
        builder.Box(new(0.48f, 1, 1), new(0.06f, 0.3f, 0.55f), 0.01f);
    }

    private static void BuildTerminal(ModelBuilder builder)
    {
        BuildBench(builder, 1.02f, 0.7f);
        builder.Surface = dark;
        builder.Box(new(0, 1.06f, 0.44f), new(0.5f, 0.03f, 0.17f), 0.008f);
        builder.Box(new(0.4f, 0.42f, 0.78f), new(0.45f, 0.84f, 0.55f), 0.02f);
        // The outer screens come 0.1 nearer to the NPC and turn inwards by 24 degrees.
        for (var side = -1; side <= 1; side++)
        {
            builder.At(
                new(side * 0.47f, 1.27f, 0.9f - Math.Abs(side) * 0.1f),
                side * 24,
                () =>
                {
                    builder.Surface = dark;
                    builder.Box(Vector3.Zero, new(0.46f, 0.36f, 0.08f), 0.015f);
                    builder.Box(new(0, -0.18f, 0.02f), new(0.08f, 0.14f, 0.05f), 0.01f);
                    builder.Surface = Walls.Light(screen, 2);
                    // The picture is on the -z side because the NPC looks along +z and sees that
                    // face.
                    builder.Box(new(0, 0, -0.04f), new(0.4f, 0.29f, 0.01f), 0);
                    builder.Box(new(0, 0.1f, 0.04f), new(0.2f, 0.02f, 0.01f), 0);
                }
            );
        }
        builder.Surface = dark;
        builder.Rope(new(0.4f, 0.8f, 1.05f), new(0.9f, 0.03f, 1.9f), 0.15f, 0.02f);
    }

    private static void BuildRadio(ModelBuilder builder)
    {
        BuildBench(builder, 0.72f, 0.8f);
        builder.Surface = olive;
        // The set's underside, 0.97 - 0.22, is 0.75: the bench's height of 0.72 plus half of its
        // top's thickness.
        builder.Box(new(0, 0.97f, 0.8f), new(0.8f, 0.44f, 0.42f), 0.03f);
        builder.Box(new(-0.3f, 0.2f, 0.8f), new(0.5f, 0.4f, 0.4f), 0.03f);
        builder.Surface = steel;
        builder.Pipe([new(0.3f, 1.15f, 0.9f), new(0.36f, 2.6f, 0.95f)], 0.014f, 5);
        // The aerial's crossbars narrow as they rise: 0.6, 0.45 and 0.3 wide.
        for (var i = 0; i < 3; i++)
            builder.Box(new(0.35f, 2.1f + i * 0.2f, 0.94f), new(0.6f - i * 0.15f, 0.02f, 0.02f), 0);
        builder.Surface = Walls.Light(Colour.Hex(0xFFB030), 3);
        builder.Box(new(-0.1f, 1.05f, 0.8f), new(0.4f, 0.1f, 0.44f), 0.005f);
    }

    /// <summary>
    /// The height is that of the top's centre, so things on the bench stand 0.03 higher: at 1.05
    /// for a height of 1.02.
    /// </summary>
    private static void BuildBench(ModelBuilder builder, float height, float distance)
    {
        builder.Surface = steel;
        builder.Box(new(0, height, distance), new(1.4f, 0.06f, 0.72f), 0.015f);
        // The low bit of the corner picks left or right and the high bit near or far: corner 2 is
        // at x = -0.64 and 0.3 beyond the bench's centre.
        for (var corner = 0; corner < 4; corner++)
            builder.Box(new((corner & 1) * 1.28f - 0.64f, height / 2, distance + (corner >> 1) * 0.6f - 0.3f), new(0.06f, height, 0.06f), 0.01f);
    }
}
