/*
 * Turns numeric text ids into English text and composes the descriptions of items. Find tries the
 * id as a name first, then as a card's skill, then as a name or a description shifted by a fixed
 * offset, and hands a matched item to Describe. Describe chooses by the item's runtime class:
 * weapons, equipment and runes get sentences of their own, and everything else is described by its
 * itemType. The small private methods each supply one phrase, which their callers join into a
 * sentence. The only shared state is the name dictionary and the offsets, filled once from the
 * static tables, so those tables must be ready before this class is first used.
 */
namespace GreyBastion.Domain;

/// <summary>The English names and descriptions of items: names come from the tables, descriptions from the item's type.</summary>
public static class ItemNames
{
    /// <summary>The table of flavour texts that some weapons have.</summary>
    private const string LoreTable = "ItemLore";

    /// <summary>
    /// Each value shifts a whole range of text ids, so changing one moves every text in that range.
    /// CardSkillText and FirstCard work as a pair and only their difference counts: text id 24507
    /// becomes 24507 - 24500 + 24000 = 24007, the key looked up in the skill list. SkinName leads
    /// to a name and SkinLine to a full description, although Find does not check that the item is
    /// a skin in either case.
    /// </summary>
    private const int SkinName = 7000000,
        SkinLine = 2000000,
        CardSkillText = 24500,
        FirstCard = 24000;

    /// <summary>The base text ids of descriptions; pages add the item's id to one of them.</summary>
    private static readonly int[] descriptions = [100000, 700000, 88800000];

    /// <summary>
    /// Weapon, rune and card skill names share one id space here. The constructor throws on a
    /// duplicate key, so an id that occurs in two of the tables, or twice in one, makes the
    /// initialization of this class fail instead of letting one name win. A new name must therefore
    /// have an id that is free in all three tables.
    /// </summary>
    private static readonly Dictionary<int, string> names = new(
        StaticWeaponData.instance.Names.Concat(StaticRuneData.Names).Concat(CardSkill.instance.Names)
    );

    /// <summary>The text of an id that belongs to an item: its name, its description or the skill of its card.</summary>
    public static string? Find(int textId)
    {
        // The unshifted id goes first, so an id that is itself a key in the name table is returned
        // as that name and is never read as a skill or a description. New item ids should stay
        // clear of the shifted ranges below, or they would hide the texts there.
        if (names.TryGetValue(textId, out var name))
            return name;
        // The skill's text is composed on each call by CardDescriptions rather than stored. An id
        // outside the card range gives a key that the list does not hold, possibly a negative one,
        // and the search simply goes on.
        if (CardSkill.instance.SkillList.TryGetValue(textId - CardSkillText + FirstCard, out var skill))
            return CardDescriptions.Describe(skill);
        // This range gives a second id to a name that is already in the dictionary: 7001234 yields
        // the same text as 1234. It returns the bare name, while the loop below returns a composed
        // description.
        if (names.TryGetValue(textId - SkinName, out var skinName))
            return skinName;
        // The offsets are tried in the order 100000, 700000, 88800000, 2000000, and the first one
        // that leads to an item wins. For text id 701234 the first try looks for 601234; if that
        // is no item, the second finds 1234. Append yields a new sequence and leaves the array as
        // it is.
        foreach (var start in descriptions.Append(SkinLine))
        {
            // The name check comes first, so GetItemById is asked only about ids that have a name.
            // A name alone is not enough, because the dictionary also holds the names of card
            // skills; when no item comes back, the pattern fails and the next offset is tried.
            if (names.ContainsKey(textId - start) && StaticWeaponData.instance.GetItemById(textId - start) is { } item)
                return Describe(item);
        }
        // Null means that the id belongs to no item text. It differs from an empty string, which
        // Describe can return for an item whose type has no sentence, so callers can tell an
        // unknown id from an item without a description.
        return null;
    }

    /// <summary>An item's name.</summary>
    public static string Name(GameItem item) => names.GetValueOrDefault(item.itemId, "");

    /// <summary>An item's description, including its effect.</summary>
    public static string Describe(GameItem item) =>
        item switch
        {
            GameWeapon weapon => $"{GameLanguageManager.Find(LoreTable, item.itemId) ?? About(weapon.weaponType)}{Element(item.itemId)}",
            GameEquip equip => $"{About(equip)}{Element(item.itemId)}",
            GameStone rune => $"{Fits(rune.stoneType)} {RuneText.Describe(rune.effectType, rune.itemEffect)}.",
            _ => About(item),
        };

