/*
 * Simulates boss fights for each chosen floor, spending style and person, and prints one table per
 * style. Run first has ClimbTo play one campaign per style, which stores a profile for each floor
 * on the way, and only then starts the fights, which look those profiles up. FightAll repeats a
 * fight with different seeds, and Summary condenses the results into a cell. Both stages go
 * through InParallel, which returns when all its work is done. The stored profiles are shared
 * between fights, so they must be cloned before anything changes them.
 */
using System.Collections.Concurrent;

namespace GreyBastion.Desktop;

/// <summary>
/// Has simulated people fight the tower's bosses with what a campaign has given them by then, and prints how often they win, how long it
/// takes, how many bars of health they lose, how often they lose in a row and how long mini-bosses last. They can also climb the hard floors,
/// or compare weapons.
/// </summary>
internal static class PeopleBench
{
    private const int Threads = 3,
        HardModeLag = 2;
    private const float LoadSeconds = 60;

    public static void Run(Options options)
    {
        var (seed, tries) = (options.Number("seed", 1), options.Number("tries", 3));
        var session = options.Number("session", TowerProgress.MissionsPerFloor);
        var hard = Enum.Parse<HardClimb>(options.Text("hard", nameof(HardClimb.Never)));
        var people = Habits
            .All.Where(person => options.Text("person", person.Name) == person.Name)
            .SelectMany(person => Fighters(person, options.Text("weapon", "")))
            .ToArray();
        // Sorted because the last entry sets how far the climb goes, and because the "all" row
        // joins the floors in this order.
        var floors = options.Has("floors")
            ? options.Text("floors", "").Split(',').Select(int.Parse).Order().ToArray()
            : [.. Enumerable.Range(1, TowerProgress.Floors)];
        var styles = Enum.GetValues<SpendingStyle>().Where(style => options.Text("spending", $"{style}") == $"{style}").ToArray();

        var profiles = new ConcurrentDictionary<(SpendingStyle, int), UserProfile>();
        // Stores a profile for each floor that the climb passes, also for those that weren't asked
        // for.
        InParallel(styles, style => ClimbTo(MissionOn(floors[^1]), hard, style, seed, (at, profile) => profiles[(style, at)] = profile));
        var fights = new ConcurrentDictionary<(SpendingStyle, int, Fighter), SimulatedFight[]>();
        InParallel(
            from at in floors.Reverse()
            from style in styles
            from person in people
            select (style, at, person),
            who =>
                fights[who] = FightAll(
                    MissionOn(who.at),
                    who.style,
                    who.person.Arm(profiles[(who.style, who.at)]),
                    who.person.Habits,
                    seed,
                    tries
                )
        );

        foreach (var style in styles)
        {
            Console.WriteLine($"\n{style, -8}" + string.Concat(people.Select(static person => $"{person.Name, -48}")));
            Console.WriteLine(
                "floor   " + string.Concat(people.Select(static _ => $"{"won  seconds  health  row  tired  power  mini", -48}"))
            );
            foreach (var at in floors)
                Console.WriteLine($"{at, 5}   " + string.Concat(people.Select(person => Summary(FightsOf(at, person)))));
            // Pools the fights of the floors from low to high, so a row of defeats can run on from
            // one floor into the next.
            Console.WriteLine(
                "  all   " + string.Concat(people.Select(person => Summary([.. floors.SelectMany(at => FightsOf(at, person))])))
            );

            SimulatedFight[] FightsOf(int at, Fighter person) => fights[(style, at, person)];
        }

        // With any hard climb but Never, the floor numbers mean hard floors, and the tables show
        // only these.
        MapMission MissionOn(int floor) => TowerProgress.MissionAt(TowerProgress.FloorId(floor, hard != HardClimb.Never), session)!;
    }

