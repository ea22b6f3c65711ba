using System.Globalization;

namespace GreyBastion.Ui;

/// <summary>Requests that move the story on or change a user setting.</summary>
public static class MessageIntroHandler
{
    /// <summary>Asks to move the story to a step.</summary>
    public static void SendUpdateStoryRequest(int targetStep) => MessageManager.GetData(ActionType.RequestUpdateStory, $"{targetStep}");

    /// <summary>Changes a user setting at once, and tells the server.</summary>
    public static void SendUserSettingRequestGeneric(int key, int value)
    {
        ServerCommon.SetUserSetting(SaveDataManager.GetProfile(), key, value);
        MessageManager.SendAction(
            new GameActionMultData
            {
                actionType = ActionType.RequestGenericChangeUserSetting,
                data = $"{key}",
                data2 = $"{value}",
            }
        );
    }

    [ReplyHandler(ActionType.RequestUpdateStory)]
    private static void HandleIntroUpdate(ReturnString reply) =>
        StoryLadder.Reach(SaveDataManager.GetProfile(), int.Parse(reply.s, CultureInfo.InvariantCulture));
}
