namespace GreyBastion.Domain;

/// <summary>Exports the design sheets, generates tables from them and checks the tables.</summary>
/// <param name="folder">Holds the design sheets and everything generated.</param>
/// <param name="gameSheets">Holds the sheets that are built into the game.</param>
/// <param name="report">Receives what happened, line by line.</param>
public sealed class TableTools(UserFiles folder, UserFiles gameSheets, Action<string> report)
{
    /// <summary>Where the tools write, below the working folder.</summary>
    public const string Folder = "out/tables";

    private const string SourceFolder = "src/Domain/Tables/Sheets",
        OwnSheets = Folder + "/Sheets";

    private const int ProblemsShown = 20;

    /// <summary>Starts a game with sheets given as text by name, and returns what is wrong with it; null for no such trial.</summary>
    public Func<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? Trial { get; init; }

    /// <summary>The number of floors for which room exits are written.</summary>
    public int totalFloor { get; init; } = 40;

    private TableGenerator[] Generators =>
        [
            EnemyGenerators.Bosses,
            EnemyGenerators.Groups,
            FloorGenerators.Exits(totalFloor),
            FloorGenerators.Plan,
            FloorGenerators.Loot,
            MissionGenerator.Missions,
            QuestGenerators.Achievements,
            QuestGenerators.Contracts,
            QuestGenerators.MasterQuests,
            ItemGenerators.Catalogue,
            ItemGenerators.Chips,
            CoopGenerators.Bosses,
            CoopGenerators.Defence,
            CoopGenerators.FirstMissions,
            CoopGenerators.Missions,
            RewardGenerators.GuildContribution,
            RewardGenerators.GuildDaily,
            RewardGenerators.GuildTeam,
            RewardGenerators.Ranking,
            RewardGenerators.Season,
            PvpGenerators.Medals,
            PvpGenerators.WinRewards,
            PvpGenerators.Missions,
        ];

    /// <summary>The game's sheets in the sources, or a folder for them when the game runs outside its repository.</summary>
    public static UserFiles SourceSheets => new(HasSources ? SourceFolder : OwnSheets);

    private static bool HasSources => Directory.Exists(SourceFolder);

    /// <summary>The files of the design sheets.</summary>
    public IEnumerable<string> DesignFiles => Inputs.Select(static sheet => sheet.Path);

    private IEnumerable<DesignSheet> Inputs =>
        Generators.SelectMany(static generator => generator.Inputs).DistinctBy(static sheet => sheet.Name);

    /// <summary>
    /// Writes the game's tables as design sheets, and the samples that aren't there yet. A sheet whose changes this build doesn't have yet
    /// stays, and of any other that was edited a copy is kept.
    /// </summary>
    public void Export()
    {
        var sheets = Inputs.ToList();
        var ahead = Generators
            .SelectMany(static generator => generator.Sheets)
            .Where(sheet => gameSheets.ReadText(sheet.File) is { } text && text != Sheet.TextOf(sheet.Name))
            .Select(static sheet => sheet.From.Name)
            .ToHashSet();
        foreach (var sheet in sheets)
        {
            var (earlier, text) = (folder.ReadText(sheet.Path), sheet.FirstText());
            if (earlier == text || earlier != null && sheet.Export == null)
                continue;
            if (earlier != null && ahead.Contains(sheet.Name))
            {
                report($"{sheet.Path} stays as it is, since this build doesn't have its changes yet.");
                continue;
            }
            if (earlier != null)
            {
                Save(folder, sheet.Path + ".old", earlier);
                report($"{sheet.Path} was different. It is kept as {sheet.Path}.old.");
            }
            Save(folder, sheet.Path, text);
        }
        report($"{sheets.Count} sheets are in {Folder}/Tool_Setting.");
    }

