namespace GreyBastion.Game;

/// <summary>Load and look-up tests, screenshots, and a sketch pad for skill trees.</summary>
internal sealed class TestsTab : ToolTab
{
    private readonly TextField server = new() { Width = 300, Text = "wss://127.0.0.1:3000" },
        postfix = new() { Width = 300, Accepts = char.IsAsciiLetterOrDigit },
        layout = new() { Width = 300, Text = "101;01" };
    private readonly SkillTreeGenerator tree = new(
        static () =>
            new Panel
            {
                Width = 44,
                Height = 44,
                Line = Style.Accent,
            },
        52,
        52
    )
    {
        Height = 200,
    };

    public TestsTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(
                Command("Look up levels and enemies", () => Tool_TestPerformance.LookUp(console.Report)),
                Command("Sort records", () => console.Report(MyGameManager.TestSort(100_000))),
                Command("Log the stick", () => console.Get<FrameManager>()?.RegularSend()),
                Command("Measure the view", () => console.Report(DebugDraw.DescribeFrustum()))
            ),
            Line(Caption("Server"), server, Command("Open 400 connections", Connect)),
            Line(Caption("Postfix"), postfix, InGame("Take a screenshot", () => TinyScreenCapture.Capture(postfix.Text, console.Report))),
            Line(
                Caption("Skill layout"),
                layout,
                Command("Lay out", () => tree.GenerateButton(layout.Text)),
                Command("Clear", () => tree.SetChildren([]))
            ),
            tree,
        ];

    private void Connect() => Console.StartRoutine(MyGameManager.TestOnServerConnections(new(server.Text), Console.Report));
}
