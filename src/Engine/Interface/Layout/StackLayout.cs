using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Arranges children in a row or column. Children without a natural size share the free space; those of zero length, such as empty labels,
/// get no spacing.
/// </summary>
internal sealed class StackLayout(bool isVertical, float spacing, Align align, Align? across) : Layout
{
    internal override Vector2 Measure(Element parent, float available)
    {
        var inner = available - parent.Padding.Width;
        var (along, widest) = Lengths(parent, inner, float.PositiveInfinity);
        return (isVertical ? new Vector2(widest, along) : new(along, widest)) + new Vector2(parent.Padding.Width, parent.Padding.Height);
    }

    internal override void Arrange(Element parent, Vector2 size)
    {
        var inner = new Box(0, 0, size.X, size.Y).Inset(parent.Padding);
        var available = isVertical ? inner.Height : inner.Width;
        var (used, _) = Lengths(parent, inner.Width, available);
        var at = AlignOffset(align, available - used);
        foreach (var item in parent.ChildList)
        {
            if (!TakesPart(item))
                continue;
            var child = (Element)item;
            var breadthRoom = isVertical ? inner.Width : inner.Height;
            var breadth =
                (isVertical ? child.Width : child.Height)
                ?? (
                    across == null || !child.HasContent
                        ? breadthRoom
                        : MathF.Min(breadthRoom, isVertical ? child.NaturalSize(inner.Width).X : child.NaturalSize(child.LineLength).Y)
                );
            var beside = AlignOffset(across ?? (isVertical ? Align.Start : Align.Centre), breadthRoom - breadth);
            child.Arrange(
                isVertical ? new(inner.Left + beside, inner.Top + at) : new(inner.Left + at, inner.Top + beside),
                isVertical ? new(breadth, child.LineLength) : new(child.LineLength, breadth)
            );
            at += child.LineLength > 0 ? child.LineLength + spacing : 0;
        }
    }

    private static float AlignOffset(Align align, float available) =>
        align switch
        {
            Align.Centre => available / 2,
            Align.End => available,
            _ => 0,
        };

    /// <summary>
    /// Computes each child's length along the axis; returns the total length and the greatest breadth. A row that is only measured is
    /// as high as it gets at the full width, where children that share it may have to wrap.
    /// </summary>
    private (float Along, float Breadth) Lengths(Element parent, float width, float available)
    {
        var (used, shared, shares, count) = (0f, 0f, 0f, 0);
        var room = isVertical || float.IsFinite(available) ? available : width;
        foreach (var item in parent.ChildList)
        {
            if (!TakesPart(item))
                continue;
            var child = (Element)item;
            child.LineLength = isVertical
                ? child.Height ?? child.NaturalSize(width).Y
                : child.Width ?? MathF.Min(width, child.NaturalSize(float.PositiveInfinity).X);
            shares += Share(child);
            count += child.LineLength > 0 || Share(child) > 0 ? 1 : 0;
            if (Share(child) == 0)
                used += child.LineLength;
            else
                shared += child.LineLength;
        }
        used += spacing * Math.Max(0, count - 1);
        var breadth = 0f;
        foreach (var item in parent.ChildList)
        {
            if (!TakesPart(item))
                continue;
            var child = (Element)item;
            if (Share(child) > 0 && float.IsFinite(room))
                child.LineLength = MathF.Max(0, room - used) * Share(child) / shares;
            breadth = MathF.Max(
                breadth,
                isVertical ? child.Width ?? child.NaturalSize(width).X : child.Height ?? child.NaturalSize(child.LineLength).Y
            );
        }
        return (shares > 0 && float.IsFinite(available) ? available : used + shared, breadth);
    }

    private float Share(Element child) => child.Grow ?? ((isVertical ? child.Height : child.Width) == null && !child.HasContent ? 1 : 0);
}
