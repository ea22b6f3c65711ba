using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The chest of free supplies. Its lid opens as the player comes near.</summary>
public sealed class BasementGiftBox()
    : SpotObject(BasementSpot.GiftBox, ActionButtonMode.SupplyPortal, BasementTexts.ClaimSupplies, BasementTexts.GiftBoxLocked)
{
    /// <inheritdoc/>
    protected override bool IsUnlocked => BasementProgress.HasGiftBox(SaveDataManager.GetProfile());

    /// <inheritdoc/>
    protected override void OnVisit(bool isNear)
    {
        if (!IsUnlocked)
            return;
        Owner.GetBelow<Animator>()?.CrossFade(isNear ? States.Open : States.Close, 0.2f);
        SoundHandler.Play(isNear ? "MenuEffect/NoticeMenu" : "MenuEffect/SmallMenu_2");
    }
}
