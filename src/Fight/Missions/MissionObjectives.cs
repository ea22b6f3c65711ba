namespace GreyBastion.Fight;

/// <summary>A mission's objective and its two challenges, each with the star that it has earned so far.</summary>
public sealed class MissionObjectives(float textSize) : Column(textSize / 2)
{
    public void Show(MapMission mission)
    {
        var score = TowerProgress.ScoreOf(SaveDataManager.GetProfile(), mission);
        SetChildren([
            Line(GameLanguageManager.GetMissionTypeDesc(BossEncounter.PlayedType(mission)), score > 0),
            Line(MapMissionHelper.CreateQuestCounterMission(mission.objective2), score is 2 or >= MissionRules.ThreeStars),
            Line(MapMissionHelper.CreateQuestCounterMission(mission.objective3), score is 3 or >= MissionRules.ThreeStars),
        ]);
    }

    private Row Line(string text, bool isDone) => Line(text, isDone, textSize);

    /// <summary>One objective with its star.</summary>
    public static Row Line(string text, bool isDone, float textSize) =>
        new(10, across: Align.Centre)
        {
            Children =
            [
                StarRow.Star(isDone, textSize * 1.35f),
                new Label(text, textSize) { Grow = 1, Colour = isDone ? Style.Gain : Style.TextColour },
            ],
        };
}
