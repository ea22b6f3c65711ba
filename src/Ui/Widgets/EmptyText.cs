using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>Says in the middle of its parent that a list has nothing to show.</summary>
public sealed class EmptyText : Column
{
    private readonly Note note;

    /// <summary>A text under an icon.</summary>
    public EmptyText(Text text, Icon? icon = null)
        : base(12, Align.Centre, Align.Centre)
    {
        (Left, Top) = (Style.Margin, 0);
        (Right, Bottom) = (Style.Margin, 0);
        BlocksTouches = false;
        Add(new Image(icon ?? Icons.Bag, Style.Faint.Fade(0.7f), 44));
        note = Add(new Note(text, Style.Body) { Align = Align.Centre });
    }

    /// <summary>What it says.</summary>
    public Text Text
    {
        get => note.Text;
        set => note.Text = value;
    }
}
