using GreyBastion.Art;

namespace GreyBastion.Game;

/// <content>Whoever was knocked down may roll back onto his feet.</content>
public sealed partial class InterfaceManager
{
    private const float BackflipFade = 0.15f;

    private readonly KeySign backflipKey = new();

    /// <summary>Says how he comes back onto his feet at once.</summary>
    public Element hintsCanBackflip { get; }

    /// <summary>He lies there, and the roll button would bring him up.</summary>
    public void OfferBackflip()
    {
        CommonUtil.FadeInAndShow(hintsCanBackflip, BackflipFade);
        (backflipKey.Sign, backflipKey.IsOnPad) = (PlayerControls.NameOf(PlayerAction.Roll), World.Current.Input.UsesPad);
        actions.CallsRoll = true;
    }

    /// <summary>He is on his feet, or on the way.</summary>
    public void EndBackflipOffer()
    {
        if (!actions.CallsRoll)
            return;
        CommonUtil.FadeOutAndDisable(hintsCanBackflip, BackflipFade);
        actions.CallsRoll = false;
    }
}
