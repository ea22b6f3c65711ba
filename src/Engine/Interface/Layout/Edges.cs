namespace GreyBastion.Engine;

/// <summary>Distances from the four edges of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    /// <summary>The same on the left and right, and the same at the top and bottom.</summary>
    public Edges(float horizontal, float vertical)
        : this(horizontal, vertical, horizontal, vertical) { }

    /// <summary>Both sides together.</summary>
    public float Width => Left + Right;

    /// <summary>Above and below together.</summary>
    public float Height => Top + Bottom;

    /// <summary>The same all round.</summary>
    public static implicit operator Edges(float all) => new(all, all, all, all);
}
