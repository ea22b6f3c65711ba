namespace GreyBastion.Domain;

/// <summary>The English names and descriptions of items: names come from the tables, descriptions from the item's type.</summary>
public static class ItemNames
{
    /// <summary>The table of flavour texts that some weapons have.</summary>
    private const string LoreTable = "ItemLore";

    private const int SkinName = 7000000,
        SkinLine = 2000000,
        CardSkillText = 24500,
        FirstCard = 24000;

    /// <summary>The base text ids of descriptions; pages add the item's id to one of them.</summary>
    private static readonly int[] descriptions = [100000, 700000, 88800000];

    private static readonly Dictionary<int, string> names = new(
        StaticWeaponData.instance.Names.Concat(StaticRuneData.Names).Concat(CardSkill.instance.Names)
    );

    /// <summary>The text of an id that belongs to an item: its name, its description or the skill of its card.</summary>
    public static string? Find(int textId)
    {
        if (names.TryGetValue(textId, out var name))
            return name;
        if (CardSkill.instance.SkillList.TryGetValue(textId - CardSkillText + FirstCard, out var skill))
            return CardTexts.Describe(skill);
        if (names.TryGetValue(textId - SkinName, out var skinName))
            return skinName;
        foreach (var start in descriptions.Append(SkinLine))
        {
            if (names.ContainsKey(textId - start) && StaticWeaponData.instance.GetItemById(textId - start) is { } item)
                return Describe(item);
        }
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
            GameStone rune => $"{Fits(rune.stoneType)} {Gain(item)}",
            _ => About(item),
        };

    private static string About(WeaponType kind) =>
        kind switch
        {
            WeaponType.Gun => "A sidearm, quick to draw. Needs pistol rounds.",
            WeaponType.DaggerWeapon => "A short blade: light, fast and deadly from behind.",
            WeaponType.SingleHandWeapon => "A one-handed weapon without weaknesses.",
            WeaponType.TwoHandSword => "A greatsword. Slow to start, hard to stop.",
            WeaponType.SingleHandAxe => "A one-handed axe that bites deep.",
            WeaponType.KatarWeapon => "A pair of fist blades for long, quick combos.",
            WeaponType.HeavyToolWeapon => "Never meant as a weapon, but heavy enough to be one.",
            WeaponType.SamuraiSword => "A curved sword for wide, clean cuts.",
            WeaponType.SpearWeapon => "A long reach keeps trouble away.",
            WeaponType.TwoHandHammer => "A great hammer. Guards don't help against it.",
            WeaponType.TwoHandAxe => "A great axe, made for crowds.",
            WeaponType.TwoHandRifle => "Hits hard from afar. Needs rifle rounds.",
            _ => "",
        };

    private static string About(GameEquip equip)
    {
        var gain = equip.effectType == EffectType.HpUp ? "health" : "defense";
        return equip.equipType switch
        {
            EquipmentType.Helmet => $"Keeps your head on. Raises {gain}.",
            EquipmentType.Chest => $"Between you and their teeth. Raises {gain}.",
            EquipmentType.Legs => $"For standing your ground, or leaving it. Raises {gain}.",
            EquipmentType.Cloak => "Worn for the looks.",
            EquipmentType.Glasses => $"See them before they see you. Raises {gain}.",
            EquipmentType.Gloves => $"A better grip on things. Raises {gain}.",
            EquipmentType.Shoes => $"Good shoes have saved more lives than swords. Raises {gain}.",
            EquipmentType.Necklace or EquipmentType.Ring => $"Small, shiny and surprisingly useful. Raises {gain} and skill damage.",
            EquipmentType.Skin => "A whole new look, from head to toe.",
            _ => $"Raises {gain}.",
        };
    }

    private static string Element(int itemId) =>
        StaticWeaponData.instance.effectTypeByEquipId.GetValueOrDefault(itemId) switch
        {
            EffectType.AddFireAtk => " Burns with every hit.",
            EffectType.AddIceAtk => " Bites with frost.",
            EffectType.AddLightAtk => " Crackles with lightning.",
            EffectType.AddFireDef => " Guards against fire.",
            EffectType.AddIceDef => " Guards against ice.",
            EffectType.AddLightDef => " Guards against lightning.",
            _ => "",
        };

    private static string Fits(StoneType kind) =>
        kind switch
        {
            StoneType.Weapon => "A rune for weapons.",
            StoneType.DefArmor => "A rune for gear that raises defense.",
            StoneType.HpArmor => "A rune for gear that raises health.",
            _ => "A rune for any gear.",
        };

