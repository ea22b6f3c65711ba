using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>An axis-aligned rectangle, measured from the top left.</summary>
public readonly record struct Box(float Left, float Top, float Width, float Height)
{
    /// <summary>Its right edge.</summary>
    public float Right => Left + Width;

    /// <summary>Its lower edge.</summary>
    public float Bottom => Top + Height;

    /// <summary>Its middle.</summary>
    public Vector2 Centre => new(Left + Width / 2, Top + Height / 2);

    /// <summary>Whether a point lies in it.</summary>
    public bool Contains(Vector2 point) => point.X >= Left && point.X < Right && point.Y >= Top && point.Y < Bottom;

    /// <summary>Whether a part of another box lies in it.</summary>
    public bool Overlaps(Box other) => Intersect(other) is { Width: > 0, Height: > 0 };

    /// <summary>The intersection with another box; empty when there is none.</summary>
    public Box Intersect(Box other)
    {
        var (left, top) = (MathF.Max(Left, other.Left), MathF.Max(Top, other.Top));
        return new(left, top, MathF.Max(0, MathF.Min(Right, other.Right) - left), MathF.Max(0, MathF.Min(Bottom, other.Bottom) - top));
    }

    /// <summary>The same rectangle with its edges moved inwards.</summary>
    public Box Inset(Edges by) => new(Left + by.Left, Top + by.Top, MathF.Max(0, Width - by.Width), MathF.Max(0, Height - by.Height));
}
