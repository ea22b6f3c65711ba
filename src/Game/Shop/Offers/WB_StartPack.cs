namespace GreyBastion.Game;

/// <summary>The hub's starter pack, offered after the first mission until it is bought.</summary>
public sealed class WB_StartPack : DialogPage
{
    /// <summary>The popup.</summary>
    public WB_StartPack()
        : base(HubTexts.StarterPack, 620)
    {
        var pack = RealMoneyPacks.getPackageByProductID(PurchasePackData.StarterPack)!;
        Content =
        [
            new Group { Height = 230, Children = [new LightRays(Style.Price, 300), new OfferPicture(StoreOffers.Of(pack))] },
            new Note(ShopTexts.AboutStarterPack, Style.Body) { Align = Align.Centre },
            new RewardRow(pack.items, 80, Align.Centre),
        ];
        // The offer comes by itself, too.
        FirstFocus = new TextButton(ShopTexts.NotNow) { Height = 48, Clicked = Close };
        Buttons = [FirstFocus, new PurchaseButton(pack, Close)];
    }

    [HubButton(HubSlot.StarterPack)]
    private static HubLink InHub() =>
        new(static () => new WB_StartPack().Open())
        {
            IsShown = static () =>
                SaveDataManager.GetProfile() is { starterPackState: not StarterPackState.Bought } profile
                && profile.userMissionData.ContainsKey(MissionIds.First),
        };
}
