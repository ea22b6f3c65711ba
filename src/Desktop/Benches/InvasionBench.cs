/*
 * Plays invasions with a bot, one for every combination of level, person and attempt, and prints a
 * table row for each. Run spreads the fights over a few threads, and Play takes one from a fresh
 * host to its row. Start leads the game from home through the lift to the closed start page, which
 * has to happen in that order, with a profile from ProfileAt.
 */
namespace GreyBastion.Desktop;

/// <summary>
/// Has simulated people defend the basement with what a player has at that invasion level, and prints what became of them and the stores.
/// </summary>
internal static class InvasionBench
{
    private const int Threads = 3,
        FirstFloor = 3;
    private const float LoadSeconds = 60,
        MostSeconds = 1200;

    public static void Run(Options options)
    {
        var (seed, tries) = (options.Number("seed", 1), options.Number("tries", 3));
        // Without the option a person is compared with his own name, so everybody passes. An
        // unknown name leaves no fights.
        var people = Habits.All.Where(person => options.Text("person", person.Name) == person.Name).ToArray();
        Console.WriteLine("level  person    end   wave  kills  seconds  health lost  health of the stores");
        // Rows appear as fights end, not in the order of the query. Seed 2 with three tries plays
        // with 200, 201 and 202, so tries beyond a hundred would repeat those of the next seed.
        Parallel.ForEach(
            from level in options.Text("levels", "5,10,15").Split(',').Select(int.Parse)
            from person in people
            from attempt in Enumerable.Range(0, tries)
            select (level, person, attempt),
            new() { MaxDegreeOfParallelism = Threads },
            fight => Console.WriteLine(Play(fight.level, fight.person, seed * 100 + fight.attempt))
        );
    }

    /// <summary>Begins an invasion of the basement.</summary>
    public static HeadlessHost Start(int level, int seed)
    {
        // The caller owns the host and has to dispose of it.
        var host = new HeadlessHost(() => GameLauncher.Start(MapManager.Basement, ProfileAt(level)), seed: seed);
        host.RunUntil(static () => MapManager.IsAtHome && !MapManager.onLoading, LoadSeconds);
        MapManager.TeleportFloor(StaticFloorPlanData.InvasionBasement, in_isSkipLiftAnimation: true);
        host.RunUntil(static () => InvasionStartPage.instance != null, LoadSeconds);
        InvasionStartPage.instance!.Close();
        return host;
    }

    private static string Play(int level, Habits person, int seed)
    {
        using var host = Start(level, seed);
        var (invasion, player) = ((InvasionBasementManager)BattleBase.instance!, BattleManager.instance!.player!);
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot { Habits = person }] });
        var (seconds, lost, health) = (0f, 0f, player.Stats.currentHp);
        // The condition also keeps the record, adding one tick's time whenever it is asked.
        host.RunUntil(
            () =>
            {
                seconds += Clock.Delta;
                // Healing doesn't make up for losses: health going from 100 to 70, 90 and 60
                // counts as 60 lost.
                lost += Math.Max(0, health - player.Stats.currentHp);
                health = player.Stats.currentHp;
                return invasion.isEnd || player.IsDead();
            },
            MostSeconds
        );
        var stores = BattleManager.instance.protectedObjects.Select(static store => $"{Math.Max(0, store.Stats.HpBarValue), 5:0%}");
        // The order decides: a dead player counts as "died" even if the invasion has ended too,
        // and "late" means that the time ran out first.
        var end =
            player.IsDead() ? "died"
            : !invasion.isEnd ? "late"
            : BattleManager.instance.protectedObjects.All(static store => store.IsDead()) ? "lost"
            : "won";
        return FormattableString.Invariant(
            $"{level, 5}  {person.Name, -8}  {end, -4}  {invasion.Wave, 4}  {invasion.Kills, 5}  {seconds, 7:0}  {lost / player.Stats.MaxHp, 11:0.0}  {string.Concat(stores)}"
        );
    }

    /// <summary>One invasion a day: by then a player has come a floor further with each, and then climbs the hard tower.</summary>
    private static UserProfile ProfileAt(int level)
    {
        // Level 5 leads to floor 8 if the tower has that many. Past its top, the level itself
        // counts floors of the hard tower, up to its last.
        var floor =
            FirstFloor + level <= TowerProgress.Floors
                ? FirstFloor + level
                : TowerProgress.HardFloors + Math.Min(TowerProgress.Floors, level);
        var profile = ProgressedProfile.ReadyFor(MissionIds.MakeMissionId(1, floor, TowerProgress.MissionsPerFloor));
        profile.invasionLevel = level;
        // The division drops the half: levels 5, 10 and 15 give shops of level 3, 6 and 8.
        foreach (var shop in Enum.GetValues<BasementShopEnum>())
            profile.basementLevel[shop] = 1 + level / 2;
        return profile;
    }
}
