namespace GreyBastion.Game;

/// <summary>A round HUD button that opens a page. Add a <see cref="Badge"/> to it for what waits there.</summary>
public sealed class PageButton : Button
{
    /// <summary>A button that runs an action.</summary>
    public PageButton(Icon icon, Text name, Action open)
    {
        (Width, Height, IsFocusable, Tooltip, Clicked) = (40, 40, false, name, open);
        Add(
            new Panel
            {
                Colour = Colour.Hex(0x0B1119, 0.74f),
                Corner = 20,
                IsSolid = false,
            }
        );
        Add(new Image(icon, Style.TextColour, 20));
    }
}
