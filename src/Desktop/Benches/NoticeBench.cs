/*
 * Plays a list of scripted runs in headless hosts, a few at a time, each with a bot and a
 * NoticeRecorder in the scene. Runs names them with their starting place and their script, Record
 * sets up the host and calls the script, and Run merges what the recorders saw into two tables.
 * The scripts share three helpers: Play lets the bot act until a condition holds, GoHome ends a
 * mission and returns, and PressThrough closes pages.
 */
using System.Collections.Concurrent;

namespace GreyBastion.Desktop;

/// <summary>
/// Has the bot play missions, the dark zone, a contract, an invasion, a first start and an evening at home, and prints which messages lay on each other and how
/// often each kind was shown.
/// </summary>
internal static class NoticeBench
{
    private const int Threads = 3,
        Missions = 20;
    private const float LoadSeconds = 60,
        MostSeconds = 500,
        CutsceneSeconds = 8,
        PageSeconds = 2.5f,
        HomeSeconds = 25;

    private static readonly (string Name, int Width, int Height, bool HasTouch)[] screens =
    [
        ("1280x720", 1280, 720, false),
        ("2560x1080", 2560, 1080, false),
        ("touch", 1280, 720, true),
    ];

    public static void Run(Options options)
    {
        var (seed, tries) = (options.Number("seed", 1), options.Number("tries", 1));
        // The array fixes the list once, since its length and indexes decide below which run is
        // played on which screen. Without the option every run matches its own name; an unknown
        // name leaves none.
        var runs = Runs().Where(run => options.Text("run", run.Name) == run.Name).ToArray();
        // Several threads add to it at once, and it is read after all of them have finished.
        var recorders = new ConcurrentBag<NoticeRecorder>();
        // Each try plays every run on the next screen.
        Parallel.ForEach(
            Partitioner.Create(Enumerable.Range(0, runs.Length * tries), EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = Threads },
            index => recorders.Add(Record(runs[index % runs.Length], screens[(index + index / runs.Length) % screens.Length], seed))
        );

        Console.WriteLine($"\n{recorders.Sum(static recorder => recorder.Watched) / 60:0} minutes of play");
        Console.WriteLine("seconds  runs  on each other");
        // A pair's seconds are summed over the recorders, while "runs" counts the recorders that
        // saw it. The example comes from whichever of them is first in the bag, so it may differ
        // between two equal calls.
        foreach (
            var pair in recorders
                .SelectMany(static recorder => recorder.Overlaps)
                .GroupBy(static overlap => overlap.Key, static overlap => overlap.Value)
                .OrderByDescending(static pair => pair.Sum(static overlap => overlap.Seconds))
        )
            Console.WriteLine(
                $"{pair.Sum(static overlap => overlap.Seconds), 7:0.0}  {pair.Count(), 4}  {pair.Key.Item1} and {pair.Key.Item2}: {pair.First().Example}"
            );
        Console.WriteLine("\n  shown");
        foreach (
            var kind in recorders
                .SelectMany(static recorder => recorder.Said)
                .GroupBy(static said => said.Key, static said => said.Value)
                .OrderBy(static kind => kind.Key)
        )
            Console.WriteLine($"{kind.Sum(), 7}  {kind.Key}");
    }

    /// <summary>
    /// Mission is where the game starts, and Next decides how strong the player is. For a mission
    /// both are the same; a run from the basement starts at home with the profile for a later
    /// mission, and a null Next starts without a profile.
    /// </summary>
    private static IEnumerable<(string Name, Action<HeadlessHost, Bot> Play, int Mission, MapMission? Next)> Runs()
    {
        yield return ("start", PlayStart, MapManager.Street, null);
        yield return ("evening", SpendEvening, MapManager.Basement, TowerProgress.MissionAt(5, 3));
        for (var index = 0; index < Missions; index++)
        {
            // Every fourth one has a boss.
            var floor = 1 + index % TowerProgress.Floors;
            // Indexes 3, 7, 11 and so on take the floor's last mission. The others stay within 1
            // and the one before the last, so they never hit it by chance.
            var session = index % 4 == 3 ? TowerProgress.MissionsPerFloor : 1 + index % (TowerProgress.MissionsPerFloor - 1);
            var mission = TowerProgress.MissionAt(floor, session)!;
            yield return ($"{mission.missionId}", PlayMission, mission.missionId, mission);
        }
        yield return ("area1", static (host, bot) => PlayArea(host, bot, 1), MapManager.Basement, TowerProgress.MissionAt(4, 4));
        var contract = StaticMapMissionData.MaxContractMissionId();
        yield return ("contract", PlayMission, contract, StaticMapMissionData.GetMissionById(contract));
        yield return ("invasion", PlayInvasion, MapManager.Basement, TowerProgress.MissionAt(5, 1));
        yield return ("area3", static (host, bot) => PlayArea(host, bot, 3), MapManager.Basement, TowerProgress.MissionAt(7, 1));
    }

