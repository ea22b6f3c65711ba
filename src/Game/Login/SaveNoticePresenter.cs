namespace GreyBastion.Game;

/// <summary>Tells the player about problems with the save file: in a dialog after loading, and in a toast when a write fails.</summary>
internal sealed class SaveNoticePresenter : Behaviour
{
    private const float ToastSeconds = 6;

    /// <summary>Seconds between reminders while saving keeps failing.</summary>
    private const double ReminderInterval = 60;

    private double nextReminder;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (UIMessageManager.instance is not { } messages)
            return;
        switch (SaveDataManager.TakeNotice())
        {
            case SaveNotice.Damaged:
                OfferToQuit(messages, AccountTexts.SaveDamaged, HudTexts.Continue);
                break;
            case SaveNotice.Incomplete:
                OfferToQuit(messages, SaveTexts.Incomplete, HudTexts.Continue);
                break;
            case SaveNotice.Unreadable:
                OfferToQuit(messages, SaveTexts.Unreadable, SaveTexts.PlayWithoutSaving);
                break;
            // A loading screen would hide the toast; the next retry brings it again.
            case SaveNotice.WriteFailed when Clock.Now >= nextReminder && !MapManager.onLoading:
                nextReminder = Clock.Now + ReminderInterval;
                messages.StartMessage(GameLanguageManager.GetStringById(SaveTexts.WriteFailed), ToastSeconds);
                break;
            case SaveNotice.WriteRecovered when nextReminder > 0:
                nextReminder = 0;
                messages.StartMessage(GameLanguageManager.GetStringById(SaveTexts.WriteRecovered), ToastSeconds);
                break;
        }
    }

    /// <summary>Quitting lets the player repair the folder or restore a backup before playing on.</summary>
    private static void OfferToQuit(UIMessageManager messages, int problemText, int continueText) =>
        messages.MakeYesNoBox(
            GameLanguageManager.GetStringById(problemText),
            "",
            GameLanguageManager.GetStringById(continueText),
            GameLanguageManager.GetStringById(AccountTexts.QuitGame),
            SaveDataManager.PlayOn,
            World.Current.Quit
        );
}
