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

    /// <summary>What the guide says about the way up the tower, if anything.</summary>
    public static IEnumerable<StoryNote> OfTower()
    {
        if (StoryLadder.SpokenOf(SaveDataManager.GetProfile())?.Speech is { } speech)
            yield return new(Enumerable.Range(speech.FirstLine, speech.Lines), speech.Hint);
    }
}
