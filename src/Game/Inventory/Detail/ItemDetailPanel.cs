using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One item at a glance: picture, name, stats, what it would change, and its buttons.</summary>
public sealed class ItemDetailPanel : Panel
{
    private const int ItemKinds = 700000;

    private static readonly Dictionary<ItemType, int> kindNames = new()
    {
        [ItemType.EquipRune] = BagTexts.Rune,
        [ItemType.EnergyBar] = ItemKinds + 9,
        [ItemType.GoldBox] = ItemKinds + 10,
        [ItemType.ExpBox] = ItemKinds + 11,
        [ItemType.Egg] = ItemKinds + 12,
        [ItemType.WeaponMaterial] = ItemKinds + 30,
        [ItemType.EquipMaterial] = ItemKinds + 30,
        [ItemType.SewingGear] = ItemKinds + 30,
        [ItemType.RaidCommand] = ItemKinds + 42,
        [ItemType.PVPTicket] = ItemKinds + 42,
        [ItemType.CoopTicket] = ItemKinds + 42,
        [ItemType.PVPShopRefreshTicket] = ItemKinds + 42,
        [ItemType.SupplyBox] = ItemKinds + 43,
        [ItemType.BoxOfWeapon] = ItemKinds + 45,
        [ItemType.BoxOfArmor] = ItemKinds + 46,
        [ItemType.BoxOfAccessory] = ItemKinds + 47,
        [ItemType.MaxLevelMaterial] = ItemKinds + 59,
        [ItemType.UnlockPropertyStone] = ItemKinds + 60,
        [ItemType.ModifyGearStone] = ItemKinds + 61,
        [ItemType.CardTicket] = ItemKinds + 62,
        [ItemType.CardPack] = ItemKinds + 63,
        [ItemType.ExtraBackpack] = ItemKinds + 70,
        [ItemType.UpgradeFollower] = 230146,
        [ItemType.FollowerGift] = 230147,
        [ItemType.EventDropItem] = 230148,
    };

    private readonly Image picture = new()
    {
        Left = 10,
        Right = 10,
        Top = 8,
        Bottom = 28,
    };
    private readonly Label name = new Heading(size: 22) { Wraps = false, MinTextSize = 14 },
        kind = new Note(),
        level = new Heading(size: Style.Small)
        {
            Right = 10,
            Bottom = 8,
            Wraps = false,
        };
    private readonly Element stars = new Row(1) { Left = 10, Bottom = 10 },
        tools = new Row(0),
        sheet = new Column(3),
        comparison = new Column(3),
        lines,
        buttons,
        content;
    private readonly EmptyText empty = new(BagTexts.SelectItem, Icons.Info);
    private readonly Panel glow;

    /// <summary>An empty panel: a wide one with its picture at the left, or a tall one with it on top.</summary>
    public ItemDetailPanel(bool isTall)
    {
        glow = new Panel
        {
            Line = Colour.Clear,
            Corner = Style.SmallCorner,
            Children = [picture, stars, level],
        };
        (glow.Width, glow.Height) = isTall ? ((float?)null, (float?)200) : (164, null);
        buttons = isTall ? new Column(Style.Space) : new Row(Style.Space, Align.End);
        lines = isTall ? new Column(14) : new Row(14, across: Align.Start);
        lines.AddRange([sheet, comparison]);
        sheet.Grow = comparison.Grow = isTall ? null : 1;
        var stats = new Column(10)
        {
            Grow = 1,
            Children =
            [
                new Row(4, across: Align.Start) { Children = [new Column(1) { Grow = 1, Children = [name, kind] }, tools] },
                new ScrollView { Grow = 1, Children = [lines] },
            ],
        };
        Element main = isTall ? new Column(14) : new Row(16);
        main.Grow = 1;
        main.AddRange([glow, stats]);
        AddRange([
            content = new Column(10)
            {
                Left = 14,
                Right = 14,
                Top = 14,
                Bottom = 14,
                Children = [main, buttons],
            },
            empty,
        ]);
        IsTall = isTall;
    }

    /// <summary>Whether it never shows buttons or a comparison.</summary>
    public bool IsReadOnly { get; init; }

    /// <summary>What it says while it shows no item.</summary>
    public Text Hint
    {
        init => empty.Text = value;
    }

    /// <summary>The item shown.</summary>
    public GameItem? cacheItem { get; private set; }

    private bool IsTall { get; }

    private bool IsWorn => cacheItem != null && InventoryDataManager.CheckIfEquip(cacheItem, StaticHelper.GetCurrentWarrior());

