namespace GreyBastion.LocalServer;

/// <summary>Story steps and user settings. The game decides both; the server confirms them, but never lets the step fall.</summary>
internal static class StoryRules
{
    [Rule(ActionType.RequestUpdateStory)]
    private static Reply UpdateStory(Request request) =>
        Reply.With(new ReturnString { s = $"{Math.Max(request.Number(), request.Profile.userIntroStep)}" });

    [Rule(ActionType.RequestGenericChangeUserSetting, OnlyAcknowledges = true)]
    private static Reply ChangeSetting(Request request) => Reply.Ok;
}
