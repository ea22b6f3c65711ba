using System.Globalization;
using GreyBastion.Art;
using static GreyBastion.Art.ItemShape;

namespace GreyBastion.Ui;

/// <summary>Provides a picture for every item, based on its type, rarity and effect.</summary>
public static class ItemSprites
{
    private const string Path = "Sprites/";

    /// <summary>The pit fighters, whose faces are on the portraits that can be won.</summary>
    private const int FirstFighter = 20015,
        Fighters = 24;

    private static readonly Colour fire = Palette.Fire,
        ice = Palette.Ice,
        lightning = Palette.Lightning,
        blood = Colour.Hex(0xE5473C),
        leaf = Colour.Hex(0x6FCB5A),
        sea = Colour.Hex(0x3FA9E0),
        sand = Colour.Hex(0xC79A5E);

    /// <summary>Registers the sprite providers below "Sprites/".</summary>
    public static void Provide()
    {
        foreach (var folder in (ReadOnlySpan<string>)["Item_Icon/", "Accessory/", "GearCard/", "Rune_Icon/"])
            Register(
                folder,
                static name => Number(name) is { } id ? OfSpecialId(id) ?? (ItemOf(id) is { } item ? Make(item) : null) : null
            );
        Register(
            "Equipment_Icon/",
            static name =>
                Number(name) is { } id && ItemOf(id) is { } item
                    ? (
                        item is GameEquip { equipType: EquipmentType.Skin }
                            ? ItemPictures.OfFigure(() => SkinFigures.Of(id))
                            : ItemPictures.OfGear(id) ?? Make(item)
                    )
                    : null
        );
        Register(
            "Emoji/",
            static name => Number(name) is { } id && ItemOf(id + Goods.FirstEmote) != null ? ItemPictures.OfEmote(id) : null
        );
        foreach (var folder in (ReadOnlySpan<string>)["Npc_Icon/", "BossIcon/", "Follower/Follower_"])
            Register(folder, static name => Number(name) is > 0 and var person ? ItemPictures.OfFace(person) : null);
        Register("BossFigure/", static name => Number(name) is > 0 and var boss ? ItemPictures.OfBoss(boss) : null);
        // By number from the first weapon skill, or by number or name of them all.
        Register(
            "Skill_Icon/skill",
            static name =>
                Number(name) is { } place ? Make((SkillTreeType)(place + 100))
                : Enum.TryParse<SkillTreeType>(name.TrimStart('_'), true, out var skill) ? Make(skill)
                : null
        );
        Register(
            "GameValueIcon/",
            static name =>
                name.ToLowerInvariant() switch
                {
                    "gold" => ItemPictures.Of(Coins, 5, Palette.Price, 0),
                    "gem" => ItemPictures.Of(Gem, 5, Style.Accent, 0),
                    "gear" => ItemPictures.Of(Tools, 3, Style.Accent, 1),
                    _ => null,
                }
        );
        Register(
            "Buff_Icon/",
            static name =>
                Enum.TryParse<BuffType>(name, true, out var buff)
                    ? ItemPictures.Of(Medal, FormulaManager.IsBuff(buff) ? 5 : 1, ColourOf(buff), (int)buff)
                    : null
        );
        Register("Weapon_Icon/10", static name => name.Length == 0 ? ItemPictures.Of(ItemShape.Box, 1, Colour.Hex(0x8A93A3), 2) : null);
    }

    /// <summary>What a weapon's row says about its look; null for an id without a weapon.</summary>
    public static WeaponTraits? TraitsOf(int weaponId) =>
        StaticWeaponData.weaponMap.GetValueOrDefault(weaponId) is { } weapon
            ? new(
                CommonUtil.ConvertRarityToInt(weapon.itemRarity),
                StaticWeaponData.instance.effectTypeByEquipId.GetValueOrDefault(weaponId) switch
                {
                    EffectType.AddFireAtk => Elemental.Fire,
                    EffectType.AddIceAtk => Elemental.Ice,
                    EffectType.AddLightAtk => Elemental.Lightning,
                    _ => Elemental.None,
                }
            )
            : null;

