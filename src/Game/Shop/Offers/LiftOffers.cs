namespace GreyBastion.Game;

/// <summary>What the basement's lift announces before a ride: the free cloak, the timed offers and the review prompt. It holds the player up once a run.</summary>
public static class LiftOffers
{
    private const int CloakMission = 100203,
        FirstShopMission = 100104,
        SpecialShopMission = 100205;
    private const int FirstReviewMission = 100403,
        SecondReviewMission = 100703,
        LastReviewMission = 101005,
        StartsBetweenReviews = 30;
    private const string ThirdReview = "Third_AskForRate";

    private static readonly PlayerLocal<State> state = new(static () => new State());

    private static Preferences Store => World.Current.Preferences;

    /// <summary>Counts a mission start toward the next review prompt.</summary>
    public static void CountMissionStart()
    {
        if (HasWon(LastReviewMission) && CorvinUIScript.KeyOf(ThirdReview) is var key)
            Store.Set(key, Store.GetInt(key) + 1);
    }

    [AtSpot(BasementSpot.Lift)]
    private static SpotLink AtLift() =>
        new(HubTexts.Shop, Announce) { Interrupts = true, IsShown = static () => !state.Value.HasAnnounced && Due() != null };

    private static void Announce()
    {
        state.Value.HasAnnounced = true;
        Due()?.Invoke();
        Store.Flush();
    }

    private static Action? Due() =>
        HasWon(CloakMission) && !GemShopItem.HasFreeCloak(SaveDataManager.GetProfile()) ? PresentFreeCloak
        : ZN_PurchaseCenter.IsOpen && HasWon(SpecialShopMission) && !CorvinUIScript.HadSpecialShop && CorvinUIScript.Candidates.Count > 0
            ? static () =>
                Present(CorvinUIScript.OpenSpecialShop, ShopTexts.SpecialOfferNews, HubSlot.SpecialOffer, ShopTexts.SpecialOfferIsHere)
        : ZN_PurchaseCenter.IsOpen && HasWon(FirstShopMission) && !CorvinUIScript.HadFirstShop && !CorvinUIScript.HasAllFirstPacks
            ? static () => Present(CorvinUIScript.OpenFirstShop, ShopTexts.FirstPacksNews, HubSlot.FirstPack, ShopTexts.FirstPacksAreHere)
        : Review(LastReviewMission, ThirdReview, StartsBetweenReviews)
            ?? Review(FirstReviewMission, "First_AskForRate")
            ?? Review(SecondReviewMission, "Second_AskForRate");

    private static bool HasWon(int missionId) => SaveDataManager.GetProfile().userMissionData.ContainsKey(missionId);

    /// <summary>The review prompt, when it is due once after a mission, or again after a number of mission starts.</summary>
    private static Action? Review(int missionId, string name, int starts = 0)
    {
        var key = CorvinUIScript.KeyOf(name);
        if (
            ReviewAsking.HasRated
            || !HasWon(missionId)
            || !HubButtons.IsShown(HubSlot.ReviewPrompt)
            || (starts > 0 ? Store.GetInt(key) < starts : Store.Has(key))
        )
            return null;
        return () =>
        {
            Store.Set(key, 1);
            HubButtons.Find(HubSlot.ReviewPrompt)!.Open();
        };
    }

    private static void PresentFreeCloak() =>
        UIActionMessageManager.ActionForceMessage(
            ShopTexts.FreeCloakNews,
            static () =>
            {
                OpenNewFunction.currentNewFunctionType = NewFunctionType.FreeGetCloak;
                new QP_MasterStore().Open();
            }
        );

    private static void Present(Action openWindow, Text news, HubSlot slot, Text hint)
    {
        openWindow();
        UIActionMessageManager.ActionForceMessage(news, PointAtButton);

        void PointAtButton()
        {
            if (InterfaceManager.instance?.uiBasementButtonGroup.ButtonOf(slot) is { } button)
                TutorialArrow2DPrefab.CreateTutorialArrow(
                    TutorialArrow.Down,
                    button,
                    hint,
                    HubButtons.Find(slot)!.Open,
                    TutorialButton.Hole
                );
        }
    }

    private sealed class State
    {
        public bool HasAnnounced { get; set; }
    }
}