    /// <summary>
    /// Serves only weapons without an entry in the lore table, since Describe prefers the lore
    /// text. Describe adds the element sentence directly behind the result, so each text ends with
    /// its full stop and no trailing space. A weapon type that is not listed gives an empty string.
    /// </summary>
    private static string About(WeaponType kind) =>
        kind switch
        {
            WeaponType.Gun => "A pistol. Uses pistol ammo.",
            WeaponType.DaggerWeapon => "A short blade: light and fast.",
            WeaponType.SingleHandWeapon => "A balanced one-handed weapon.",
            WeaponType.TwoHandSword => "A greatsword: slow, with high damage.",
            WeaponType.SingleHandAxe => "A one-handed axe.",
            WeaponType.KatarWeapon => "A pair of fist blades for long, quick combos.",
            WeaponType.HeavyToolWeapon => "A heavy tool: slow, with high damage.",
            WeaponType.SamuraiSword => "A curved sword for wide, clean cuts.",
            WeaponType.SpearWeapon => "A spear with long reach.",
            WeaponType.TwoHandHammer => "A great hammer: slow, with high damage.",
            WeaponType.TwoHandAxe => "A great axe, made for crowds.",
            WeaponType.TwoHandRifle => "A long-range rifle. Uses rifle ammo.",
            _ => "",
        };

    /// <summary>
    /// The compiler picks among the About overloads by the declared type of the argument, not by
    /// the object's class. This one is reached because Describe first matches the item as
    /// GameEquip; the same object passed as a plain GameItem would go to the itemType switch
    /// instead.
    /// </summary>
    private static string About(GameEquip equip)
    {
        // Only HpUp reads as health. Any other effect type, elemental ones included, is worded as
        // defense, and the element itself is named by the sentence that Describe adds from the
        // Element method.
        var gain = equip.effectType == EffectType.HpUp ? "health" : "defense";
        // Cloaks and skins leave the gain out, so their text is the same whatever their effect
        // type. Necklaces and rings share one arm that also mentions bomb damage. A slot without
        // an arm still gets the plain sentence about its gain, never an empty text.
        return equip.equipType switch
        {
            EquipmentType.Helmet => $"Headgear. Raises {gain}.",
            EquipmentType.Chest => $"Chest armor. Raises {gain}.",
            EquipmentType.Legs => $"Leg armor. Raises {gain}.",
            EquipmentType.Cloak => "Cosmetic.",
            EquipmentType.Glasses => $"Glasses. Raises {gain}.",
            EquipmentType.Gloves => $"Gloves. Raises {gain}.",
            EquipmentType.Shoes => $"Shoes. Raises {gain}.",
            EquipmentType.Necklace or EquipmentType.Ring => $"Jewelry. Raises {gain} and bomb damage.",
            EquipmentType.Skin => "Changes your whole appearance.",
            _ => $"Raises {gain}.",
        };
    }

    /// <summary>
    /// The element comes from a table keyed by item id, not from the item's own effectType. An item
    /// that is not in the table yields the enum's zero value, which takes the empty arm like any
    /// effect that is not listed. Each sentence starts with a space because Describe joins it to
    /// the text before it without a separator.
    /// </summary>
    private static string Element(int itemId) =>
        StaticWeaponData.instance.effectTypeByEquipId.GetValueOrDefault(itemId) switch
        {
            EffectType.AddFireAtk => " Deals fire damage.",
            EffectType.AddIceAtk => " Deals ice damage.",
            EffectType.AddLightAtk => " Deals lightning damage.",
            EffectType.AddFireDef => " Resists fire.",
            EffectType.AddIceDef => " Resists ice.",
            EffectType.AddLightDef => " Resists lightning.",
            _ => "",
        };

    /// <summary>
    /// Gives the first sentence of a rune's text. Describe puts a space after it, then the wording
    /// of the effect and a closing full stop, so this part must be a complete sentence. Stone types
    /// without an arm are described as fitting any gear.
    /// </summary>
    private static string Fits(StoneType kind) =>
        kind switch
        {
            StoneType.Weapon => "A rune for weapons.",
            StoneType.DefArmor => "A rune for gear that raises defense.",
            StoneType.HpArmor => "A rune for gear that raises health.",
            _ => "A rune for any gear.",
        };

