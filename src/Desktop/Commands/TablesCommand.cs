using System.CommandLine;

namespace GreyBastion.Desktop;

/// <summary>The designers' commands. They open no window and never touch the save.</summary>
internal static class TablesCommand
{
    public static Command Create() =>
        new("tables", $"Works on the design tables, in {TableTools.Folder}.")
        {
            Tool(
                "export",
                "Writes the game's tables as design sheets and in their text forms.",
                static _ =>
                    WithWholeTables(static tools =>
                    {
                        tools.Export();
                        tools.ExportTextForms();
                    })
            ),
            Tool(
                "generate",
                "Turns the design sheets into source text and the game's tables.",
                static options => Tools(options.Number("floors", 40)).Generate(options.Text("only", "")),
                Declare.Text("only", "Run the generators whose name holds this word, such as BossData."),
                Declare.Number("floors", "Floors for which room exits are written.", 0, 999)
            ),
            Tool("check", "Checks the text forms, sheets, loot and catalogue.", static _ => RunTimeAutoTest.RunTestCase(Console.WriteLine)),
            Tool(
                "simulate",
                "Writes the balance, coin and loot runs as CSV files.",
                static _ => WithWholeTables(static tools => tools.Simulate())
            ),
        };

    private static TableTools Tools(int floors = 40) =>
        new(new(TableTools.Folder), TableTools.SourceSheets, Console.WriteLine) { totalFloor = floors, Trial = TableTrial.Run };

    /// <summary>Runs a tool that reads the game's tables, unless their sheets are damaged, which it says instead.</summary>
    private static bool WithWholeTables(Action<TableTools> run)
    {
        var problems = SheetCheck.Find(Sheet.TextOf);
        problems.ForEach(Console.Error.WriteLine);
        if (problems.Count == 0)
            run(Tools());
        return problems.Count == 0;
    }

    private static Command Tool(string name, string help, Func<Options, bool> run, params Option[] options)
    {
        var command = new Command(name, help);
        foreach (var option in options)
            command.Add(option);
        command.SetAction(parsed =>
        {
            Debug.ToConsole = true;
            using var world = new World();
            try
            {
                return run(new(parsed)) ? 0 : 1;
            }
            catch (SheetException error)
            {
                Console.Error.WriteLine(error.Message);
                return 1;
            }
            catch (TypeInitializationException)
            {
                Console.Error.WriteLine("The game's own tables can't be built:");
                RunTimeAutoTest.RunTestCase(Console.Error.WriteLine);
                return 1;
            }
        });
        return command;
    }
}
