namespace GreyBastion.Ui;

/// <summary>The player's way out of the game. Nothing that can't be saved is lost without a question.</summary>
public static class GameEnd
{
    /// <summary>Ends the game once all is saved, or the player has heard that it can't be.</summary>
    public static void Quit()
    {
        if (!AskIfUnsaved())
            World.Current.Quit();
    }

    /// <summary>The same for a game that can't go on, as its server has ended the session.</summary>
    public static void QuitForced()
    {
        if (!AskIfUnsaved(canPlayOn: false))
            World.Current.Quit();
    }

    /// <summary>Saves, and asks what to do if that fails; false when there is nothing to ask.</summary>
    public static bool AskIfUnsaved(bool canPlayOn = true)
    {
        if (SaveDataManager.SaveAll())
            return false;
        new UnsavedDialog(World.Current.Files.Problem, canPlayOn).Open();
        return true;
    }
}
