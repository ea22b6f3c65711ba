using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>One receipt toast: a bar in the rarity's colour for an item or emote, a pill for an amount.</summary>
internal sealed class UIReceiveItem : Panel
{
    /// <summary>The height of every toast.</summary>
    public const float RowHeight = 46;

    /// <summary>The width of a toast with a name.</summary>
    public const float Breadth = 340;

    private const float FadeTime = 0.3f,
        Rise = 120,
        RiseTime = 1.7f;

    private readonly Image itemImage = new() { Width = 36, Height = 36 };
    private readonly Label itemLabel = new()
    {
        TextSize = Style.Heading,
        IsBold = true,
        Wraps = false,
    };
    private RarityType? rarity;
    private ReceiveNotice shown;

    /// <summary>Whether it names an item or emote. An amount is a short one, and rises.</summary>
    public bool IsLong => shown.valueType is GameValueType.GameItem or GameValueType.Emoji;

    /// <summary>Fills the toast, animates it and destroys it afterwards.</summary>
    public void PlayItem(ReceiveNotice receipt)
    {
        Height = RowHeight;
        Padding = new(10, 0, 18, 0);
        Layout = Layout.Row(10, across: Align.Centre);
        Shadow = 14;
        Colour = Style.Glass with { A = 1 };
        shown = receipt;
        ValueIcons.Show(Add(itemImage), receipt.valueType, receipt.itemId);
        if (IsLong)
            AddName(receipt);
        else
            Tween.Value(this, 0, -Rise, RiseTime, y => Offset = new(0, y));
        Add(itemLabel).Text = $"+{receipt.number:n0}";
        Add(new Image(Icons.Lock, Style.Price, 20) { IsActive = receipt.isLock });
        if (receipt.IsLoot)
            Animate();
        Fades.FadeInAndShow(this, FadeTime);
        Tween.Delay(this, IsLong ? 2.3f : 1.8f, () => Fades.DestroyAfter_FadeOutAndDisable(this, this, FadeTime));
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        if (UIReceiveItemNotice.IsObsolete(shown))
            Destroy();
        return !IsDestroyed;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        if (rarity != null)
            painter.FillAcross(new(4, 4, Size.X * 0.7f, Size.Y - 8), Line.Fade(0.3f), Line.Fade(0));
    }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        if (rarity is { } grade)
            RarityBeads.Draw(painter, Size, CommonUtil.ConvertRarityToInt(grade));
    }

    private void AddName(ReceiveNotice receipt)
    {
        var item = receipt.valueType == GameValueType.GameItem ? StaticWeaponData.instance.GetItemById(receipt.itemId) : null;
        var name = (item == null ? GearTexts.NewEmote : ItemLabels.Name(item)).ToString();
        if (item == null && receipt.itemId > GameLanguageManager.FirstBlueprint)
            name = GameLanguageManager.GetBlueprintName(receipt.itemId);
        if (item != null && CommonUtil.IsCheckCard(item))
            name = $"{GameLanguageManager.GetStringById(GearTexts.Card)} {name}";
        else if (receipt.level > 0)
            name = $"{GameLanguageManager.GetStringById(CommonTexts.LevelPrefix)}{receipt.level}  {name}";
        rarity = item?.itemRarity ?? (RarityType)FormulaManager.getEmojiRank((EmojiType)receipt.itemId);
        Line = RarityColor.ConvertRarityToColor(rarity.Value);
        Width = Breadth;
        Add(
            new Label(name, 18)
            {
                Grow = 1,
                Height = 28,
                IsBold = true,
                Wraps = false,
                MinTextSize = Style.Tiny,
            }
        );
        SoundHandler.Play("MenuEffect/Sound_ItemGainNotice");
    }
}
