namespace GreyBastion.Domain;

/// <summary>The rules for a player's name.</summary>
public static class PlayerNames
{
    /// <summary>The most characters that can be typed.</summary>
    public const int MaxLength = 20;

    private const int MinLength = 3;

    /// <summary>A nickname followed by five digits.</summary>
    public static string Random() => $"{FormulaManager.GeneratePlayerName()}{SeededRandom.Shared.Range(10_000, 100_000)}";

    /// <summary>Why a trimmed name can't be used; null if it can.</summary>
    public static Refusal? Check(string name) =>
        name.Length == 0 ? new(CustomizationTexts.NameEmpty)
        : name.Length < MinLength ? new(CustomizationTexts.NameTooShort)
        : CommonUtil.CheckHasBadWords(name) ? new(CustomizationTexts.NameNotAllowed)
        : name.EnumerateRunes().Any(CommonUtil.IsRightToLeft) ? new(CustomizationTexts.NameRightToLeft)
        : CommonUtil.CheckPlayerNameHaveSymbol(name) ? new(CustomizationTexts.NameHasSymbol)
        : null;
}