    /// <summary>Fights the same mission a few times. Without offers, the person follows the defeat screen's advice.</summary>
    private static SimulatedFight[] FightAll(
        MapMission mission,
        SpendingStyle style,
        UserProfile profile,
        Habits person,
        int seed,
        int tries
    )
    {
        var (fights, losses) = (new SimulatedFight[tries], 0);
        for (var attempt = 0; attempt < tries; attempt++)
        {
            // Advice is taken again before each further try while the losing streak lasts, and
            // builds on the profile already advised. A win resets the streak but keeps the advised
            // profile.
            if (style == SpendingStyle.Ignores && losses >= LossStreak.NeedsAdvice)
                profile = Advised(profile);
            // Each try gets its own copy, so none starts with what an earlier one changed. Seed 1
            // gives the tries 100, 101 and 102, the same for each person, floor and style.
            fights[attempt] = SimulatedFight.Play(mission, Clone.DeepClone(profile), person, seed * 100 + attempt);
            losses = fights[attempt].IsWon ? 0 : losses + 1;
        }
        return fights;
    }

    /// <summary>
    /// Starts a game of its own at the hub with a copy of the profile, lets the campaign act on the
    /// advice there, and returns a copy of the result that outlives the host.
    /// </summary>
    private static UserProfile Advised(UserProfile profile)
    {
        using var host = new HeadlessHost(() => GameLauncher.Start(MapManager.Hub, Clone.DeepClone(profile)));
        host.RunUntil(static () => MapManager.IsInHub && !MapManager.onLoading, LoadSeconds);
        new Campaign(host, new Bot(), playsFights: false, SpendingStyle.Ignores).TakeAdvice();
        return Clone.DeepClone(SaveDataManager.GetProfile());
    }

    /// <summary>Climbs the tower with settled fights, and hands over the profile before that mission of each floor.</summary>
    private static void ClimbTo(MapMission last, HardClimb hard, SpendingStyle style, int seed, Action<int, UserProfile> reached)
    {
        using var host = new HeadlessHost(static () => GameLauncher.Start(MapManager.Street));
        SeededRandom.Shared.Seed(seed);
        var campaign = CampaignBench.Begin(host, new Bot(), playsFights: false, style);
        while (true)
        {
            var next = Next(hard);
            // A climb with hard floors also passes missions of the normal tower. Those have the
            // same session numbers, so the mode must match too, or they would overwrite the
            // profiles of the hard floors.
            if (next.sessionId == last.sessionId && TowerProgress.IsHard(next.floorId) == TowerProgress.IsHard(last.floorId))
            {
                campaign.Prepare();
                // The remainder turns a hard floor's id into its plain number, under which Run
                // looks the profile up. The copy is taken after Prepare and before the win, and
                // later progress doesn't reach it.
                reached(next.floorId % TowerProgress.HardFloors, Clone.DeepClone(SaveDataManager.GetProfile()));
                if (next == last)
                    return;
            }
            // Winning is what moves Next on to another mission. The loop ends only at the last
            // mission, so that one must lie on the path that Next takes.
            campaign.Win(next);
        }
    }

    private static MapMission Next(HardClimb hard)
    {
        var profile = SaveDataManager.GetProfile();
        var (tower, hardMode) = (TowerProgress.Next(profile), TowerProgress.Next(profile, isHard: true));
        // Beside keeps the hard climb behind the tower: if floor 3 is next in hard mode, it waits
        // while the tower is at floor 5 and gets its turn at floor 6. Once the tower is won, the
        // hard floors follow without a gap.
        var isHardNext = hard switch
        {
            HardClimb.After => TowerProgress.IsWon(profile),
            HardClimb.Beside => TowerProgress.IsWon(profile) || tower.floorId > hardMode.floorId % TowerProgress.HardFloors + HardModeLag,
            _ => false,
        };
        return isHardNext ? hardMode : tower;
    }

