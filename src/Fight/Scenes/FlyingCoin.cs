using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A pooled coin that flies over the HUD.</summary>
internal sealed class FlyingCoin : Image
{
    private float age,
        seconds;
    private Vector2 movement;

    public FlyingCoin()
        : base(Icons.Coin, Style.Price, 24) => (BlocksTouches, IsActive) = (false, false);

    /// <summary>Flies from one point of the canvas to another, measured from the top left.</summary>
    public void Fly(Vector2 from, Vector2 to, float time)
    {
        (Left, Top) = (from.X, from.Y);
        Offset = Vector2.Zero;
        IsActive = true;
        (age, seconds, movement) = (0, time, new(to.X - from.X, from.Y - to.Y));
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        age += Clock.Delta;
        Offset = movement * Ease.OutQuad(MathF.Min(1, age / seconds));
        return IsActive = age < seconds;
    }
}
