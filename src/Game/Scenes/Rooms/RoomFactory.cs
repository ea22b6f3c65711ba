using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// Makes rooms. There are no scene files: a room follows from its number, the mission that is played there, and a seed.
/// The root carries <see cref="MapGroupRef"/> and <see cref="MissionRoom"/>; "Enemy_Group" and "Map_Group" hang below it.
/// </summary>
public static partial class RoomFactory
{
    private const int EnemiesOnFirstFloor = 4;

    /// <summary>Whoever comes home finds everything where he left it.</summary>
    private const int HomeSeed = 6;

    private static readonly Lazy<bool> installed = new(static () =>
    {
        Resources.Provide<ScenePreparation>("Scenes/", static name => Number(name) is { } id ? () => Prepare(RoomOrder.For(id, 0)) : null);
        Resources.Provide<Template>("Scenes/", static name => Number(name) is { } id ? () => Make(RoomOrder.For(id, id == StaticFloorPlanData.basementRoomId ? HomeSeed : Chance.Shared.Range(0, int.MaxValue))) : null, static name => Number(name) is not null);
        return true;
    });

    /// <summary>Makes all rooms known as scenes under their numbers. Call it once; further calls change nothing.</summary>
    public static void Install() => _ = installed.Value;

    /// <summary>A new room, not yet in the world.</summary>
    public static SceneObject Make(RoomOrder order)
    {
        var draft = Draft(order);
        var spawns = Some(draft.Enemies, Math.Max(order.KillsAsked, EnemiesOnFirstFloor + order.Floor - 1)).Select(static spot => Point("SpawningPoint", spot, new BattleEnemySpawningPoint())).ToArray();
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
                new RoomSound(draft.Theme, [.. Lamps(draft.Things)]),
                new Sky { Mood = order.IsDark ? Dark(draft.Theme.Mood) : draft.Theme.Mood },
            ],
            Children = [new("Enemy_Group"), new("Map_Group") { Children = [Model(draft.Plan, draft.Theme, draft.Things)] }, start, exit, boss, .. guarded == null ? [] : new[] { guarded }, .. targets, .. way, .. spawns, .. order.IsHome ? [] : Finds(draft).Concat(Doors(draft)).Concat(Dangers(draft, order))],
        };
    }

    /// <summary>A place that was laid out by hand: what one sees, hears and runs into there, without a mission and without a sky.</summary>
    public static SceneObject Make(string name, RoomPlan plan, Theme theme, IReadOnlyList<Placed> things) =>
        new(name) { Components = [new RoomSound(theme, [.. Lamps(things)])], Children = [Model(plan, theme, things)] };

    /// <summary>So many of the places, spread over the whole way.</summary>
    private static IEnumerable<Spot> Some(IReadOnlyList<Spot> places, int count) =>
        count >= places.Count ? places : Enumerable.Range(1, count).Select(i => places[(i * places.Count - 1) / count]);

    private static RoomDraft Draft(RoomOrder order)
    {
        var (programme, chance) = (Programme.Of(order), new Chance(order.Seed + order.RoomId * 7919));
        return Furnisher.Furnish(Architect.Draw(programme, chance), programme, order, chance);
    }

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

    private static IEnumerable<(Vector3 At, bool IsFlame)> Lamps(IEnumerable<Placed> things) =>
        things.SelectMany(static thing => thing.Fixture.Shines.Select(shine => (thing.At + Vector3.Transform(shine.At, Angles.Turn(thing.Heading)), shine.Flicker is > 0 and < 0.3f)));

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

    private static SceneObject Point(string name, Spot spot, params Behaviour[] components) =>
        new(name) { LocalPosition = spot.At, LocalRotation = Angles.Turn(spot.Heading), Components = components };

    private static int? Number(string name) => int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && id is >= 200000 and < 1000000 ? id : null;
}
