namespace GreyBastion.Ui;

/// <summary>A full-screen layer for notices: above the pages, never in the way of input, and kept across scenes.</summary>
public class NoticeLayer : Group
{
    /// <summary>An empty layer.</summary>
    public NoticeLayer() => (Tier, BlocksTouches, SurvivesScenes) = (Tier.Toast, false, true);

    /// <inheritdoc/>
    protected override float DrawOpacity => PageStack.HidesNotices ? 0 : Opacity;
}
