namespace GreyBastion.Domain;

/// <summary>Every text that players read, by its id, in the language of this device; English where that has none.</summary>
public static class GameLanguageManager
{
    internal const string MainTable = "Main";

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>Runs when all texts have changed to another language. Labels with the id of a text follow by themselves.</summary>
    public static event Action OnRefreshLanguage
    {
        add => state.Value.Refresh += value;
        remove => state.Value.Refresh -= value;
    }

    /// <summary>The languages that have texts.</summary>
    public static IReadOnlyList<LanguageType> Offered { get; } =
        [.. Enum.GetValues<LanguageType>().Where(language => language >= 0 && TextTables.Has(Suffix(language))).Order()];

    /// <summary>A text; "&lt;Er:id&gt;" when there is none.</summary>
    public static string GetStringById(int id) => Find(MainTable, id) ?? ItemNames.Find(id) ?? $"<Er:{id}>";

    /// <summary>Whether there is such a text.</summary>
    public static bool HasThisLine(int id) => Find(MainTable, id) != null || ItemNames.Find(id) != null;

    /// <summary>A text of one of the smaller tables, such as "GiftName"; null when there is none.</summary>
    public static string? Find(string table, int id) =>
        TextTables.Of(state.Value.Suffix, table).GetValueOrDefault(id) ?? TextTables.Of("EN", table).GetValueOrDefault(id);

    /// <summary>Takes up the language of this device and tells everybody.</summary>
    public static void ChangeLanguage()
    {
        state.Value.Suffix = Suffix(GameData.localGameLanguage);
        World.Current.Interface.RefreshTexts();
        state.Value.Refresh?.Invoke();
    }

    /// <summary>Chooses the language of this device when none was chosen yet: the system's own, if it has texts.</summary>
    public static void DetectAndSetupLanguage()
    {
        var system = SystemLanguage.Find();
        GameData.localGameLanguage = Offered.Contains(system) ? system : LanguageType.English;
    }

    /// <summary>The ending of pictures made for the language in use.</summary>
    public static string GetLanguagePostFixForInGameDisplay() => "_" + state.Value.Suffix;

    /// <summary>What a language calls itself.</summary>
    public static string getLanuageName(LanguageType language) => language switch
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

    /// <summary>What kind of mission it is.</summary>
    public static string GetMissionTypeDesc(QuestType type) => GetStringById(10000000 + (int)type);

    /// <summary>Where a session lies: a floor of the tower with its number, or an area of the dark zone.</summary>
    public static string GetAreaNameByFloorNumber(int floorId, int sessionId)
    {
        if (floorId > 899)
            return GetStringById(StaticMapMissionData.SIDEQUEST_PREFIX + sessionId % StaticMapMissionData.SIDEQUEST_PREFIX);
        var name = GetStringById(400000 + floorId);
        return sessionId < 1 ? name : $"{name} {Roman.Of(sessionId)}";
    }

    /// <summary>The name of a boss that speaks; empty for others.</summary>
    public static string GetNPCBossName(int enemyId) => enemyId switch
    {
        40001 => GetStringById(500105),
        40002 => GetStringById(500103),
        40003 => GetStringById(500111),
        40004 => GetStringById(2401401),
        40005 => GetStringById(500001),
        _ => "",
    };

    private static string Suffix(LanguageType language) => language switch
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
        public string Suffix { get; set; } = GameLanguageManager.Suffix(UserBasicDataHelper.GetUserLangauage());

        public Action? Refresh { get; set; }
    }
}
