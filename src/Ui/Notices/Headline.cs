namespace GreyBastion.Ui;

/// <summary>A message that needs the upper middle of the screen to itself.</summary>
/// <param name="begin">Shows it.</param>
/// <param name="end">Takes it away, within <see cref="Headlines.Pause"/>.</param>
/// <param name="seconds">How long it stays.</param>
public sealed class Headline(Action begin, Action end, float seconds)
{
    public Action Begin => begin;

    public Action End => end;

    public float Seconds => seconds;

    public HeadlineRank Rank { get; init; } = HeadlineRank.News;

    /// <summary>Seconds that it may wait before it is old news.</summary>
    public float Patience { get; init; } = float.PositiveInfinity;

    /// <summary>What it is about.</summary>
    public string Subject { get; init; } = "";

    /// <summary>Whether it replaces what still waits about the same thing.</summary>
    public bool IsLatest { get; init; }

    /// <summary>Whether it stays on when the same is said again, in place of coming anew.</summary>
    public bool StaysOn { get; init; }

    /// <summary>Seconds for which it has been shown, in all the times that it was said.</summary>
    internal double SecondsSeen { get; set; }

    /// <summary>What has to hold while it is shown; null for nothing.</summary>
    public Func<bool>? When { get; init; }

    /// <summary>Whether it may stand over a page, because it answers what the player did there.</summary>
    public bool IsOverPages { get; init; }
}