    private static string About(GameItem item) =>
        item.itemType switch
        {
            ItemType.Accessory => Gain(item),
            ItemType.Card => "A card with a skill of its own. Put it into your card team.",
            ItemType.Coin => "What every store in the basement takes.",
            ItemType.GameGem => "Rare enough to buy almost anything.",
            ItemType.LootXP when item.itemPurchaseCost == 0 => "Brings the next level closer.",
            ItemType.LootXP => "More experience from every kill, for a while.",
            ItemType.LootCoin => "More coins from every kill, for a while.",
            ItemType.LootRareItemUp => "Better loot, for a while.",
            ItemType.Consumable => "Won against other players, spent in their shop.",
            ItemType.RagePoint => "Fuels your strongest attacks.",
            ItemType.GuildExp => "Raises the level of your guild.",
            ItemType.GuildAssets => "The treasury of your guild.",
            ItemType.GuildPoint => "Spent in the guild's shop.",
            ItemType.GuildContribution => "What your guild owes you.",
            ItemType.HeadIcon => "A portrait beside your name.",
            ItemType.SubActionBomb => "For the quick slot in battle.",
            ItemType.Material => "A part for combat items.",
            ItemType.UnlockPropertyStone => "Opens a rune socket or a locked add-on.",
            ItemType.ModifyGearStone => "Rolls the add-ons of gear anew.",
            ItemType.EnergyBar => $"Gives back {item.itemEffect} energy.",
            ItemType.ExtraBackpack => "More room in your bag.",
            ItemType.ExtraPotion => "Room for more potions.",
            ItemType.ExtraHandgunAmmo => "Room for more pistol rounds.",
            ItemType.ExtraRifleAmmo => "Room for more rifle rounds.",
            ItemType.PotionEnhancer => "Makes your potions stronger.",
            ItemType.PVPTicket => "One fight against another player.",
            ItemType.CoopTicket => "One mission with a friend.",
            ItemType.PVPShopRefreshTicket => "New goods in the PvP shop.",
            ItemType.CardTicket => "One card draw.",
            ItemType.CardPack => "A pack of cards. Who knows which?",
            ItemType.FollowerGift => "Followers like presents.",
            ItemType.UpgradeFollower => "Teaches a follower a thing or two.",
            ItemType.EventDropItem => "The event exchange takes it for weapons and goods.",
            ItemType.SewingGear or ItemType.ForgeStone => "A tool of the trade. The stores in the basement want it.",
            ItemType.WovenFiber or ItemType.EnergyStone or ItemType.MetalPlate => "Material for building up the basement.",
            ItemType.MaxLevelMaterial => "Raises how far gear can be leveled.",
            ItemType.WeaponMaterial => "Raises the level of weapons.",
            ItemType.EquipMaterial => "Raises the level of gear.",
            ItemType.Food => $"Eat it before the fight. {Gain(item)}",
            ItemType.Commodity => $"Worth {item.itemPurchaseCost} coins to the right buyer.",
            ItemType.Potion => "Heals in the middle of a fight.",
            ItemType.Egg => "Drink it once, and be better for good.",
            ItemType.InstantReturn => "Takes you home at once.",
            ItemType.GunAmmo => "Rounds for sidearms.",
            ItemType.RifleAmmo => "Rounds for rifles.",
            ItemType.RaidCommand => "Sends others to fight a mission you have won.",
            ItemType.GoldBox => $"Holds {item.itemEffect} coins.",
            ItemType.ExpBox => $"Worth {item.itemEffect} experience.",
            ItemType.BoxOfWeapon => $"Holds a weapon. Rarity: {item.itemRarity}.",
            ItemType.BoxOfArmor => $"Holds a piece of armor. Rarity: {item.itemRarity}.",
            ItemType.BoxOfAccessory => $"Holds a necklace or a ring. Rarity: {item.itemRarity}.",
            ItemType.SupplyBox => $"Holds supplies. Rarity: {item.itemRarity}.",
            ItemType.Emoji => "Say it without words.",
            _ => "",
        };

    private static string Gain(GameItem item) => $"{Effect(item.effectType)} +{item.itemEffect}.";

    private static string Effect(EffectType effect) =>
        effect switch
        {
            EffectType.HpUp => "Health",
            EffectType.AttackUp => "Attack",
            EffectType.CriticalChance => "Critical chance",
            EffectType.CriticalDamage => "Critical damage",
            EffectType.DefUp => "Defense",
            EffectType.ApUp => "AP",
            EffectType.PickCoinUp => "Coins found",
            EffectType.DashAttackUp => "Sprint attack",
            EffectType.PotionEffectUp => "Potion effect",
            EffectType.XPPlus => "Experience",
            EffectType.SkillDamageUp => "Skill damage",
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
