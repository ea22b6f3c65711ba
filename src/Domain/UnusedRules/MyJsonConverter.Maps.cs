using System.Collections;

namespace GreyBastion.Domain;

/// <content>A map as a plain text. Saves and requests hold maps as JSON objects.</content>
public static partial class MyJsonConverter
{
    /// <summary>Each key, "#", its value and ";", with enums as their numbers.</summary>
    public static string DictionaryToString(IDictionary map)
    {
        var text = "";
        foreach (DictionaryEntry entry in map)
            text += $"{Plain(entry.Key)}#{Plain(entry.Value)};";
        return text;

        static object? Plain(object? value) => value is Enum named ? named.ToString("D") : value;
    }
}
