namespace GreyBastion.Ui;

/// <summary>The yes/no box of <see cref="UIMessageManager"/>. The back key answers no.</summary>
public sealed class YesNoDialog : PromptDialog
{
    /// <summary>A question with its two answers. The focus starts on yes if that is harmless, and otherwise on no.</summary>
    public YesNoDialog(Text content, Text title, Text yesText, Text noText, Action? yes, Action? no, bool isHarmless = false)
        : base(title, content)
    {
        (Cancelled, SurvivesScenes, PausesBattle) = (no, true, true);
        Buttons = [CancelButton(noText), ConfirmButton(yesText, yes, isHarmless)];
    }

    [PageSample]
    private static void Sample() => UIMessageManager.MakeYesNoBox(GameLanguageManager.GetStringById(BattleTexts.AbandonQuestion), null);
}
