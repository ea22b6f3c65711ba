namespace GreyBastion.Game;

/// <summary>Opens the rooms, scenes and quest steps that nothing in the game leads to.</summary>
internal sealed class StoryTab : ToolTab
{
    private const float FlightTime = 1.5f,
        LookTime = 1.5f;

    private readonly TextField contract = Number(StaticMapMissionData.SIDEQUEST_PREFIX + 5);

    public StoryTab(DeveloperConsole console)
        : base(console) =>
        Children = [
            Line(Caption("Room"), InGame("Ranking map", static () => MapManager.TeleportFloor(RankingMap.RoomId, true))),
            Line([
                Caption("Contract"),
                contract,
                .. Arena.Plain.Select((arena, index) => Command($"Arena {index + 1}", () => Enter(arena))),
            ]),
            Line(Caption("Camera"), InRoom("Fly round the player", FlyRound), InRoom("Go upstairs", UpStepCameraScript.StartCameraStory)),
            Line(
                Caption("Main quest"),
                InRoom("Floor lord beaten", BeatLord),
                InRoom("Teleporter unlocked", UnlockTeleport),
                InRoom("Teleporter taken", TakeTeleport)
            ),
        ];

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private TextButton InRoom(string name, Action run) =>
        Command(
            name,
            () =>
            {
                if (MissionRoom.instance == null)
                    Console.Report("Enter the basement or a mission first.");
                else
                    Console.TryOut(run);
            }
        );

    /// <summary>Fights a contract out in an arena.</summary>
    private void Enter(Arena arena)
    {
        if (StaticMapMissionData.GetMissionById(Read(contract)) is { contractReward: > 0 } mission)
            Console.CloseAnd(() => BattleManager.TryStartMission(mission with { roomId = arena.RoomId }));
        else
            Console.Report("Contract not found");
    }

    private static void FlyRound()
    {
        var player = BattleManager.instance!.player!.Owner;
        UpStepCameraScript.StartCameraStory(CameraPose.On(player, 0, 2), FlightTime);
        Tween.Delay(player, FlightTime + LookTime, UpStepCameraScript.FallbackCamera);
    }

    private static void BeatLord() => MainStoryManager.UpdateMainQuestAfterLordOfFloor(new() { questId = MainStoryManager.BeatLordQuest });

    private static void UnlockTeleport()
    {
        Profile.mainQuest.questId = MainStoryManager.UnlockTeleportQuest;
        MainStoryManager.UpdateMainQuestByUnlockTeleport();
    }

    private static void TakeTeleport()
    {
        Profile.userIntroStep = MainStoryManager.TeleportStep;
        MainStoryManager.UpdateMainQuestByTakeTeleport();
        UIActionMessageManager.ActionForceMessage($"Main quest: {GameLanguageManager.GetStringById(Profile.mainQuest.questId)}", null);
    }
}
