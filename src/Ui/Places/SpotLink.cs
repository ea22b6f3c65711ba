namespace GreyBastion.Ui;

/// <summary>One choice at a keeper or object of the basement. An object with only one opens it without a menu.</summary>
/// <param name="Name">The words on its button.</param>
/// <param name="Open">Opens the feature's page.</param>
public sealed record SpotLink(Text Name, Action Open)
{
    private static readonly Lazy<ILookup<BasementSpot, SpotLink>> declared = new(static () =>
        (
            from place in AttributedMethods.With<AtSpotAttribute>()
            let link = (SpotLink)place.Method.Invoke(null, null)!
            orderby link.Order, place.Method.DeclaringType!.Name
            select (place.Attribute.Spot, link)
        ).ToLookup(static entry => entry.Spot, static entry => entry.link)
    );

    /// <summary>The icon on its button.</summary>
    public Icon? Icon { get; init; }

    /// <summary>Why it can't be chosen yet; null or empty while it can.</summary>
    public Func<Text>? LockedReason { get; init; }

    /// <summary>Lower numbers come first. The main button is the first choice on which something waits, or else the first that isn't locked.</summary>
    public int Order { get; init; }

    /// <summary>Counts what waits on the page; the spot is marked while there is something.</summary>
    public Func<int>? Badge { get; init; }

    /// <summary>The seconds until something is ready on the page, shown over the spot; 0 while nothing is under way.</summary>
    public Func<int>? SecondsLeft { get; init; }

    /// <summary>Whether it is offered now; null for always.</summary>
    public Func<bool>? IsShown { get; init; }

    /// <summary>Whether it opens at once while it is offered, in place of the other choices, as an introduction does.</summary>
    public bool Interrupts { get; init; }

    /// <summary>Whether it is a step of the story, which marks the hub's basement button while it is offered.</summary>
    public bool IsStory { get; init; }

    /// <summary>Whether a step of the story waits anywhere in the basement.</summary>
    public static bool IsStoryWaiting =>
        StoryLadder.TaskOf(SaveDataManager.GetProfile()) is { Person: not null }
        || declared.Value.SelectMany(static links => links).Any(static link => link.IsStory && link.IsShown?.Invoke() != false);

    /// <summary>What a spot offers now.</summary>
    public static IReadOnlyList<SpotLink> At(BasementSpot spot) =>
        [.. declared.Value[spot].Where(static link => link.IsShown?.Invoke() != false)];
}
