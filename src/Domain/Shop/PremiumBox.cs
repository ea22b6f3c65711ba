namespace GreyBastion.Domain;

/// <summary>The supply boxes that the shop sells: one draw of a weapon, a piece of armour or an accessory.</summary>
public static class PremiumBox
{
    /// <summary>The price of one box.</summary>
    public static readonly Cost Price = Cost.Gems(200);

    /// <summary>The kinds of box, each with the item that pictures it: a box of the rarity that most of them hold.</summary>
    public static IReadOnlyList<(ItemType Kind, int Name, int Look)> All { get; } =
    [
        (ItemType.Weapon, ShopTexts.WeaponBox, 8502),
        (ItemType.Equipment, ShopTexts.ArmourBox, 8508),
        (ItemType.Accessory, ShopTexts.AccessoryBox, 8514),
    ];

    /// <summary>The chance of a rarity in a kind of box, in percent.</summary>
    public static double Chance(ItemType kind, RarityType rarity) =>
        (
            kind == ItemType.Weapon ? DrawOdds.GemWeapon
            : kind == ItemType.Equipment ? DrawOdds.GemGear
            : DrawOdds.GemAccessory
        ).Chance(rarity);

    /// <summary>How many boxes of a kind a player has drawn.</summary>
    public static ref int Draws(UserProfile profile, ItemType kind) =>
        ref kind == ItemType.Weapon
            ? ref profile.numberOfGemWeaponDraw
            : ref kind == ItemType.Equipment ? ref profile.numberOfEquipDraw : ref profile.numberOfGemAccessDraw;

    /// <summary>Draws the contents of one box.</summary>
    public static GameItem Draw(ItemType kind, int level)
    {
        var catalogue = StaticWeaponData.instance;
        return kind switch
        {
            ItemType.Weapon => Goods.MakeGear(catalogue.DrawWeapon(true, int.MaxValue, false, false, 1).itemId, level),
            ItemType.Equipment => Goods.MakeGear(catalogue.DrawEquip(true, false, false, 1).itemId, level),
            _ => catalogue.CloneItem(catalogue.DrawAccessory(true, false).itemId)!,
        };
    }
}
