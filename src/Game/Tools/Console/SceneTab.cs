namespace GreyBastion.Game;

/// <summary>Hides heavy parts of the scene, draws debug shapes and pings a host.</summary>
internal sealed class SceneTab : ToolTab
{
    private readonly TextField host = new() { Width = 250, Text = "127.0.0.1" };
    private readonly Tool_TestPerformance parts = new();
    private DebugDraw? shapes;

    public SceneTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(
                Caption("Show or hide"),
                InGame("Characters", parts.ClickNPC),
                InGame("Other players", parts.ClickPlayer),
                InGame("Lights", parts.ClickLight),
                InGame("HUD", parts.ClickUI)
            ),
            Line(
                InGame("Facing arrows and view", ToggleShapes),
                Command("Stats of all fighters", () => TestAbility.ReportAll(console.Report)),
                InGame(
                    "Write the hit lists",
                    () => HitLists.WriteAll(BattleManager.instance!.player!, new(TableTools.Folder), console.Report)
                )
            ),
            Line(
                Caption("Host"),
                host,
                Command("Ping", () => console.StartRoutine(Tool_BasementEditor.PingServer(host.Text, console.Report)))
            ),
            .. TestingMaterialHandler.All.Select(console.Owner.Attach).Select(MaterialLine),
        ];

    private Row MaterialLine(TestingMaterialHandler material) =>
        Line(
            Caption(material.Name),
            Command($"+0.1 {material.Name}", () => Console.Report(material.Add(0.1f))),
            Command($"-0.1 {material.Name}", () => Console.Report(material.Add(-0.1f)))
        );

    private void ToggleShapes()
    {
        var wasShown = shapes is { IsDestroyed: false };
        shapes?.Destroy();
        shapes = wasShown ? null : World.Current.Add(new DebugDraw());
    }
}
