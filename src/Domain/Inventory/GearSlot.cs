using static GreyBastion.Domain.EquipmentType;

namespace GreyBastion.Domain;

/// <summary>A place on the warrior for a weapon or a piece of gear.</summary>
/// <param name="Type">What it takes; <see cref="Hands"/> for a weapon.</param>
/// <param name="Hand">Which of the three weapon slots.</param>
public readonly record struct GearSlot(EquipmentType Type, int Hand = 0)
{
    /// <summary>The three weapon slots.</summary>
    public static IReadOnlyList<GearSlot> Weapons { get; } = [new(Hands, 0), new(Hands, 1), new(Hands, 2)];

    /// <summary>The slots of armour and jewellery, in the order of their names.</summary>
    public static IReadOnlyList<GearSlot> Armour { get; } =
    [new(Helmet), new(Chest), new(Legs), new(Cloak), new(Shoes), new(Gloves), new(Glasses), new(Necklace), new(Ring)];

    /// <summary>Whether it holds a weapon.</summary>
    public bool IsWeapon => Type == Hands;

    /// <summary>The text id of its name.</summary>
    public int Name =>
        Type switch
        {
            Hands => BagTexts.Weapon,
            Helmet => BagTexts.Helmet,
            Legs => BagTexts.Legs,
            Cloak => BagTexts.Cloak,
            Shoes => BagTexts.Shoes,
            Gloves => BagTexts.Gloves,
            Glasses => BagTexts.Glasses,
            Necklace => BagTexts.Necklace,
            Ring => BagTexts.Ring,
            Skin => BagTexts.Skin,
            _ => BagTexts.Chest,
        };

    /// <summary>
    /// The slot that a piece is in, or else the one that it would go to; null for what isn't gear. A weapon fills a free hand before it
    /// replaces the one in hand.
    /// </summary>
    public static GearSlot? For(GameItem item, UserWarrior warrior) =>
        item switch
        {
            GameEquip gear => new(gear.equipType),
            GameWeapon => Weapons
                .Where(slot => slot.ItemOf(warrior) == item)
                .Concat(Weapons.Where(slot => slot.ItemOf(warrior) == null))
                .FirstOrDefault(new GearSlot(Hands, warrior.warriorCurrentWeapon)),
            _ => null,
        };

    /// <summary>Everything that a warrior carries in hand or wears. His hair and face have slots too, but their ids aren't those of pieces.</summary>
    public static IEnumerable<GameItem> Worn(UserWarrior warrior) =>
        Weapons.Concat(Armour).Append(new(Skin)).Select(slot => slot.ItemOf(warrior)).OfType<GameItem>();

    /// <summary>What a warrior has in it.</summary>
    public GameItem? ItemOf(UserWarrior warrior) =>
        warrior.warriorGearSlot.GetValueOrDefault(
            IsWeapon ? warrior.warriorWeaponSlot.GetValueOrDefault(Hand) : warrior.warriorEquipSlot.GetValueOrDefault(Type)
        );

    /// <summary>Whether a piece can go into it.</summary>
    public bool Fits(GameItem item) => IsWeapon ? item is GameWeapon : item is GameEquip gear && gear.equipType == Type;

    /// <summary>Whether a rune suits what a warrior has in it.</summary>
    public bool TakesRune(GameItem rune, UserWarrior warrior) =>
        Type is not (Cloak or Skin)
        && StaticRuneData.stoneMap.GetValueOrDefault(rune.itemId)?.stoneType switch
        {
            StoneType.Common => true,
            StoneType.Weapon => IsWeapon,
            StoneType.DefArmor => !IsWeapon && ItemOf(warrior) is null or { effectType: EffectType.None },
            StoneType.HpArmor => !IsWeapon && ItemOf(warrior) is null or { effectType: EffectType.HpUp },
            _ => false,
        };

    /// <summary>Puts a piece into it, or empties it with 0. A weapon that is in another hand changes places.</summary>
    public void Put(UserWarrior warrior, int bagId)
    {
        if (!IsWeapon)
        {
            warrior.warriorEquipSlot[Type] = bagId;
            return;
        }
        var hands = warrior.warriorWeaponSlot;
        foreach (var other in Weapons)
            if (bagId != 0 && hands.GetValueOrDefault(other.Hand) == bagId)
                hands[other.Hand] = hands.GetValueOrDefault(Hand);
        hands[Hand] = bagId;
    }
}
