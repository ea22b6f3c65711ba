using System.Text.Json;

namespace GreyBastion.Engine;

/// <summary>Settings of this device, apart from the player's profile: numbers and texts by key.</summary>
public sealed class Preferences(UserFiles files)
{
    private const string FileName = "preferences.json";

    private static readonly JsonSerializerOptions format = new()
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        WriteIndented = true,
    };

    private Dictionary<string, string>? values;
    private bool isChanged,
        isDamaged;

    private Dictionary<string, string> Values => values ??= Read();

    /// <summary>Whether a key was ever set.</summary>
    public bool Has(string key) => Values.ContainsKey(key);

    /// <summary>A whole number, or the fallback when the key holds none.</summary>
    public int GetInt(string key, int fallback = 0) =>
        Values.TryGetValue(key, out var text) && int.TryParse(text, out var value) ? value : fallback;

    /// <summary>A number, or the fallback when the key holds none.</summary>
    public float GetFloat(string key, float fallback = 0) =>
        Values.TryGetValue(key, out var text) && float.TryParse(text, out var value) ? value : fallback;

    /// <summary>A text, or the fallback when the key is not there.</summary>
    public string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key, fallback);

    /// <summary>Stores a whole number.</summary>
    public void Set(string key, int value) => Set(key, value.ToString());

    /// <summary>Stores a number.</summary>
    public void Set(string key, float value) => Set(key, value.ToString("R"));

    /// <summary>Stores a text.</summary>
    public void Set(string key, string value)
    {
        Values[key] = value;
        isChanged = true;
    }

    /// <summary>Removes a key.</summary>
    public void Delete(string key) => isChanged |= Values.Remove(key);

    /// <summary>Writes what changed. It also happens when the game ends.</summary>
    public void Flush()
    {
        if (!isChanged || isDamaged && !files.SetAside(FileName))
            return;
        isDamaged = false;
        if (files.WriteText(FileName, JsonSerializer.Serialize(Values, format)))
            isChanged = false;
    }

    private Dictionary<string, string> Read()
    {
        if (files.ReadText(FileName) is not { } text)
        {
            isDamaged = files.Exists(FileName);
            return [];
        }
        try
        {
            var stored = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text, format) ?? [];
            // Whoever edits the file may leave the quotes out, or write null for nothing.
            return stored
                .Where(static entry => entry.Value.ValueKind != JsonValueKind.Null)
                .ToDictionary(static entry => entry.Key, static entry => $"{entry.Value}");
        }
        catch (JsonException error)
        {
            files.Reject(FileName, error);
            isDamaged = true;
            return [];
        }
    }
}
