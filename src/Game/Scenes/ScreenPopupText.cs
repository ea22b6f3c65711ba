using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A pooled text that rises over a page and fades.</summary>
internal sealed class ScreenPopupText : Label
{
    private readonly Image coin = new(Icons.Coin, Style.Price, 24) { Left = 0, Top = 0 };
    private float age,
        seconds,
        stay;
    private Vector2 movement;

    public ScreenPopupText()
    {
        (IsBold, Wraps, Outline, BlocksTouches, IsActive) = (true, false, 1.2f, false, false);
        Add(coin);
    }

    /// <summary>Shows a text at a point of the canvas, measured from the top left.</summary>
    public void Show(string words, Colour colour, Vector2 at, float size, float height, float time, float opaqueTime)
    {
        (Text, Colour, TextSize) = (words, colour, size);
        Begin(at, new(0, height), time, opaqueTime);
    }

    /// <summary>Shows a coin that flies from one point of the canvas to another.</summary>
    public void Fly(Vector2 from, Vector2 to, float time)
    {
        Text = "";
        Begin(from, new(to.X - from.X, from.Y - to.Y), time, time);
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        age += Clock.Delta;
        Offset = movement * Ease.OutQuad(MathF.Min(1, age / seconds));
        Opacity = Math.Clamp((seconds - age) / MathF.Max(0.01f, seconds - stay), 0, 1);
        if (age < seconds)
            return true;
        IsActive = false;
        return false;
    }

    private void Begin(Vector2 at, Vector2 by, float time, float opaqueTime)
    {
        coin.IsActive = Text == "";
        (Left, Top) = (at.X, at.Y);
        (age, seconds, movement, stay) = (0, time, by, opaqueTime);
        IsActive = true;
        Offset = Vector2.Zero;
        Opacity = 1;
        Animate();
    }
}