    /// <summary>
    /// Arms are tested from top to bottom, so a guarded arm must stand before the general one for
    /// its type: LootXP with a cost of 0 is plain experience, with any other cost a timed boost.
    /// Sewing gear and level cap material that no upgrade takes fall through to the text about
    /// selling. An elixir's attribute is its id minus HP_ELIXIR, so elixir ids must follow the
    /// order of WarriorAttribute. Coin and experience boxes quote CommonUtil's amount for their
    /// rarity, not itemEffect. The gear boxes index lists by rarity, which need an entry for every
    /// rarity such a box can have.
    /// </summary>
    private static string About(GameItem item) =>
        item.itemType switch
        {
            ItemType.Accessory => Gain(item),
            ItemType.Card => "Grants a passive skill while it is in your card team.",
            ItemType.Coin => "The basic currency.",
            ItemType.GameGem => "The premium currency.",
            ItemType.LootXP when item.itemPurchaseCost == 0 => "Experience toward your next level.",
            ItemType.LootXP => "More experience from every kill, for a while.",
            ItemType.LootCoin => "More coins from every kill, for a while.",
            ItemType.LootRareItemUp => "Better loot, for a while.",
            ItemType.Consumable => "Comes from daily tasks, and pays for draws in the jewelry store.",
            ItemType.RagePoint => "Fuels your strongest attacks.",
            ItemType.GuildExp => "Raises the level of your guild.",
            ItemType.GuildAssets => "Your guild's funds.",
            ItemType.GuildPoint => "Spent in the guild's shop.",
            ItemType.GuildContribution => "Your contribution to your guild.",
            ItemType.HeadIcon => "A profile portrait.",
            ItemType.SubActionBomb => "For the quick slot in battle.",
            ItemType.Material => "A part for combat items.",
            ItemType.UnlockPropertyStone => "Unlocks a rune socket or a locked add-on.",
            ItemType.ModifyGearStone => "Re-rolls the add-ons of a piece of gear.",
            ItemType.EnergyBar => $"Restores a quarter of your energy, and at least {item.itemEffect}.",
            ItemType.ExtraBackpack => "Adds places to your bag as soon as you get it.",
            ItemType.ExtraPotion =>
                $"Your bag holds one more potion. A mission still allows no more than {MissionRules.PotionsPerMission}.",
            ItemType.ExtraHandgunAmmo => "Lets you carry more pistol ammo.",
            ItemType.ExtraRifleAmmo => "Lets you carry more rifle ammo.",
            ItemType.PotionEnhancer => "Makes your potions stronger.",
            ItemType.PVPTicket => "Entry to one PvP match.",
            ItemType.CoopTicket => "Entry to one co-op mission.",
            ItemType.PVPShopRefreshTicket => "Refreshes the PvP shop.",
            ItemType.CardTicket => "One card draw.",
            ItemType.CardPack =>
                $"Contains {InventoryUseManager.CardsPerPack} card pieces. Rarity: {CommonUtil.ConvertRarityToTitle(item.itemRarity)}.",
            ItemType.FollowerGift => "Raises a follower's loyalty. Found in hard missions.",
            ItemType.UpgradeFollower => "Gives a follower experience. Found in hard missions.",
            ItemType.EventDropItem => "Spent in the exchange, which opens from December to March.",
            ItemType.SewingGear when BaseUpgrades.Takes(item.itemId) =>
                "Upgrades the basement stores. Found in the dark zone, and won by defending the basement.",
            ItemType.WovenFiber or ItemType.EnergyStone or ItemType.MetalPlate =>
                "The supply shop sells it, and takes it for better equipment.",
            ItemType.MaxLevelMaterial when LevelCaps.Takes(item.itemId) =>
                "Raises the level cap of gear. Found on hard floors and in the dark zone, and sold by the Broker.",
            ItemType.WeaponMaterial => "Raises the level of weapons.",
            ItemType.EquipMaterial => "Raises the level of armor.",
            ItemType.Food => AboutFood(item),
            ItemType.Commodity or ItemType.SewingGear or ItemType.ForgeStone or ItemType.MaxLevelMaterial => "Only good for selling.",
            ItemType.Potion => "Restores health in battle.",
            ItemType.Egg => $"Raises {(WarriorAttribute)(item.itemId - StaticWeaponData.HP_ELIXIR)} by 1 for good.",
            ItemType.InstantReturn => "Returns you to the basement.",
            ItemType.GunAmmo => "Ammo for pistols.",
            ItemType.RifleAmmo => "Ammo for rifles.",
            ItemType.RaidCommand => "Instantly completes a mission that you have three stars in.",
            ItemType.GoldBox => $"Contains {CommonUtil.OpenGoldBox(item.itemRarity):n0} coins.",
            ItemType.ExpBox => $"Worth {CommonUtil.OpenExpBox(item.itemRarity):n0} experience.",
            ItemType.BoxOfWeapon => $"Contains a weapon. {Odds(item, StaticWeaponData.instance.weaponByRank[(int)item.itemRarity].Count)}",
            ItemType.BoxOfArmor =>
                $"Contains a piece of armor. {Odds(item, StaticWeaponData.instance.equipExAccessoryByRank[(int)item.itemRarity].Count)}",
            ItemType.BoxOfAccessory =>
                $"Contains a necklace or a ring. {Odds(item, StaticWeaponData.instance.necklaceAndRingByRank[(int)item.itemRarity].Count)}",
            ItemType.SupplyBox => $"Contains supplies. Rarity: {CommonUtil.ConvertRarityToTitle(item.itemRarity)}.",
            ItemType.Emoji => "An emote. Choose it at the basement's mirror.",
            _ => "",
        };

