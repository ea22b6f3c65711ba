namespace GreyBastion.Domain;

/// <summary>Generates mission drops, and rolls the stats of new gear from any source.</summary>
public static partial class MissionItemGenerator
{
    private static readonly WorldLocal<IRandom> generator = new(() => new SeededRandom(SeededRandom.Shared.Range(0, int.MaxValue)));

    /// <summary>The default random source.</summary>
    public static IRandom random
    {
        get => generator.Value;
        set => generator.Value = value;
    }

    /// <summary>Rolls a new weapon's or gear's stats, add-ons and level cap. Other items are unchanged.</summary>
    /// <param name="isLock">Whether the last add-on may start locked, which takes an extra roll.</param>
    public static GameItem InitBasicAndAddOn(GameItem itemInProfile, IRandom? methodRandom, bool isLock)
    {
        methodRandom ??= random;
        var lockLast = isLock && methodRandom.Range(0, 10) < 6;
        if (itemInProfile is GameEquip equip)
            RuneStoneHelper.Equip_GenerateLevelAndAddon(equip, methodRandom, lockLast);
        else if (itemInProfile is GameWeapon weapon)
            RuneStoneHelper.Weapon_GenerateLevelAndAddon(weapon, methodRandom, lockLast);
        GiveLevelCap(itemInProfile);
        return itemInProfile;
    }

    /// <summary>Gives new gear the level cap that its level, rarity and stars allow, unless it has one.</summary>
    public static void GiveLevelCap(GameItem item)
    {
        if (item.maxLevelCap < 1)
            item.setMaxLevelCap(item.itemMainLevel + Headroom(item));
    }

    /// <summary>How many levels a piece of gear has gained since it was found, as its level cap tells.</summary>
    public static int LevelsGained(GameItem item) => item.itemMainLevel - (item.maxLevelCap - Headroom(item));

    private static int Headroom(GameItem item) => 2 * (int)item.itemRarity + 3 * item.quality + 5;

    /// <summary>Rerolls the add-ons of a weapon or piece of gear, except those whose bit is set.</summary>
    public static GameItem ScrubAddOn(GameItem itemInProfile, int lockBit)
    {
        if (itemInProfile is GameEquip equip)
            RuneStoneHelper.Equip_OnlyGenerateAddon(equip, random, lockBit);
        else if (itemInProfile is GameWeapon weapon)
            RuneStoneHelper.Weapon_OnlyGenerateAddon(weapon, random, lockBit);
        return itemInProfile;
    }

    /// <summary>Sets a weapon's or gear's base stat, without any random roll.</summary>
    public static GameItem InitBasicValueForIntro(GameItem item)
    {
        if (item is GameEquip equip)
            equip.equipDef = EquipGrowth.CalculateNewDefForEquip(equip);
        else if (item is GameWeapon weapon)
            weapon.weaponAttack = EquipGrowth.CalculateNewAttackForWeapon(weapon);
        return item;
    }
}
