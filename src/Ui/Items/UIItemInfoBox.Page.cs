namespace GreyBastion.Ui;

/// <content>The box and its forms.</content>
public sealed partial class UIItemInfoBox : DialogPage
{
    private const float BannerDelay = 0.3f,
        BannerTime = 0.4f,
        CellWidth = 112,
        CellHeight = 136,
        CellSpacing = 8;
    private const int Columns = 5,
        VisibleRows = 3;

    private readonly TextButton okButton;

    /// <summary>A box with a banner is a gain, and stays locked until the banner starts.</summary>
    private UIItemInfoBox(Text banner, Element form)
        : base(banner, MathF.Max(440, (form.Width ?? 0) + 56))
    {
        // An open dialog would hide it.
        Tier = PageStack.Top is { Tier: Tier.Dialog } ? Tier.Dialog : Tier.Loot;
        ReplacesOpenPage = true;
        SurvivesScenes = true;
        PausesBattle = true;
        HasCloseButton = false;
        (IsDismissible, OpenSound) = (banner.IsEmpty, banner.IsEmpty ? "MenuEffect/ZuzezovivStyleSelect" : "MenuEffect/WeaponLevelUp");
        (TitleLabel.TextSize, TitleLabel.Colour, TitleLabel.Opacity) = (Style.Title, Style.Price, 0);
        Content = [new Row(0, Align.Centre) { Children = [form] }];
        Buttons =
        [
            okButton = new TextButton(CommonTexts.Ok)
            {
                Width = 200,
                IsMain = true,
                Clicked = Close,
                Sound = null,
            },
        ];
        FirstFocus = okButton;
        if (!banner.IsEmpty)
            Window.Line = Style.Price.Fade(0.45f);
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        IsDismissible |= Age >= BannerDelay;
        okButton.TakesInput = IsDismissible;
        var banner = Ease.OutQuad(Math.Clamp((Age - BannerDelay) / BannerTime, 0, 1));
        (TitleLabel.Opacity, TitleLabel.Scale) = (banner, 3 - 2 * banner);
    }

    private static Column SingleItem(GameItem item, bool isGain)
    {
        var isCard = StaticCardData.HasCardById(item.itemId);
        var colour =
            item.itemType == ItemType.SkillTree ? Colour.White : RarityColor.ConvertRarityToColor(item.itemRarity).Mix(Colour.White, 0.2f);
        return new(6, across: Align.Centre)
        {
            Width = 384,
            Children =
            [
                new Group
                {
                    Height = isGain || isCard ? 200 : 140,
                    Children =
                    [
                        new LightRays(colour) { IsActive = isGain },
                        isCard
                            ? QP_CardItem.Display(136).DrawCardData(item.itemId, item.carryNumber)
                            : new UICardUpgrade(item, 128) { IsFocusable = false, BlocksTouches = false },
                    ],
                },
                new Heading(ItemLabels.NameLine(item)) { Align = Align.Centre },
                new Label(ItemLabels.Grade(item), Style.Small) { Colour = colour, IsBold = true },
                new Note(ItemLabels.Description(item), Style.Body) { Align = Align.Centre },
            ],
        };
    }

    private static Element ItemList(List<GameItem> items)
    {
        if (items.Count == 0)
            return new Note(PageTexts.NoItems, Style.Body);
        var (columns, rows) = (Math.Min(items.Count, Columns), (items.Count + Columns - 1) / Columns);
        return new ScrollView
        {
            Width = columns * (CellWidth + CellSpacing) - CellSpacing + (rows > VisibleRows ? 12 : 0),
            Height =
                rows > VisibleRows ? (VisibleRows + 0.5f) * (CellHeight + CellSpacing) : rows * (CellHeight + CellSpacing) - CellSpacing,
            HasBar = rows > VisibleRows,
            Layout = Layout.Grid(CellWidth, CellHeight, CellSpacing),
            Children = [.. items.Select(NamedCell)],
        };
    }

    private static Column NamedCell(GameItem item, int index)
    {
        var cell = new UICardUpgrade(item) { Sound = null };
        if (CommonUtil.IsCheckCard(item) && item.carryNumber > 0)
            cell.Caption = $"×{item.carryNumber:n0}";
        var entry = new Column(5, across: Align.Centre)
        {
            Padding = new(0, 5),
            Children =
            [
                cell,
                new Label(ItemLabels.Name(item), Style.Tiny)
                {
                    Width = CellWidth,
                    Height = 32,
                    MinTextSize = Style.Tiny,
                    Align = Align.Centre,
                    VerticalAlign = Align.Start,
                },
            ],
        };
        entry.Attach(new PopIn(0.2f + 0.05f * Math.Min(index, Columns * VisibleRows)));
        return entry;
    }

    private static Row CoinsAndExperience(int coin, int xp) =>
        new(48, Align.Centre)
        {
            Children =
            [
                Amount(StaticWeaponData.COIN_ITEMID, CommonTexts.Coins, coin),
                Amount(StaticWeaponData.EXP_ITEMID, PageTexts.Experience, xp),
            ],
        };

    private static Row Amount(int itemId, Text name, int amount) =>
        new(10, across: Align.Centre)
        {
            Children =
            [
                new Image
                {
                    Picture = Sprites.GetSpriteDirectly(itemId),
                    Width = 64,
                    Height = 64,
                },
                new Column(2) { Children = [new Heading($"{amount:n0}"), new Note(name)] },
            ],
        };
}
