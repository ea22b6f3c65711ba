namespace GreyBastion.Game;

/// <summary>The steps of the main quest that happen in a room and not in a menu.</summary>
public static class MainStoryManager
{
    /// <summary>The quest to beat the first floor's lord.</summary>
    public const int BeatLordQuest = 90003;

    /// <summary>The quest that ends when the teleporter is unlocked.</summary>
    public const int UnlockTeleportQuest = 90005;

    /// <summary>The intro step at which the player first takes the teleporter.</summary>
    public const int TeleportStep = 8;

    private const int LiftQuest = 90004,
        SecondFloorQuest = 90007;
    private const float MessageDelay = 6;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Gives the next quest and, if the player is still in the room a little later, leads upstairs.</summary>
    public static void UpdateMainQuestAfterLordOfFloor(GameQuest quest)
    {
        if (quest.questId != BeatLordQuest)
            return;
        Give(LiftQuest);
        // The room outlives a developer's sample, whose profile is gone by then.
        var profile = Profile;
        if (MissionRoom.instance is { } room)
            Tween.Delay(
                room.Owner,
                MessageDelay,
                () =>
                {
                    if (Profile == profile)
                        UIActionMessageManager.ActionForceMessage(HintTexts.FloorIsOurs, UpStepCameraScript.StartCameraStory);
                }
            );
    }

    /// <summary>Ends the teleporter quest and points at the guide, if she is in the room.</summary>
    public static void UpdateMainQuestByUnlockTeleport()
    {
        if (Profile.mainQuest.questId != UnlockTeleportQuest)
            return;
        Profile.mainQuest.questId = 0;
        if (NPCController.Find(NPCType.IntroNPC) is { } guide)
            UISpeechManager.instance?.EnterTopInstruction(GameLanguageManager.GetStringById(HintTexts.TalkToGuide), guide);
    }

    /// <summary>Gives the second floor's quest on the intro's first teleport.</summary>
    public static void UpdateMainQuestByTakeTeleport()
    {
        if (Profile.userIntroStep == TeleportStep)
            Give(SecondFloorQuest);
    }

    private static void Give(int questId) => Profile.mainQuest = StaticQuestData.GetQuestById(questId) ?? Profile.mainQuest;
}