    /// <summary>What a box holds, and of how many it is drawn.</summary>
    private static string Odds(GameItem box, int count) =>
        $"Rarity: {CommonUtil.ConvertRarityToTitle(box.itemRarity)}, one of {count}, each as likely.";

    /// <summary>
    /// The numbers come from FoodBuff, while the effect's label comes from the item's effectType,
    /// so the two must agree. Healing has to be tested before the general non-null pattern, since
    /// it is worded per second and not per minute: a strength of 20 for 600 seconds of another buff
    /// reads as +20% for 10 minutes. The last two arms are reached only by food without a buff,
    /// where the antidote is told apart by its id.
    /// </summary>
    private static string AboutFood(GameItem food) =>
        FoodBuff.Of(food.itemId) switch
        {
            { Buff: BuffType.Healing } meal => $"Restores {meal.Strength}% health a second for {meal.Seconds} seconds.",
            { } meal => $"{Effect(food.effectType)} +{meal.Strength}% for {meal.Seconds / 60} minutes.",
            _ when food.itemId == FoodBuff.Antidote => "Removes all harmful effects.",
            _ => "A warm drink with no effect in battle.",
        };

    /// <summary>
    /// The value is printed as it is stored, and FormulaManagerNew alone decides whether it is a
    /// percentage. An itemEffect of 5 on AttackUp gives "Attack +5." or "Attack +5%.", depending on
    /// that answer.
    /// </summary>
    private static string Gain(GameItem item) =>
        $"{Effect(item.effectType)} +{item.itemEffect}{(FormulaManagerNew.IsAddOnPercent(item.effectType) ? "%" : "")}.";

    /// <summary>
    /// Gain and AboutFood both put a plus sign and a number behind the label, so each one is a noun
    /// phrase without a full stop. An effect without an arm shows its enum member's name to the
    /// player, so a new effect type needs an arm here to read well.
    /// </summary>
    private static string Effect(EffectType effect) =>
        effect switch
        {
            EffectType.HpUp => "Health",
            EffectType.AttackUp => "Attack",
            EffectType.CriticalChance => "Critical chance",
            EffectType.CriticalDamage => "Critical damage",
            EffectType.DefUp => "Defense",
            EffectType.ApUp => "AP",
            EffectType.PickCoinUp => "Coins from kills",
            EffectType.DashAttackUp => "Sprint attack",
            EffectType.PotionEffectUp => "Potion effect",
            EffectType.XPPlus => "XP from kills",
            EffectType.SkillDamageUp => "Rage damage",
            EffectType.DodgeUp => "Dodge chance",
            EffectType.BackstabAttackUp => "Backstab damage",
            EffectType.AddFireDef => "Fire defense",
            EffectType.AddIceDef => "Ice defense",
            EffectType.AddLightDef => "Lightning defense",
            EffectType.AddFireAtk => "Fire attack",
            EffectType.AddIceAtk => "Ice attack",
            EffectType.AddLightAtk => "Lightning attack",
            EffectType.BombDamage => "Bomb damage",
            EffectType.CritDef => "Critical defense",
            _ => effect.ToString(),
        };
}