    private static void Register(string folder, Func<string, Picture?> make) => Resources.Provide(Path + folder, make);

    /// <summary>Icons that belong to no item: the potion at each level.</summary>
    private static Picture? OfSpecialId(int id) =>
        id switch
        {
            >= 1001 and <= 1010 => ItemPictures.Of(Flask, 1, blood.Mix(Palette.Price, (id - 1001) * 0.08f), 0),
            _ => null,
        };

    private static int? Number(string name) =>
        int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static GameItem? ItemOf(int id) =>
        id is >= 20000 and <= 21999
            ? StaticRuneData.GetStone(id)
            : StaticWeaponData.itemMap.GetValueOrDefault(id)
                ?? StaticWeaponData.accessoryMap.GetValueOrDefault(id)
                ?? StaticWeaponData.equipMap.GetValueOrDefault(id)
                ?? (StaticCardData.HasCardById(id) ? StaticCardData.GetCardById(id) : null);

    private static Picture Make(GameItem item)
    {
        if (StaticCardData.HasCardById(item.itemId))
            return CardLooks.MakePicture(item.itemId);
        if (item.itemType == ItemType.HeadIcon)
            return ItemPictures.OfFace(FirstFighter + item.itemId % Fighters);
        var (kind, colour, form) = Look(item);
        return ItemPictures.Of(
            kind,
            CommonUtil.ConvertRarityToInt(item.itemRarity),
            colour ?? Palette.Rarity[CommonUtil.ConvertRarityToInt(item.itemRarity) - 1].Mix(Style.Dim, 0.28f),
            form
        );
    }

    private static Picture Make(SkillTreeType skill)
    {
        if (CombatSkillLooks.All.GetValueOrDefault(skill)?.Prop is { } prop)
            return prop.MakePicture();
        var (kind, colour, form) = Look(skill);
        return ItemPictures.Of(kind, 3, colour, form);
    }

    /// <summary>The model of the icon of a skill without a prop.</summary>
    private static (ItemShape Kind, Colour Colour, int Form) Look(SkillTreeType skill) =>
        skill switch
        {
            _ when SkillTreeNodes.All.TryGetValue(skill, out var node) => Look(node.Icon),
            SkillTreeType.isGunFire => Look(SkillIcon.Rounds),
            SkillTreeType.RageAttack => Look(SkillIcon.Bolt),
            SkillTreeType.Backstab => Look(SkillIcon.Eye),
            SkillTreeType.SprintAttack => Look(SkillIcon.Arrow),
            _ => (Medal, AnyColour((int)skill), (int)skill),
        };

    private static (ItemShape Kind, Colour Colour, int Form) Look(SkillIcon icon) =>
        icon switch
        {
            SkillIcon.Blade => (Medal, blood, Symbol.Blade),
            SkillIcon.Shield => (Medal, sea, Symbol.Shield),
            SkillIcon.Heart => (Medal, leaf, Symbol.Heart),
            SkillIcon.Bolt => (Medal, lightning, Symbol.Bolt),
            SkillIcon.Arrow => (Medal, Palette.Price, Symbol.Arrow),
            SkillIcon.Eye => (Medal, Style.Accent, Symbol.Eye),
            SkillIcon.Rounds => (Rounds, Palette.Price, 0),
            SkillIcon.Flask => (Flask, blood, 0),
            SkillIcon.Pouch => (Pouch, sand, 0),
            SkillIcon.Gem => (Gem, Style.Accent, 0),
        };

