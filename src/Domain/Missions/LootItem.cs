namespace GreyBastion.Domain;

/// <summary>One possible mission reward, with its level if it is gear. Item 0 is nothing.</summary>
public sealed record LootItem(int itemId, int level = 0);
