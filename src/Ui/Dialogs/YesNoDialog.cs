namespace GreyBastion.Ui;

/// <summary>The yes/no box of <see cref="UIMessageManager"/>, which mostly asks whether to leave or to lose something. The back key answers no.</summary>
public sealed class YesNoDialog : PromptDialog
{
    private readonly Action? yes;

    /// <summary>A question with its two answers.</summary>
    public YesNoDialog(Text content, Text title, Text yesText, Text noText, PressCost cost, Action? yes, Action? declined)
        : base(title, content)
    {
        this.yes = yes;
        (Cancelled, SurvivesScenes, PausesBattle) = (declined, true, true);
        Buttons = [CancelButton(noText), ConfirmButton(yesText, yes, cost)];
    }

    /// <summary>Another way to say yes.</summary>
    public Text SecondYes
    {
        init => AddButton(new TextButton(value) { Clicked = () => Answer(yes) });
    }

    [PageSample]
    private static void Sample() =>
        UIMessageManager.MakeYesNoBox(GameLanguageManager.GetStringById(BattleTexts.AbandonQuestion), PressCost.Loss, null);
}
