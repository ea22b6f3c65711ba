namespace GreyBastion.Domain;

/// <summary>An item id and an amount, as tables, replies and loot boxes name a reward.</summary>
public sealed class RewardsItemClass
{
    public int ID;
    public int Value;

    /// <summary>Reads a table cell such as "7003_10".</summary>
    public static RewardsItemClass UnpackStaticData(string text) =>
        text.Split('_') is [var id, var amount, ..]
            ? new() { ID = CommonFunctions.ParseIntString2Value(id), Value = CommonFunctions.ParseIntString2Value(amount) }
            : throw new FormatException($"'{text}' is no reward");

    /// <summary>The reward as a table cell.</summary>
    public string Pack2StaticData() => $"{ID}_{Value}";
}
