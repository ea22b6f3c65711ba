using System.Diagnostics;
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Builds rooms by the hundred, and lists the places that a fighter gets into but not out of.</summary>
public static class PocketBench
{
    private const int Threads = 3;
    private const float LoadSeconds = 30;

    /// <summary>Prints a line for each pocket: of every mission and place, or of one floor's missions.</summary>
    internal static void Run(Options options)
    {
        var (layouts, floor) = (options.Number("tries", 3), options.Number("floor", 0));
        var rooms = floor > 0 ? RoomsOf(floor).Concat(RoomsOf(floor + TowerProgress.HardFloors)) : AllRooms();
        var places = new List<(string Name, Func<List<Pocket>> Find)>();
        foreach (var room in rooms)
            for (var seed = 1; seed <= layouts; seed++)
            {
                var layout = seed;
                places.Add(($"{room} {seed}", () => FindIn(room, layout)));
            }
        if (floor == 0)
            places.AddRange([("basement", static () => FindAt(MapManager.Basement)), ("street", static () => FindAt(MapManager.Street))]);
        var (watch, found) = (Stopwatch.StartNew(), 0);
        Parallel.ForEach(
            places,
            new() { MaxDegreeOfParallelism = Threads },
            place =>
            {
                foreach (var pocket in place.Find())
                {
                    Interlocked.Increment(ref found);
                    Console.WriteLine(
                        FormattableString.Invariant(
                            $"{place.Name}: {pocket.Position:0.00}, through {pocket.Gap:0.00} m at {pocket.WayIn:0.00}"
                        )
                    );
                }
            }
        );
        Console.WriteLine($"{found} pockets in {places.Count} places, {watch.Elapsed.TotalSeconds:0} s");
    }

    /// <summary>The pockets of a generated room.</summary>
    public static List<Pocket> FindIn(int room, int seed)
    {
        using var host = new HeadlessHost(() => World.Current.Add(RoomFactory.Make(RoomRequest.For(room, seed))));
        host.Run(0.05f);
        return Find(MissionRoom.instance!);
    }

    /// <summary>The pockets of a place as the player enters it.</summary>
    public static List<Pocket> FindAt(int place)
    {
        using var host = new HeadlessHost(() =>
            GameLauncher.Start(place, ProgressedProfile.ReadyFor(MissionIds.MakeMissionId(1, TowerProgress.Floors, 1)))
        );
        host.RunUntil(static () => !MapManager.onLoading && BattleManager.instance?.player != null, LoadSeconds);
        return Find(MissionRoom.instance!);
    }

    private static List<Pocket> Find(MissionRoom room)
    {
        var chambers = room.Plan.Chambers;
        var (low, high) = (
            new Vector3(chambers.Min(static chamber => chamber.X) - 1, 0, chambers.Min(static chamber => chamber.Z) - 1),
            new Vector3(
                chambers.Max(static chamber => chamber.X + chamber.Width) + 1,
                0,
                chambers.Max(static chamber => chamber.Z + chamber.Depth) + 1
            )
        );
        return PocketFinder.Find(room.playerStartPoint.Position, low * RoomPlan.Tile, high * RoomPlan.Tile, Layers.Obstacles);
    }

    private static IEnumerable<int> RoomsOf(int floor) =>
        Enumerable.Range(1, TowerProgress.MissionsPerFloor).Select(session => StaticFloorPlanData.RoomOf(floor, session));

    private static IEnumerable<int> AllRooms() =>
        StaticMapMissionData
            .mapMission.Values.Select(static mission => mission.roomId)
            .Concat(
                Place.All.Where(static place => place is { Make: null, RoomId: not MapManager.Hub }).Select(static place => place.RoomId)
            )
            .Distinct();
}
