using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>Per-device data: the language and the shopkeeper introductions. Every change is saved at once.</summary>
public static class UserBasicDataHelper
{
    private const string FileName = "UserBasic_Data";

    private static readonly WorldLocal<State> state = new(() => new State(World.Current.Files));

    private static UserBasicData Data => state.Value.Data ??= Load() ?? new UserBasicData();

    /// <summary>The chosen language; <see cref="LanguageType.NoSetting"/> before the first choice.</summary>
    public static LanguageType GetUserLangauage() => (LanguageType)Data.language;

    /// <summary>Stores the language.</summary>
    public static void SetUserLanguage(LanguageType value)
    {
        Data.language = (int)value;
        Save();
    }

    /// <summary>
    /// Raises an NPC's introduction progress to at least <paramref name="updateProgress"/> and returns the previous value.
    /// </summary>
    public static int CheckIntroProgress(NPCType character, int updateProgress)
    {
        var before = Data.introShop.GetValueOrDefault((int)character);
        if (before < updateProgress)
        {
            Data.introShop[(int)character] = updateProgress;
            Save();
        }
        return before;
    }

    private static void Save() => state.Value.Files.Save(FileName, MyJsonConverter.ToUtf8(Data));

    private static UserBasicData? Load()
    {
        try
        {
            if (state.Value.Files.Load(FileName) is not { } content)
                return null;
            var data = new UserBasicData();
            MyJsonConverter.JsonToClass(data, content, Debug.LogError);
            return data;
        }
        catch (JsonException error)
        {
            Debug.LogError(error.Message);
            return null;
        }
    }

    private sealed class State(UserFiles files)
    {
        public EncryptedFiles Files { get; } = new(files);

        public UserBasicData? Data { get; set; }
    }
}
