using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Arranges children in a grid of equally wide cells.</summary>
internal sealed class GridLayout(int columns, Vector2 cell, Vector2 spacing, Align align = Align.Start) : Layout
{
    internal override Vector2 Measure(Element parent, float available)
    {
        var inner = float.IsFinite(available) ? available - parent.Padding.Width : columns * 100f;
        var (count, width) = Columns(inner);
        var height = Walk(parent, count, width, 0, false);
        return new(
            columns > 0 ? inner + parent.Padding.Width : count * (width + spacing.X) - spacing.X + parent.Padding.Width,
            height + parent.Padding.Height
        );
    }

    internal override void Arrange(Element parent, Vector2 size)
    {
        var (count, width) = Columns(size.X - parent.Padding.Width);
        var left = size.X - parent.Padding.Width - (count * (width + spacing.X) - spacing.X);
        Walk(
            parent,
            count,
            width,
            align == Align.Start ? 0
                : align == Align.Centre ? left / 2
                : left,
            true
        );
    }

    private (int Count, float Width) Columns(float inner) =>
        columns > 0
            ? (columns, (inner - spacing.X * (columns - 1)) / columns)
            : (Math.Max(1, (int)((inner + spacing.X + 0.01f) / (cell.X + spacing.X))), cell.X);

    /// <summary>Measures or arranges the rows and returns their total height.</summary>
    private float Walk(Element parent, int count, float width, float left, bool arranges)
    {
        var y = 0f;
        for (var i = 0; i < parent.Children.Count; )
        {
            var (end, taken, height) = (i, 0, cell.Y);
            for (; end < parent.Children.Count && taken < count; end++)
                if (TakesPart(parent.Children[end]))
                {
                    taken++;
                    if (cell.Y == 0)
                        height = MathF.Max(height, ((Element)parent.Children[end]).NaturalSize(width).Y);
                }
            if (taken == 0)
                break;
            for (var column = 0; i < end; i++)
                if (arranges && TakesPart(parent.Children[i]))
                    ((Element)parent.Children[i]).Arrange(
                        new(parent.Padding.Left + left + column++ * (width + spacing.X), parent.Padding.Top + y),
                        new(width, height)
                    );
            y += height + spacing.Y;
        }
        return MathF.Max(0, y - spacing.Y);
    }
}
