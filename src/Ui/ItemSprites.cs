using System.Globalization;
using GreyBastion.Art;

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

    /// <summary>The combat items that look as they do in the hand.</summary>
    private static readonly Dictionary<int, SkillTreeType> thrown = new()
    {
        [7702] = SkillTreeType.Skill_Grenade,
        [7703] = SkillTreeType.Skill_Molotov,
        [7704] = SkillTreeType.Skill_Poison,
        [7705] = SkillTreeType.Skill_FireBombo,
        [7706] = SkillTreeType.Skill_IceBomb,
        [7707] = SkillTreeType.Skill_ThunderBomb,
        [7708] = SkillTreeType.Skill_TankTurrent,
    };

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
                    "gold" => ItemPictures.Of(Badge(5, Palette.Price, Symbol.None) with { Shape = ItemShape.Coins }),
                    "gem" => ItemPictures.Of(Look(SkillIcon.Gem)),
                    "gear" => ItemPictures.Of(Badge(3, Style.Accent, Symbol.None) with { Shape = ItemShape.Parts }),
                    _ => null,
                }
        );
        Register("Buff_Icon/", static name => Enum.TryParse<BuffType>(name, true, out var buff) ? ItemPictures.Of(Look(buff)) : null);
        Register(
            "Weapon_Icon/10",
            static name =>
                name.Length == 0 ? ItemPictures.Of(Badge(1, Colour.Hex(0x8A93A3), Symbol.None) with { Shape = ItemShape.Box }) : null
        );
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
            >= 1001 and <= 1010 => ItemPictures.Of(Look(SkillIcon.Flask) with { Colour = blood.Mix(Palette.Price, (id - 1001) * 0.08f) }),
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

    private static Picture? Make(GameItem item)
    {
        if (StaticCardData.HasCardById(item.itemId))
            return CardLooks.MakePicture(item.itemId);
        if (item.itemType == ItemType.HeadIcon)
            return ItemPictures.OfFace(FirstFighter + item.itemId % Fighters);
        if (thrown.TryGetValue(item.itemId, out var skill))
            return CombatSkillLooks.All[skill].Prop!.MakePicture();
        return ItemLooks.Of(item) is { } look ? ItemPictures.Of(look) : null;
    }

    private static Picture Make(SkillTreeType skill) =>
        CombatSkillLooks.All.GetValueOrDefault(skill)?.Prop is { } prop ? prop.MakePicture() : ItemPictures.Of(Look(skill));

    /// <summary>The model of the icon of a skill without a prop.</summary>
    private static ItemLook Look(SkillTreeType skill) =>
        skill switch
        {
            _ when SkillTreeNodes.All.TryGetValue(skill, out var node) => Look(node.Icon),
            SkillTreeType.isGunFire => Look(SkillIcon.Rounds),
            SkillTreeType.RageAttack => Look(SkillIcon.Bolt),
            SkillTreeType.Backstab => Look(SkillIcon.Eye),
            SkillTreeType.SprintAttack => Look(SkillIcon.Arrow),
            _ => Look(SkillIcon.Blade),
        };

    private static ItemLook Look(SkillIcon icon) =>
        icon switch
        {
            SkillIcon.Blade => Badge(3, blood, Symbol.Sword),
            SkillIcon.Shield => Badge(3, sea, Symbol.Shield),
            SkillIcon.Heart => Badge(3, leaf, Symbol.Heart),
            SkillIcon.Bolt => Badge(3, lightning, Symbol.Bolt),
            SkillIcon.Arrow => Badge(3, Palette.Price, Symbol.Chevrons),
            SkillIcon.Eye => Badge(3, Style.Accent, Symbol.Eye),
            SkillIcon.Rounds => Badge(3, Palette.Price, Symbol.None) with { Shape = ItemShape.PistolRounds },
            SkillIcon.Flask => Badge(3, blood, Symbol.Heart) with { Shape = ItemShape.Flask },
            SkillIcon.Pouch => Badge(3, sand, Symbol.None) with { Shape = ItemShape.Pouch },
            SkillIcon.Gem => Badge(3, Style.Accent, Symbol.None) with { Shape = ItemShape.Gem },
        };

    private static ItemLook Look(BuffType buff)
    {
        var (colour, symbol) = buff switch
        {
            BuffType.Burning => (fire, Symbol.Flame),
            BuffType.Burning_Blue => (sea, Symbol.Flame),
            BuffType.Frostbite or BuffType.FreezeSpd => (ice, Symbol.Snowflake),
            BuffType.Electrified => (lightning, Symbol.Bolt),
            BuffType.Poisoned => (leaf, Symbol.Drop),
            BuffType.Healing => (leaf, Symbol.Heart),
            BuffType.ReversionHeal => (leaf, Symbol.Cycle),
            BuffType.Powerup_Attack => (blood, Symbol.Sword),
            BuffType.Powerup_Defense => (sea, Symbol.Shield),
            BuffType.TimelyDef => (sea, Symbol.Tower),
            BuffType.ArmorBrokenDef or BuffType.PenetrationDef => (sand, Symbol.Hammer),
            BuffType.Powerup_CriticalDamage => (blood, Symbol.Burst),
            BuffType.Powerup_CriticalChange => (Style.Accent, Symbol.Target),
            BuffType.Powerup_DodgeChange => (ice, Symbol.Feather),
            BuffType.Powerup_RunSpeed => (Palette.Price, Symbol.Chevrons),
            BuffType.StealHP => (blood, Symbol.Fang),
            BuffType.BloodyAtt or BuffType.Bloodletting => (blood, Symbol.Drop),
            BuffType.AbideAtt or BuffType.AngerAtt => (fire, Symbol.Fist),
            BuffType.RoarBuff => (Palette.Price, Symbol.Wind),
            BuffType.ExpBonus => (Style.Accent, Symbol.Book),
            BuffType.CoinBonus => (Palette.Price, Symbol.Coin),
            BuffType.Soul => (ice, Symbol.Wings),
            BuffType.Powerup_AddFireDef => (fire, Symbol.Shield),
            BuffType.Powerup_AddIceDef => (ice, Symbol.Shield),
            BuffType.Powerup_AddLightDef => (lightning, Symbol.Shield),
            BuffType.PowerUp_AddFireDamage => (fire, Symbol.Sword),
            BuffType.PowerUp_AddIceDamage => (ice, Symbol.Sword),
            BuffType.PowerUp_AddLightDamage => (lightning, Symbol.Sword),
            _ => (Palette.Price, Symbol.Star),
        };
        return Badge(FormulaManager.IsBuff(buff) ? 5 : 1, colour, symbol);
    }

    private static ItemLook Badge(int rarity, Colour colour, Symbol symbol) =>
        new(ItemShape.Medal, ItemMaterials.OfRarity(rarity), colour, symbol);
}
