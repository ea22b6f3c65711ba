using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Backs and strafes round the edges of walls while the mouse turns, and prints for how long they hid the player.</summary>
internal static class EdgeBench
{
    private const int Threads = 3,
        Edges = 5,
        TicksToRoll = 40,
        TicksPerFrame = 3;
    private const float Before = 2.5f,
        Beside = 0.9f,
        SettleSeconds = 0.8f,
        StrokeSeconds = 0.6f,
        RunSeconds = 2,
        MostSeconds = 30;

    /// <summary>Which way the keys lead him, seen from where he looks, in degrees.</summary>
    private static readonly (Key Key, float Angle, bool Rolls)[] ways =
    [
        (Key.S, 180, false),
        (Key.A, -90, false),
        (Key.D, 90, false),
        (Key.S, 180, true),
        (Key.D, 90, true),
    ];

    /// <summary>How far the mouse goes in each second, in pixels, of which 10 are about a degree, and for which part of the second it moves.</summary>
    private static readonly (int Pixels, float Part)[] turns =
    [
        (0, 1),
        (-400, 1),
        (400, 1),
        (-900, 1),
        (900, 1),
        (-600, 0.3f),
        (600, 0.3f),
        (-1800, 0.5f),
        (1800, 0.5f),
    ];

    /// <summary>Prints a line for each floor, and one for all.</summary>
    public static void Run(Options options)
    {
        var (first, last) = (options.Number("floor", 1), options.Number("floor", TowerProgress.Floors));
        var records = new EdgeRecord[last - first + 1];
        Console.WriteLine($"{"place", -16}{EdgeRecord.Header}");
        Parallel.For(
            0,
            records.Length,
            new() { MaxDegreeOfParallelism = Threads },
            i =>
            {
                using var host = CameraBench.StartMission(MissionIds.MakeMissionId(1, first + i, 2));
                records[i] = RunRoundEdges(host, options.Has("floor"));
                Console.WriteLine($"{$"mission {first + i}-2", -16}{records[i]}");
            }
        );
        Console.WriteLine($"{"all", -16}{EdgeRecord.Sum(records)}");
    }

    private static EdgeRecord RunRoundEdges(HeadlessHost host, bool isDetailed)
    {
        var (record, player, view) = (new EdgeRecord(), BattleManager.instance!.player!, v3rdPersonCamera.instance!);
        CameraBench.RemoveDoorsAndTraps();
        var edges = FindEdges(MissionRoom.instance!.Plan).ToArray();
        for (var i = 0; i < Edges; i++)
            foreach (var (key, angle, rolls) in ways)
            foreach (var (pixels, part) in turns)
            {
                var (edge, along, away) = edges[i * edges.Length / Edges];
                CameraBench.HideEnemies();
                player.Owner.Position = host.World.WalkMap.Nearest(edge - along * Before + away * Beside);
                // He curves round the edge, or away from it.
                player.Owner.Heading = Angles.Of(along) - angle - pixels / 10f * 0.3f;
                view.Follow(player.Owner);
                view.LockCamera(false);
                host.Run(SettleSeconds);
                // A cut-scene may begin where he stands.
                host.RunUntil(() => view.IsActiveCamera, MostSeconds);
                record.Pause();
                host.World.Input.Press(key);
                var hidden = 0;
                for (var tick = 0; tick < RunSeconds / Clock.Delta && view.IsActiveCamera; tick++)
                {
                    // In slow frames the mouse's way arrives in lumps.
                    if (tick % TicksPerFrame == 0 && tick * Clock.Delta % StrokeSeconds < part * StrokeSeconds)
                        host.World.Input.SlidePointer(new(pixels / part * TicksPerFrame * Clock.Delta, 0));
                    host.World.Tick();
                    if (rolls && tick == TicksToRoll)
                        host.World.Input.Press(Key.Space);
                    record.Watch(view, player.Owner);
                    hidden += record.IsHidden ? 1 : 0;
                }
                host.World.Input.Release(key);
                host.World.Input.Release(Key.Space);
                if (isDetailed && hidden > 3)
                    Console.WriteLine(
                        $"  {hidden} ticks at edge {i} at {edge} towards {along}, {key}{(rolls ? " and a roll" : "")}, {pixels} pixels in {part} s"
                    );
            }
        return record;
    }

    /// <summary>The edges that stand out into the room, each with the direction along one of its walls, and out of that wall.</summary>
    private static IEnumerable<(Vector3 Edge, Vector3 Along, Vector3 Away)> FindEdges(RoomPlan plan)
    {
        for (var x = 1; x < RoomPlan.Side; x++)
        for (var z = 1; z < RoomPlan.Side; z++)
        for (var side = 0; side < 4; side++)
        {
            var (rockX, rockZ) = (side % 2, side / 2);
            bool IsRock(int i, int j) => plan.At(x - 1 + i, z - 1 + j) == null;
            if (!IsRock(rockX, rockZ) || IsRock(1 - rockX, rockZ) || IsRock(rockX, 1 - rockZ) || IsRock(1 - rockX, 1 - rockZ))
                continue;
            var edge = new Vector3(x, 0, z) * RoomPlan.Tile;
            var (acrossX, acrossZ) = (new Vector3(1 - 2 * rockX, 0, 0), new Vector3(0, 0, 1 - 2 * rockZ));
            yield return (x + z) % 2 == 0 ? (edge, acrossX, acrossZ) : (edge, acrossZ, acrossX);
        }
    }
}
