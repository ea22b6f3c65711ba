using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A spinning loading indicator.</summary>
public class Spinner : Element
{
    private const int Pieces = 40;
    private const float DegreesPerTick = 6;

    private static readonly Icon ring = new([.. Enumerable.Range(0, Pieces - 6).Select(Piece)]);

    /// <summary>A spinner of the default size.</summary>
    public Spinner() => (Width, Height) = (36, 36);

    public Colour Colour { get; set; } = Style.Accent;

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        Angle -= DegreesPerTick;
        return true;
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) => painter.Icon(ring, new(0, 0, Size.X, Size.Y), Colour);

    /// <summary>One segment of the ring; later segments are more opaque.</summary>
    private static Icon.Shape Piece(int index)
    {
        Vector2 At(int along, float radius) =>
            new(12 + radius * MathF.Sin(along * MathF.Tau / Pieces), 12 - radius * MathF.Cos(along * MathF.Tau / Pieces));
        return new(
            new Outline().Polygon(At(index, 8.6f), At(index, 11.4f), At(index + 1, 11.4f), At(index + 1, 8.6f)),
            1,
            MathF.Pow((index + 1f) / (Pieces - 6), 1.5f)
        );
    }
}
