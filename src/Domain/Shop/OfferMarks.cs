namespace GreyBastion.Domain;

/// <summary>
/// What the device remembers of the merchant's stock and the timed offers, by key. The profile holds it, so that it reaches the disk together
/// with price and goods. On a remote server, which keeps those itself, it is in the preferences, where earlier versions always had it.
/// </summary>
public static class OfferMarks
{
    private static Dictionary<string, string> Marks => SaveDataManager.GetProfile().offerMarks;

    private static Preferences Store => World.Current.Preferences;

    /// <summary>Whether a key was ever set.</summary>
    public static bool Has(string key) => Marks.ContainsKey(key) || Store.Has(key);

    /// <summary>A text; empty when the key holds none.</summary>
    public static string GetText(string key) => Marks.GetValueOrDefault(key) ?? Store.GetText(key);

    /// <summary>A whole number; 0 when the key holds none.</summary>
    public static int GetInt(string key) => int.TryParse(GetText(key), out var value) ? value : 0;

    /// <summary>Stores a whole number.</summary>
    public static void Set(string key, int value) => Set(key, $"{value}");

    /// <summary>Stores a text.</summary>
    public static void Set(string key, string value)
    {
        if (SaveDataManager.IsForServer)
        {
            Store.Set(key, value);
            Store.Flush();
            return;
        }
        Marks[key] = value;
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>Removes a key.</summary>
    public static void Delete(string key)
    {
        Marks.Remove(key);
        Store.Delete(key);
    }
}
