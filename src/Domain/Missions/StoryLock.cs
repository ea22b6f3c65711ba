namespace GreyBastion.Domain;

/// <summary>A story step that a mission waits for on the basement's tower map. The chapter map ignores these.</summary>
/// <param name="Area">The dark-zone area to clear first; 0 when the dealer wants a word instead.</param>
/// <param name="Cleared">The areas cleared so far.</param>
public readonly record struct StoryLock(int Area, int Cleared)
{
    /// <summary>The lock on a mission; null when it is free, as is one that was won already by way of the chapter map.</summary>
    public static StoryLock? On(UserProfile profile, MapMission mission)
    {
        if (TowerProgress.ScoreOf(profile, mission) > 0)
            return null;
        int? area = (mission.floorId, mission.sessionId, profile.adventureLastArea) switch
        {
            (4, 5, < 1) or (5, 3, < 1) => 1,
            (6, 1, < 4) => 3,
            (7, 1, < 6) => 5,
            (11, 1, < 7) => 6,
            (12, 1, < 8) => 7,
            (14, 1, _) when profile.userIntroStep <= 35 => 0,
            _ => null,
        };
        return area == null ? null : new(area.Value, Math.Max(0, profile.adventureLastArea - 1));
    }
}
