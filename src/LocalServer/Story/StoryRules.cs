namespace GreyBastion.LocalServer;

/// <summary>Story steps and user settings. The game decides both; the server only confirms them.</summary>
internal static class StoryRules
{
    [Rule(ActionType.RequestUpdateStory)]
    private static Reply UpdateStory(Request request) => Reply.With(new ReturnString { s = $"{request.Number()}" });

    [Rule(ActionType.RequestGenericChangeUserSetting, OnlyAcknowledges = true)]
    private static Reply ChangeSetting(Request request) => Reply.Ok;
}
