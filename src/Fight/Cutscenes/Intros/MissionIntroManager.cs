namespace GreyBastion.Fight;

/// <summary>Plays the running mission's intro, if it has one, and starts the mission at its end.</summary>
public static class MissionIntroManager
{
    private static readonly Singleton<BattleBase> waiting = new();

    /// <summary>Whether the room's mission still waits for its intro to end.</summary>
    public static bool IsPending => waiting.Value != null;

    private static BattleManager Battle => BattleManager.instance!;

    /// <summary>Starts the mission's intro, or the mission itself when it has none.</summary>
    internal static void PrepareIntro(BattleBase mission)
    {
        waiting.Value = mission;
        MissionNPCController.PlaceIn(MissionRoom.instance!, Battle.missionId);
        if (mission.Intro is not { } intro || intro.IsDue?.Invoke() == false)
        {
            StartWithTitle();
            return;
        }
        intro.Prepare?.Invoke();
        var scenes = new Queue<CutsceneScript>(intro.Scenes);
        if (intro.Explanation is { } explanation && !SaveDataManager.GetProfile().userMissionData.ContainsKey(Battle.missionId))
            scenes.Enqueue(explanation);
        PlayNext();

        void PlayNext()
        {
            if (scenes.TryDequeue(out var scene))
                Cutscene.Play(scene, PlayNext);
            else
                intro.Start();
        }
    }

    /// <summary>Starts the mission that waits.</summary>
    public static void StartMission()
    {
        var mission = waiting.Value;
        waiting.Value = null;
        mission?.StartMission();
    }

    /// <summary>Starts the mission that waits, and shows where it takes place.</summary>
    public static void StartWithTitle()
    {
        StartMission();
        if (!NeedToSkipTitle())
            ShowTitle();
    }

    /// <summary>Shows where the mission takes place.</summary>
    internal static void ShowTitle()
    {
        UIMasterMenu.ShowTitleWithName(
            BattleManager.IsLesson
                ? GameLanguageManager.GetStringById(Battle.missionId)
                : GameLanguageManager.GetAreaNameByFloorNumber(Battle.missionFloorNumber, Battle.missionSessionId),
            HeadlineRank.Place
        );
        SoundHandler.Play("SoundEffect/StageTitle");
    }

    /// <summary>Somebody at the first door tells the player where this is, and a title would cover a boss who attacks at once.</summary>
    private static bool NeedToSkipTitle() =>
        MissionNPCController.IsWaiting || BattleKillBossStory.StartsAtOnce || Battle.missionAreaType == MissionAreaType.ZombieMission;
}
