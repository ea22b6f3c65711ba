namespace GreyBastion.Art;

/// <summary>What the row of a weapon says about its look.</summary>
/// <param name="Rarity">1 to 6.</param>
public readonly record struct WeaponTraits(int Rarity, Elemental Element = Elemental.None);
