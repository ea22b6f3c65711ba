namespace GreyBastion.Domain;

/// <summary>Why a request or a purchase was refused.</summary>
/// <param name="TextId">The text that tells the player.</param>
/// <param name="Status">The status code of the reply: 0, or a negative code that the feature's status handler reads.</param>
public sealed record Refusal(int TextId, int Status = 0)
{
    /// <summary>For failures that the player can do nothing about, such as a malformed request.</summary>
    public static readonly Refusal Failed = new(RequestTexts.Failed);

    /// <summary>The bag has no room for what would be bought.</summary>
    public static readonly Refusal BagFull = new(RequestTexts.BagFull);

    /// <summary>The player holds too little of a currency.</summary>
    public static Refusal NotEnough(Currency currency) =>
        new(
            currency == Currency.Coins ? RequestTexts.NotEnoughCoins
            : currency == Currency.Gems ? RequestTexts.NotEnoughGems
            : currency == Currency.PvpPoints ? RequestTexts.NotEnoughPvpPoints
            : currency == Currency.Energy ? RequestTexts.NotEnoughEnergy
            : RequestTexts.NotEnoughItems
        );
}
