using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// Makes rooms. There are no scene files: a room follows from its number, the mission that is played there, and a seed.
/// The root carries <see cref="MapGroupRef"/> and <see cref="MissionRoom"/>; "Enemy_Group" and "Map_Group" hang below it.
/// </summary>
public static class RoomFactory
{
    private const float Width = 18, Depth = 30, Height = 5;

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
        var spawns = Enumerable.Range(0, 8).Select(static i => Point("SpawningPoint", new(i % 2 * 8 - 4, 0, i / 2 * 5 - 4), 180, new BattleEnemySpawningPoint())).ToArray();
        var (start, exit, boss) = (Point("StartPoint", new(0, 0, 2 - Depth / 2), 0), Point("ExitPoint", new(0, 0, Depth / 2 - 2), 0), Point("BossSpawnPoint", new(0, 0, Depth / 2 - 4), 180));
        return new($"{order.RoomId}")
        {
            Components =
            [
                new MapGroupRef(),
                new MissionRoom
                {
                    Order = order, playerStartPoint = start, exitPoint = exit, bossSpawnPoint = boss, guardedPoint = Point("GuardedPoint", Vector3.Zero, 0), pathNodes = [start, exit],
                    spawningPoints = [.. spawns.Select(static point => point.Get<BattleEnemySpawningPoint>()!)], targetSpawningPoint = spawns[^1].Get<BattleEnemySpawningPoint>(),
                },
                new Sky(),
            ],
            Children =
            [
                new("Enemy_Group"),
                new("Map_Group")
                {
                    Children =
                    [
                        new("Model")
                        {
                            Children =
                            [
                                Block(new(0, -0.5f, 0), new(Width, 1, Depth)),
                                Block(new(0, Height / 2, Depth / 2 + 0.5f), new(Width, Height, 1)), Block(new(0, Height / 2, -Depth / 2 - 0.5f), new(Width, Height, 1)),
                                Block(new(Width / 2 + 0.5f, Height / 2, 0), new(1, Height, Depth)), Block(new(-Width / 2 - 0.5f, Height / 2, 0), new(1, Height, Depth)),
                            ],
                        },
                    ],
                },
                start, exit, boss, .. spawns,
            ],
        };
    }

    private static SceneObject Point(string name, Vector3 at, float heading, params Behaviour[] components) =>
        new(name) { LocalPosition = at, LocalRotation = Angles.Turn(heading), Components = components };

    private static SceneObject Block(Vector3 at, Vector3 size)
    {
        var forge = new Forge { Surface = new(Colour.Hex(0x6B7280), 0.6f) };
        forge.Box(at, size);
        return new("Block") { Components = [new BoxCollider { Centre = at, Size = size }, new MeshRenderer { Mesh = forge.Build(), IsStatic = true }] };
    }

    private static int? Number(string name) => int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && id is >= 200000 and < 1000000 ? id : null;
}
