namespace GreyBastion.Ui;

/// <summary>
/// What an answer takes from the player. Every question has to say it, and this alone decides whether keys and gamepad hold the answer, and
/// on which one they start.
/// </summary>
public sealed record PressCost
{
    private PressCost() { }

    /// <summary>Nothing, or only time, as an ad, a mission or a journey does.</summary>
    public static PressCost Nothing { get; } = new();

    /// <summary>Things or points that the player came to use up, and that no price tag shows.</summary>
    public static PressCost Goods { get; } = new() { TakesGoods = true };

    /// <summary>The player loses something that he doesn't get back.</summary>
    public static PressCost Loss { get; } = new() { IsLoss = true };

    /// <summary>It leads to a purchase for real money, which asks once more.</summary>
    public static PressCost Money { get; } = new() { IsMoney = true, IsGrave = true };

    /// <summary>Nothing, but the player hasn't asked for it, such as a fight that somebody offers him.</summary>
    public static PressCost Unasked { get; } = new() { IsGrave = true };

    /// <summary>What has to be paid; an amount of 0 for nothing.</summary>
    public Cost Price { get; private init; }

    /// <summary>Whether the player loses something that he doesn't get back.</summary>
    public bool IsLoss { get; private init; }

    /// <summary>Whether it leads to a purchase for real money.</summary>
    public bool IsMoney { get; private init; }

    /// <summary>Whether everybody starts on "No".</summary>
    public bool IsGrave { get; init; }

    /// <summary>Whether keys and gamepad have to hold the answer. Energy comes back by itself.</summary>
    public bool IsHeld => IsLoss || TakesGoods || Price.Amount > 0 && Price.Currency != Currency.Energy;

    private bool TakesGoods { get; init; }

    /// <summary>A loss that has a price as well.</summary>
    public static PressCost LossAnd(Cost price) => new() { IsLoss = true, Price = price };

    /// <summary>A price, which may be nothing.</summary>
    public static implicit operator PressCost(Cost price) => new() { Price = price };
}
