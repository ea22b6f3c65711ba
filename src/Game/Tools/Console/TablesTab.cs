namespace GreyBastion.Game;

/// <summary>The table tools of the command line, and a look over the catalogue.</summary>
internal sealed class TablesTab : ToolTab
{
    private readonly TextField generator = new() { Width = 250 },
        floor = Number(30);

    public TablesTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(
                Command("Export the sheets", () => Tools(console).Export()),
                Command("Export the text forms", () => Tools(console).ExportTextForms())
            ),
            Line(Caption("Name holds"), generator, Command("Generate", () => Tools(console).Generate(generator.Text))),
            Line(
                Command("Check the tables", () => RunTimeAutoTest.RunTestCase(console.Report)),
                Command("Write the item list", () => Tool_GameItem.ShowAllItems(new(TableTools.Folder), console.Report)),
                Command("Log the catalogue", () => Tool_GameItem.LogCatalogue(console.Report))
            ),
            Line(Caption("Floor"), floor, Command("Draw a random enemy", DrawEnemy)),
        ];

    public static TableTools Tools(DeveloperConsole console) =>
        new(new(TableTools.Folder), TableTools.SourceSheets, console.Report) { Trial = TableTrial.Run };

    private void DrawEnemy()
    {
        var enemy = StaticFloorPlanData.RandomEnemyByFloor(Math.Max(1, Read(floor)));
        Console.Report(
            $"Level {enemy.warriorLv}: {string.Join(", ", enemy.warriorGearSlot.Values.Select(static item => ItemNames.Name(item)))}"
        );
    }
}
