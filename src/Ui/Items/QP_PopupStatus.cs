namespace GreyBastion.Ui;

/// <summary>One line of an item's stats, optionally behind an icon.</summary>
public sealed class QP_PopupStatus : Row
{
    /// <summary>A line. Without a colour, a gain is green and a loss red.</summary>
    public QP_PopupStatus(string text, Colour? colour = null, Icon? icon = null, Colour? iconColour = null)
        : base(6, across: Align.Centre)
    {
        colour ??=
            text.StartsWith('+') ? Style.Gain
            : text.StartsWith('-') ? Style.Error.Mix(Colour.White, 0.15f)
            : Style.TextColour;
        if (icon != null)
            Add(new Image(icon, iconColour ?? colour, 13));
        Add(new Label(text) { Colour = colour.Value, Grow = 1 });
    }
}
