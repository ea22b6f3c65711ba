namespace GreyBastion.Fight;

/// <summary>One of the three slots on the combat tree page.</summary>
public sealed class CombatSlotButton : Button
{
    private readonly int slot;
    private readonly Image icon = new()
    {
        Left = 24,
        Width = 40,
        Height = 40,
    };
    private readonly Heading title = new(size: 18)
    {
        Left = 88,
        Top = 38,
        Wraps = false,
    };

    public CombatSlotButton(int slot)
    {
        (this.slot, Grow, Height) = (slot, 1, 80);
        AddRange([
            icon,
            new Note(GameLanguageManager.Format(CombatSkillTexts.Slot, ("<VALUE>", slot + 1)))
            {
                Left = 88,
                Top = 18,
                Wraps = false,
            },
            title,
        ]);
    }

    /// <summary>Whether the next skill goes here.</summary>
    public bool IsSelected { get; private set; }

    /// <summary>Shows the slot's skill.</summary>
    public void Show(bool isSelected)
    {
        IsSelected = isSelected;
        var skill = CombatSkillSlots.Equipped(slot);
        CombatSkillLooks.Show(icon, skill);
        title.Text = skill == SkillTreeType.None ? CombatSkillTexts.EmptySlot : (Text)CombatSkillLooks.NameOf(skill);
        title.Colour = skill == SkillTreeType.None ? Style.Dim : Style.TextColour;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        painter.Fill(box, IsSelected ? Style.Raised : Style.Glass, Style.Glass, Style.Corner);
        painter.Fill(new(12, 8, 64, 64), Style.Sunk, null, 32);
        painter.Border(box, IsSelected ? Style.Accent : Style.Line.Fade(IsHovered ? 2 : 1), Style.Corner, IsSelected ? 2 : 1);
    }
}
