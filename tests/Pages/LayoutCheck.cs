namespace GreyBastion.Tests;

/// <summary>Finds texts on the open pages that are missing, unfilled, cut off or outside the window.</summary>
internal static class LayoutCheck
{
    private const float SideTolerance = 1.5f,
        LineTolerance = 4;

    /// <summary>In pixels.</summary>
    private const float SmallestCapital = 9;

    public static IEnumerable<string> Problems(Interface ui)
    {
        foreach (var element in ui.VisibleElements().Where(static element => element.Root is Page { IsOpen: true }).ToArray())
        {
            var text = $"{(element as Label)?.Shown}{element.Tooltip}";
            if (text.Contains("<Er:") || text.Contains("<VALUE"))
                yield return $"\"{text}\" is not a finished text";
            if (element is Label { Shown: not "" } label && CutOffBy(label, new(0, 0, ui.Size.X, ui.Size.Y)) is { } edge)
                yield return $"\"{label.Shown}\" doesn't fit in {edge}";
        }
    }

    /// <summary>Finds texts that nobody can read on a handheld: too small, or on top of each other.</summary>
    public static IEnumerable<string> Unreadable(Interface ui, Page page)
    {
        ui.Resize(1280, 800);
        var lines = ui.WrittenTexts().Where(line => line.Element?.Root == page && line.Seen is { Width: > 0, Height: > 0 }).ToArray();
        foreach (var line in lines.Where(static line => line.Capital < SmallestCapital))
            yield return $"\"{line.Text}\" has capitals of {line.Capital:0.0} pixels";
        for (var i = 0; i < lines.Length; i++)
        for (var j = 0; j < i; j++)
            if (lines[i].Seen.Intersect(lines[j].Seen) is { Width: > 1, Height: > 1 })
                yield return $"\"{lines[i].Text}\" lies over \"{lines[j].Text}\"";
    }

    /// <summary>A text must fit its label, the nearest panel, text button or tile, and the window. A list only limits it across its axis.</summary>
    private static string? CutOffBy(Label label, Box window)
    {
        var text = label.TextBounds;
        if (!Fits(text, label.Bounds))
            return "its label";
        var hasFrame = false;
        for (var above = label.Container; above != null; above = above.Container)
        {
            if (above is ScrollView list)
                return (list.IsHorizontal ? FitsDown(text, list.Bounds) : FitsAcross(text, list.Bounds)) ? null : "its list";
            if (above.Clips)
                return null;
            if (above is not (Panel or TextButton or ChoiceTile) || hasFrame)
                continue;
            if (!Fits(text, above.Bounds))
                return $"its {above.GetType().Name}";
            hasFrame = true;
        }
        return Fits(text, window) ? null : "the window";
    }

    private static bool Fits(Box text, Box frame) => FitsAcross(text, frame) && FitsDown(text, frame);

    private static bool FitsAcross(Box text, Box frame) =>
        text.Left >= frame.Left - SideTolerance && text.Right <= frame.Right + SideTolerance;

    private static bool FitsDown(Box text, Box frame) =>
        text.Top >= frame.Top - LineTolerance && text.Bottom <= frame.Bottom + LineTolerance;
}
