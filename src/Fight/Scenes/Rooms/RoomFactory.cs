using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// Makes rooms. There are no scene files: a room follows from its number, the mission that is played there, and a seed.
/// The root carries <see cref="MapGroupRef"/> and <see cref="MissionRoom"/>; "Enemy_Group" and "Map_Group" hang below it.
/// </summary>
public static partial class RoomFactory
{
    private const int EnemiesOnFirstFloor = 4;

    private static readonly Lazy<bool> installed = new(static () =>
    {
        Resources.Provide<ScenePreparation>(
            "Scenes/",
            static name => Number(name) is { } id ? () => Prepare(RoomRequest.For(id, 0)) : null
        );
        Resources.Provide<Template>(
            "Scenes/",
            static name => Number(name) is { } id ? () => Make(RoomRequest.For(id, SeededRandom.Shared.Range(0, int.MaxValue))) : null,
            static name => Number(name) is not null
        );
        return true;
    });

    /// <summary>Registers all rooms as scenes under their numbers. Further calls do nothing.</summary>
    public static void Install() => _ = installed.Value;

    /// <summary>A new room, not yet in the world.</summary>
    public static SceneObject Make(RoomRequest request)
    {
        if (Place.Of(request.RoomId)?.Make is { } make)
            return make(request);
        var layout = Layout(request);
        var spawns = PickEvenly(
                layout.Enemies,
                Math.Max(request.KillsAsked, EnemiesOnFirstFloor + (request.Bosses == null ? request.Floor - 1 : 0))
            )
            .Select((spot, index) => Point("SpawningPoint", spot, SpawningPoint(request, index)))
            .ToArray();
        var (start, exit, boss) = (
            Point("StartPoint", layout.Start),
            Point("ExitPoint", layout.Exit),
            Point("BossSpawnPoint", layout.Boss)
        );
        var guarded = layout.Guarded is { } guardedSpot ? Point("GuardedPoint", guardedSpot) : null;
        var targets = layout.Targets.Select(static spot => Point("DestroyPoint", spot)).ToArray();
        var way = layout.Path.Skip(1).Select((corner, i) => Point("PathNode", new(corner, Angles.Of(corner - layout.Path[i])))).ToArray();
        return new($"{request.RoomId}")
        {
            Components =
            [
                new MapGroupRef(),
                new MissionRoom
                {
                    Request = request,
                    Plan = layout.Plan,
                    playerStartPoint = start,
                    exitPoint = exit,
                    pathNodes = way,
                    bossSpawnPoint = boss,
                    guardedPoint = guarded,
                    destroyPoints = targets,
                    spawningPoints = [.. spawns.Select(static point => point.Get<BattleEnemySpawningPoint>()!)],
                    targetSpawningPoint = spawns.LastOrDefault()?.Get<BattleEnemySpawningPoint>(),
                },
                new RoomSound(layout.Theme, [.. Lamps(layout.Props)]),
                // The materials of a dark room are darker too, so the exposure is for the fighters.
                new Sky { Mood = request.IsDark ? Dark(layout.Theme.Mood) with { Exposure = 1.4f } : layout.Theme.Mood },
            ],
            Children =
            [
                new("Enemy_Group"),
                new("Map_Group")
                {
                    Components = request.IsDark ? [new RefreshMapMaterial()] : [],
                    Children = [Model(layout.Plan, layout.Theme, layout.Props)],
                },
                start,
                exit,
                boss,
                BattleProtectionHandler.Make(start),
                .. guarded == null ? [] : new[] { guarded },
                .. targets,
                .. way,
                .. spawns,
                .. layout.Areas.Select(area => Area(area, layout.Plan, request, spawns)),
                .. request.Floor > 0 ? new[] { FloorSign(request.Floor, layout) } : [],
                .. request.Bosses is { } bosses ? new[] { BossArea(bosses, layout) } : [],
                .. Containers(layout).Concat(Doors(layout)).Concat(Traps(layout, request)),
            ],
        };
    }

    /// <summary>A mission's room laid out by hand: all but its <see cref="MissionRoom"/>.</summary>
    /// <param name="start">Where the player starts.</param>
    public static SceneObject Make(RoomRequest request, RoomPlan plan, Theme theme, IReadOnlyList<PlacedProp> props, SceneObject start)
    {
        var room = Make($"{request.RoomId}", plan, theme, props);
        room.Add(start);
        room.Add(new SceneObject("Enemy_Group"));
        room.Add(BattleProtectionHandler.Make(start));
        room.Attach(new MapGroupRef());
        room.Attach(new Sky { Mood = theme.Mood });
        return room;
    }

    /// <summary>A room laid out by hand: its meshes, sounds and colliders, without a mission or a sky.</summary>
    public static SceneObject Make(string name, RoomPlan plan, Theme theme, IReadOnlyList<PlacedProp> props) =>
        new(name) { Components = [new RoomSound(theme, [.. Lamps(props)])], Children = [Model(plan, theme, props)] };

