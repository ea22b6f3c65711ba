/*
 * Defines the command that runs benchmarks by name. CreateCommand checks the names against the
 * table of benchmarks and declares the options, which reach the benchmarks as one Options object;
 * Run then walks the table and calls the chosen ones in turn. Without names it runs those not
 * listed in slow. A new benchmark needs an entry in the table, and one in slow too if it should
 * run only when named.
 */
using System.CommandLine;

namespace GreyBastion.Desktop;

/// <summary>Prints how fast the game is on this machine.</summary>
internal static class Bench
{
    /// <summary>
    /// The keys are the names that the command accepts and lists in its help, and they are matched
    /// by exact case. Entries written with a discard ignore the options, so nothing given on the
    /// command line changes them.
    /// </summary>
    private static readonly Dictionary<string, Action<Options>> benches = new()
    {
        ["frames"] = FrameBench.Run,
        ["basement"] = FrameBench.RunBasement,
        ["tables"] = static _ => TableBench.Run(),
        ["profile"] = static _ => ProfileBench.Run(),
        ["rules"] = static _ => RulesBench.Run(),
        ["round"] = static _ => RoundBench.Run(),
        ["rooms"] = RoomBench.Run,
        ["motion"] = static _ => MotionBench.Run(),
        ["crowd"] = static _ => CrowdBench.Run(),
        ["hunt"] = static _ => PathfindingBench.Run(),
        ["start"] = static _ => StartBench.Run(),
        ["pages"] = static _ => PageBench.Run(),
        ["bosses"] = static _ => BossBench.Run(),
        ["bodies"] = static _ => BodyBench.Run(),
        ["camera"] = CameraBench.Run,
        ["edges"] = EdgeBench.Run,
        ["hitches"] = HitchBench.Run,
        ["memory"] = static options =>
        {
            // This part runs in either case; the run option narrows the benchmark to it and leaves
            // out the general one below.
            PeakMemoryBench.Run(options);
            if (!options.Has("run"))
                MemoryBench.Run();
        },
        ["campaign"] = CampaignBench.Run,
        ["people"] = PeopleBench.Run,
        ["invasions"] = InvasionBench.Run,
        ["notices"] = NoticeBench.Run,
        ["pockets"] = PocketBench.Run,
    };

    /// <summary>These take minutes, and run only when they are named.</summary>
    private static readonly string[] slow =
    [
        "camera",
        "edges",
        "hitches",
        "memory",
        "campaign",
        "people",
        "invasions",
        "notices",
        "pockets",
    ];

    /// <summary>The command that runs the named benchmarks, or all quick ones.</summary>
    public static Command CreateCommand()
    {
        var available = string.Join(", ", benches.Keys);
        // The check returns the message for the first name that is not in the table, or null to
        // accept them all: "frames foo bar" is refused because of foo. No names at all is valid
        // and means the quick ones.
        var names = Declare.Arguments(
            "names",
            $"Any of: {available}. By default all but {string.Join(" and ", slow)}, which take minutes.",
            ArgumentArity.ZeroOrMore,
            names =>
                names.Except(benches.Keys).FirstOrDefault() is { } unknown
                    ? $"Unknown benchmark '{unknown}'. Available: {available}."
                    : null
        );
        // One set of options serves all benchmarks, so help texts say which of them an option is
        // for. In the lists for floors and levels each part between the commas has to be in range;
        // a single bad one refuses the whole list.
        var command = new Command("bench", "Measures how fast the game is on this machine.")
        {
            names,
            Declare.Level,
            Declare.Number("floor", "The only floor for frames, rooms, camera, edges, hitches and pockets.", 1, TowerProgress.Floors),
            Declare.Text(
                "floors",
                "Whose bosses people fight, such as 4,8,13.",
                "floors of the tower",
                static floors => floors.Split(',').All(static floor => Declare.ParseInt(floor) is >= 1 and <= TowerProgress.Floors)
            ),
            Declare.Number(
                "session",
                "The mission of each floor that people play, by default the boss's, or that hitches are looked for in, by default the first.",
                1,
                TowerProgress.MissionsPerFloor
            ),
            Declare.Text("against", "For frames and basement: another git revision to compare with, such as main or HEAD~1."),
            Declare.Text(
                "levels",
                "The invasion levels that people defend the basement at, such as 5,15.",
                "invasion levels",
                static levels => levels.Split(',').All(static level => Declare.ParseInt(level) is >= 1 and <= Invasions.MaxInvasionLevel)
            ),
            Declare.Number("seed", "The seed for people, campaign and camera. By default 1."),
            Declare.Number(
                "tries",
                "How often each person fights each boss, and how many layouts of each room pockets searches. By default 3.",
                1
            ),
            OneOf("person", "Who fights, for people and campaign.", Habits.All.Select(static person => person.Name)),
            Declare.Text(
                "run",
                "The only run for notices: start, evening, area1, area3 or a mission such as 100105. For memory: skin, hair, bag, pages or missions."
            ),
            OneOf("hard", "When people climb the hard floors, whose bosses they fight then.", Enum.GetNames<HardClimb>()),
            OneOf(
                "weapon",
                "The kind of weapon that people hold, as good as their own; or each, to compare them.",
                Enum.GetNames<WeaponType>().Append("each")
            ),
            OneOf("spending", "What that person buys.", Enum.GetNames<SpendingStyle>()),
        };
        // Names left out become an empty array, which Run takes as the wish for all quick
        // benchmarks.
        command.SetAction(parsed => Run(parsed.GetValue(names) ?? [], new Options(parsed)));
        return command;
    }

    /// <summary>
    /// The names are gone through for the help, for the description and again for each check, so
    /// pass a sequence that can be repeated. A value has to match one of them by exact case.
    /// </summary>
    private static Option OneOf(string name, string help, IEnumerable<string> names) =>
        Declare.Text(name, $"{help} One of: {string.Join(", ", names)}.", "one of " + string.Join(", ", names), names.Contains);

    private static int Run(string[] names, Options options)
    {
        Console.WriteLine($"{Environment.MachineName}, {Environment.ProcessorCount} processors, {DateTime.Today:yyyy-MM-dd}");
        // Walks the table rather than the names given, so the order on the command line does not
        // matter, and a name given twice runs once. Slow ones are skipped only if no names were
        // given.
        foreach (var (name, bench) in benches)
            if (names.Length == 0 ? !slow.Contains(name) : names.Contains(name))
                bench(options);
        // The exit code says only that the benchmarks ran through, not how fast they were.
        return 0;
    }
}
