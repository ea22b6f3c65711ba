using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The item cell: picture, rarity, stars, level or count, main value, rune socket and marks. Its tooltip names the item.</summary>
public class UICardUpgrade : ItemFrame
{
    /// <summary>The default width and height.</summary>
    public const float DefaultSize = 88;

    private const int Socket = 1;
    private static readonly Icon socketRing = new(new Outline().Circle(12, 12, 12).Circle(12, 12, 8.4f, true));
    private static readonly Icon socketRune = new(new Outline().Circle(12, 12, 6.6f));

    private readonly Image mainEffectIcon = new(Icons.Sword, Style.Dim, 11),
        runeImage = new(socketRune, size: 13);
    private readonly Label mainEffectLabel = new()
    {
        TextSize = Style.Tiny,
        IsBold = true,
        Outline = 1,
        Wraps = false,
    };
    private readonly Element mainEffect,
        runePart,
        equipped,
        lockedGroup,
        newIcon,
        sellIcon;

    /// <summary>A cell of an item, or an empty one.</summary>
    public UICardUpgrade(GameItem? item = null, float size = DefaultSize)
    {
        (Width, Height) = (size, size);
        isSmallIcon = size < 72;
        Sound = "SoundEffect/Sound_SmallClick";
        Add(
            mainEffect = new Panel
            {
                Left = 3,
                Top = 3,
                Padding = new(3, 1),
                Layout = Layout.Row(3, across: Align.Centre),
                Colour = Style.Sunk.Fade(0.8f),
                Line = Colour.Clear,
                Corner = 5,
                IsSolid = false,
                Children = [mainEffectIcon, mainEffectLabel],
            }
        );
        Add(
            new Column(3)
            {
                Right = 5,
                Bottom = 21,
                Children =
                [
                    equipped = new Panel
                    {
                        Width = 15,
                        Height = 15,
                        Corner = 4,
                        Colour = Style.Accent,
                        IsSolid = false,
                        Children = [new Image(Icons.Tick, Colour.Hex(0x06202B), 11)],
                    },
                    lockedGroup = new Image(Icons.Lock, Style.Price, 15),
                    runePart = new Group
                    {
                        Width = 15,
                        Height = 15,
                        Children = [new Image(socketRing, Style.Dim, 13), runeImage],
                    },
                ],
            }
        );
        Add(
            newIcon = new Panel
            {
                Right = -2,
                Top = -2,
                Width = 10,
                Height = 10,
                Corner = 5,
                Colour = Style.Error,
                Line = Colour.Clear,
                IsSolid = false,
            }
        );
        Add(
            sellIcon = new Panel
            {
                Corner = Style.SmallCorner,
                Colour = Style.Backdrop.Fade(0.6f),
                Line = Style.Gain,
                IsSolid = false,
                IsActive = false,
                Children = [new Image(Icons.Tick, Style.Gain, 32)],
            }
        );
        FillInCard(item);
    }

    /// <summary>The item shown; null for an empty cell.</summary>
    public GameItem? cacheItem { get; private set; }

    /// <summary>Whether the warrior wears or holds the item.</summary>
    public bool isEquipped => equipped.IsActive;

    /// <summary>Whether the cell is too small for the main value and the new and lock marks.</summary>
    public bool isSmallIcon { get; }

    /// <summary>Whether it is ticked for selling or salvaging.</summary>
    public bool isClickSell
    {
        get => sellIcon.IsActive;
        set => sellIcon.IsActive = value;
    }

    /// <summary>Whether it carries the mark of an item that the player hasn't looked at.</summary>
    public bool IsNew
    {
        get => newIcon.IsActive;
        set => newIcon.IsActive = value;
    }

    /// <summary>Whether an equipped item is marked as such.</summary>
    public bool MarksEquipped
    {
        init => equipped.IsShown = value;
    }

    /// <summary>Raised with the cell on a click.</summary>
    public Action<UICardUpgrade>? clickCardCallback { get; set; }

