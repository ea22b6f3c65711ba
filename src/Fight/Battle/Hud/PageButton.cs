using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A HUD button that opens a page: an icon, its name, and its key.</summary>
public sealed class PageButton : Button
{
    private readonly KeyCap cap = new();
    private readonly Label label;
    private readonly PlayerAction action;

    /// <param name="action">The action whose key opens it too.</param>
    public PageButton(Icon icon, Text name, PlayerAction action, Action open)
    {
        this.action = action;
        Height = 40;
        IsFocusable = false;
        Clicked = open;
        Padding = new(12, 0);
        Layout = Layout.Row(8, across: Align.Centre);
        label = new Label(name, Style.Small) { IsBold = true, Wraps = false };
        Children = [new Image(icon, Style.TextColour, 18), label, cap];
    }

    /// <summary>Shows the key of the device in hand. A gamepad's long names take the place of the button's own, or it would reach the objective.</summary>
    public void ShowKey()
    {
        cap.Show(action);
        label.IsActive = !(cap.IsActive && cap.IsOnPad);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) =>
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x0B1119, IsHovered ? 0.95f : 0.74f), null, Size.Y / 2);
}
