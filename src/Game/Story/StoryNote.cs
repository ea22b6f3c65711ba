namespace GreyBastion.Game;

/// <summary>What the story says on a map: its lines, and below them what to do.</summary>
public sealed class StoryNote : Panel
{
    public StoryNote(IEnumerable<int> lines, Text task)
    {
        (Padding, Layout) = (new(18, 10), Layout.Column(3));
        Add(new Note(string.Join(' ', lines.Select(static line => (string)(Text)line))));
        Add(new Heading(task, Style.Body) { Colour = Style.Price });
    }
}
