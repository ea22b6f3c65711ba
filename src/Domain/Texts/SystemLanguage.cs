using System.Runtime.InteropServices;

namespace GreyBastion.Domain;

/// <summary>Detects the operating system's language.</summary>
internal static partial class SystemLanguage
{
    private const int MaxLocaleNameLength = 85;

    /// <summary>The system language, or English when it isn't supported.</summary>
    public static LanguageType Detect() => Of(LocaleName());

    /// <summary>Parses a locale name such as "pt_BR.UTF-8" or "zh-Hant-TW".</summary>
    public static LanguageType Of(string name) =>
        name.ToLowerInvariant().Replace('_', '-') switch
        {
            ['z', 'h', ..] chinese => chinese.Contains("hant") || chinese.Contains("-tw") || chinese.Contains("-hk")
                ? LanguageType.ChineseTraditional
                : LanguageType.ChineseSimplified,
            ['p', 't', ..] => LanguageType.Portuguese,
            ['r', 'u', ..] => LanguageType.Russian,
            ['e', 's', ..] => LanguageType.Spanish,
            ['f', 'r', ..] => LanguageType.French,
            ['t', 'h', ..] => LanguageType.Thai,
            _ => LanguageType.English,
        };

    private static unsafe string LocaleName()
    {
        if (!OperatingSystem.IsWindows())
            return Environment.GetEnvironmentVariable("LC_ALL")
                ?? Environment.GetEnvironmentVariable("LC_MESSAGES")
                ?? Environment.GetEnvironmentVariable("LANG")
                ?? "";
        var name = stackalloc char[MaxLocaleNameLength];
        return new string(name, 0, Math.Max(0, GetUserDefaultLocaleName(name, MaxLocaleNameLength) - 1));
    }

    [LibraryImport("kernel32.dll")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int length);
}
