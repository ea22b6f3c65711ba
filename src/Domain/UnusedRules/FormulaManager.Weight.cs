namespace GreyBastion.Domain;

/// <content>Weapons and gear that slow their owner down. In the game everybody runs as fast with any load.</content>
public static partial class FormulaManager
{
    /// <summary>Whether a weapon type is heavy.</summary>
    public static bool getIsWeaponHeavyWeapon(WeaponType type) =>
        type
            is WeaponType.TwoHandSword
                or WeaponType.HeavyToolWeapon
                or WeaponType.SpearWeapon
                or WeaponType.TwoHandHammer
                or WeaponType.TwoHandAxe;

    /// <summary>The running speed with a carried weight, as a factor.</summary>
    public static float CalculateEquipmentWeightConvertRunSpeed(float currentWeight, float totalWeight) =>
        (currentWeight / totalWeight) switch
        {
            <= 0.3f => 1.1f,
            <= 0.7f => 0.9f,
            _ => 0.7f,
        };
}
