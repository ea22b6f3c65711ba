using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>One skill of the combat tree: its icon and name, and its level or the price to unlock it.</summary>
public sealed class QP_CombatTreeBox : Button
{
    private const float FlashTime = 0.8f;

    private readonly Image icon =
            new()
            {
                Top = 13,
                Width = 42,
                Height = 42,
            },
        padlock = new(Icons.Lock, Style.Faint, 14) { Left = 7, Top = 7 },
        canUpLevel =
            new(Icons.Increase, Style.Gain, 14)
            {
                Right = 6,
                Top = 8,
                Components = [LoopEffect.Bob(y: 4, seconds: 1)],
            };
    private readonly Label title,
        levelLabel =
            new()
            {
                Bottom = 6,
                TextSize = Style.Tiny,
                Wraps = false,
            },
        slotLabel =
            new()
            {
                Left = 8,
                Top = 4,
                TextSize = Style.Small,
                IsBold = true,
                Colour = Style.Accent,
                Wraps = false,
            };
    private readonly Price price = new(textSize: Style.Tiny) { Bottom = 6 };
    private double flashedAt = double.NegativeInfinity;
    private bool isUnlocked,
        isAvailable;

    public QP_CombatTreeBox(SkillTreeType skill)
    {
        (Skill, Width, Height) = (skill, 104, 112);
        title = new Label(CombatSkillLooks.NameOf(skill), Style.Tiny)
        {
            Bottom = 28,
            IsBold = true,
            Wraps = false,
        };
        AddRange([icon, title, levelLabel, price, padlock, slotLabel, canUpLevel]);
        CombatSkillLooks.Show(icon, skill);
    }

    /// <summary>The skill that it shows.</summary>
    public SkillTreeType Skill { get; }

    /// <summary>Whether the detail panel shows its skill.</summary>
    public bool IsSelected { get; set; }

    /// <inheritdoc/>
    protected override bool IsChosen => IsSelected;

    /// <summary>Shows the skill's state in a profile.</summary>
    public void RefreshData(UserProfile profile)
    {
        var (level, cap) = (QP_CombatTreeRule.LevelOf(profile, Skill), QP_CombatTreeRule.RetuenMaxLevel(Skill));
        (isUnlocked, isAvailable) = (level > 0, level > 0 || QP_CombatTreeRule.CanUnlockTree(profile, Skill));
        price.Cost = QP_CombatTreeRule.DetermineUnlockCost(Skill, level);
        (price.IsActive, levelLabel.IsActive, padlock.IsActive) = (!isUnlocked, isUnlocked, !isAvailable);
        icon.Opacity = isAvailable ? 1 : 0.5f;
        title.Opacity = price.Opacity = isAvailable ? 1 : Style.DisabledOpacity;
        canUpLevel.IsActive = isAvailable && level < cap && Shortage.Of(price.Cost) == 0;
        levelLabel.Colour = level < cap ? Style.Dim : Style.Gain;
        levelLabel.Text =
            !QP_CombatTreeRule.HasLevel(Skill) ? CombatSkillTexts.Unlocked
            : level >= cap ? CombatSkillTexts.Max
            : (Text)GameLanguageManager.Format(CombatSkillTexts.LevelOfCap, ("<LEVEL>", level), ("<VALUE>", cap));
        slotLabel.Text = string.Concat(
            Enumerable.Range(1, CombatSkillSlots.Count).Where(number => CombatSkillSlots.Equipped(number - 1) == Skill)
        );
    }

    /// <summary>Lights up after a purchase.</summary>
    public void Flash() => flashedAt = Clock.Now;

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (box, colour) = (new Box(0, 0, Size.X, Size.Y), CombatSkillLooks.KindOf(Skill).Colour);
        var flash = MathF.Max(0, 1 - (float)(Clock.Now - flashedAt) / FlashTime);
        if (IsSelected || flash > 0)
            painter.Shadow(box, Style.Accent.Fade(0.25f + 0.6f * flash), Style.Corner, 10 + 24 * flash);
        var top =
            isUnlocked ? Style.Raised.Mix(colour, 0.2f)
            : isAvailable ? Style.Raised
            : Colour.Hex(0x121A25);
        painter.Fill(box, top.Mix(Colour.White, flash * 0.6f), Colour.Hex(0x0C121B), Style.Corner);
        var line =
            IsSelected ? Style.Accent
            : isUnlocked ? colour.Fade(0.7f)
            : Style.Line.Fade(isAvailable ? 2 : 0.7f);
        painter.Border(box, IsHovered ? line.Mix(Colour.White, 0.4f) : line, Style.Corner, IsSelected ? 2 : 1);
    }
}
