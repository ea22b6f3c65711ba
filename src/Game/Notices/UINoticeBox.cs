using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A small box that slides in from the left, counts a value up or down, and slides out.</summary>
internal sealed class UINoticeBox : Panel
{
    private const float Breadth = 330,
        SlideTime = 0.3f,
        CountDelay = 0.65f,
        CountTime = 1,
        HoldTime = 1,
        NearLimit = 0.9f;

    private readonly Image valueIcon = new() { Width = 30, Height = 30 };
    private readonly Label itemName = new() { IsBold = true };
    private readonly Label currentValueText = new() { Wraps = false };
    private readonly Note levelText = new() { Wraps = false };
    private readonly Bar imageBar = new() { Height = 6 };
    private readonly Label addValueText = new()
    {
        TextSize = 18,
        IsBold = true,
        Wraps = false,
    };
    private readonly Row barGroup;
    private double current,
        total;
    private bool isCounted;

    /// <summary>A hidden box.</summary>
    public UINoticeBox()
    {
        Left = Style.Margin;
        (Width, Height) = (Breadth, 47);
        Shadow = 14;
        IsActive = false;
        (Padding, Layout, Colour) = (new(10, 2, 14, 2), Layout.Row(12, across: Align.Centre), Style.Glass with { A = 1 });
        barGroup = new Row(8, across: Align.Centre) { Children = [levelText, imageBar] };
        Children = [valueIcon, new Column(1) { Grow = 1, Children = [itemName, currentValueText, barGroup] }, addValueText];
    }

    /// <summary>The notice that it shows; null while it is free.</summary>
    public UINoticeData? noticeData { get; private set; }

    /// <summary>Shows a notice.</summary>
    /// <param name="before">The value before the gain or loss; null if only the gain is known.</param>
    public void Show(UINoticeData notice, double? before)
    {
        (noticeData, current, isCounted) = (notice, Math.Max(0, before ?? 0), before != null);
        total = Math.Max(0, current + notice.addValue);
        var item = notice.valueType == GameValueType.GameItem ? StaticWeaponData.instance.GetItemById((int)notice.addValue) : null;
        ValueIcons.Show(valueIcon, notice.valueType, item?.itemId ?? 0);
        Line = RarityColor.ConvertRarityToColor(item?.itemRarity ?? RarityType.Worn);
        (itemName.IsActive, itemName.Text) = (item != null || !isCounted, item?.itemId ?? CommonTexts.Experience);
        (currentValueText.IsActive, addValueText.IsActive) = (item == null && isCounted, item == null);
        addValueText.Text = $"{UINoticeManager.getValueSymbol(notice.addValue)}{notice.addValue:n0}";
        addValueText.Colour = notice.addValue < 0 ? Style.Error : Style.Gain;
        barGroup.IsActive = UINoticeManager.getIsSkillExperience(notice.valueType);
        levelText.Text = $"{(Text)CommonTexts.Level} {notice.levelValue}";
        Count(0);

        IsActive = true;
        Tween.Cancel(this);
        Slide(1);
        Tween.Value(this, 1, 0, SlideTime, Slide).WithEase(Ease.OutQuad);
        Tween.Value(this, 0, 1, CountTime, Count).After(SlideTime + CountDelay);
        Tween
            .Value(this, 0, 1, SlideTime, Slide)
            .WithEase(Ease.OutQuad)
            .After(SlideTime + CountDelay + CountTime + HoldTime)
            .Then(() => (IsActive, noticeData) = (false, null));
    }

    private void Slide(float away) => Offset = new(-away * (Style.Margin + Breadth + 20), 0);

    /// <summary>Shows the value after a part of the count. What came in stays beside it.</summary>
    private void Count(float part)
    {
        var notice = noticeData!.Value;
        var value = Math.Floor(current + (total - current) * part);
        currentValueText.Text = notice.valueType switch
        {
            _ when barGroup.IsActive => $"{Math.Min(value, notice.maxValue):n0} / {notice.maxValue:n0}",
            GameValueType.Coin => CoinsOfLimit(value, part > 0 && notice.addValue > 0),
            _ => $"{value:n0}",
        };
        imageBar.Fill = notice.maxValue > 0 ? (float)((current + notice.addValue * part) / notice.maxValue) : 0;
    }

    /// <summary>
    /// The limit shows once it is near; before, it would look like a goal. A gain that reaches it shows it as soon as it counts.
    /// </summary>
    private string CoinsOfLimit(double coins, bool isRising)
    {
        var limit = SaveDataManager.GetProfile().userCoinMax;
        return Math.Max(current, total) < limit * NearLimit
            ? $"{coins:n0}"
            : $"{(isRising && total >= limit ? limit : coins):n0} / {limit:n0}";
    }
}
