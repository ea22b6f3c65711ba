namespace GreyBastion.Ui;

/// <summary>The yes/no box of <see cref="UIMessageManager"/>, which mostly asks whether to leave or to lose something. The back key answers no.</summary>
public sealed class YesNoDialog : PromptDialog
{
    private readonly TextButton no;

    /// <summary>A question with its two answers.</summary>
    public YesNoDialog(Text content, Text title, Text yesText, Text noText, PressCost cost, Action? yes, Action? declined)
        : base(title, content)
    {
        (Cancelled, SurvivesScenes, PausesBattle) = (declined, true, true);
        Buttons = [no = CancelButton(noText), ConfirmButton(yesText, yes, cost)];
    }

    /// <summary>Whether it comes by itself. The focus then starts on no, as the player hasn't asked for anything.</summary>
    public bool IsUnasked
    {
        init => FirstFocus = value ? no : null;
    }

    /// <summary>Whether no leads to the same as yes, so that the player has to choose that too.</summary>
    public bool HasNoWayOut
    {
        init => no.IsCostly = value && NeedsChoice;
    }

    [PageSample]
    private static void Sample() =>
        UIMessageManager.MakeYesNoBox(GameLanguageManager.GetStringById(BattleTexts.AbandonQuestion), PressCost.Loss, null);
}
