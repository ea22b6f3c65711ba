using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A block of the side panel: a title, a line of progress, and a mark while something waits.</summary>
internal sealed class QuestBlock : Button
{
    private readonly Heading title = new(default, Style.Body);
    private readonly Note line = new(default, Style.Tiny);
    private readonly Bar bar = new() { Height = 4, Colour = Style.Gain };
    private readonly Badge badge = new();

    public QuestBlock(Icon icon, Action open, HubSlot? slot = null)
    {
        (Name, Clicked) = ($"{slot}", open);
        (IsActive, Padding, Layout) = (false, new(14, 9), Layout.Row(12, across: Align.Centre));
        Children = [new Image(icon, Style.Gain, 24), new Column(3) { Grow = 1, Children = [title, line, bar] }, badge];
    }

    /// <summary>Whether a reward waits.</summary>
    public bool IsWaiting => badge.Count > 0;

    /// <param name="next">What is to be done next; by default the progress in numbers.</param>
    public void Show(Text name, int done, int total, int waiting, Text next = default)
    {
        Show(name, next.IsEmpty ? $"{(Text)QuestTexts.Progress} {done:n0}/{total:n0}" : next, waiting);
        (bar.Fill, bar.IsActive) = ((float)done / total, true);
    }

    public void Show(Text name, Text detail, int waiting)
    {
        title.Text = name;
        line.Text = detail;
        line.IsActive = !detail.IsEmpty;
        bar.IsActive = false;
        badge.Count = waiting;
    }

    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        painter.Fill(box, IsHovered ? Style.Raised : Style.Glass, null, Style.Corner);
        painter.Border(box, badge.Count > 0 ? Style.Price.Fade(0.6f + 0.4f * Clock.Wave(5)) : Style.Line, Style.Corner);
    }
}
