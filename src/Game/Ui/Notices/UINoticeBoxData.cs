/*
 * Displays one notice at a time in a fixed slot and becomes free again by switching itself off.
 * UINoticeManager looks for a box with isDone, applies the notice to the profile and then calls
 * Play. Play fills the labels and starts up to three tweens with staggered delays: slide in,
 * count, slide out. The numbers are computed from the notice's StartValue and amount, not read
 * from the changed profile, so the box can count towards a value that is already stored.
 */
namespace GreyBastion.Game;

/// <summary>One reusable box of <see cref="UINoticeManager"/>: it slides in from the left, counts, and slides out.</summary>
internal sealed class UINoticeBoxData : Panel
{
    private const float BoxWidth = 300;
    private const float SlideTime = 0.3f;
    private const float CountDelay = 0.65f;
    private const float CountTime = 1;
    private const float HoldTime = 1;
    /// <summary>
    /// The offset is added to Left, which is one margin. The hidden box thus has its left edge at
    /// -300 minus a margin and its right edge one margin outside the screen.
    /// </summary>
    private const float Hidden = -(BoxWidth + 2 * Style.Margin);

    private readonly Panel itemFrame;
    private readonly Image valueIcon;
    private readonly Label itemName;
    private readonly Label currentValueText;
    private readonly Label addValueText;
    private readonly Bar imageBar;

    /// <summary>A hidden box in a slot, counted from the top.</summary>
    public UINoticeBoxData(int slot)
    {
        (Left, Top, Width, Height, IsActive) = (Style.Margin, 290 + slot * 68, BoxWidth, 62, false);
        (Padding, Layout, Shadow) = (new(8, 6, 14, 6), Layout.Row(10, across: Align.Centre), 12);
        Children =
        [
            itemFrame = new Panel
            {
                Width = 46,
                Height = 46,
                Colour = Style.Sunk,
                Corner = Style.SmallCorner,
                Children = [valueIcon = new Image { Width = 38, Height = 38 }],
            },
            new Column(2)
            {
                Grow = 1,
                Children =
                [
                    itemName = new Label
                    {
                        TextSize = Style.Tiny,
                        Colour = Style.Dim,
                        Wraps = false,
                    },
                    currentValueText = new Label
                    {
                        IsBold = true,
                        Wraps = false,
                        MinTextSize = 11,
                        Height = 20,
                    },
                    imageBar = new Bar { Height = 4 },
                ],
            },
            addValueText = new Label { IsBold = true, Wraps = false },
        ];
    }

    /// <summary>Whether the box is free for another notice.</summary>
    public bool isDone => !IsActive;

    /// <summary>Shows a notice that was already applied; <paramref name="done"/> runs when the box has left.</summary>
    public void Play(UINoticeData notice, Action? done)
    {
        // The notice must have been applied before, since Count takes a missing StartValue as 0.
        // Filling comes before switching on, so the last notice's texts don't show.
        Fill(notice);
        (IsActive, Offset) = (true, new(Hidden, 0));
        Tween.Value(this, Hidden, 0, SlideTime, MoveTo).WithEase(Ease.OutQuad);
        if (notice.valueType != GameValueType.GameItem)
            Tween.Value(this, 0, 1, CountTime, progress => Count(notice, progress)).After(SlideTime + CountDelay);
        // Timeline in seconds: in place at 0.3, counting from 0.95 to 1.95, leaving at 2.95, gone
        // at 3.25. Item notices skip the count but stay as long.
        Tween
            .Value(this, 0, Hidden, SlideTime, MoveTo)
            .WithEase(Ease.OutQuad)
            .After(SlideTime + CountDelay + CountTime + HoldTime)
            .Then(() =>
            {
                // Frees the box before the callback. For skill experience the callback is
                // RefreshSkillExp, so a level-up is handled only after the box has left.
                IsActive = false;
                done?.Invoke();
            });
    }

    /// <summary>
    /// Gives the text id of the caption. Kinds not listed are taken as weapon skill experience and
    /// named after their weapon.
    /// </summary>
    private static int NameOf(GameValueType type) =>
        type switch
        {
            GameValueType.Coin or GameValueType.CurryCoin => CommonTexts.Coins,
            GameValueType.Diamond => CommonTexts.Gems,
            GameValueType.PVPPoint => GearTexts.PvpPoints,
            GameValueType.Experience or GameValueType.CurryExperience => CommonTexts.Experience,
            GameValueType.CurrySoul => NoticeTexts.Souls,
            GameValueType.GameItem => NoticeTexts.Received,
            GameValueType.Gear => NoticeTexts.Gear,
            GameValueType.Emoji => GearTexts.NewEmote,
            GameValueType.Card => GearTexts.Card,
            GameValueType.CardPiece => NoticeTexts.CardPieces,
            _ => CommonTexts.Weapon(PlayerValues.WeaponOf(type)),
        };

    private void MoveTo(float x) => Offset = new(x, 0);

    private void Fill(UINoticeData notice)
    {
        // An item notice carries the item's id in addValue, hence the cast. For other kinds item
        // stays null, which gives icon id 0 and the frame colour of the Worn rarity.
        var item = notice.valueType == GameValueType.GameItem ? StaticWeaponData.instance.GetItemById((int)notice.addValue) : null;
        ValueIcons.Show(valueIcon, notice.valueType, item?.itemId ?? 0);
        itemFrame.Line = RarityColor.ConvertRarityToColor(item?.itemRarity ?? RarityType.Worn).Fade(0.7f);
        imageBar.IsActive = notice.IsSkillExperience;
        addValueText.Colour = notice.addValue < 0 ? Style.Error : Style.Gain;
        var name = GameLanguageManager.GetStringById(NameOf(notice.valueType));
        itemName.Text = notice.IsSkillExperience
            ? $"{name}  {GameLanguageManager.GetStringById(CommonTexts.LevelPrefix)}{notice.levelValue}"
            : name;
        if (notice.valueType == GameValueType.GameItem)
            (currentValueText.Text, addValueText.Text) = (item?.itemId ?? 0, "");
        else
            Count(notice, 0);
    }

    private void Count(UINoticeData notice, double progress)
    {
        var start = notice.StartValue ?? 0;
        // Stops at 0 just as PlayerValues.Add does, so a loss larger than the stock ends on the
        // stored value. With start 100 and amount -150, half-way shows 50 and the end shows 0.
        var value = Math.Floor(double.Lerp(start, Math.Max(0, start + notice.addValue), progress));
        double? limit =
            notice.IsSkillExperience ? notice.maxValue
            : notice.valueType == GameValueType.Coin ? SaveDataManager.GetProfile().userCoinMax
            : null;
        // Only the displayed number is capped: 980 coins plus 50 with a limit of 1,000 ends as
        // "1,000/1,000", while the profile keeps its own value.
        currentValueText.Text = limit is { } max ? $"{Math.Min(value, max):n0}/{max:n0}" : $"{value:n0}";
        // Only skill notices are given a maximum in this queue; the check avoids dividing by 0 for
        // the rest.
        imageBar.Fill = notice.maxValue > 0 ? (float)(value / notice.maxValue) : 0;
        // Shows what is still to be counted: of +50, half-way leaves "+25". The empty third
        // section of the format makes the text vanish at zero.
        addValueText.Text = $"{Math.Floor(notice.addValue * (1 - progress)):+#,0;-#,0;''}";
    }
}
