namespace GreyBastion.Game;

/// <summary>One stackable thing of the catalogue: its price, the amount its use applies, how many a stack holds, and what the amount acts on.</summary>
internal readonly record struct ItemRow(
    int Id, RarityType Rarity, ItemType Type, string Name, int Cost, int Amount, int Carry, EffectType Acts = EffectType.None);
