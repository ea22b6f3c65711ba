namespace GreyBastion.Domain;

/// <summary>The story steps that wins bring. Wins overtake lessons, so a player who skips every talk is never stuck.</summary>
public static class StoryLadder
{
    /// <summary>The least step after a mission, contract or dark-zone area is won.</summary>
    private static readonly (int Won, int Step)[] rungs =
    [
        (100105, 6),
        (100203, 8),
        (100303, 10),
        (900003, 11),
        (100305, 12),
        (100403, 13),
        (1, 14),
        (2, 17),
        (3, 19),
        (100605, 20),
        (5, 21),
        (100703, 22),
        (100705, 23),
        (100803, 24),
        (100805, 25),
        (100903, 26),
        (100905, 27),
        (101005, 28),
        (6, 29),
        (101103, 30),
        (101105, 31),
        (7, 32),
        (101203, 33),
        (101205, 34),
        (101305, 35),
        (101405, 37),
    ];

    /// <summary>Raises the step to what the profile's wins have earned. It never falls.</summary>
    public static void Advance(UserProfile profile)
    {
        foreach (var (won, step) in rungs)
            if (profile.userMissionData.GetValueOrDefault(won) > 0)
                profile.userIntroStep = Math.Max(profile.userIntroStep, step);
    }

    /// <summary>The first mission of the tower whose win reaches a step.</summary>
    public static MapMission MissionFor(int step) =>
        rungs
            .Where(rung => rung.Step >= step)
            .Select(static rung => StaticMapMissionData.mapMission.GetValueOrDefault(rung.Won))
            .OfType<MapMission>()
            .First();
}
