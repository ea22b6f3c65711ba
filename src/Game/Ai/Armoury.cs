namespace GreyBastion.Game;

/// <summary>Arms the people of a room. Only a few may carry guns, and never two in a row.</summary>
public sealed class Armoury
{
    private const float Weakest = 0.7f, Strongest = 1.3f;

    private int limitGunManCount = 3, numberOfGunMan;
    private bool wasGun;

    /// <summary>Begins to count anew.</summary>
    public void ResetGunManLimit(int defaultGunMan) => (limitGunManCount, numberOfGunMan) = (defaultGunMan, 0);

    /// <summary>Somebody's weapon, as good as those of his floor.</summary>
    /// <param name="attack">How much harder than with an axe he strikes with it.</param>
    public GameWeapon Draw(int floor, out float attack)
    {
        var catalogue = StaticWeaponData.instance;
        var rarity = RandomRarity(floor, Chance.Shared);
        var template = numberOfGunMan < limitGunManCount && !wasGun ? catalogue.RandomWeapon(rarity) : catalogue.RandomMeleeWeapon(rarity);
        var weapon = (GameWeapon)catalogue.CloneItem(template.itemId)!;
        wasGun = weapon.weaponType is WeaponType.Gun or WeaponType.TwoHandRifle;
        numberOfGunMan += wasGun ? 1 : 0;
        attack = wasGun ? 1 : Math.Clamp(
            EquipGrowth.CalculateBaseAttackByWeaponType(weapon.weaponType) / EquipGrowth.CalculateBaseAttackByWeaponType(WeaponType.SingleHandAxe), Weakest, Strongest);
        return weapon;
    }

    /// <summary>How rare the weapons on a floor are.</summary>
    public static int RandomRarity(int floor, IChance chance)
    {
        var roll = chance.Range(0, 1000);
        return floor switch
        {
            3 => roll <= 700 ? 1 : 2,
            4 => roll <= 600 ? 1 : roll <= 850 ? 2 : 3,
            5 => roll <= 500 ? 1 : roll <= 750 ? 2 : 3,
            6 => roll <= 300 ? 1 : roll <= 750 ? 2 : roll <= 850 ? 3 : 4,
            7 or 8 => roll <= 750 ? 2 : roll <= 850 ? 3 : 4,
            _ => 1,
        };
    }
}
