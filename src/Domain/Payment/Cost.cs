namespace GreyBastion.Domain;

/// <summary>A price in one currency.</summary>
public readonly record struct Cost(Currency Currency, int Amount)
{
    /// <summary>A price in coins.</summary>
    public static Cost Coins(int amount) => new(Currency.Coins, amount);

    /// <summary>A price in gems.</summary>
    public static Cost Gems(int amount) => new(Currency.Gems, amount);

    /// <summary>A price in PvP points.</summary>
    public static Cost PvpPoints(int amount) => new(Currency.PvpPoints, amount);

    /// <summary>A price in energy.</summary>
    public static Cost Energy(int amount) => new(Currency.Energy, amount);

    /// <summary>A price in a stackable item.</summary>
    public static Cost Item(int itemId, int amount) => new(Currency.Item(itemId), amount);

    /// <summary>How much a player lacks to pay it; 0 when the player can.</summary>
    public int Shortfall(UserProfile profile) => (int)Math.Max(0, Amount - Currency.BalanceOf(profile));
}
