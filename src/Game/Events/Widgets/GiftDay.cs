namespace GreyBastion.Game;

/// <summary>A day of a calendar with its gifts; the one that can be claimed is lit.</summary>
public sealed class GiftDay : Panel
{
    /// <summary>A day under a title, with the cells of its gifts side by side.</summary>
    public GiftDay(Text title, RewardState state, params IEnumerable<Element> gifts)
    {
        (Padding, Layout) = (6, Layout.Column(10, Align.Centre, Align.Centre));
        var isReady = state == RewardState.Ready;
        (Colour, Line) = isReady ? (Style.Raised.Mix(Style.Price, 0.2f), Style.Price) : (Style.Raised.Fade(0.6f), Style.Line);
        Add(
            new Label(title, Style.Small)
            {
                IsBold = true,
                Wraps = false,
                Colour = isReady ? Style.Price : Style.Dim,
            }
        );
        Add(new Row(8, Align.Centre) { Children = [.. gifts] });
    }
}