    /// <summary>
    /// Runs the generators whose name holds a word; false if one refused its sheet or none has such a name. Nothing is written if the game
    /// couldn't live with the new sheets.
    /// </summary>
    public bool Generate(string word = "")
    {
        var chosen = Array.FindAll(Generators, generator => generator.Name.Contains(word, StringComparison.OrdinalIgnoreCase));
        if (chosen.Length == 0)
        {
            report(
                $"No generator's name holds '{word}'. There are {string.Join(", ", Generators.Select(static generator => generator.Name))}."
            );
            return false;
        }
        var (texts, sheets) = (new List<(string File, string Text)>(), new List<NewSheet>());
        var done = 0;
        foreach (var generator in chosen)
        {
            try
            {
                foreach (var (file, text) in generator.First?.WriteTexts(folder) ?? [])
                    Save(folder, file, text);
                var (itsTexts, itsSheets) = (generator.WriteTexts(folder), generator.WriteSheets(folder, gameSheets));
                texts.AddRange(itsTexts);
                sheets.AddRange(itsSheets);
                done++;
            }
            catch (SheetException error)
            {
                report(error.Message);
            }
        }
        if (FindProblems(sheets) is { Count: > 0 } problems)
        {
            problems.Take(ProblemsShown).ToList().ForEach(report);
            report($"{problems.Count} problems. Nothing was written.");
            return false;
        }

        foreach (var (file, text) in texts)
            Save(folder, file, text);
        foreach (var sheet in sheets.Where(static sheet => sheet.Text != null))
        {
            Save(gameSheets, sheet.Sheet.File, sheet.Text!);
            report(
                $"{sheet.Sheet.File} changed; {(HasSources ? "the next build has the new values" : $"to build it into the game, copy it from {OwnSheets} to {SourceFolder}")}."
            );
        }
        report($"{done} of {chosen.Length} generators wrote their files to {Folder}.");
        return done == chosen.Length;
    }

    /// <summary>What the game couldn't live with if it had these sheets beside its others.</summary>
    private List<string> FindProblems(List<NewSheet> sheets)
    {
        var changed = sheets
            .Where(static sheet => sheet.Text != null)
            .ToDictionary(static sheet => sheet.Sheet.Name, static sheet => sheet.Text!);
        if (changed.Count == 0)
            return [];
        var found = SheetCheck
            .Find(TextOf)
            .ConvertAll(problem =>
                sheets.Find(sheet => sheet.Sheet.Name == problem.Sheet) is { } sheet ? sheet.Locate(problem).Message : problem.ToString()
            );
        return found.Count > 0 || Trial == null ? found : [.. Trial(Sheet.Names.ToDictionary(static name => name, TextOf))];

        string TextOf(string name) => changed.GetValueOrDefault(name) ?? GameSheet.Current(gameSheets, name);
    }

    /// <summary>What is wrong with the tables: text forms that lose something, and sheets that change when exported and generated.</summary>
    public static List<string> Check()
    {
        List<string> problems = [.. TextForm.All.SelectMany(static form => form.Check())];
        var (rewritten, lines) = (new UserFiles(null), new List<string>());
        var trial = new TableTools(new(null), rewritten, lines.Add);
        trial.Export();
        lines.Clear();
        trial.Generate();
        problems.AddRange(lines.SkipLast(1).Select(static line => "Exporting and generating: " + line));
        return problems;
    }

    /// <summary>Writes every table in its text form.</summary>
    public void ExportTextForms()
    {
        foreach (var form in TextForm.All)
            Save(folder, $"TextForms/{form.Name}.txt", form.GenerateStaticData());
        report($"{TextForm.All.Count} text forms are in {Folder}/TextForms.");
    }

    /// <summary>Runs the balance, coin and loot simulations and writes their rows.</summary>
    public void Simulate()
    {
        var curves = Tool_Balancing.SimulateGroupAndCurve();
        Write("Missions.csv", Tool_Balancing.MissionColumns, curves.Missions);
        Write("Levels.csv", Tool_Balancing.LevelColumns, curves.Levels);
        Write("Coins.csv", Tool_Balancing_Econ.Columns, Tool_Balancing_Econ.CollectGoldPerMission());
        Write("Drops.csv", Tool_Balancing_Item.Columns, Tool_Balancing_Item.DrawAllTest(report));

        void Write(string file, string columns, List<string> rows)
        {
            Save(folder, file, string.Concat(rows.Prepend(columns).Select(static row => row + Environment.NewLine)));
            report($"{rows.Count} rows are in {Folder}/{file}.");
        }
    }

    /// <summary>Writes a file, or throws.</summary>
    public static void Save(UserFiles files, string name, string text)
    {
        if (!files.WriteText(name, text))
            throw new SheetException($"{name} can't be written.");
    }
}
