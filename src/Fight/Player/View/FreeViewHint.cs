namespace GreyBastion.Fight;

/// <summary>Tells once which key frees the view, when a player who has never used it tries to turn a locked view.</summary>
internal static class FreeViewHint
{
    /// <summary>How much input shows that he means it, since a flick changes the target.</summary>
    private const float Enough = 40;

    private const float Seconds = 2.5f;

    /// <summary>Shows the hint if it is due.</summary>
    /// <param name="heldBack">How much input the lock has ignored.</param>
    public static void Check(float heldBack)
    {
        var preferences = World.Current.Preferences;
        if (heldBack < Enough || preferences.Has(GivenHints.FreeView) || preferences.Has(GivenHints.UsesOf(PlayerAction.Lock)))
            return;
        preferences.Set(GivenHints.FreeView, 1);
        var key = PlayerControls.NameOf(PlayerAction.Lock);
        UIMessageManager.StartMessage(
            key.Length == 0 ? HudTexts.ButtonFreesView : GameLanguageManager.Format(HudTexts.KeyFreesView, ("<KEY>", key)),
            Seconds
        );
    }
}
