using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Shows the tooltip of the element under the pointer or with the focus.</summary>
internal sealed class TooltipView : Panel
{
    private const float Gap = 8;
    private const int OutsideWindow = 1000;

    private readonly Label label = new() { Wraps = false },
        hintLabel =
            new()
            {
                Wraps = false,
                IsBold = true,
                Colour = Style.Accent,
            };

    public TooltipView()
    {
        Name = "Tooltip";
        Tier = Tier.Toast;
        Order = int.MaxValue;
        SurvivesScenes = true;
        BlocksTouches = false;
        Padding = new(10, 6);
        Layout = Layout.Column(2);
        Corner = Style.SmallCorner;
        Shadow = 10;
        Colour = Colour.Hex(0x070B11, 0.96f);
        AddRange([label, hintLabel]);
    }

    /// <summary>Stands above, below or beside an element, where it covers the least: texts rather than buttons, and nothing if possible.</summary>
    /// <param name="target">The element.</param>
    /// <param name="hint">How to press it; empty when that needs no words.</param>
    public void Show(Element target, Text hint)
    {
        (label.Text, label.IsActive) = (target.Tooltip, !target.Tooltip.IsEmpty);
        (hintLabel.Text, hintLabel.IsActive) = (hint, !hint.IsEmpty);
        var (bounds, canvas, size) = (target.Bounds, World.Current.Interface.Size, Size);
        var left = Math.Clamp(bounds.Centre.X - size.X / 2, Gap, MathF.Max(Gap, canvas.X - size.X - Gap));
        var top = bounds.Centre.Y - size.Y / 2;
        ReadOnlySpan<Vector2> places =
        [
            new(left, bounds.Top - Gap - size.Y),
            new(left, bounds.Bottom + Gap),
            new(bounds.Right + Gap, top),
            new(bounds.Left - Gap - size.X, top),
        ];
        Span<int> covered = stackalloc int[places.Length];
        for (var i = 0; i < places.Length; i++)
            if (places[i].X < Gap || places[i].Y < Gap || places[i].X + size.X > canvas.X - Gap || places[i].Y + size.Y > canvas.Y - Gap)
                covered[i] = OutsideWindow;
        foreach (var element in target.Root.VisibleElements())
        {
            var (box, weight) = element switch
            {
                Label { Shown: not "" } text => (text.TextBounds, 1),
                Button { Clicked: not null } and not Backdrop when element.Size.Y < canvas.Y / 2 => (element.Bounds, 2),
                _ => (default, 0),
            };
            for (var i = 0; weight > 0 && i < places.Length; i++)
                if (box.Overlaps(new(places[i].X, places[i].Y, size.X, size.Y)))
                    covered[i] += weight;
        }
        var best = 0;
        for (var i = 1; i < places.Length; i++)
            if (covered[i] < covered[best])
                best = i;
        (Left, Top) = (MathF.Round(places[best].X), MathF.Round(places[best].Y));
    }
}