    /// <summary>The n-th spawn point of a room, with its enemy from the floor's roster.</summary>
    private static BattleEnemySpawningPoint SpawningPoint(RoomRequest request, int index)
    {
        var point = new BattleEnemySpawningPoint();
        var hasMiniBoss = request.Kind is QuestType.Kill or QuestType.Collect;
        if (FloorRoster.Of(request.Floor)?.EnemyInRoom(request.Floor, index, hasMiniBoss) is { } enemyId and not FloorRoster.Raider)
            point.SetSpecialEnemy(enemyId);
        return point;
    }

    /// <summary>The number of the floor, painted where the player doesn't hide it.</summary>
    private static SceneObject FloorSign(int floor, RoomLayout layout)
    {
        const float Aside = 28,
            Ahead = 3.8f;
        var (start, side) = (layout.Start, layout.Opening.Turn < 0 ? 1 : -1);
        var sign = Point(
            "FloorSign",
            start with
            {
                Position = start.Position + Angles.Direction(start.Heading + side * Aside) * Ahead,
            },
            new MeshRenderer { Mesh = FloorSigns.Of(floor).Plain, CastsShadow = false }
        );
        return sign;
    }

    /// <summary>Picks some of the spots, spread evenly along the main path.</summary>
    private static IEnumerable<Spot> PickEvenly(List<Spot> spots, int count) =>
        count >= spots.Count ? spots : Enumerable.Range(1, count).Select(i => spots[(i * spots.Count - 1) / count]);

    private static RoomLayout Layout(RoomRequest request)
    {
        // A floor of the tower keeps its walls, so that players find their way again; what stands in it changes.
        var (recipe, id) = (RoomRecipe.Of(request), request.RoomId * 7919);
        var plan = FloorPlanGenerator.TryGenerate(recipe, new SeededRandom(request.Floor > 0 ? id : id + request.Seed));
        var layout = RoomPopulator.Populate(plan, recipe, request, new SeededRandom(id + request.Seed));
        ClearStarts(layout);
        return layout;
    }

    /// <summary>Removes bodies and bones from where somebody begins to stand.</summary>
    private static void ClearStarts(RoomLayout layout)
    {
        const float Flat = 0.15f,
            Step = 0.35f;
        Vector3[] starts =
        [
            layout.Start.Position,
            layout.Boss.Position,
            .. layout.Guarded is { } guarded ? [guarded.Position] : Array.Empty<Vector3>(),
            .. layout.BossDoorway is { } doorway ? [PlayerStartIn(doorway)] : Array.Empty<Vector3>(),
        ];
        layout.Props.RemoveAll(prop =>
            prop.Prop is { Placement: PropPlacement.Floor, Size.Y: > Flat } && Array.Exists(starts, at => IsOn(prop, at))
        );

        static bool IsOn(PlacedProp prop, Vector3 at)
        {
            var away = Vector3.Transform(at - prop.Position, Angles.Rotation(-prop.Heading));
            return MathF.Abs(away.X) < prop.Prop.Size.X / 2 + Step && MathF.Abs(away.Z) < prop.Prop.Size.Z / 2 + Step;
        }
    }

    /// <summary>The mood with the lights out; rim light keeps fighters visible.</summary>
    internal static Mood Dark(Mood mood) =>
        mood with
        {
            Key = mood.Key.Mix(Colour.Hex(0x5A6CFF), 0.5f),
            KeyStrength = mood.KeyStrength * 0.85f,
            FillStrength = mood.FillStrength * 0.75f,
            Fog = mood.Fog * 0.6f,
            FogDensity = mood.FogDensity * 1.25f,
            Rim = mood.Rim.Mix(Colour.Hex(0x9AA8FF), 0.5f) * 1.2f,
        };

    private static IEnumerable<(Vector3 At, bool IsFlame)> Lamps(IEnumerable<PlacedProp> props) =>
        props.SelectMany(static prop =>
            prop.Prop.Lights.Select(light =>
                (prop.Position + Vector3.Transform(light.Position, Angles.Rotation(prop.Heading)), light.Flicker is > 0 and < 0.3f)
            )
        );

    private static IEnumerable<SceneObject> Containers(RoomLayout layout)
    {
        foreach (var spot in layout.Chests)
            yield return Put(TreasureBoxHandler.Copper(), spot);
        foreach (var spot in layout.Crates)
            yield return Put(BreakableItemController.Make(), spot);
        if (layout.PaidChest is not { } place)
            yield break;
        var chest = Put(TreasureBoxHandler.Red(), place);
        chest.IsActive = false;
        yield return new("TreasureBox_Payable") { Components = [new TreasureBox_Payable { treasureBox = chest }], Children = [chest] };
    }

    private static SceneObject Put(SceneObject prop, Spot spot)
    {
        (prop.LocalPosition, prop.LocalRotation) = (spot.Position, Angles.Rotation(spot.Heading));
        return prop;
    }

    private static SceneObject Point(string name, Spot spot, params Behaviour[] components) =>
        new(name)
        {
            LocalPosition = spot.Position,
            LocalRotation = Angles.Rotation(spot.Heading),
            Components = components,
        };

    private static int? Number(string name) =>
        int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && id is >= 200000 and < 1000000 ? id : null;
}
