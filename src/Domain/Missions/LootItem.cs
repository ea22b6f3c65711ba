namespace GreyBastion.Domain;

/// <summary>One thing that a mission can give, and the level of it if it is gear. Item 0 is nothing.</summary>
public sealed record LootItem(int itemId, int level = 0);
