using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Turns as long as something takes.</summary>
public class Spinner : Element
{
    private const int Dots = 10;

    /// <summary>One of the usual size.</summary>
    public Spinner() => (Width, Height) = (36, 36);

    /// <summary>Its colour.</summary>
    public Colour Colour { get; set; } = Style.Accent;

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (middle, side) = (Size / 2, MathF.Min(Size.X, Size.Y));
        var turn = (float)(Clock.Now * 1.1 % 1);
        for (var i = 0; i < Dots; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Dots);
            var age = (turn - i / (float)Dots + 1) % 1;
            var dot = side * (0.15f - 0.07f * age);
            var at = middle + new Vector2(sin, -cos) * (side / 2 - side * 0.09f);
            painter.Fill(new(at.X - dot / 2, at.Y - dot / 2, dot, dot), Colour.Fade(1 - 0.85f * age), null, dot);
        }
    }
}
