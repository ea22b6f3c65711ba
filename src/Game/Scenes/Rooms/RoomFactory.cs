using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// Makes rooms. There are no scene files: a room follows from its number, the mission that is played there, and a seed.
/// The root carries <see cref="MapGroupRef"/> and <see cref="MissionRoom"/>; "Enemy_Group" and "Map_Group" hang below it.
/// </summary>
public static partial class RoomFactory
{
    private const float WallThickness = 1;
    private const int EnemiesOnFirstFloor = 4;

    private static readonly Lazy<bool> installed = new(static () =>
    {
        Resources.Provide<Template>("Scenes/", static name => Number(name) is { } id ? () => Make(RoomOrder.For(id, Chance.Shared.Range(0, int.MaxValue))) : null, static name => Number(name) is not null);
        return true;
    });

    /// <summary>Makes all rooms known as scenes under their numbers. Call it once; further calls change nothing.</summary>
    public static void Install() => _ = installed.Value;

    /// <summary>A new room, not yet in the world.</summary>
    public static SceneObject Make(RoomOrder order)
    {
        var (programme, chance) = (Programme.Of(order), new Chance(order.Seed));
        var draft = Furnisher.Furnish(Architect.Draw(programme, chance), programme, order, chance);
        var spawns = Some(draft.Enemies, EnemiesOnFirstFloor + order.Floor - 1).Select(static spot => Point("SpawningPoint", spot, new BattleEnemySpawningPoint())).ToArray();
        var (start, exit, boss) = (Point("StartPoint", draft.Start), Point("ExitPoint", draft.Exit), Point("BossSpawnPoint", draft.Boss));
        var guarded = draft.Guarded is { } guardedSpot ? Point("GuardedPoint", guardedSpot) : null;
        var targets = draft.Targets.Select(static spot => Point("DestroyPoint", spot)).ToArray();
        var way = draft.Way.Skip(1).Select((corner, i) => Point("PathNode", new(corner, Angles.Of(corner - draft.Way[i])))).ToArray();
        return new($"{order.RoomId}")
        {
            Components =
            [
                new MapGroupRef(),
                new MissionRoom
                {
                    Order = order, Plan = draft.Plan, playerStartPoint = start, exitPoint = exit, pathNodes = way, bossSpawnPoint = boss, guardedPoint = guarded, destroyPoints = targets,
                    spawningPoints = [.. spawns.Select(static point => point.Get<BattleEnemySpawningPoint>()!)], targetSpawningPoint = spawns.LastOrDefault()?.Get<BattleEnemySpawningPoint>(),
                },
                new Sky { Mood = order.IsDark ? Dark(draft.Theme.Mood) : draft.Theme.Mood },
            ],
            Children = [new("Enemy_Group"), new("Map_Group") { Children = [Model(draft)] }, start, exit, boss, .. guarded == null ? [] : new[] { guarded }, .. targets, .. way, .. spawns, .. order.IsHome ? [] : Finds(draft).Concat(Doors(draft))],
        };
    }

    /// <summary>So many of the places, spread over the whole way.</summary>
    private static IEnumerable<Spot> Some(IReadOnlyList<Spot> places, int count) =>
        count >= places.Count ? places : Enumerable.Range(1, count).Select(i => places[(i * places.Count - 1) / count]);

    /// <summary>The same air with the lights out: fighters stand out by their edges.</summary>
    private static Mood Dark(Mood mood) => mood with
    {
        Key = mood.Key.Mix(Colour.Hex(0x5A6CFF), 0.5f),
        KeyStrength = mood.KeyStrength * 0.6f,
        FillStrength = mood.FillStrength * 0.45f,
        Fog = mood.Fog * 0.45f,
        FogDensity = mood.FogDensity * 1.25f,
        Rim = mood.Rim.Mix(Colour.Hex(0x9AA8FF), 0.5f) * 1.2f,
    };

