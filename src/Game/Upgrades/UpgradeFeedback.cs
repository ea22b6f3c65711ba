namespace GreyBastion.Game;

/// <summary>Tells the player how an upgrade went.</summary>
public static class UpgradeFeedback
{
    /// <summary>Shows a rule's refusal, or else celebrates; true when the upgrade was made.</summary>
    public static bool Report(Refusal? refusal, Text success = default)
    {
        if (refusal == null)
            Celebrate(success);
        else
            refusal.Show();
        return refusal == null;
    }

    /// <summary>Plays the sound of success, shows a caption, and renews the fighter, the save and the page.</summary>
    public static void Celebrate(Text message)
    {
        SoundHandler.instance?.PlaySuccessGain();
        if (!message.IsEmpty)
            UIMessageManager.UpgradeMessage(message);
        Loadout.RefreshFromChange();
    }
}
