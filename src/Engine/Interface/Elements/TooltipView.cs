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

    /// <summary>Stands above an element, or below it at the upper edge of the window.</summary>
    public void Show(Element target)
    {
        label.Text = target.Tooltip;
        var (bounds, canvas, size) = (target.Bounds, World.Current.Interface.Size, Size);
        Left = MathF.Round(MathF.Max(Gap, MathF.Min(bounds.Centre.X - size.X / 2, canvas.X - size.X - Gap)));
        Top = MathF.Round(bounds.Top - Gap - size.Y >= Gap ? bounds.Top - Gap - size.Y : bounds.Bottom + Gap);
    }
}