    /// <summary>
    /// An empty name keeps the person's own weapon, "each" makes one fighter for every kind that
    /// has a rare weapon, and anything else must be the name of a WeaponType, or parsing throws.
    /// </summary>
    private static IEnumerable<Fighter> Fighters(Habits person, string weapon) =>
        weapon switch
        {
            "" => [new(person.Name, person, null)],
            "each" => Enum.GetValues<WeaponType>()
                .Where(static kind => StaticWeaponData.instance.weaponByRank[(int)RarityType.Rare].Any(item => item.weaponType == kind))
                .Select(kind => new Fighter($"{kind}", person, kind)),
            _ => [new(weapon, person, Enum.Parse<WeaponType>(weapon))],
        };

    private static string Summary(SimulatedFight[] fights)
    {
        var (streak, longest) = (0, 0);
        // The inner assignment updates the current streak before it is compared. Loss, loss, win,
        // loss gives 1, 2, 0, 1, so the longest is 2.
        foreach (var fight in fights)
            longest = Math.Max(longest, streak = fight.IsWon ? 0 : streak + 1);
        var (seconds, lost, tired) = (
            Median(fights, static fight => fight.Seconds),
            Median(fights, static fight => fight.HealthLost),
            Median(fights, static fight => fight.Breathless)
        );
        // Pools the mini-bosses of all the fights, so a fight with more of them weighs more in
        // this median. Power, by contrast, is the highest of the fights.
        var miniBosses = fights.SelectMany(static fight => fight.MiniBosses).Order().ToArray();
        var mini = miniBosses.Length == 0 ? "-" : FormattableString.Invariant($"{miniBosses[miniBosses.Length / 2]:0}");
        return FormattableString.Invariant(
            $"{fights.Count(static fight => fight.IsWon), 2}/{fights.Length, -2} {seconds, 5:0}  {lost, 6:0.0}  {longest, 3}  {tired, 5:0%}  {fights.Max(static fight => fight.Power), 5:0}  {mini, 4}     "
        );
    }

    /// <summary>
    /// Needs at least one fight. For an even number it takes the upper of the two middle values:
    /// the third smallest of four.
    /// </summary>
    private static float Median(SimulatedFight[] fights, Func<SimulatedFight, float> value) =>
        fights.Select(value).Order().ElementAt(fights.Length / 2);

    /// <summary>
    /// Without buffering, a thread takes one item at a time and fetches the next when it is free,
    /// so long fights don't hold up others already handed to the same thread.
    /// </summary>
    private static void InParallel<T>(IEnumerable<T> all, Action<T> run) =>
        Parallel.ForEach(
            Partitioner.Create(all, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = Threads },
            run
        );

    /// <summary>A person, and the kind of weapon that he holds in place of what he has chosen.</summary>
    private sealed record Fighter(string Name, Habits Habits, WeaponType? Weapon)
    {
        /// <summary>The same profile with a weapon of the same rarity, level and add-ons in hand.</summary>
        public UserProfile Arm(UserProfile profile)
        {
            // Returns the shared profile itself, not a copy, so the caller must not change it;
            // FightAll clones it for each try.
            if (Weapon == null)
                return profile;
            var armed = Clone.DeepClone(profile);
            var warrior = armed.userWarriorMap[1];
            var held = (GameWeapon)warrior.warriorGearSlot[warrior.warriorWeaponSlot[0]];
            held.SetBackStaticContent();
            // MinBy puts false before true, so a weapon without an entry in this map is preferred,
            // and one with an entry is taken only if the kind has no other at that rarity.
            var elements = StaticWeaponData.instance.effectTypeByEquipId;
            (held.weaponType, held.itemId) = (
                Weapon.Value,
                StaticWeaponData
                    .instance.weaponByRank[(int)held.itemRarity]
                    .Where(item => item.weaponType == Weapon)
                    .MinBy(item => elements.ContainsKey(item.itemId))!
                    .itemId
            );
            // Has to follow the change of kind and id, so that the weapon's static content is set
            // for the new item.
            held.SetBackStaticContent();
            return armed;
        }
    }
}
