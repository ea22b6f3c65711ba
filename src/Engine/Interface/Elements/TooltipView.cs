using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Shows the tooltip of the element under the pointer or with the focus.</summary>
internal sealed class TooltipView : Panel
{
    /// <summary>How far it may move over the element and away from it, and in which steps.</summary>
    private const float Gap = 8,
        Overlap = 24,
        Farthest = 48,
        StepLength = 6;

    /// <summary>How many places it tries on the way to either side.</summary>
    private const int Slides = 12;

    /// <summary>How bad it is to move away by one unit, to stand aside, and to cover something, besides what is covered of it.</summary>
    private const float Away = 6,
        Aside = 80,
        Nuisance = 100;

    private readonly List<Box> obstacles = [];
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
        Padding = new(9, 4);
        Layout = Layout.Column(2);
        Corner = Style.SmallCorner;
        Shadow = 10;
        Colour = Colour.Hex(0x070B11, 0.96f);
        AddRange([label, hintLabel]);
    }

    /// <summary>
    /// Stands around an element, where it covers no text, picture or button. Where a page has no such room, it moves over the element's own
    /// edge.
    /// </summary>
    /// <param name="target">The element.</param>
    /// <param name="hint">How to press it; empty when that needs no words.</param>
    public void Show(Element target, Text hint)
    {
        (label.Text, label.IsActive) = (target.Tooltip, !target.Tooltip.IsEmpty);
        (hintLabel.Text, hintLabel.IsActive) = (hint, !hint.IsEmpty);
        var (around, canvas, size) = (target.Bounds, World.Current.Interface.Size, Size);
        var room = new Box(Gap, Gap, canvas.X - 2 * Gap, canvas.Y - 2 * Gap);
        var reach = around.Inset(new(-size.X - Gap, -size.Y - Gap - Farthest));
        obstacles.Clear();
        foreach (var element in target.Root.VisibleElements())
            if (BoxOf(element, target) is { Width: > 0 } box && box.Overlaps(reach))
                obstacles.Add(box);
        var (best, least) = (Vector2.Zero, float.MaxValue);
        var (left, right) = (around.Left - size.X - Gap, around.Right + Gap);
        var (top, bottom) = (around.Top - size.Y - Gap, around.Bottom + Gap);
        var middle = around.Centre - size / 2;
        for (var share = 0f; share <= 1; share += 1f / Slides)
        for (var side = -1; side <= 1; side += 2)
        {
            var (x, y) = (middle.X + side * share * (right - middle.X), middle.Y + side * share * (bottom - middle.Y));
            for (var over = -Farthest; over <= Overlap; over += StepLength)
            {
                Try(new(x, top + over), share * Aside + MathF.Abs(over) * Away);
                Try(new(x, bottom - over), 1 + share * Aside + MathF.Abs(over) * Away);
            }
            Try(new(right, y), Aside / 2 + share * Aside);
            Try(new(left, y), Aside / 2 + 1 + share * Aside);
        }
        (Left, Top) = (MathF.Round(best.X), MathF.Round(best.Y));

        void Try(Vector2 place, float effort)
        {
            var box = new Box(
                Math.Clamp(place.X, room.Left, MathF.Max(room.Left, room.Right - size.X)),
                Math.Clamp(place.Y, room.Top, MathF.Max(room.Top, room.Bottom - size.Y)),
                size.X,
                size.Y
            );
            foreach (var obstacle in obstacles)
                if (effort < least && box.Intersect(obstacle) is { Width: > 0, Height: > 0 } covered)
                    effort += Nuisance + covered.Width * covered.Height;
            if (effort < least)
                (best, least) = (new(box.Left, box.Top), effort);
        }
    }

    /// <summary>What must not be covered of an element; empty when it shows nothing by itself.</summary>
    private static Box BoxOf(Element element, Element target) =>
        element switch
        {
            // Its own edge is free room.
            _ when element == target => target.Bounds.Inset(new(0, Overlap / 2)),
            Label { Shown: not "" } text => text.TextBounds,
            Image { HasContent: true, BlocksTouches: true } => element.Bounds,
            Button { Clicked: not null } and not Backdrop when element.Size.Y < World.Current.Interface.Size.Y / 2 => element.Bounds,
            _ => default,
        };
}
