namespace GreyBastion.Game;

/// <summary>One level of one passive skill on the map. Locked first levels are grey, and higher ones hidden.</summary>
internal sealed class UISkillTreeSlotData : Button, ISelectable
{
    private const float FirstSide = 58,
        HigherSide = 42;

    private readonly Image icon;
    private readonly Label caption;

    public UISkillTreeSlotData(SkillTreeType skill, int level)
    {
        skillType = skill;
        skillLevel = level;
        Name = $"{skill} {level}";
        Sound = Style.TabSound;
        Width = Height = level == 1 ? FirstSide : HigherSide;
        FocusCorner = FirstSide;
        Add(
            icon = new Image
            {
                Picture = Sprites.getSkillIcon(skill),
                Left = 6,
                Top = 6,
                Right = 6,
                Bottom = 6,
            }
        );
        Add(
            caption = new Label(level == 1 ? SkillDescriptions.Title(skill) : (Text)$"{(Text)CommonTexts.LevelPrefix}{level}", Style.Tiny)
            {
                Top = Height + 2,
                Width = level == 1 ? 110 : 50,
                Align = Align.Centre,
                IsBold = level == 1,
                Wraps = false,
                Outline = 2,
            }
        );
    }

    public SkillTreeType skillType { get; }

    public int skillLevel { get; }

    public SkillSlotStatus Status { get; private set; }

    public bool IsSelected { get; set; }

    /// <summary>The colour of the skill's group.</summary>
    public Colour Colour =>
        FormulaManager.getSkillColorType(skillType) switch
        {
            SkillColorType.Red => Colour.Hex(0xFF6B5E),
            SkillColorType.Purple => Colour.Hex(0xC792FF),
            SkillColorType.Green => Colour.Hex(0x6FE08A),
            _ => Colour.Hex(0x5CB8FF),
        };

    public void Refresh()
    {
        Status = SkillTreeServerManager.getSkilSlotStatus(SaveDataManager.GetProfile(), skillType, skillLevel);
        var isLocked = Status == SkillSlotStatus.Locked;
        IsActive = skillLevel == 1 || !isLocked;
        (icon.IsGrey, icon.Opacity, caption.Colour) = (isLocked, isLocked ? 0.4f : 1, isLocked ? Style.Dim : Style.TextColour);
    }

    public void ShowName(bool isShown) => caption.IsActive = isShown;

    /// <summary>Pops up, as a slot does when it is learned or opened.</summary>
    public void UnlockEffect(float delay) => Tween.Value(this, 0, 1, 0.6f, time => Scale = 1 + 0.9f * Ease.Punch(time)).After(delay);

    protected override void Draw(Painter painter)
    {
        var (box, radius) = (new Box(0, 0, Size.X, Size.Y), Size.X / 2);
        var (fill, border) = Status switch
        {
            SkillSlotStatus.Unlocked => (Style.Raised.Mix(Colour, 0.5f), Colour),
            SkillSlotStatus.Available => (Style.Raised, Style.Price.Fade(0.7f + 0.3f * (float)Math.Sin(Clock.Now * 5))),
            _ => (Colour.Hex(0x111823), Style.Line),
        };
        if (Status != SkillSlotStatus.Locked)
            painter.Shadow(box, border.Fade(0.4f), radius, 14);
        painter.Fill(box, fill, fill.Mix(Colour.Black, 0.45f), radius);
        painter.Border(box, border, radius, 2);
        if (IsSelected)
            painter.Border(new(-5, -5, Size.X + 10, Size.Y + 10), Colour.White, radius + 5, 2);
    }
}
