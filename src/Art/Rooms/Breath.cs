namespace GreyBastion.Art;

/// <summary>What comes out of the gratings of a floor.</summary>
public enum Breath { None, Steam, Fire, Poison }
