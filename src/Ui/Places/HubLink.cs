namespace GreyBastion.Ui;

/// <summary>How the hub opens a feature.</summary>
/// <param name="Open">Opens the feature's page.</param>
public sealed record HubLink(Action Open)
{
    /// <summary>Counts what waits on the page. The hub asks whenever it comes back to the front.</summary>
    public Func<int>? Badge { get; init; }

    /// <summary>Whether the button is shown now; null for always.</summary>
    public Func<bool>? IsShown { get; init; }

    /// <summary>How long a timed offer still lasts; the basement's HUD shows it on the button.</summary>
    public Func<TimeSpan>? TimeLeft { get; init; }
}
