namespace GreyBastion.Fight;

/// <summary>The preferences that remember which hints were given on this device.</summary>
public static class GivenHints
{
    public const string Energy = "noAP",
        Potion = "HpPotionHints",
        Fuse = "forgeHint",
        FreeView = "FreeViewHint";

    /// <summary>How often an action was used while its key was shown.</summary>
    public static string UsesOf(PlayerAction action) => $"Learnt_{action}";

    /// <summary>Lets all hints be given again, to the player who starts over.</summary>
    public static void Forget()
    {
        var preferences = World.Current.Preferences;
        foreach (var key in Enum.GetValues<PlayerAction>().Select(UsesOf).Concat([Energy, Potion, Fuse, FreeView]))
            preferences.Delete(key);
        preferences.Flush();
    }
}
