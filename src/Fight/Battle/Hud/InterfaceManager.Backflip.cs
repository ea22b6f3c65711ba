using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The hint for rolling back up after a knockdown.</content>
public sealed partial class InterfaceManager
{
    private const float BackflipFade = 0.15f;

    private readonly KeyCap backflipKey = new();

    /// <summary>The hint that names the key for getting up at once.</summary>
    public Element hintsCanBackflip { get; }

    /// <summary>Shows the hint while the player lies on the ground.</summary>
    public void OfferBackflip()
    {
        Fades.FadeInAndShow(hintsCanBackflip, BackflipFade);
        backflipKey.Show(PlayerAction.Roll);
        actions.HighlightsRoll = true;
    }

    /// <summary>Hides the hint once the player gets up.</summary>
    public void EndBackflipOffer()
    {
        if (!actions.HighlightsRoll)
            return;
        Fades.FadeOutAndDisable(hintsCanBackflip, BackflipFade);
        actions.HighlightsRoll = false;
    }
}
