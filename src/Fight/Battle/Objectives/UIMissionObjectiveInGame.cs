using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The HUD list of a mission's three objectives, one for each star.</summary>
public sealed class UIMissionObjectiveInGame : Column
{
    private const float FadeIn = 0.3f;

    private readonly Label location = new()
    {
        TextSize = Style.Hud,

        Colour = Style.TextColour,
        IsBold = true,
        Outline = 2.2f,
        Wraps = false,
    };
    private readonly Row doneAll = new(8, across: Align.Centre)
    {
        Children =
        [
            new Image(Icons.Star, Style.Price, 17),
            new Label(HudTexts.AllStarsEarned, Style.Hud)
            {
                Colour = Style.Gain,
                IsBold = true,
                Outline = 2.2f,
                Wraps = false,
            },
        ],
    };

    public UIMissionObjectiveInGame()
        : base(7, across: Align.Start)
    {
        (IsActive, BlocksTouches) = (false, false);
        Add(location);
        foreach (var line in uIMissionObjectiveItems)
            Add(line);
        Add(doneAll);
    }

    /// <summary>The list of the running game.</summary>
    public static UIMissionObjectiveInGame? instance => InterfaceManager.instance?.taskGroup;

    /// <summary>The mission itself, and its two challenges.</summary>
    public UIMissionObjectiveItem[] uIMissionObjectiveItems { get; } = [new(), new(), new()];

    /// <summary>Whether an objective of the running mission is met, from 0. A failed one stays failed.</summary>
    public static bool IsMet(int line) =>
        instance?.uIMissionObjectiveItems[line]._checkingQuest == UIMissionObjectiveItem.checkingQuest.Done;

    /// <summary>Whether a saved score includes an objective, from 0.</summary>
    public static bool CheckQuestIsFinish(int line, int score) => MissionRules.IsMet(line, score);

    /// <summary>Shows the running mission's objectives.</summary>
    public void FillAllObjective()
    {
        if (BattleManager.instance?.Mission is not { } mission)
            return;
        Fill(
            GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId),
            mission.missionId,
            [
                (GameLanguageManager.GetMissionTypeDesc(BossEncounter.PlayedType(mission)), QuestCounterType.None),
                (MapMissionHelper.CreateQuestCounterMission(mission.objective2), mission.objective2),
                (MapMissionHelper.CreateQuestCounterMission(mission.objective3), mission.objective3),
            ]
        );
    }

    /// <summary>Shows the objectives of a dark zone floor.</summary>
    public void FillDarkZoneAllObjective(int floor, DarkZoneLoot row) =>
        Fill(
            $"{GameLanguageManager.GetStringById(BattleTexts.DarkZone)} {floor}",
            floor,
            [.. row.threeStarQuest.Select(static quest => (MapMissionHelper.CreateQuestCounterMission(quest), quest))]
        );

    /// <summary>Hides the list.</summary>
    public void CloseObjective() => IsActive = false;

    /// <summary>Updates the lines; once the mission is won, those that held are ticked.</summary>
    public void MyUpdate()
    {
        if (!IsActive || BattleBase.instance is not { } mission)
            return;
        foreach (var line in uIMissionObjectiveItems)
            if (mission.isFinishedMission)
                line.Finish();
            else
                line.MyUpdate();
    }

    private void Fill(string where, int key, (string Sentence, QuestCounterType Quest)[] quests)
    {
        var score = SaveDataManager.GetProfile().userMissionData.GetValueOrDefault(key);
        location.Text = where;
        var areAllMet = true;
        for (var i = 0; i < uIMissionObjectiveItems.Length; i++)
        {
            var isMet = CheckQuestIsFinish(i, score);
            uIMissionObjectiveItems[i].FillInfo(quests[i].Sentence, quests[i].Quest, isMet);
            areAllMet &= isMet;
        }
        foreach (var line in uIMissionObjectiveItems)
            line.IsActive = !areAllMet;
        doneAll.IsActive = areAllMet;
        Fades.FadeInAndShow(this, FadeIn);
        BlocksTouches = false;
    }
}