    private Button? MainButton => buttons.VisibleElements().OfType<Button>().FirstOrDefault(static button => button.IsMain);

    /// <summary>Shows an item, or a hint when there is none. Only an item of the bag has buttons.</summary>
    /// <param name="item">The item.</param>
    /// <param name="slot">The slot to compare with and equip into; by default the piece's own.</param>
    /// <param name="replaced">The worn accessory whose place another one takes; null for any free slot.</param>
    public void FillInData(GameItem? item, GearSlot? slot = null, GameItem? replaced = null)
    {
        (cacheItem, content.IsActive, empty.IsActive) = (item, item != null, item == null);
        if (item == null)
            return;
        item.SetBackStaticContent();
        var colour = RarityColor.ConvertRarityToColor(item.itemRarity);
        (picture.Picture, name.Text, name.Colour) = (
            Sprites.GetSpriteDirectly(item),
            ItemLabels.Name(item),
            colour.Mix(Colour.White, 0.2f)
        );
        (glow.Colour, glow.LowerColour) = (colour.Fade(0.04f), colour.Fade(0.28f));
        (kind.Text, level.Text) = (SubtitleOf(item), LevelOf(item));
        stars.SetChildren(
            Enumerable
                .Range(0, item.IsGear && !item.IsCosmetic ? item.quality : 0)
                .Select(static _ => new Image(Icons.Star, Style.Price, 13))
        );
        sheet.SetChildren(ItemStats.Sheet(item));

        var warrior = StaticHelper.GetCurrentWarrior();
        slot ??= GearSlot.For(item, warrior);
        comparison.IsActive = !IsReadOnly && slot != null && !item.IsCosmetic && !InventoryDataManager.CheckIfEquip(item, warrior);
        comparison.SetChildren(comparison.IsActive ? ItemStats.Comparison(item, slot!.Value) : []);
        var isOwned = !IsReadOnly && InventoryDataManager.Holds(item);
        tools.SetChildren(isOwned ? ItemActions.Tools(item) : []);
        ShowButtons(isOwned ? [.. ItemActions.For(item, slot, replaced)] : []);
    }

    /// <summary>
    /// Leads keys and gamepad on to "Equip", so that a second press does what a double click does, or with a worn piece to its first upgrade.
    /// </summary>
    public void TakeFocus() => Page.LeadTo(MainButton ?? (IsWorn ? buttons.VisibleElements().OfType<Button>().FirstOrDefault() : null));

    /// <summary>Makes a tall panel as high as its lines need, up to a limit.</summary>
    public void FitHeight(float limit)
    {
        const float slack = 6;
        Height = limit;
        Height = Math.Min(limit, limit - lines.Container!.Size.Y + lines.Size.Y + slack);
    }

    /// <summary>Presses the main button, as a drop does.</summary>
    public void PressMainButton() => MainButton?.Click();

    private static string SubtitleOf(GameItem item) =>
        item.itemType == ItemType.EventDropItem ? $"{KindOf(item)}" : $"{ItemLabels.Grade(item)} {$"{KindOf(item)}".ToLowerInvariant()}";

    private static Text KindOf(GameItem item) =>
        item switch
        {
            GameWeapon weapon => CommonTexts.Weapon(weapon.weaponType),
            GameEquip gear => new GearSlot(gear.equipType).Name,
            _ => kindNames.GetValueOrDefault(item.itemType),
        };

    private static string LevelOf(GameItem item)
    {
        var level = Math.Max(1, item.itemMainLevel);
        return item.IsCosmetic || item.itemType == ItemType.Accessory ? ""
            : item.IsGear ? $"{(Text)CommonTexts.LevelPrefix}{level} / {Math.Max(level, item.maxLevelCap)}"
            : $"{Math.Max(1, item.carryNumber):n0} / {CommonUtil.GetMaxCarryNumber(SaveDataManager.GetProfile(), item):n0}";
    }

    private void ShowButtons(TextButton[] all)
    {
        const int perTallRow = 3,
            maxRoomy = 3;
        foreach (var button in all)
        {
            if (all.Length > maxRoomy)
                (button.TextSize, button.Padding) = (Style.Small, new(6, 0));
            if (IsTall || all.Length > maxRoomy)
                button.Grow = 1;
            else
                button.Width = 190;
        }
        buttons.IsActive = all.Length > 0;
        buttons.SetChildren(IsTall ? all.Chunk(perTallRow).Select(static row => new Row { Children = [.. row] }) : all);
    }
}
