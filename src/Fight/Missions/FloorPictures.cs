using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The picture of each floor: a hall in its theme, furnished with its props.</summary>
public static class FloorPictures
{
    private const int Corner = 33,
        Width = 8,
        Depth = 8;

    /// <summary>Where each kind of prop stands, from the hall's centre. A wall prop's place is the foot of its wall.</summary>
    private static readonly (PropPlacement Kind, float X, float Z, float Heading)[] places =
    [
        (PropPlacement.Wall, -5.6f, 8, 180),
        (PropPlacement.Wall, 5.6f, 8, 180),
        (PropPlacement.Wall, -8, 4.4f, 90),
        (PropPlacement.Wall, 8, 4.4f, 270),
        (PropPlacement.Wall, -8, 0.4f, 90),
        (PropPlacement.Wall, 8, 0.4f, 270),
        (PropPlacement.Centre, 3.9f, 2.6f, 0),
        (PropPlacement.Free, -3.4f, 3.4f, 25),
        (PropPlacement.Free, -4.2f, -0.8f, -30),
        (PropPlacement.Free, 2.6f, -1.9f, 40),
        (PropPlacement.Floor, -0.6f, 1.5f, 10),
        (PropPlacement.Floor, -1.4f, -2.2f, 70),
        (PropPlacement.Floor, 1, 4.6f, 130),
    ];

    private static readonly WorldLocal<Dictionary<(Theme, bool), Picture>> pictures = new(static () => []);

    private static readonly WorldLocal<Dictionary<int, Picture>> small = new(static () => []);

    /// <summary>The picture of a floor id; in hard mode the lights are out.</summary>
    public static Picture Of(int floorId) => Of(Themes.Of(floorId % TowerProgress.HardFloors), TowerProgress.IsHard(floorId));

    /// <summary>The picture of any theme.</summary>
    public static Picture Of(Theme theme, bool isDark = false) =>
        pictures.Value.GetValueOrDefault((theme, isDark)) ?? (pictures.Value[(theme, isDark)] = Make(theme, isDark));

    /// <summary>A theme's props at the usual places of a chamber, which are scaled to its size.</summary>
    public static IEnumerable<PlacedProp> Furnish(Chamber chamber, Theme theme, int variant = 0)
    {
        var scale = chamber.Size / (new Vector2(Width, Depth) * RoomPlan.Tile);
        foreach (var (index, (kind, x, z, heading)) in places.Index())
        {
            var fitting = theme.Props.Where(prop => prop.Placement == kind && prop.Size.X < 5 * scale.X).ToArray();
            if (fitting.Length == 0)
                continue;
            var prop = fitting[(index + variant) % fitting.Length];
            var fromWall = kind == PropPlacement.Wall ? Angles.Direction(heading) * (prop.Size.Z / 2 + 0.3f) : default;
            yield return new(prop, chamber.Centre + new Vector3(x * scale.X, 0, z * scale.Y) + fromWall, heading);
        }
    }

    /// <summary>A small picture of a floor's hall, for what is shown out of focus.</summary>
    public static Picture Small(int floorId) =>
        small.Value.GetValueOrDefault(floorId) ?? (small.Value[floorId] = Make(Themes.Of(floorId), isDark: false, 160, 90));

    private static Picture Make(Theme theme, bool isDark)
    {
        // A slow machine would stop for a moment to draw a large one.
        var (width, height) = World.Current.Stage.Level == 0 ? (800, 450) : (1280, 720);
        return Make(theme, isDark, width, height);
    }

    private static Picture Make(Theme theme, bool isDark, int width, int height)
    {
        var plan = new RoomPlan();
        var hall = plan.AddChamber(ChamberRole.Hall, Corner, Corner, Width, Depth, 5.5f, isOnMainPath: false);
        var mood = isDark ? RoomFactory.Dark(theme.Mood) : theme.Mood;
        return new(
            width,
            height,
            new Portrait(() => RoomFactory.Scenery(plan, theme, [.. HallProp.Furnish(plan, hall, theme, []), .. Furnish(hall, theme)]))
            {
                Eye = new(hall.Centre + new Vector3(-1, 1.5f, -6.8f), Angles.Rotation(2, 5, 0), 46),
                Mood = mood with { FogDensity = mood.FogDensity * 0.6f, AmbientParticles = null },
            }
        );
    }
}
