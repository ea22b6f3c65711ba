namespace GreyBastion.Game;

/// <summary>The areas of the dark zone along the road that leads from one to the next.</summary>
internal sealed class DarkZoneRoute : Element
{
    private const float DashLength = 9;

    /// <summary>The centre of each area, in fractions of the element.</summary>
    private static readonly Vector2[] places =
    [
        new(0.12f, 0.86f),
        new(0.44f, 0.83f),
        new(0.78f, 0.87f),
        new(0.84f, 0.53f),
        new(0.52f, 0.49f),
        new(0.18f, 0.46f),
        new(0.34f, 0.14f),
        new(0.7f, 0.13f),
    ];

    private readonly DarkZoneAreaButton[] buttons;

    public DarkZoneRoute(Func<DarkZoneArea> selected, Action<DarkZoneArea> select)
    {
        buttons = [.. DarkZoneArea.All.Select(area => new DarkZoneAreaButton(area, selected) { Clicked = () => select(area) })];
        foreach (var (button, place) in buttons.Zip(places))
            Add(button).Area = new(place.X, place.Y, 0, 0);
    }

    protected override void Draw(Painter painter)
    {
        for (var next = 1; next < buttons.Length; next++)
        {
            var (from, to) = (places[next - 1] * Size, places[next] * Size);
            var colour = buttons[next].Zone.IsReached(SaveDataManager.GetProfile()) ? Style.Price : Style.Dim.Fade(0.5f);
            var step = DashLength / Vector2.Distance(from, to);
            for (var t = 0f; t + step < 1; t += 2 * step)
                painter.Stroke(Vector2.Lerp(from, to, t), Vector2.Lerp(from, to, t + step), colour, 3);
        }
    }
}
