namespace GreyBastion.Game;

/// <summary>A message that pauses the battle until the player confirms or cancels it.</summary>
public sealed class FadeInMessageManager : PromptDialog
{
    private FadeInMessageManager(Text message, Action? confirmed)
        : base(default, message)
    {
        (PausesBattle, ReplacesOpenPage) = (true, false);
        Buttons = [CancelButton(CommonTexts.Cancel), ConfirmButton(CommonTexts.Confirm, confirmed)];
    }

    /// <summary>Pauses the battle and shows a message. It is ignored while another one is shown.</summary>
    public static void StartFadeInMessage(Text message, Action? confirmed) => new FadeInMessageManager(message, confirmed).Open();

    [PageSample(Mission = 100101)]
    private static void Sample() => StartFadeInMessage(BattleTexts.AbandonQuestion, null);
}
