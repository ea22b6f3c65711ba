namespace GreyBastion.Domain;

/// <summary>What a gift holds: an amount of one thing, and other gifts.</summary>
public sealed record PackData(int itemId, int quantity, params GiftID[] more);
