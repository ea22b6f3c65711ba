/*
 * Gives each theme's boss room its centrepiece as a cached RoomProp. Of picks a build method, a
 * light colour and a flicker, and Prop joins them with the shared size, a plinth and a light in
 * front. The build methods draw through the helpers here, with y up and z towards the room. The
 * builder's Surface stays set until it is changed, so the order of their steps matters.
 */
using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>The one great object in each floor's boss room. All share a footprint, and face +z.</summary>
public static partial class Landmarks
{
    /// <summary>
    /// Serves both as the size given to the prop and, with its height cut to 0.4, as the plinth, so
    /// a change here alters both.
    /// </summary>
    private static readonly Vector3 size = new(5.6f, 6.6f, 3.2f);
    /// <summary>
    /// Threads that race for a new theme may each run the factory, but only one result is kept and
    /// handed out.
    /// </summary>
    private static readonly ConcurrentDictionary<Theme, RoomProp> props = new();

    private static readonly Colour fire = Colour.Hex(0xFF7A28),
        spark = Colour.Hex(0x70B8FF),
        frost = Colour.Hex(0xA0E0FF),
        alarm = Colour.Hex(0xFF3A24),
        acid = Colour.Hex(0x80FF40),
        violet = Colour.Hex(0xC080FF),
        lamplight = Colour.Hex(0xFFD890);

    private static readonly Surface iron = new(Colour.Hex(0x3A3D45), 0.5f, 0.6f),
        steel = new(Colour.Hex(0x8A9098), 0.4f, 0.6f),
        brass = new(Colour.Hex(0xC09A48), 0.35f, 0.7f),
        copper = new(Colour.Hex(0xB4683A), 0.35f, 0.7f),
        stone = new(Colour.Hex(0x77746C), 0.9f),
        wood = new(Colour.Hex(0x6A4C30), 0.85f),
        bone = new(Colour.Hex(0xD8CCB0), 0.6f),
        red = new(Colour.Hex(0x9A2018), 0.7f),
        yellow = new(Colour.Hex(0xC8A020), 0.55f, 0.2f),
        white = new(Colour.Hex(0xC8CCD0), 0.5f),
        ice = new(Colour.Hex(0x8CC4E4), 0.15f, 0, 0.25f);

    /// <summary>The landmark of a theme's boss room.</summary>
    public static RoomProp Of(Theme theme) =>
        props.GetOrAdd(
            theme,
            static theme =>
                theme switch
                {
                    GatehouseTheme => Prop(AlarmBell, fire, 0.15f),
                    BoilerRoomTheme => Prop(FurnaceFace, fire, 0.2f),
                    FoundryTheme => Prop(Crucible, fire, 0.1f),
                    SwitchHallsTheme => Prop(ArcCoils, spark, 0.4f),
                    BarracksTheme => Prop(Watchtower, lamplight),
                    ColdStorageTheme => Prop(Carcass, frost),
                    BurningWardsTheme => Prop(Pyre, fire, 0.25f),
                    FrozenDocksTheme => Prop(FrozenAnchor, frost),
                    CellBlockTheme => Prop(Gibbets, alarm),
                    SignalDeckTheme => Prop(GreatDish, violet),
                    RefineryTheme => Prop(BurstTank, acid, 0.1f),
                    IceLaboratoryTheme => Prop(IceCore, frost),
                    ArsenalTheme => Prop(SiegeGun, alarm),
                    MachineHallsTheme => Prop(Clockwork, lamplight),
                    LanternRoomTheme => Prop(Orrery, lamplight, isPartOfWall: true),
                    _ => Prop(LanternTree, fire, 0.1f),
                }
        );

