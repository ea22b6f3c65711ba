using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A HUD button that opens a page: an icon, its name, and its key.</summary>
public sealed class PageButton : Button
{
    private readonly KeyCap cap = new();
    private readonly string key,
        padButton;

    /// <param name="key">The name of its key; empty for none.</param>
    /// <param name="padButton">The name of its button on a gamepad; empty for none.</param>
    public PageButton(Icon icon, Text name, string key, string padButton, Action open)
    {
        (this.key, this.padButton) = (key, padButton);
        (Height, IsFocusable, Clicked, Padding, Layout) = (40, false, open, new(12, 0), Layout.Row(8, across: Align.Centre));
        Children = [new Image(icon, Style.TextColour, 18), new Label(name, Style.Small) { IsBold = true, Wraps = false }, cap];
    }

    /// <summary>Shows the key of the device in hand; none for touch.</summary>
    public void ShowKey(bool usesTouch)
    {
        cap.IsOnPad = World.Current.Input.UsesPad;
        cap.KeyName =
            usesTouch ? ""
            : cap.IsOnPad ? padButton
            : key;
        cap.IsActive = cap.KeyName.Length > 0;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) =>
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x0B1119, IsHovered ? 0.95f : 0.74f), null, Size.Y / 2);
}
