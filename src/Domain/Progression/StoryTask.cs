namespace GreyBastion.Domain;

/// <summary>A task of the story: something to win, or somebody in the basement to see.</summary>
/// <param name="Step">The story step that it belongs to. The last task of a step leads to the next step.</param>
/// <param name="Won">The mission, contract, arena or dark-zone area that ends it; 0 when only the talk does.</param>
/// <param name="Person">Who in the basement has it; null when the lift leads to it.</param>
/// <param name="Hint">The text id of what the basement tells the player.</param>
public sealed record StoryTask(int Step, int Won = 0, NPCType? Person = null, int Hint = HintTexts.TakeTheLift)
{
    /// <summary>Whether a player is through with it, for a task that no win ends.</summary>
    public Func<UserProfile, bool>? IsOver { get; init; }

    /// <summary>What is said about it on the tower map; null for nothing.</summary>
    public MapSpeech? Speech { get; init; }

    /// <summary>Whether a player is through with it. A talk that moves the story on is over only when the step is.</summary>
    public bool IsDone(UserProfile profile) => IsOver?.Invoke(profile) ?? profile.userMissionData.GetValueOrDefault(Won) > 0;

    /// <summary>Some lines, and the hint that stays on the map after them.</summary>
    /// <param name="FirstLine">The text id of the first line.</param>
    /// <param name="Lines">How many there are.</param>
    /// <param name="Hint">The text id of the hint.</param>
    public sealed record MapSpeech(int FirstLine, int Lines, int Hint);
}
