namespace GreyBastion.Game;

/// <summary>What the dark-zone map tells the player at a step of the story.</summary>
/// <param name="Step">The story step.</param>
/// <param name="Lines">The text ids of the story.</param>
/// <param name="Task">The text id of what to do.</param>
/// <param name="Area">The area that it is about.</param>
internal sealed record DarkZoneHint(int Step, int[] Lines, int Task, int Area)
{
    private static readonly DarkZoneHint[] all =
    [
        new(13, [81025], 81024, 1),
        new(18, [83541], 90021, 3),
        new(20, [60523], 90023, 5),
        new(28, [60693, 60694], 90031, 6),
        new(31, [60752, 60753], 90034, 7),
    ];

    /// <summary>The hint of a player's step, until he is past its area; null for none.</summary>
    public static DarkZoneHint? For(UserProfile profile) =>
        Array.Find(all, hint => hint.Step == profile.userIntroStep && profile.adventureLastArea <= hint.Area);
}
