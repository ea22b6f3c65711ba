namespace GreyBastion.Ui;

/// <summary>Switches between the languages that have texts.</summary>
public sealed class LanguageList : DropDown
{
    public LanguageList()
    {
        var languages = GameLanguageManager.AvailableLanguages.ToList();
        Width = 220;
        Options = [.. languages.Select(static language => (Text)GameLanguageManager.getLanguageName(language))];
        Selected = Math.Max(0, languages.IndexOf(GameData.localGameLanguage));
        Changed = index => GameData.localGameLanguage = languages[index];
    }
}