    private static IEnumerable<SceneObject> Finds(RoomDraft draft)
    {
        foreach (var spot in draft.Chests)
            yield return Put(TreasureBoxHandler.Copper(), spot);
        foreach (var spot in draft.Crates)
            yield return Put(BreakableItemController.Make(), spot);
        if (draft.PaidChest is not { } place)
            yield break;
        var chest = Put(TreasureBoxHandler.Red(), place);
        chest.IsActive = false;
        yield return new("TreasureBox_Payable") { Components = [new TreasureBox_Payable { treasureBox = chest }], Children = [chest] };
    }

    private static SceneObject Put(SceneObject thing, Spot spot)
    {
        (thing.LocalPosition, thing.LocalRotation) = (spot.At, Angles.Turn(spot.Heading));
        return thing;
    }

    private static SceneObject Model(RoomDraft draft)
    {
        var model = new SceneObject("Model");
        var ceiling = model.Add(new SceneObject("Ceiling"));
        var middle = RoomPlan.Side * RoomPlan.Tile / 2;
        model.Add(new SceneObject("Floor") { Components = [new BoxCollider { Centre = new(middle, -0.5f, middle), Size = new(middle * 2, 1, middle * 2) }] });
        foreach (var run in draft.Plan.Walls())
            model.Add(new SceneObject("Wall")
            {
                LocalPosition = (run.From + run.To) / 2 - run.Inward * (WallThickness / 2) + new Vector3(0, run.Chamber.Height / 2, 0),
                LocalRotation = Angles.Turn(run.Heading),
                Components = [new BoxCollider { Size = new(run.Length, run.Chamber.Height, WallThickness) }],
            });
        foreach (var chamber in draft.Theme.HasCeiling ? draft.Plan.Chambers : [])
            ceiling.Add(new SceneObject("Ceiling") { LocalPosition = chamber.Middle + Vector3.UnitY * (chamber.Height + 0.5f), Components = [new BoxCollider { Size = new(chamber.Size.X, 1, chamber.Size.Y) }] });
        var shell = new Shell(draft.Plan, draft.Theme);
        foreach (var thing in draft.Things)
        {
            if (thing.Fixture.IsSolid)
                shell.Shade(thing.At + new Vector3(0, thing.Fixture.Size.Y / 2, 0), thing.Fixture.Size * 0.9f, thing.Heading);
            model.Add(Thing(thing, draft.Theme));
        }
        foreach (var piece in shell.Build())
            (piece.Kind == PieceKind.Ceiling ? ceiling : model).Add(new SceneObject(piece.Kind.ToString())
            {
                LocalPosition = piece.At,
                LocalRotation = Angles.Turn(piece.Heading),
                Components = [new MeshRenderer { Mesh = piece.Mesh, IsStatic = true, Weathering = piece.Wear, CastsShadow = false }],
            });
        return model;
    }

    private static SceneObject Thing(Placed thing, Theme theme)
    {
        var made = new SceneObject(thing.Fixture.Name) { LocalPosition = thing.At, LocalRotation = Angles.Turn(thing.Heading) };
        if (thing.Fixture.Model.Plain is { } plain)
            made.Attach(new MeshRenderer { Mesh = plain, IsStatic = true, Weathering = theme.Wear });
        if (thing.Fixture.Model.Jointed is { } jointed)
            made.Add(new SceneObject { Components = [new MeshRenderer { Mesh = jointed, IsStatic = true, Weathering = theme.WallWear }] });
        if (thing.Fixture.IsSolid)
            made.Attach(new BoxCollider { Centre = new(0, thing.Fixture.Size.Y / 2, 0), Size = thing.Fixture.Size });
        foreach (var shine in thing.Fixture.Shines)
            made.Add(new SceneObject("Lamp") { LocalPosition = shine.At, Components = [new Lamp { Colour = shine.Colour, Strength = shine.Strength, Reach = shine.Reach, Flicker = shine.Flicker }] });
        return made;
    }

    private static SceneObject Point(string name, Spot spot, params Behaviour[] components) =>
        new(name) { LocalPosition = spot.At, LocalRotation = Angles.Turn(spot.Heading), Components = components };

    private static int? Number(string name) => int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && id is >= 200000 and < 1000000 ? id : null;
}
