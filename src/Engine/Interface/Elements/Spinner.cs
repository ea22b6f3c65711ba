using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Turns as long as something takes.</summary>
public class Spinner : Element
{
    private const int Pieces = 40;
    private const float DegreesPerTick = 6;

    private static readonly Icon ring = new([.. Enumerable.Range(0, Pieces - 6).Select(Piece)]);

    /// <summary>One of the usual size.</summary>
    public Spinner() => (Width, Height) = (36, 36);

    /// <summary>Its colour.</summary>
    public Colour Colour { get; set; } = Style.Accent;

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        Turn -= DegreesPerTick;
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

    /// <summary>A piece of the ring; the later, the more solid.</summary>
    private static Icon.Shape Piece(int place)
    {
        Vector2 At(int along, float radius) => new(12 + radius * MathF.Sin(along * MathF.Tau / Pieces), 12 - radius * MathF.Cos(along * MathF.Tau / Pieces));
        return new(new Outline().Polygon(At(place, 8.6f), At(place, 11.4f), At(place + 1, 11.4f), At(place + 1, 8.6f)), 1, MathF.Pow((place + 1f) / (Pieces - 6), 1.5f));
    }
}
