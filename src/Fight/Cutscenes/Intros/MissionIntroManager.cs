namespace GreyBastion.Fight;

/// <summary>Plays the intro of the missions that have one, and starts the mission at its end.</summary>
public static class MissionIntroManager
{
    /// <summary>The floors whose last mission opens with a look at its boss.</summary>
    internal static readonly int[] BossIntroFloors = [2, 3, 4, 5, 6, 7, 8, 9, 10, 12];

    private static readonly Singleton<BattleBase> waiting = new();

    private const int BossSession = 5,
        WaterPump = 100104,
        Stalker = 100203,
        Wade = 101203,
        BackstabLesson = 900003;
    private const int FirstArena = 500001,
        SecondArena = 500002,
        ArenaIntroStep = 17;

    /// <summary>Whether the room's mission still waits for its intro to end.</summary>
    public static bool IsPending => waiting.Value != null;

    private static BattleManager Battle => BattleManager.instance!;

    /// <summary>Starts the running mission's intro, or the mission itself when it has none.</summary>
    public static void PrepareIntro()
    {
        waiting.Value = BattleBase.instance;
        var id = Battle.missionId;
        MissionNPCController.PlaceIn(MissionRoom.instance!, id);
        var floor = MissionIds.ConvertToFloorIdByMissionId(id);
        if (id == MissionIds.First && GameMissionManager.HasFreeChest() && TreasureBox_Payable.instance is { treasureBox.IsActive: true })
            Cutscene.Play(IntroCutscenes.RedChestHint, StartFirstMission);
        else if (id == WaterPump)
        {
            FirstPistol.Lay();
            Cutscene.Play("CutScene_400104_pickgun", static () => TalkIntro.Of(WaterPump)!.StartIntro(GuardLesson));
        }
        else if (id == Stalker)
            TalkIntro.Of(id)!.StartIntro(static () => LessonIntro.Of(BackstabLesson)!.StartIntro(StartMission));
        else if (id == Wade)
            Cutscene.Play("Cutscene_Wade_Escape", static () => TalkIntro.Of(Wade)!.StartIntro(StartMission));
        else if (((IMissionIntro?)TalkIntro.Of(id) ?? LessonIntro.Of(id)) is { } intro)
            intro.StartIntro(StartMission);
        else if (BossIntroFloors.Contains(floor) && id == MissionIds.MakeMissionId(1, floor, BossSession))
            ShowBossIntro(floor);
        else if (MapManager.Scene == FirstArena)
            ShowEvenIntro(1);
        else if (MapManager.Scene == SecondArena)
            Cutscene.Play(IntroCutscenes.DarkwalkerTalk, static () => StartArena(IntroCutscenes.Darkwalker));
        else
            StartMission();
    }

    /// <summary>Plays a floor's boss cut-scene, then starts the mission.</summary>
    public static void ShowBossIntro(int floor) => Cutscene.Play($"CutScene_Boss{floor}", StartMission);

    /// <summary>Plays an event's cut-scene, then its talk if the story has come to it, then starts the mission.</summary>
    public static void ShowEvenIntro(int number) =>
        Cutscene.Play(
            $"Cutscene_Event_{number}",
            static () =>
            {
                if (SaveDataManager.GetProfile().userIntroStep == ArenaIntroStep)
                    Cutscene.Play(IntroCutscenes.YsoldeTalk, static () => StartArena(IntroCutscenes.Ysolde));
                else
                    StartOnce();
            }
        );

    /// <summary>Whether the mission starts without its title.</summary>
    public static bool NeedToSkipTitle() => MissionNPCController.IsWaiting || Battle.missionAreaType == MissionAreaType.ZombieMission;

    /// <summary>Shows where the mission takes place.</summary>
    public static void ShowTitle()
    {
        UIMasterMenu.ShowTitleWithName(
            LessonIntro.Of(Battle.missionId) != null
                ? GameLanguageManager.GetStringById(Battle.missionId)
                : GameLanguageManager.GetAreaNameByFloorNumber(Battle.missionFloorNumber, Battle.missionSessionId)
        );
        SoundHandler.Play("SoundEffect/StageTitle");
    }

    private static void StartOnce()
    {
        var mission = waiting.Value;
        waiting.Value = null;
        mission?.StartMission();
    }

    private static void StartMission()
    {
        StartOnce();
        if (!NeedToSkipTitle())
            ShowTitle();
    }

    private static void StartFirstMission()
    {
        StartMission();
        RedChestDoor.Lock(MissionRoom.instance!.Owner, TreasureBox_Payable.instance!.treasureBox);
    }

    private static void StartArena(int titleText)
    {
        SoundHandler.PlayBackgroundMusic("Boss/bossfight", 1);
        StartOnce();
        SoundHandler.instance?.PlayAcceptMission();
        UIMasterMenu.ShowTitleWithName(GameLanguageManager.GetStringById(titleText));
    }

    /// <summary>Explains guarding to a player who has not yet won the first defend mission.</summary>
    private static void GuardLesson()
    {
        if (SaveDataManager.GetProfile().userMissionData.ContainsKey(WaterPump))
            StartMission();
        else
            Cutscene.Play(IntroCutscenes.GuardNote, WaitForPistol);
    }

    /// <summary>The mission starts once the player has the pistol that lies before him.</summary>
    private static void WaitForPistol()
    {
        if (FirstPistol.Lying is not { } pistol)
        {
            StartMission();
            return;
        }
        pistol.onPickUpItem = StartMission;
        UISpeechManager.instance!.EnterTopInstruction((Text)BattleTexts.PickUpPistol, pistol.Owner);
    }
}
