using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Children one after another, downwards or to the right. What has no size of its own shares the room that is left,
/// and what has no length, such as an empty label in a row, takes no spacing either.
/// </summary>
internal sealed class Line(bool isDown, float spacing, Align align, Align? across) : Layout
{
    internal override Vector2 Measure(Element parent, float room)
    {
        var inner = room - parent.Padding.Width;
        var (along, widest) = Lengths(parent, inner, float.PositiveInfinity);
        return (isDown ? new Vector2(widest, along) : new(along, widest)) + new Vector2(parent.Padding.Width, parent.Padding.Height);
    }

    internal override void Arrange(Element parent, Vector2 size)
    {
        var inner = new Box(0, 0, size.X, size.Y).Inset(parent.Padding);
        var room = isDown ? inner.Height : inner.Width;
        var (used, _) = Lengths(parent, inner.Width, room);
        var at = Place(align, room - used);
        foreach (var item in parent.ChildList)
        {
            if (!TakesPart(item))
                continue;
            var child = (Element)item;
            var breadthRoom = isDown ? inner.Width : inner.Height;
            var breadth = (isDown ? child.Width : child.Height)
                ?? (across == null || !child.HasContent ? breadthRoom : MathF.Min(breadthRoom, isDown ? child.Natural(inner.Width).X : child.Natural(child.LineLength).Y));
            var beside = Place(across ?? (isDown ? Align.Start : Align.Centre), breadthRoom - breadth);
            child.Arrange(
                isDown ? new(inner.Left + beside, inner.Top + at) : new(inner.Left + at, inner.Top + beside),
                isDown ? new(breadth, child.LineLength) : new(child.LineLength, breadth));
            at += child.LineLength > 0 ? child.LineLength + spacing : 0;
        }
    }

    private static float Place(Align align, float room) => align switch
    {
        Align.Centre => room / 2,
        Align.End => room,
        _ => 0,
    };

    /// <summary>Gives each child its length along the line and answers the length of all and the greatest breadth.</summary>
    private (float Along, float Breadth) Lengths(Element parent, float width, float room)
    {
        var (used, shares, count) = (0f, 0f, 0);
        foreach (var item in parent.ChildList)
        {
            if (!TakesPart(item))
                continue;
            var child = (Element)item;
            child.LineLength = isDown ? child.Height ?? child.Natural(width).Y : child.Width ?? MathF.Min(width, child.Natural(float.PositiveInfinity).X);
            shares += Share(child);
            count += child.LineLength > 0 || Share(child) > 0 ? 1 : 0;
            if (Share(child) == 0 || !float.IsFinite(room))
                used += child.LineLength;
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
            breadth = MathF.Max(breadth, isDown ? child.Width ?? child.Natural(width).X : child.Height ?? child.Natural(child.LineLength).Y);
        }
        return (shares > 0 && float.IsFinite(room) ? room : used, breadth);
    }

    private float Share(Element child) => child.Grow ?? ((isDown ? child.Height : child.Width) == null && !child.HasContent ? 1 : 0);
}
