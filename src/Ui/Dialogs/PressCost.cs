namespace GreyBastion.Ui;

/// <summary>
/// What a press takes from the player. Every question has to say it, and this alone decides whether keys and gamepad may start on the answer.
/// </summary>
public sealed record PressCost
{
    private PressCost() { }

    /// <summary>Nothing, or only what can be had back at once.</summary>
    public static PressCost Nothing { get; } = new();

    /// <summary>It starts something that takes time, such as an ad, a mission or a journey.</summary>
    public static PressCost Time { get; } = new() { IsOrdinary = true };

    /// <summary>Things or points that the player came to use up, and that no price tag shows.</summary>
    public static PressCost Goods { get; } = new() { IsOrdinary = true };

    /// <summary>It leads to a purchase for real money.</summary>
    public static PressCost Money { get; } = new() { IsMoney = true };

    /// <summary>The player loses something that he doesn't get back.</summary>
    public static PressCost Loss { get; } = new() { IsLoss = true };

    /// <summary>What has to be paid; an amount of 0 for nothing.</summary>
    public Cost Price { get; private init; }

    /// <summary>Whether the player loses something that he doesn't get back.</summary>
    public bool IsLoss { get; private init; }

    /// <summary>Whether it leads to a purchase for real money.</summary>
    public bool IsMoney { get; private init; }

    /// <summary>
    /// Whether the player has to move to the answer himself. He always has to if it costs gems or money or loses him something. To anything
    /// else that isn't free, whoever has only pressed on must move too; who has chosen it starts there.
    /// </summary>
    public bool NeedsChoice =>
        IsLoss
        || IsMoney
        || IsPrecious(Price)
        || (IsOrdinary || Price.Amount > 0)
            && World.Current.Interface is { HasSteered: false } or { HasFocusMovedOn: true, Focused: Button { AsksFirst: true } };

    private bool IsOrdinary { get; init; }

    /// <summary>A loss that has a price as well.</summary>
    public static PressCost LossAnd(Cost price) => new() { IsLoss = true, Price = price };

    /// <summary>A price, which may be nothing.</summary>
    public static implicit operator PressCost(Cost price) => new() { Price = price };

    /// <summary>Whether a price is worth a second thought, even if the player came to pay. Coins and materials are earned every day.</summary>
    public static bool IsPrecious(Cost cost) => cost.Amount > 0 && cost.Currency == Currency.Gems;
}