    /// <summary>A typical player at that mission, who is about to reach the next level.</summary>
    private static UserProfile Before(MapMission mission)
    {
        var profile = ProgressedProfile.ReadyFor(mission.missionId);
        // If the next level needs 1000 points, the player starts with 970, so a few kills can
        // bring up the message for it.
        profile.userExp = CommonUtil.CalNextExp(profile.userWarriorMap[1].warriorLv) * 0.97;
        profile.playerEnergy = profile.getPlayerEnergyMax();
        return profile;
    }

    private static NoticeRecorder Record(
        (string Name, Action<HeadlessHost, Bot> Play, int Mission, MapMission? Next) run,
        (string Name, int Width, int Height, bool HasTouch) screen,
        int seed
    )
    {
        var recorder = new NoticeRecorder { HoldsTouch = screen.HasTouch };
        using var host = new HeadlessHost(() =>
            GameLauncher.Start(run.Mission, run.Next == null ? null : Before(run.Next), showsIntros: true)
        );
        host.World.Interface.Resize(screen.Width, screen.Height);
        SeededRandom.Shared.Seed(seed);
        var bot = new Bot();
        // The scripts change scenes, and without SurvivesScenes the bot and the recorder would be
        // gone after the first change.
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [bot, recorder] });
        run.Play(host, bot);
        Console.WriteLine(
            $"{run.Name, -8} {screen.Name, -9} {recorder.Watched, 5:0} s  {recorder.Overlaps.Values.Sum(static overlap => overlap.Seconds), 5:0.0} s on each other  {End()}"
        );
        return recorder;

        // Reads the state of the running game, so it has to be called before the host is disposed
        // of. Home is checked first: a mission that was won and left shows "at home", and an empty
        // text means neither.
        static string End() =>
            MapManager.IsAtHome ? "at home"
            : BattleBase.instance is { isFinishedMission: true } ? "won"
            : "";
    }

    private static void PlayStart(HeadlessHost host, Bot bot)
    {
        Play(host, bot, static () => MapManager.Scene == MapManager.Basement && !MapManager.onLoading);
        // Play may have ended during a cut-scene, with the bot switched off.
        bot.IsEnabled = true;
        host.Run(2 * HomeSeconds);
    }

    private static void PlayMission(HeadlessHost host, Bot bot)
    {
        host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, LoadSeconds);
        // The pattern also holds when there is no battle any more, so a mission that was left ends
        // the wait like a finished one.
        Play(host, bot, static () => BattleBase.instance is not { isFinishedMission: false } || UIDeadHandler.instance != null);
        GoHome(host, bot);
    }

    private static void PlayArea(HeadlessHost host, Bot bot, int area)
    {
        host.RunUntil(static () => MapManager.IsAtHome && !MapManager.onLoading, LoadSeconds);
        DarkZoneRun.Start(DarkZoneArea.Of(area)!, 600);
        host.RunUntil(static () => BattleBase.instance is { onMission: true }, LoadSeconds);
        // The way through the area ends with a result page or the player's death. Enter answers
        // that page, and the second Play covers what follows, until victory, death or home.
        Play(host, bot, static () => AdventureResult.instance != null || UIDeadHandler.instance != null);
        host.Run(PageSeconds);
        host.World.Input.Tap(Key.Enter);
        host.Run(PageSeconds);
        Play(host, bot, static () => QP_MainStoryVictory.instance != null || UIDeadHandler.instance != null || MapManager.IsAtHome);
        GoHome(host, bot);
    }

    private static void PlayInvasion(HeadlessHost host, Bot bot)
    {
        host.RunUntil(static () => MapManager.IsAtHome && !MapManager.onLoading, LoadSeconds);
        MapManager.TeleportFloor(StaticFloorPlanData.InvasionBasement, in_isSkipLiftAnimation: true);
        host.RunUntil(static () => InvasionStartPage.instance != null, LoadSeconds);
        InvasionStartPage.instance!.Close();
        // Holds for an ended invasion, for another kind of battle and for none.
        Play(host, bot, static () => BattleBase.instance is not InvasionBasementManager { isEnd: false } || UIDeadHandler.instance != null);
        GoHome(host, bot);
    }

    /// <summary>Claims, buys, equips and walks from keeper to keeper.</summary>
    private static void SpendEvening(HeadlessHost host, Bot bot)
    {
        host.RunUntil(static () => MapManager.IsAtHome && !MapManager.onLoading, LoadSeconds);
        HomeGains.Add(1200, 300);
        host.Run(HomeSeconds);
        foreach (
            var act in new[] { Claims.ClaimAll, GemShopping.Buy, static () => Spending.SpendAll(), static () => HomeGains.Add(500, 100) }
        )
        {
            // Every act gets 25 seconds in which its messages can show, and then the pages it left
            // open are closed, so that they don't cover those of the next.
            act();
            host.Run(HomeSeconds);
            PressThrough(host);
        }
        // The bot has 8 seconds to walk to the spot. It is switched off before E is pressed, so
        // that it doesn't interfere with the page that the key may open.
        foreach (var spot in Enum.GetValues<BasementSpot>())
        {
            (bot.IsEnabled, bot.Goal) = (true, BasementStage.StandPoint(spot));
            host.Run(8);
            bot.IsEnabled = false;
            host.World.Input.Tap(Key.E);
            host.Run(PageSeconds);
            PressThrough(host);
        }
    }

    /// <summary>Lets the bot play, and sees a part of each cut-scene before it skips the rest.</summary>
    private static void Play(HeadlessHost host, Bot bot, Func<bool> isOver)
    {
        // Seconds of the cut-scene that is playing, back to 0 as soon as none is.
        var seen = 0f;
        host.RunUntil(
            () =>
            {
                seen = Cutscene.IsPlaying ? seen + Clock.Delta : 0;
                // Exactly 0 means no cut-scene, so the bot plays. At 3 seconds it is off and the
                // scene runs on; past 8 it is on again and can skip the rest.
                bot.IsEnabled = seen is 0 or > CutsceneSeconds;
                return isOver();
            },
            MostSeconds
        );
    }

    /// <summary>Picks up what lies about, reads the results and stands at home for a while.</summary>
    private static void GoHome(HeadlessHost host, Bot bot)
    {
        // The bot is still at work during these seconds at most, which is when it can collect what
        // was dropped.
        host.RunUntil(static () => QP_MainStoryVictory.instance != null, 12);
        bot.IsEnabled = false;
        // Asks for the results if the mission is finished but its page hasn't come by itself.
        if (BattleBase.instance is { isFinishedMission: true } && QP_MainStoryVictory.instance == null)
            BattleBase.instance.ExitMissionButton();
        host.Run(PageSeconds);
        PressThrough(host);
        // Covers the ways that closing pages doesn't lead home, such as a player who died.
        if (!MapManager.IsAtHome)
            BattleManager.instance!.GiveUpMission();
        host.RunUntil(static () => MapManager.IsAtHome && !MapManager.onLoading, LoadSeconds);
        host.Run(HomeSeconds);
    }

    private static void PressThrough(HeadlessHost host)
    {
        // Stops at the scene's own page or an empty stack. The limit of 8 presses, 20 seconds in
        // all, keeps a page that ignores Escape from holding up the run for ever.
        for (var presses = 0; presses < 8 && PageStack.Top is not (null or ScenePage); presses++)
        {
            host.World.Input.Tap(Key.Escape);
            host.Run(PageSeconds);
        }
    }
}