    /// <summary>
    /// The plinth is added before build runs, so a landmark starts with the dark stone surface
    /// until it sets its own. The light is at z = 3.6, 2 in front of the plinth's edge at 1.6, so
    /// that it falls on the side facing the room.
    /// </summary>
    private static RoomProp Prop(Action<ModelBuilder> build, Colour light, float flicker = 0, bool isPartOfWall = false) =>
        new(
            "landmark",
            PropPlacement.Centre,
            size,
            builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                // The with expression makes a copy, so the shared stone keeps its own colour.
                builder.Surface = stone with { Albedo = stone.Albedo * 0.5f };
                builder.TaperedBox(Vector3.Zero, size with { Y = 0.4f }, 0.12f);
                build(builder);
            }
        )
        {
            Lights = [new(new(0, 3.6f, 3.6f), light.Mix(Colour.White, 0.45f), 1.9f, 11, flicker)],
            IsPartOfWall = isPartOfWall,
        };

    /// <summary>Builds for the left side (-1) and the right (1).</summary>
    private static void BothSides(Action<float> build)
    {
        // The right side starts with the Surface that the left one ended on, so a build that
        // changes it has to set it before its first shape.
        build(-1);
        build(1);
    }

    /// <summary>Builds with the y axis tipped forward by degrees; at 90 it points into the room.</summary>
    private static void Tipped(ModelBuilder builder, Vector3 at, float degrees, Action build) =>
        builder.At(Matrix4x4.CreateRotationX(float.DegreesToRadians(degrees)) * Matrix4x4.CreateTranslation(at), build);

    /// <summary>Adds a round plate that faces the room.</summary>
    private static void Disc(ModelBuilder builder, Vector3 centre, float radius, float depth) =>
        Tipped(builder, centre, 90, () => builder.Cylinder(Vector3.Zero, radius, depth, 24));

    /// <summary>
    /// Turns a half circle of 11 points about the y axis, from the bottom pole to the top; i = 5
    /// gives height 0 and the full radius. At i = 10 rounding can make the sine slightly negative,
    /// and Abs keeps the radius from following it.
    /// </summary>
    private static void Ball(ModelBuilder builder, Vector3 centre, float radius) =>
        builder.Lathe(
            centre,
            [.. Enumerable.Range(0, 11).Select(i => (-radius * MathF.Cos(i * MathF.PI / 10), radius * MathF.Abs(MathF.Sin(i * MathF.PI / 10))))],
            20
        );

    /// <summary>A direction in the plane that faces the room, in degrees from the right.</summary>
    private static Vector3 Spoke(float degrees) => new(MathF.Cos(float.DegreesToRadians(degrees)), MathF.Sin(float.DegreesToRadians(degrees)), 0);

    /// <summary>Adds two braced posts and a beam across them.</summary>
    private static void Gantry(ModelBuilder builder, Surface surface)
    {
        builder.Surface = surface;
        builder.Box(new(0, 6.2f, 0), new(5.6f, 0.45f, 0.5f), 0.04f);
        BothSides(side =>
        {
            // Runs from y = 0.3 to 6.1, so the post is sunk 0.1 into the plinth and ends inside
            // the crossbeam, which starts at 5.975.
            builder.Box(new(side * 2.45f, 3.2f, 0), new(0.4f, 5.8f, 0.45f), 0.04f);
            builder.Beam(new(side * 2.4f, 5.1f, 0), new(side * 1.5f, 6.1f, 0), 0.2f, 0.2f);
            BothSides(ahead => builder.Beam(new(side * 2.45f, 0.4f, ahead * 1.3f), new(side * 2.45f, 2.4f, 0), 0.2f, 0.2f));
        });
    }

    /// <summary>Adds a cluster of ice spikes, tallest in the middle.</summary>
    private static void IceSpikes(ModelBuilder builder, Vector3 foot, float height, int count)
    {
        builder.Surface = ice;
        for (var i = 0; i < count; i++)
        {
            // The first spike takes the full height and the others a share set by their hash; 0.5
            // would give 0.575 of it.
            var length = height * (i == 0 ? 1 : 0.4f + 0.35f * Noise.Hash(i));
            var lean = i == 0 ? 3 : 14 + 22 * Noise.Hash(i + 20);
            // Steps of 137 degrees spread the spikes round the foot without soon lining up: number
            // 3 is at 411, which is 51. The lean is applied inside the turn, so each tips its own
            // way.
            builder.At(
                foot,
                i * 137,
                () =>
                    Tipped(
                        builder,
                        Vector3.Zero,
                        lean,
                        () => builder.Lathe(Vector3.Zero, [(0, length * 0.1f), (length * 0.75f, length * 0.13f), (length, 0)], 5)
                    )
            );
        }
    }

    /// <summary>The dark zone's landmark: a dead tree, hung with the lanterns of those who didn't return.</summary>
    private static void LanternTree(ModelBuilder builder)
    {
        builder.Surface = wood;
        builder.Lathe(Vector3.Zero, [(0.3f, 1.2f), (0.9f, 0.7f), (3, 0.5f), (5, 0.25f), (6.5f, 0.03f)], 9);
        for (var i = 0; i < 8; i++)
        {
            // Even branches go left and odd ones right, each 0.38 above the last: i = 0 gives -1
            // and 2.4, i = 7 gives 1 and 5.06.
            var (side, y, z) = (i % 2 * 2 - 1, 2.4f + i * 0.38f, (Noise.Hash(i) - 0.4f) * 2);
            var tip = new Vector3(side * (2.6f - i * 0.2f), y + 1, z);
            // Set again on each pass, because the lantern before left its light on the builder.
            builder.Surface = wood;
            builder.Pipe([new(0, y, 0), new(tip.X * 0.5f, y + 0.8f, z * 0.4f), tip], 0.16f - i * 0.01f, 6);
            builder.Pipe([tip, tip + new Vector3(side * 0.3f, 0.5f, 0)], 0.05f, 5);
            builder.Surface = iron;
            builder.Pipe([tip, tip - Vector3.UnitY * 0.8f], 0.025f, 4);
            builder.Lathe(tip - Vector3.UnitY * 0.9f, [(0, 0.24f), (0.18f, 0.03f)], 6);
            builder.Surface = Walls.Light(fire, 4);
            // Reaches from 1.25 to 0.9 below the tip, where it meets the foot of the iron cap.
            builder.Cylinder(tip - Vector3.UnitY * 1.25f, 0.15f, 0.35f, 6);
        }
    }
}
