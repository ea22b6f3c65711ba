namespace GreyBastion.Game;

/// <summary>The store that ships with the game. It asks for a confirmation and takes no money.</summary>
public sealed class DemoStore : IStoreProvider
{
    private const string EnabledKey = "DemoStore";

    /// <summary>The setting that switches it on.</summary>
    public static bool IsEnabled
    {
        get => World.Current.Preferences.GetInt(EnabledKey, 1) != 0;
        set
        {
            World.Current.Preferences.Set(EnabledKey, value ? 1 : 0);
            World.Current.Preferences.Flush();
        }
    }

    /// <inheritdoc/>
    public bool IsInitialized => IsEnabled;

    /// <inheritdoc/>
    public void Buy(PurchasePackByRealMoneyInformation pack, Action<string?> finished) => new DemoStoreDialog(pack, finished).Open();
}