    /// <summary>Raised with the cell on a double click.</summary>
    public Action<UICardUpgrade>? onDoubleClick
    {
        get;
        set => (field, DoubleClicked) = (value, value == null ? null : () => value(this));
    }

    /// <summary>Shows an item, or empties the cell.</summary>
    /// <param name="item">The item.</param>
    /// <param name="item2">The upper end of a range of levels and main values, of the same kind.</param>
    public void FillInCard(GameItem? item, GameItem? item2 = null)
    {
        cacheItem = item;
        (Picture, Icon) = (null, null);
        Rarity = 0;
        Stars = 0;
        Caption = "";
        Tooltip = "";
        mainEffect.IsActive = runePart.IsActive = equipped.IsActive = lockedGroup.IsActive = newIcon.IsActive = false;
        if (item == null)
            return;
        Tooltip = ItemLabels.Name(item);
        if (item is RandomGear)
        {
            (Icon, Rarity) = (item.itemType == ItemType.Weapon ? Icons.Sword : Icons.Shield, (int)item.itemRarity);
            Caption = ItemLabels.Count(item);
            return;
        }
        item.SetBackStaticContent();
        (Picture, Rarity, Stars) = (Sprites.GetSpriteDirectly(item), CommonUtil.ConvertRarityToInt(item.itemRarity), item.quality);
        if (item is GameWeapon or GameEquip)
            FillGear(item, item2);
        else if (item.itemType is not (ItemType.Accessory or ItemType.Emoji or ItemType.SkillTree) && !CommonUtil.IsCheckCard(item))
            Caption = ItemLabels.Count(item);
        equipped.IsActive = StaticHelper.HasWarrior && InventoryDataManager.CheckIfEquip(item, StaticHelper.GetCurrentWarrior());
        (newIcon.IsActive, lockedGroup.IsActive) = (item.isNewItem && !isSmallIcon, item.isLocked && !isSmallIcon);
    }

    /// <summary>Shows or hides the main value of gear.</summary>
    public void SwitchType(UpgradeDisplayType displayType) =>
        mainEffect.IsActive = displayType == UpgradeDisplayType.MainEffect && !isSmallIcon && HasMainValue(cacheItem);

    /// <inheritdoc/>
    protected override void OnClick() => clickCardCallback?.Invoke(this);

    private static bool IsCosmetic(GameItem item) => item is GameEquip { equipType: EquipmentType.Cloak or EquipmentType.Skin };

    private static bool HasMainValue(GameItem? item) =>
        item is GameWeapon { weaponAttack: > 0 } || (item is GameEquip && !IsCosmetic(item) && item.getEquipFinalValue() >= 1);

    private void FillGear(GameItem item, GameItem? upperEnd)
    {
        if (IsCosmetic(item))
        {
            Stars = 0;
            return;
        }
        var rune = (item is GameWeapon weapon ? weapon.stone : ((GameEquip)item).stone).GetValueOrDefault(Socket);
        (runePart.IsActive, runeImage.IsActive) = (item.itemResearchLv >= 1, rune is { itemId: > 0 });
        if (runePart.IsActive && runeImage.IsActive)
            runeImage.Tint = RuneColours.Of(GameItemStaticData.Of(rune!.itemId).effectType);
        if (!HasMainValue(item))
            return;
        upperEnd?.SetBackStaticContent();
        Caption = GameLanguageManager.GetStringById(CommonTexts.LevelPrefix) + Range(item.itemMainLevel, upperEnd?.itemMainLevel);
        mainEffectLabel.Text = Range(item.getEquipFinalValue(), upperEnd?.getEquipFinalValue());
        mainEffectIcon.Icon =
            item is GameWeapon ? Icons.Sword
            : item.effectType == EffectType.None ? Icons.Shield
            : Icons.Heart;
        SwitchType(UpgradeDisplayType.MainEffect);

        static string Range(int from, int? to) => to == null ? $"{from:n0}" : $"{from:n0}-{to:n0}";
    }
}
