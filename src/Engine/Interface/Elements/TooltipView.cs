namespace GreyBastion.Engine;

/// <summary>Shows the tooltip of the element under the pointer or with the focus.</summary>
internal sealed class TooltipView : Panel
{
    private const float Gap = 8;

    private readonly Label label = new() { TextSize = Style.Small, Wraps = false };

    public TooltipView()
    {
        Name = "Tooltip";
        Tier = Tier.Toast;
        Order = int.MaxValue;
        SurvivesScenes = true;
        BlocksTouches = false;
        Padding = new(10, 6);
        Layout = Layout.Row();
        Corner = Style.SmallCorner;
        Shadow = 10;
        Colour = Colour.Hex(0x070B11, 0.96f);
        Add(label);
    }

    /// <summary>Stands above an element, or below it where it would leave the window or cover another control.</summary>
    public void Show(Element target)
    {
        label.Text = target.Tooltip;
        var (bounds, canvas, size) = (target.Bounds, World.Current.Interface.Size, Size);
        Left = MathF.Round(MathF.Max(Gap, MathF.Min(bounds.Centre.X - size.X / 2, canvas.X - size.X - Gap)));
        var (above, below) = (bounds.Top - Gap - size.Y, bounds.Bottom + Gap);
        Top = MathF.Round(above >= Gap && (IsFree(above) || below + size.Y > canvas.Y - Gap || !IsFree(below)) ? above : below);

        bool IsFree(float top)
        {
            var ui = World.Current.Interface;
            for (var part = 0; part <= 4; part++)
                if (ui.PressedBy(new(Left!.Value + size.X * part / 4, top + size.Y / 2)) is Button { Clicked: not null } and not Backdrop)
                    return false;
            return true;
        }
    }
}