    /// <summary>The model of an item's icon; without a colour it takes that of its rarity.</summary>
    private static (ItemShape Kind, Colour? Colour, int Form) Look(GameItem item) =>
        item.itemType switch
        {
            ItemType.Coin or ItemType.LootCoin => (Coins, Palette.Price, 0),
            ItemType.GameGem => (Gem, Style.Accent, 0),
            ItemType.LootXP => (Spark, Style.Accent, 0),
            ItemType.LootRareItemUp => (Spark, Palette.Price, 0),
            ItemType.Potion => (Flask, blood, 0),
            ItemType.Egg => (Flask, AnyColour(item.itemId), 1),
            ItemType.PotionEnhancer => (Flask, leaf, 1),
            ItemType.GoldBox => (item.itemId % 10 == 1 ? Pouch : ItemShape.Box, item.itemId % 10 == 1 ? sand : Palette.Price, 0),
            ItemType.SupplyBox => (ItemShape.Box, null, 0),
            ItemType.BoxOfWeapon => (ItemShape.Box, null, 6),
            ItemType.BoxOfArmor => (ItemShape.Box, null, 4),
            ItemType.BoxOfAccessory => (ItemShape.Box, null, 7),
            ItemType.ExpBox or ItemType.UpgradeFollower => (Book, null, item.itemType == ItemType.ExpBox ? 0 : 10),
            ItemType.WeaponMaterial => (Stone, null, 6),
            ItemType.EquipMaterial => item.itemId < 9000
                ? (item.itemId is 8201 or 8203 ? Cloth : Plates, item.itemId is 8201 or 8203 ? sand : null, 0)
                : (Stone, null, 4),
            ItemType.MetalPlate => (Plates, null, 0),
            ItemType.ForgeStone => (Ore, null, item.itemId),
            ItemType.SewingGear => (Tools, null, item.itemId),
            ItemType.EnergyStone => (Crystal, sea, item.itemId),
            ItemType.WovenFiber => (Cloth, null, 0),
            ItemType.MaxLevelMaterial => (
                item.itemId == 8101 ? Ore
                : item.itemId == 8102 ? Crystal
                : Ingots,
                null,
                item.itemId
            ),
            ItemType.UnlockPropertyStone or ItemType.ModifyGearStone => (Stone, lightning, item.itemId),
            ItemType.Accessory => (Charm, null, (item.itemId - 10001) / 5),
            ItemType.EquipRune or ItemType.NormalRune => (Rune, ColourOf(item.effectType), (item.itemId - 1) / 5),
            ItemType.CardPack => (Cards, null, 0),
            ItemType.GunAmmo or ItemType.ExtraHandgunAmmo => (Rounds, Palette.Price, 0),
            ItemType.RifleAmmo or ItemType.ExtraRifleAmmo => (Rounds, Palette.Price, 1),
            ItemType.ExtraBackpack or ItemType.ExtraPotion => (Pouch, item.itemType == ItemType.ExtraPotion ? blood : leaf, 0),
            ItemType.EnergyBar => (ItemShape.Bar, Palette.Price, 0),
            ItemType.InstantReturn => (Canister, blood, 0),
            ItemType.SubActionBomb => item.itemId is 7701 or 7704
                ? (Flask, item.itemId == 7701 ? blood : leaf, 1)
                : (Bomb, BombColour(item.itemId), item.itemId),
            ItemType.RaidCommand or ItemType.PVPTicket or ItemType.CoopTicket or ItemType.PVPShopRefreshTicket or ItemType.CardTicket => (
                Ticket,
                AnyColour(item.itemId),
                item.itemId
            ),
            ItemType.Food => FoodLook(item.itemId),
            ItemType.Commodity or ItemType.FollowerGift => GiftLook(item.itemId),
            ItemType.Material => item.itemId switch
            {
                7803 => (Canister, blood, 0),
                7804 => (Flask, leaf, 0),
                7805 => (Crystal, fire, 1),
                7806 => (Crystal, ice, 2),
                7807 => (Crystal, lightning, 3),
                _ => (Tools, null, 1),
            },
            ItemType.Equipment when item is GameEquip equip => equip.equipType switch
            {
                EquipmentType.Gloves => (
                    Glove,
                    PickColour(item.itemId, 0xB0483C, 0xE0B83A, 0xC89A62, 0xE6E1D6, 0x3A3430, 0x2F8C93, 0x4B6E95, 0x6B7350, 0x2B2F3A),
                    item.itemId % 1000
                ),
                // Only flip-flops have no model that is worn.
                EquipmentType.Shoes => (Shoes, Colour.Hex(0x3FA9C0), 0),
                EquipmentType.Glasses => (Glasses, AnyColour(item.itemId).Mix(Colour.Black, 0.45f), item.itemId),
                EquipmentType.Ring => (Ring, AnyColour(item.itemId), item.itemId),
                _ => (Necklace, AnyColour(item.itemId), item.itemId),
            },
            _ when CommonUtil.IsCheckCard(item) => (Card, null, item.itemId),
            _ => (Medal, AnyColour(item.itemId), item.itemId),
        };

