using System.Text.RegularExpressions;

namespace GreyBastion.Domain;

/// <summary>Localised texts by id, in the selected language, with English as the fallback.</summary>
public static partial class GameLanguageManager
{
    /// <summary>What a weapon's id is raised by for its blueprint.</summary>
    public const int FirstBlueprint = 100000;

    internal const string MainTable = "Main";

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>The languages that have texts.</summary>
    public static IReadOnlyList<LanguageType> AvailableLanguages { get; } =
    [.. Enum.GetValues<LanguageType>().Where(language => language >= 0 && TextTables.Has(Suffix(language))).Order()];

    /// <summary>A text; "&lt;Er:id&gt;" when there is none.</summary>
    public static string GetStringById(int id) => Find(MainTable, id) ?? ItemNames.Find(id) ?? Missing(id);

    /// <summary>
    /// A text with its placeholders filled in, such as ("&lt;VALUE&gt;", 12). "[gem|gems]" depends on the number before it.
    /// </summary>
    public static string Format(int id, params ReadOnlySpan<(string Placeholder, object Value)> values)
    {
        var text = GetStringById(id);
        foreach (var (placeholder, value) in values)
            text = text.Replace(placeholder, value is int or long ? $"{value:n0}" : $"{value}", StringComparison.Ordinal);
        return text.Contains('[') ? NumberWithForms.Replace(text, static match => ChooseForm(match.Groups)) : text;
    }

    /// <summary>Whether there is such a text.</summary>
    public static bool HasThisLine(int id) => Find(MainTable, id) != null || ItemNames.Find(id) != null;

    /// <summary>A text of one of the smaller tables, such as "GiftName"; null when there is none.</summary>
    public static string? Find(string table, int id) =>
        TextTables.Of(state.Value.Suffix, table).GetValueOrDefault(id) ?? TextTables.Of("EN", table).GetValueOrDefault(id);

    /// <summary>Applies the selected language; labels bound to a text id update by themselves.</summary>
    public static void ChangeLanguage()
    {
        state.Value.Suffix = Suffix(GameData.localGameLanguage);
        World.Current.Interface.RefreshTexts();
    }

    /// <summary>Selects the system language if it is available, otherwise English.</summary>
    public static void DetectAndSetupLanguage()
    {
        var system = SystemLanguage.Detect();
        GameData.localGameLanguage = AvailableLanguages.Contains(system) ? system : LanguageType.English;
    }

    /// <summary>The file name suffix of images localised for the current language.</summary>
    public static string GetLanguagePostFixForInGameDisplay() => "_" + state.Value.Suffix;

    /// <summary>The native name of a language.</summary>
    public static string getLanguageName(LanguageType language) =>
        language switch
        {
            LanguageType.English => "English",
            LanguageType.ChineseTraditional => "繁體中文",
            LanguageType.ChineseSimplified => "简体中文",
            LanguageType.Portuguese => "Português",
            LanguageType.Russian => "Русский",
            LanguageType.French => "Français",
            LanguageType.Spanish => "Español",
            LanguageType.Thai => "ภาษาไทย",
            LanguageType.Japanese => "日本語",
            LanguageType.Korean => "한국어",
            LanguageType.German => "Deutsch",
            LanguageType.Italian => "Italiano",
            LanguageType.Persian => "فارسی",
            _ => language.ToString(),
        };

    /// <summary>The display name of a mission type.</summary>
    public static string GetMissionTypeDesc(QuestType type) => GetStringById(BattleTexts.Objective(type));

    /// <summary>The display name of a session: a tower floor with its number, or a dark zone area.</summary>
    public static string GetAreaNameByFloorNumber(int floorId, int sessionId)
    {
        if (floorId > 899)
            return GetStringById(StaticMapMissionData.SIDEQUEST_PREFIX + sessionId % StaticMapMissionData.SIDEQUEST_PREFIX);
        var name = GetStringById(MissionTexts.FloorName(floorId));
        return sessionId < 1 ? name : $"{name} {RomanNumerals.Of(sessionId)}";
    }

    /// <summary>The name of a boss or of a character who fights as one; empty for an enemy without a name.</summary>
    public static string GetNPCBossName(int enemyId) =>
        enemyId switch
        {
            40001 => GetStringById(PlaceTexts.Darkwalker),
            40002 => GetStringById(PlaceTexts.Brennick),
            40003 => GetStringById(PlaceTexts.RedQueen),
            40004 => GetStringById(PlaceTexts.Foreman),
            40005 => GetStringById(PlaceTexts.Ysolde),
            _ => HasThisLine(enemyId) ? GetStringById(enemyId) : "",
        };

    /// <summary>The name of a weapon's blueprint, whose id is <see cref="FirstBlueprint"/> above the weapon's.</summary>
    public static string GetBlueprintName(int itemId) => $"{GetStringById(GearTexts.Blueprint)} ({GetStringById(itemId - FirstBlueprint)})";

    [GeneratedRegex(@"(?<number>\d[\d,.]*)(?<between>[^\d\[]*)\[(?<one>[^|\]]*)\|(?<many>[^\]]*)\]")]
    private static partial Regex NumberWithForms { get; }

    private static string ChooseForm(GroupCollection match) =>
        $"{match["number"]}{match["between"]}{match[match["number"].Value == "1" ? "one" : "many"]}";

    private static string Missing(int id)
    {
        Debug.LogFault($"Text {id} is missing");
        return $"<Er:{id}>";
    }

    private static string Suffix(LanguageType language) =>
        language switch
        {
            LanguageType.ChineseTraditional => "HK",
            LanguageType.ChineseSimplified => "CN",
            LanguageType.Portuguese => "PT",
            LanguageType.Russian => "RU",
            LanguageType.French => "FR",
            LanguageType.Spanish => "SP",
            LanguageType.Thai => "TH",
            LanguageType.Japanese => "JP",
            LanguageType.Korean => "KR",
            LanguageType.German => "GE",
            LanguageType.Italian => "IT",
            LanguageType.Persian => "PE",
            _ => "EN",
        };

    private sealed class State
    {
        public string Suffix { get; set; } = GameLanguageManager.Suffix(UserBasicDataHelper.GetUserLanguage());
    }
}
