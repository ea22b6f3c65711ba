namespace GreyBastion.Domain;

/// <summary>Which gear a rune fits.</summary>
public enum StoneType
{
    Weapon = 0,
    Common = 1,
    DefArmor = 2,
    HpArmor = 3,
}
