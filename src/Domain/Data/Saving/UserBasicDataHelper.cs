/*
 * Keeps one UserBasicData record in memory and in an encrypted JSON file. The factory of the data
 * field fills it through Load, or with a fresh record when Load returns null. Getters read that
 * record; a setter must change it first and then call Save, which writes the whole record.
 */
using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>Per-device data: the language. Every change is saved at once.</summary>
public static class UserBasicDataHelper
{
    private const string FileName = "UserBasic_Data";

    private static readonly WorldLocal<UserBasicData> data = new(static () => Load() ?? new UserBasicData());

    private static UserBasicData Data => data.Value;

    /// <summary>The chosen language; <see cref="LanguageType.NoSetting"/> before the first choice.</summary>
    public static LanguageType GetUserLanguage() => (LanguageType)Data.language;

    /// <summary>Stores the language.</summary>
    public static void SetUserLanguage(LanguageType value)
    {
        Data.language = (int)value;
        Save();
    }

    private static void Save() => EncryptedFiles.Current.Save(FileName, MyJsonConverter.ToUtf8(Data));

    /// <summary>
    /// Null means that there was no usable content. Malformed JSON is logged and ends the same way,
    /// while other exceptions pass through.
    /// </summary>
    private static UserBasicData? Load()
    {
        try
        {
            if (EncryptedFiles.Current.Load(FileName, out var content) != FileStatus.Loaded)
                return null;
            var loaded = new UserBasicData();
            MyJsonConverter.JsonToClass(loaded, content, Debug.LogError);
            return loaded;
        }
        catch (JsonException error)
        {
            Debug.LogError(error.Message);
            return null;
        }
    }
}
