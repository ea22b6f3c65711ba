using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The three things that a mission asks for, one for each star.</summary>
public sealed class UIMissionObjectiveInGame : Column
{
    private const float FadeIn = 0.3f;

    private readonly Label place = new() { TextSize = Style.Small, IsBold = true, Colour = Style.Dim, Outline = 1.5f, Wraps = false };
    private readonly Row doneAll = new(8, across: Align.Centre) { Children = [new Image(Icons.Star, Style.Price, 17), new Label(HudWords.AllDone, Style.Small) { Colour = Style.Gain, Outline = 1.5f, Wraps = false }] };

    public UIMissionObjectiveInGame() : base(7, across: Align.Start)
    {
        (IsActive, BlocksTouches) = (false, false);
        Add(place);
        foreach (var line in uIMissionObjectiveItems)
            Add(line);
        Add(doneAll);
    }

    /// <summary>The list of the running game.</summary>
    public static UIMissionObjectiveInGame? instance => InterfaceManager.instance?.taskGroup;

    /// <summary>The mission itself, and its two challenges.</summary>
    public UIMissionObjectiveItem[] uIMissionObjectiveItems { get; } = [new(), new(), new()];

    /// <summary>Whether a challenge of the running mission is met: 1 for the first, 2 for the second. What was lost on the way stays lost.</summary>
    public static bool IsMet(int line) => instance?.uIMissionObjectiveItems[line]._checkingQuest == UIMissionObjectiveItem.checkingQuest.Done;

    /// <summary>Whether an objective counts as met after a run that was graded so: the mission itself, its first challenge, its second.</summary>
    public static bool CheckQuestIsFinish(int line, int score) => line switch
    {
        0 => score is >= 1 and <= 5,
        1 => score is 2 or 4 or 5,
        2 => score is 3 or 4 or 5,
        _ => false,
    };

    /// <summary>Shows what the running mission asks for.</summary>
    public void FillAllObjective()
    {
        if (BattleManager.instance?.Mission is not { } mission)
            return;
        Fill(GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId), mission.missionId,
        [
            (GameLanguageManager.GetMissionTypeDesc(mission.missionType), QuestCounterType.None),
            (MapMissionHelper.CreateQuestCounterMission(mission.objective2), mission.objective2),
            (MapMissionHelper.CreateQuestCounterMission(mission.objective3), mission.objective3),
        ]);
    }

    /// <summary>Shows what a floor of the dark zone asks for.</summary>
    public void FillDarkZoneAllObjective(int floor, DarkZoneLoot row) =>
        Fill($"{GameLanguageManager.GetStringById(7353)} {floor}", floor, [.. row.threeStarQuest.Select(static quest => (MapMissionHelper.CreateQuestCounterMission(quest), quest))]);

    /// <summary>Nothing is asked for here.</summary>
    public void CloseObjective() => IsActive = false;

    /// <summary>Follows the mission as long as it runs; once it is won, what held gets its tick.</summary>
    public void MyUpdate()
    {
        if (!IsActive || BattleBase.instance is not { } mission)
            return;
        foreach (var line in uIMissionObjectiveItems)
            if (mission.isFinishedMission)
                line.Settle();
            else
                line.MyUpdate();
    }

    private void Fill(string where, int key, (string Sentence, QuestCounterType Quest)[] quests)
    {
        var score = SaveDataManager.GetProfile().userMissionData.GetValueOrDefault(key);
        place.Text = where;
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
        CommonUtil.FadeInAndShow(this, FadeIn);
        BlocksTouches = false;
    }
}
