namespace GreyBastion.Ui;

/// <summary>The name, grade and description of an item, as cells and the item info box show them.</summary>
public static class ItemLabels
{
    private const int FirstAccessory = 10000,
        SkinNames = 7000000,
        Descriptions = 700000;
    private const int Armour = 700102,
        Weapon = 700103,
        Cloak = 700104,
        Skin = 700105,
        Jewellery = 700106,
        Puzzle = 700126;

    /// <summary>Kinds whose items all share one description.</summary>
    private static readonly Dictionary<ItemType, int> sharedDescriptions = new()
    {
        [ItemType.Weapon] = Weapon,
        [ItemType.Coin] = 707001,
        [ItemType.LootXP] = 707002,
        [ItemType.GameGem] = 707003,
        [ItemType.RagePoint] = 707005,
        [ItemType.EquipMaterial] = 708201,
        [ItemType.ForgeStone] = 708036,
        [ItemType.EnergyStone] = 708046,
        [ItemType.WovenFiber] = 708026,
        [ItemType.Commodity] = 708401,
        [ItemType.ExtraBackpack] = 708770,
        [ItemType.MetalPlate] = 700137,
        [ItemType.Emoji] = 7482,
        [ItemType.UnlockPropertyStone] = 707801,
        [ItemType.ModifyGearStone] = 707802,
        [ItemType.CardTicket] = 708704,
    };

    /// <summary>The item's name.</summary>
    public static Text Name(GameItem item) =>
        (Text?)CurrencyName(item)
        ?? item switch
        {
            RandomGear gear => gear.Texts.name,
            { itemType: ItemType.SkillTree } => SkillDescriptions.Title((SkillTreeType)item.itemId),
            { itemType: ItemType.Puzzle } => GameLanguageManager.Format(BagTexts.PiecesOf, ("<ITEM>", (Text)item.itemId)),
            GameEquip { equipType: EquipmentType.Skin } => item.itemId + SkinNames,
            // Some of the low ids also belong to interface texts.
            { itemId: < FirstAccessory } when ItemNames.Name(item) is { Length: > 0 } name => name,
            _ => item.itemId,
        };

    /// <summary>The name, followed by the amount for a currency.</summary>
    public static string NameLine(GameItem item) =>
        CurrencyName(item) != null && item.carryNumber >= 1 ? $"{Name(item)} ×{item.carryNumber:n0}" : Name(item);

    /// <summary>How many there are, such as "×5"; a question mark for what isn't drawn yet.</summary>
    public static string Count(GameItem item) => item is RandomGear ? "?" : $"×{Math.Max(1, item.carryNumber):n0}";

    /// <summary>The rarity; for a skill, its level.</summary>
    public static string Grade(GameItem item) =>
        item.itemType switch
        {
            ItemType.SkillTree => $"{(Text)CommonTexts.Level} {item.itemMainLevel}",
            ItemType.Card => $"{RarityColor.ConvertRarityToString(item.itemRarity)} {(Text)PageTexts.Card}",
            _ when item is RandomGear { itemRarity: 0 } gear =>
                $"{RarityColor.ConvertRarityToString(gear.Lowest)} - {RarityColor.ConvertRarityToString(gear.Highest)}",
            _ => RarityColor.ConvertRarityToString(item.itemRarity),
        };

    /// <summary>What the item is and does.</summary>
    public static Text Description(GameItem item) =>
        item switch
        {
            RandomGear gear => gear.Texts.description,
            GameEquip { equipType: EquipmentType.Necklace or EquipmentType.Ring } => Jewellery,
            GameEquip { equipType: EquipmentType.Cloak } => Cloak,
            GameEquip { equipType: EquipmentType.Skin } => Skin,
            { itemType: ItemType.Equipment } => Armour,
            { itemType: ItemType.Egg } => GameLanguageManager.Format(item.itemId + Descriptions, ("<VALUE>", 1)),
            { itemType: ItemType.Puzzle } => GameLanguageManager.Format(Puzzle, ("<ITEM>", (Text)item.itemId)),
            { itemType: ItemType.EquipRune } => RuneEffect(StaticRuneData.GetStone(item.itemId) ?? item),
            { itemType: ItemType.SkillTree } => SkillDescriptions.Describe((SkillTreeType)item.itemId, item.itemMainLevel),
            { itemType: ItemType.Card } => new QP_CardData { cardId = item.itemId }.Desc(show: true),
            _ when sharedDescriptions.TryGetValue(item.itemType, out var shared) && GameLanguageManager.HasThisLine(shared) => shared,
            _ => item.itemId + Descriptions,
        };

    private static int? CurrencyName(GameItem item) =>
        item.itemType switch
        {
            _ when item.itemId == StaticWeaponData.PVPPOINT_ITEMID => PageTexts.PvpPoints,
            ItemType.Coin => CommonTexts.Coins,
            ItemType.GameGem => CommonTexts.Gems,
            ItemType.RagePoint => PageTexts.RagePoints,
            ItemType.LootXP => PageTexts.Experience,
            _ => null,
        };

    private static string RuneEffect(GameItem rune) => RuneText.Describe(rune.effectType, rune.itemEffect);
}
