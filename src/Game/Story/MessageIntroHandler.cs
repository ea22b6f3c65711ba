using System.Globalization;

namespace GreyBastion.Game;

/// <summary>Requests that move the story on or change a user setting.</summary>
public static class MessageIntroHandler
{
    private static readonly ReplyCallback<Action> storyUpdated = new();

    /// <summary>Runs once, after the step asked for with <see cref="SendUpdateStoryRequest"/> was applied.</summary>
    public static Action? onUpdateIntroCallback
    {
        get => storyUpdated.Value;
        set => storyUpdated.Value = value;
    }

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

    [ReplyHandler(ActionType.UpdateUserIntroStep)]
    private static void HandleIntroUpdate(ReturnString reply) =>
        StoryLadder.Reach(SaveDataManager.GetProfile(), int.Parse(reply.s, CultureInfo.InvariantCulture));

    [ReplyHandler(ActionType.RequestUpdateStory)]
    private static void HandleIntroUpdateRequest(ReturnString reply)
    {
        HandleIntroUpdate(reply);
        storyUpdated.Take()?.Invoke();
    }
}
