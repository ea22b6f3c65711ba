namespace GreyBastion.Ui;

/// <summary>Finds pictures by id and kind.</summary>
public static class Sprites
{
    private const string Fallback = "Weapon_Icon/10";
    private const int FirstBoss = 2400101;

    /// <summary>A sprite by its name below "Sprites/"; the fallback sprite when there is none.</summary>
    public static Picture? GetSpriteDirectly(string name) =>
        Resources.Load<Picture>("Sprites/" + name) ?? Resources.Load<Picture>("Sprites/" + Fallback);

    /// <summary>The picture of an item.</summary>
    public static Picture? GetSpriteDirectly(int itemId) =>
        itemId switch
        {
            >= 20100 and <= 21999 => GetSpriteDirectly($"Rune_Icon/{itemId}"),
            0 => GetSpriteDirectly("0"),
            (>= 2001 and <= 3000) or (>= 7001 and <= 7010) or (>= 7500 and <= 7700) => GetSpriteDirectly($"Item_Icon/{itemId}"),
            _ => StaticWeaponData.instance.GetItemById(itemId) is { } item ? GetSpriteDirectly(item) : GetSpriteDirectly(Fallback),
        };

    /// <inheritdoc cref="GetSpriteDirectly(int)"/>
    public static Picture? GetSpriteDirectly(GameItem item) => GetSpriteDirectly(NameOf(item));

    /// <summary>Whether an item has a picture of its own.</summary>
    public static bool CheckHasSprite(GameItem item) => CheckSpriteDirectly(NameOf(item));

    /// <summary>Whether there is a picture of a name.</summary>
    public static bool CheckSpriteDirectly(string name) => Resources.Exists<Picture>("Sprites/" + name);

    /// <summary>The icon of a currency; null when it has none.</summary>
    public static Picture? getGameValueIcon(GameValueType value) =>
        value switch
        {
            GameValueType.Coin or GameValueType.CurryCoin => GetSpriteDirectly("GameValueIcon/Gold"),
            GameValueType.Diamond => GetSpriteDirectly("GameValueIcon/Gem"),
            GameValueType.Gear => GetSpriteDirectly("GameValueIcon/Gear"),
            _ => null,
        };

    /// <summary>The icon of a skill.</summary>
    public static Picture? getSkillIcon(SkillTreeType skill) => Resources.Load<Picture>($"Sprites/Skill_Icon/Skill_{skill}");

    /// <summary>The portrait of a boss; the first boss' when it has none.</summary>
    public static Picture? GetBossIconDirectly(int bossId) =>
        Resources.Load<Picture>($"Sprites/BossIcon/{bossId}") ?? Resources.Load<Picture>($"Sprites/BossIcon/{FirstBoss}");

    /// <summary>An emote's face; null for an unknown one.</summary>
    public static Picture? GetEmojiSpriteDirectly(int emojiId) => Resources.Load<Picture>($"Sprites/Emoji/{emojiId}");

    private static string NameOf(GameItem item) =>
        item.itemType switch
        {
            _ when CommonUtil.IsCheckCard(item) => $"GearCard/{item.itemId}",
            ItemType.Potion =>
                $"Item_Icon/{(SaveDataManager.HasProfile ? CommonUtil.GetPotionLevelToImage(SaveDataManager.GetProfile()) : 1001)}",
            ItemType.Equipment => $"Equipment_Icon/{item.itemId}",
            ItemType.Weapon => $"Weapon_Icon/{item.itemId}",
            ItemType.Accessory => $"Accessory/{item.itemId}",
            ItemType.EquipRune => $"Rune_Icon/{item.itemId}",
            ItemType.SkillTree => $"Skill_Icon/skill{item.itemId - 100:000}",
            ItemType.Puzzle when StaticWeaponData.instance.GetItemById(item.itemId) is { itemType: not ItemType.Puzzle } whole => NameOf(
                whole
            ),
            ItemType.Emoji => $"Emoji/{item.itemId - Goods.FirstEmote}",
            _ => $"Item_Icon/{item.itemId}",
        };
}
