namespace GreyBastion.Art;

/// <summary>What comes out of a floor's vents.</summary>
public enum VentKind
{
    None,
    Steam,
    Fire,
    Poison,
}
