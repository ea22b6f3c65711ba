namespace GreyBastion.Ui;

/// <summary>A floating "-N" that marks a payment, then fades and shrinks away.</summary>
public sealed class SpendCashIcon : Label
{
    private const float Duration = 0.7f;

    /// <summary>Shows the amount spent over an element, such as the button that was pressed.</summary>
    public static void ShowSpendInfo(int amount, Element over)
    {
        var centre = over.Bounds.Centre;
        var mark = new SpendCashIcon
        {
            Text = $"-{Math.Abs((long)amount):n0}",
            Area = new(0, 0, 0, 0),
            Offset = new(centre.X, -centre.Y),
            TextSize = Style.Title,
            IsBold = true,
            Wraps = false,
            Colour = Style.Price,
            Outline = 2,
            Tier = Tier.Toast,
            BlocksTouches = false,
        };
        World.Current.Add(mark);
        Tween
            .Value(
                mark,
                0,
                1,
                Duration,
                progress =>
                {
                    mark.Opacity = mark.Scale = 1 - Ease.InQuad(progress);
                    mark.Offset = new(centre.X, 70 * Ease.OutQuad(progress) - centre.Y);
                }
            )
            .Then(mark.Destroy);
    }
}
