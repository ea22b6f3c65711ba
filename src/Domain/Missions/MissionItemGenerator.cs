namespace GreyBastion.Domain;

/// <summary>Decides what missions drop, and finishes new gear wherever it comes from.</summary>
public static partial class MissionItemGenerator
{
    private static readonly WorldLocal<IChance> generator = new(() => new Chance(Environment.TickCount));

    /// <summary>The source for whoever brings none of his own.</summary>
    public static IChance random { get => generator.Value; set => generator.Value = value; }

    /// <summary>Gives a new weapon or piece of gear its value, add-ons and level cap. Other things stay as they are.</summary>
    /// <param name="isLock">Whether its last add-on may wait to be unlocked; that takes a roll of its own.</param>
    public static GameItem InitBasicAndAddOn(GameItem itemInProfile, IChance? methodRandom, bool isLock)
    {
        methodRandom ??= random;
        var lockLast = isLock && methodRandom.Range(0, 10) < 6;
        if (itemInProfile is GameEquip equip)
            RuneStoneHelper.Equip_GenerateLevelAndAddon(equip, methodRandom, lockLast);
        else if (itemInProfile is GameWeapon weapon)
            RuneStoneHelper.Weapon_GenerateLevelAndAddon(weapon, methodRandom, lockLast);
        if (itemInProfile.maxLevelCap < 1)
            itemInProfile.setMaxLevelCap(itemInProfile.itemMainLevel + 2 * (int)itemInProfile.itemRarity + 3 * itemInProfile.quality + 5);
        return itemInProfile;
    }

    /// <summary>Rolls the add-ons of a weapon or piece of gear anew, but for those whose bit is set.</summary>
    public static GameItem ScrubAddOn(GameItem itemInProfile, int lockBit)
    {
        if (itemInProfile is GameEquip equip)
            RuneStoneHelper.Equip_OnlyGenerateAddon(equip, random, lockBit);
        else if (itemInProfile is GameWeapon weapon)
            RuneStoneHelper.Weapon_OnlyGenerateAddon(weapon, random, lockBit);
        return itemInProfile;
    }

    /// <summary>Gives a weapon or piece of gear its plain value, without any chance.</summary>
    public static GameItem InitBasicValueForIntro(GameItem item)
    {
        if (item is GameEquip equip)
            equip.equipDef = EquipGrowth.CalculateNewDefForEquip(equip);
        else if (item is GameWeapon weapon)
            weapon.weaponAttack = EquipGrowth.CalculateNewAttackForWeapon(weapon);
        return item;
    }
}
