/*
 * Shows log lines that hold a given word, read once when the tab is built and again on request.
 */
namespace GreyBastion.Game;

/// <summary>The last lines of the log, the newest first.</summary>
internal sealed class LogTab : ToolTab
{
    private const int LinesShown = 100;

    public LogTab(DeveloperConsole console)
        : base(console)
    {
        var (log, word) = (new Note(), new TextField { Width = 250 });
        word.Entered = _ => Read();
        Children =
        [
            Line(Caption("Line holds"), word, Command("Read the log", Read)),
            new ScrollView
            {
                Height = 366,
                Layout = Layout.Column(),
                Children = [log],
            },
        ];
        Read();

        // Filters before it takes 100, so older matches are found however many other lines came
        // after them.
        void Read() =>
            log.Text = string.Join(
                '\n',
                Debug.Lines.Where(line => line.Contains(word.Text, StringComparison.OrdinalIgnoreCase)).Reverse().Take(LinesShown)
            );
    }
}
