namespace GreyBastion.Game;

/// <summary>
/// Tells the player about problems with his files: in a dialog when one can't be read, and in a toast when the game can't be saved.
/// </summary>
internal sealed class SaveNoticePresenter : Behaviour
{
    private const float ToastSeconds = 6;

    /// <summary>Seconds between reminders while saving keeps failing.</summary>
    private const double ReminderInterval = 60;

    private double nextReminder;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (PageStack.Top is not PromptDialog && World.Current.Files.Rejected.TryDequeue(out var rejected))
            UIActionMessageManager.ActionForceMessage(
                GameLanguageManager.Format(SaveTexts.FileRejected, ("<FILE>", rejected.Name), ("<REASON>", rejected.Reason)),
                null
            );
        switch (SaveDataManager.TakeNotice())
        {
            case SaveNotice.Damaged:
                OfferToQuit(AccountTexts.SaveDamaged, HudTexts.Continue);
                break;
            case SaveNotice.Lost:
                OfferToQuit(SaveTexts.Lost, SaveTexts.NewGame);
                break;
            case SaveNotice.Incomplete:
                OfferToQuit(SaveTexts.Incomplete, HudTexts.Continue);
                break;
            case SaveNotice.Unreadable:
                OfferToQuit(SaveTexts.Unreadable, SaveTexts.PlayWithoutSaving);
                break;
            // A loading screen would hide the toast; the next retry brings it again.
            case SaveNotice.WriteFailed when Clock.Now >= nextReminder && !MapManager.onLoading:
                nextReminder = Clock.Now + ReminderInterval;
                UIMessageManager.StartMessage(
                    $"{(Text)SaveTexts.WriteFailed} {UnsavedDialog.Explain(World.Current.Files.Problem)}",
                    ToastSeconds
                );
                break;
            case SaveNotice.WriteRecovered when nextReminder > 0:
                nextReminder = 0;
                UIMessageManager.StartMessage(GameLanguageManager.GetStringById(SaveTexts.WriteRecovered), ToastSeconds);
                break;
        }
    }

    /// <summary>Quitting lets the player repair the folder or restore a backup before playing on.</summary>
    private static void OfferToQuit(Text problem, Text continueText) =>
        new YesNoDialog(
            problem,
            "",
            continueText,
            AccountTexts.QuitGame,
            PressCost.Loss,
            SaveDataManager.PlayOn,
            World.Current.Quit
        ).Open();
}
