/*
 * Plays each place six times, each time in a fresh headless host, and prints what the player's
 * camera did meanwhile. Run first lists the places as start functions, then plays them on several
 * threads. Fight, StandAtWalls and HugDoorways fill a CameraRecord, TurnAtWalls and RestInDoorways
 * a RestRecord, and PressAgainstWalls a TightRecord. The start methods run the host until the
 * scene has loaded, because the trials take the battle's player for granted. Trials that move the
 * player themselves let the view settle or pause the record, so that the jump isn't counted as
 * camera movement.
 */
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>
/// Has the bot fight in many rooms and prints how well the player's camera shows it: how much of the picture lies outside the room, whether
/// the player and the enemies are in it, and how restless it is.
/// </summary>
internal static class CameraBench
{
    /// <summary>
    /// Threads caps how many places are played at once; each of them has one host alive at a time.
    /// </summary>
    private const int Threads = 3,
        InvasionLevel = 8,
        DarkZoneLevel = 8;
    /// <summary>
    /// All in game time. FightSeconds is what a fight should yield in watched time, and MostSeconds
    /// is where it stops even if enemies were seldom near. The dark zone run gets MostSeconds too.
    /// </summary>
    private const float LoadSeconds = 60,
        FightSeconds = 60,
        MostSeconds = 240,
        SettleSeconds = 1.2f;

    /// <summary>The missions of a floor that are played; in both of them it's enough to fight.</summary>
    private static readonly int[] missions = [2, 4];

    /// <summary>Prints three lines a place, and three for all.</summary>
    public static void Run(Options options)
    {
        var seed = options.Number("seed", 1);
        List<(string Name, Func<HeadlessHost> Start)> places = [];
        // The option sets both ends of the loop: with floor 5 it runs from 5 to 5, without it from
        // 1 to TowerProgress.Floors.
        for (var floor = options.Number("floor", 1); floor <= options.Number("floor", TowerProgress.Floors); floor++)
            foreach (var session in missions)
            {
                // The start function runs only after the loop, so it needs a variable of its own
                // for each pass. Had it captured floor, which all passes share, every mission
                // would start with the loop's last value.
                var mission = MissionIds.MakeMissionId(1, floor, session);
                places.Add(($"mission {floor}-{session}", () => StartMission(mission, seed)));
            }
        // These three belong to no floor, so they are left out when a single floor is asked for.
        if (!options.Has("floor"))
            places.AddRange([
                ("street", () => StartStreet(seed)),
                ("basement", () => InvasionBench.Start(InvasionLevel, seed)),
                ("dark zone", () => StartDarkZone(seed)),
            ]);
        // Each place has its own slot in every array. The threads therefore write without a lock,
        // and the later tables keep the order of the list whichever place is done first.
        var (fights, tight, doors) = (new CameraRecord[places.Count], new CameraRecord[places.Count], new CameraRecord[places.Count]);
        var (rests, runs, squeezes) = (new RestRecord[places.Count], new RestRecord[places.Count], new TightRecord[places.Count]);
        Console.WriteLine($"{"place", -16}{CameraRecord.Header}");
        // Returns only when all places are done, so the sums below find every slot filled.
        Parallel.For(
            0,
            places.Count,
            new() { MaxDegreeOfParallelism = Threads },
            i =>
            {
                fights[i] = Watch(places[i].Start, Fight);
                tight[i] = Watch(places[i].Start, StandAtWalls);
                doors[i] = Watch(places[i].Start, HugDoorways);
                rests[i] = Watch(places[i].Start, TurnAtWalls);
                runs[i] = Watch(places[i].Start, RestInDoorways);
                squeezes[i] = Watch(places[i].Start, PressAgainstWalls);
                // Comes in the order in which places finish. The three lines go out in a single
                // WriteLine, so another thread can't put its own between them.
                Print(places[i].Name, fights[i], tight[i], doors[i]);
            }
        );
        Print("all fights", CameraRecord.Sum(fights), CameraRecord.Sum(tight), CameraRecord.Sum(doors));
        Console.WriteLine($"\n{"in fights", -16}{SightRecord.Header}");
        foreach (var (place, fight) in places.Zip(fights))
            Console.WriteLine($"{place.Name, -16}{fight.Sight}");
        Console.WriteLine($"{"all", -16}{CameraRecord.Sum(fights).Sight}");
        Console.WriteLine($"\n{"hand at rest", -16}{RestRecord.Header}");
        for (var i = 0; i < places.Count; i++)
            PrintRest(places[i].Name, rests[i], runs[i]);
        PrintRest("all", RestRecord.Sum(rests), RestRecord.Sum(runs));
        Console.WriteLine($"\n{"pressed to walls", -16}{TightRecord.Header}");
        foreach (var (place, squeeze) in places.Zip(squeezes))
            Console.WriteLine($"{place.Name, -16}{squeeze}");
        Console.WriteLine($"{"all", -16}{TightRecord.Sum(squeezes)}");

        static void PrintRest(string name, RestRecord standing, RestRecord running) =>
            Console.WriteLine($"{name, -16}{standing}\n{"  in doorways", -16}{running}");

        static void Print(string name, CameraRecord fights, CameraRecord tight, CameraRecord doors) =>
            Console.WriteLine($"{name, -16}{fights}\n{"  at walls", -16}{tight}\n{"  in doorways", -16}{doors}");

        // Starts a host for one trial and disposes of it afterwards. A dead player, removed doors
        // or hidden enemies thus never reach the next trial; the price is that each place loads
        // six times.
        static T Watch<T>(Func<HeadlessHost> start, Func<HeadlessHost, T> watch)
        {
            using var host = start();
            return watch(host);
        }
    }