    private static (ItemShape, Colour?, int) FoodLook(int id) =>
        id switch
        {
            8301 or 8307 or 8308 => (Bread, Colour.Hex(0xC88A48), 0),
            8302 or 8309 or 8313 or 8321 => (Meat, id == 8313 ? Colour.Hex(0xF08A6A) : Colour.Hex(0xA9532F), 0),
            8303 or 8304 or 8305 or 8310 => (
                Roots,
                id switch
                {
                    8304 => Colour.Hex(0xF08A2F),
                    8305 => blood,
                    _ => Colour.Hex(0xD8B36A),
                },
                0
            ),
            8311 or 8314 or 8318 or 8320 => (
                Cake,
                id switch
                {
                    8318 => Colour.Hex(0xF3C6D0),
                    8320 => Colour.Hex(0xF2DA6B),
                    _ => Colour.Hex(0xC98A4E),
                },
                0
            ),
            8315 or 8322 or 8323 => (Flask, id == 8315 ? sand : leaf, 1),
            _ => (Tin, AnyColour(id), 0),
        };

    private static (ItemShape, Colour?, int) GiftLook(int id) =>
        id switch
        {
            2102 or 8402 => (ItemShape.Clock, null, 0),
            2101 or 8404 or 8406 or 8411 => (Radio, AnyColour(id) * 0.8f, 0),
            2104 or 2108 or 8409 or 8418 => (Toy, AnyColour(id), 0),
            2105 or 2107 => (ItemShape.Bar, AnyColour(id), 0),
            2103 or 8414 => (Cards, null, id),
            2106 or 8407 or 8410 or 8420 => (Book, AnyColour(id), id),
            8416 or 8417 => (Gem, null, 0),
            8401 or 8408 or 8412 => (Tools, null, 1),
            _ => (Vase, AnyColour(id), 0),
        };

    private static Colour PickColour(int id, params ReadOnlySpan<int> colours) =>
        Colour.Hex(colours[(id % 1000 + colours.Length - 1) % colours.Length]);

    private static Colour BombColour(int id) =>
        id switch
        {
            7703 or 7705 => fire,
            7706 => ice,
            7707 => lightning,
            _ => leaf,
        };

    private static Colour ColourOf(EffectType effect) =>
        effect switch
        {
            EffectType.AddFireAtk or EffectType.AddFireDef => fire,
            EffectType.AddIceAtk or EffectType.AddIceDef => ice,
            EffectType.AddLightAtk or EffectType.AddLightDef => lightning,
            EffectType.HpUp => leaf,
            EffectType.AttackUp => blood,
            _ => AnyColour((int)effect),
        };

    private static Colour ColourOf(BuffType buff) =>
        buff switch
        {
            BuffType.Burning => fire,
            BuffType.Frostbite or BuffType.FreezeSpd => ice,
            BuffType.Electrified => lightning,
            BuffType.Poisoned or BuffType.Healing => leaf,
            _ => AnyColour((int)buff),
        };

    /// <summary>A stable colour for a number, usually different from that of its neighbours.</summary>
    private static Colour AnyColour(int number) =>
        ((ReadOnlySpan<Colour>)[Style.Accent, blood, Palette.Price, leaf, lightning, fire, ice, sand])[number * 5 % 8];
}
