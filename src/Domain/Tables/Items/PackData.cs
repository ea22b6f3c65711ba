namespace GreyBastion.Domain;

/// <summary>A gift's contents: an amount of one item, and other gifts.</summary>
public sealed record PackData(int itemId, int quantity, params GiftID[] more);