    /// <summary>
    /// Waits for the end of loading and for the mission to be on, since the player and the room are
    /// used right after. The property pattern also covers the time when there is no BattleBase yet.
    /// </summary>
    internal static HeadlessHost StartMission(int mission, int seed = 1)
    {
        var host = new HeadlessHost(() => GameLauncher.Start(mission, ProgressedProfile.ReadyFor(mission)), seed: seed);
        host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, LoadSeconds);
        return host;
    }

    /// <summary>
    /// Waits for a player instead of a running mission.
    /// </summary>
    private static HeadlessHost StartStreet(int seed)
    {
        var host = new HeadlessHost(static () => GameLauncher.Start(MapManager.Street), seed: seed);
        host.RunUntil(static () => !MapManager.onLoading && BattleManager.instance?.player != null, LoadSeconds);
        return host;
    }

    /// <summary>
    /// Gets there in two loads: first the basement, then the zone that DarkZoneRun starts from it.
    /// The run is started only once the player is at home and loading has ended.
    /// </summary>
    private static HeadlessHost StartDarkZone(int seed)
    {
        // Serves only to choose the profile; the mission itself isn't started.
        var mission = MissionIds.MakeMissionId(1, DarkZoneLevel, TowerProgress.MissionsPerFloor);
        var host = new HeadlessHost(() => GameLauncher.Start(MapManager.Basement, ProgressedProfile.ReadyFor(mission)), seed: seed);
        host.RunUntil(static () => MapManager.IsAtHome && !MapManager.onLoading, LoadSeconds);
        // The assignment inside the argument does two things: it stores 3 as the profile's last
        // mission and picks the area by the same number.
        DarkZoneRun.Start(DarkZoneArea.Of(SaveDataManager.GetProfile().gameTracker.lastMissionId = 3)!, MostSeconds);
        host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, LoadSeconds);
        return host;
    }

    /// <summary>Lets the bot play, and watches while enemies are near.</summary>
    private static CameraRecord Fight(HeadlessHost host)
    {
        var bot = new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot()] };
        host.World.Add(bot);
        var record = new CameraRecord();
        // Ends with enough watched time, with the player's death, or after MostSeconds. Paused
        // ticks don't add to record.Seconds: 50 seconds of walking and 20 of fighting count as 20.
        host.RunUntil(
            () =>
            {
                // Without a near enemy, or in a paused battle, the record is paused instead of
                // merely skipped, so that the distance before the gap isn't compared with the one
                // after it.
                if (BattleManager.instance is { hasNearEnemy: true, isPauseBattle: false })
                    record.Watch();
                else
                    record.Pause();
                return record.Seconds > FightSeconds || UIDeadHandler.instance != null;
            },
            MostSeconds
        );
        bot.Destroy();
        host.Run(0.1f);
        return record;
    }

    /// <summary>Keeps all enemies away; killing them would end the mission.</summary>
    internal static void HideEnemies()
    {
        // Switching them off isn't enough: CameraRecord counts living enemies by distance alone,
        // and 100 below the floor they are out of its reach. Only enemies listed at this moment
        // are moved, so the trials call this again before each placement or move.
        foreach (var enemy in BattleManager.instance!.enemys)
            if (!enemy.IsDestroyed)
                (enemy.Owner.IsActive, enemy.Owner.Position) = (false, Vector3.UnitY * -100);
    }

    /// <summary>Clears the player's way.</summary>
    internal static void RemoveDoorsAndTraps()
    {
        // ToArray finishes the search before the first object is destroyed, so that the tree
        // doesn't change while it is being walked.
        foreach (var trap in MissionRoom.instance!.Owner.AllBelow<Behaviour>().Where(static part => part is DoorBase or TrapBase).ToArray())
            trap.Owner.Destroy();
    }

    /// <summary>Stands with the back to walls, in corners and before doorways, without enemies.</summary>
    private static CameraRecord StandAtWalls(HeadlessHost host)
    {
        // Six rounds of three stands make 18 watched seconds, or 12 in a plan without doorways,
        // where StandAtDoor is left out.
        const int Each = 6;
        var (record, player, plan) = (new CameraRecord(), BattleManager.instance!.player!, MissionRoom.instance!.Plan);
        for (var i = 0; i < Each; i++)
            foreach (
                var stand in (Action<DetectorHandler, int>[])
                    [
                        PlayerPlacement.StandAtWall,
                        PlayerPlacement.StandInCorner,
                        .. plan.Doorways.Count > 0 ? [PlayerPlacement.StandAtDoor] : (Action<DetectorHandler, int>[])[],
                    ]
            )
            {
                HideEnemies();
                stand(player, i);
                // He has just been put elsewhere. The pause and the unwatched settling time keep
                // the camera's way there out of the speed and the turns.
                record.Pause();
                host.Run(SettleSeconds);
                // The condition is never met, so this runs for the whole second and watches each
                // tick of it.
                host.RunUntil(
                    () =>
                    {
                        record.Watch();
                        return false;
                    },
                    1
                );
            }
        return record;
    }

    /// <summary>Looks round in corners and at walls, and rests after each move of the mouse.</summary>
    private static RestRecord TurnAtWalls(HeadlessHost host)
    {
        const int Each = 6;
        // Ten pixels are about a degree, so 900 is about a quarter turn. The moves follow each
        // other without a new placement, each starting from the view that the last one left.
        Vector2[] moves = [new(900, 0), new(-500, 0), new(-1300, 0), new(0, -900), new(0, 400), new(0, 1200), new(700, -500)];
        var (record, player) = (new RestRecord(), BattleManager.instance!.player!);
        for (var i = 0; i < Each; i++)
            foreach (var stand in (Action<DetectorHandler, int>[])[PlayerPlacement.StandAtWall, PlayerPlacement.StandInCorner])
            {
                stand(player, i);
                host.Run(SettleSeconds);
                foreach (var move in moves)
                {
                    // Repeated before each move, because enemies may have joined the list while
                    // the host ran.
                    HideEnemies();
                    record.Turn(host, move, ticks: 25, rest: 2);
                }
            }
        return record;
    }

    /// <summary>Backs and rolls into walls and corners, turns round there, and fights an enemy with a lock on.</summary>
    private static TightRecord PressAgainstWalls(HeadlessHost host)
    {
        const int Each = 4;
        const float HalfTurn = 1800;
        var (record, player, input) = (new TightRecord(), BattleManager.instance!.player!, host.World.Input);
        for (var i = 0; i < Each; i++)
            foreach (var stand in (Action<DetectorHandler, int>[])[PlayerPlacement.StandAtWall, PlayerPlacement.StandInCorner])
            {
                HideEnemies();
                // The second half of each pass leaves the lock on, so it must be taken off before
                // the next free part.
                v3rdPersonCamera.instance!.LockCamera(false);
                stand(player, i);
                host.Run(SettleSeconds);
                record.Pause();
                foreach (var key in (Key[])[Key.S, Key.A, Key.D])
                {
                    // The key stays down while Space is pressed, so that the roll goes the same
                    // way, into the wall. Both are released before the view turns.
                    input.Press(key);
                    record.Watch(host, 0.6f);
                    input.Press(Key.Space);
                    record.Watch(host, 0.6f);
                    input.Release(Key.Space);
                    input.Release(key);
                    // The two half turns below cancel each other out, so only these 450 pixels
                    // remain, about 45 degrees. The next key therefore pushes him in another
                    // direction.
                    record.Watch(host, 0.4f, new(HalfTurn / 4, 0));
                    record.Watch(host, 0.2f, new(HalfTurn, 0));
                    record.Watch(host, 0.6f);
                    record.Watch(host, 0.2f, new(-HalfTurn, 0));
                    record.Watch(host, 0.6f);
                }
                // The rolls have carried him off, so he is put back to the wall before the enemies
                // come.
                stand(player, i);
                // Wakes up to two of the hidden enemies, which are still far below the floor until
                // BringEnemies fetches them. The lock comes last, when there is somebody near to
                // lock on to.
                foreach (var enemy in BattleManager.instance.enemys.Where(static enemy => !enemy.IsDestroyed).Take(2))
                    enemy.Owner.IsActive = true;
                PlayerPlacement.BringEnemies(player, 2);
                v3rdPersonCamera.instance.LockCamera(true);
                host.Run(0.1f);
                record.Pause();
                foreach (var key in (Key[])[Key.A, Key.S, Key.D, Key.S])
                {
                    input.Press(key);
                    record.Watch(host, 0.8f);
                    input.Release(key);
                }
            }
        return record;
    }

    /// <summary>Runs out of chambers close to either side of their doorways, straight and at an angle.</summary>
    private static CameraRecord HugDoorways(HeadlessHost host)
    {
        var record = new CameraRecord();
        RunThroughDoorways(
            host,
            seconds =>
            {
                // Each pass begins at another doorway or side, so its first distance mustn't be
                // compared with the last one of the pass before.
                record.Pause();
                host.RunUntil(
                    () =>
                    {
                        record.Watch();
                        return false;
                    },
                    seconds
                );
            }
        );
        return record;
    }

    /// <summary>The same, to see how much the view turns by itself meanwhile.</summary>
    private static RestRecord RestInDoorways(HeadlessHost host)
    {
        var record = new RestRecord();
        // The move is zero, so any turning that is recorded comes from the camera and not from the
        // mouse.
        RunThroughDoorways(host, seconds => record.Turn(host, default, ticks: 1, seconds));
        return record;
    }

    /// <summary>
    /// Makes the passes for both doorway trials. The callback must itself run the host for the
    /// seconds it is given, since W is held down only while it does.
    /// </summary>
    private static void RunThroughDoorways(HeadlessHost host, Action<float> watch)
    {
        const float Seconds = 2.5f;
        const int Doorways = 4;
        var player = BattleManager.instance!.player!;
        RemoveDoorsAndTraps();
        // Numbers every way through up to four doorways in one row. A plan without doorways gives
        // no pass, and the record stays empty.
        for (var way = 0; way < Math.Min(Doorways, MissionRoom.instance!.Plan.Doorways.Count) * PlayerPlacement.WaysThroughDoor; way++)
        {
            HideEnemies();
            PlayerPlacement.StartThroughDoor(player, way);
            v3rdPersonCamera.instance!.LockCamera(false);
            // Half a second unwatched lets the view settle behind him before he starts to run.
            host.Run(0.5f);
            host.World.Input.Press(Key.W);
            watch(Seconds);
            host.World.Input.Release(Key.W);
        }
    }
}
