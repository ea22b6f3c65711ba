/*
 * Sends claims for the free rewards that a player can collect, mostly after checking their state
 * in the saved profile. ClaimAll goes through the sources in turn, passes the running events to
 * ClaimEvent and the limited shop to TakeFreeGear, and ends with a card draw. It does not wait for
 * replies, so a reward that depends on one, such as the free box after the stock is drawn, is left
 * to a later call.
 */
namespace GreyBastion.Desktop;

/// <summary>Claims the free rewards that wait for a player: goals, calendars, mail and the free draws.</summary>
internal static class Claims
{
    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Claims what is ready. Requests are only sent: their replies come over the next ticks.</summary>
    public static void ClaimAll()
    {
        for (var floor = 1; floor <= TowerProgress.Floors; floor++)
            FloorProgressManager.Claim(floor);
        // An achievement can have several rewards ready, so Claim is repeated until it returns
        // null. The loop would not end if Claim kept returning the same reward until a reply came.
        foreach (var achievement in Enum.GetValues<AchievementType>())
            while (Achievements.Claim(achievement) != null) { }
        for (var tier = 0; tier < BattlePass.RewardedTiers; tier++)
            BattlePass.Claim(tier, isVip: false);
        OfflineReward.Claim(twice: false);

        if (MainQuest.Current(Profile) is { } stage && stage.State(Profile) == RewardState.Ready)
            MessageQuestRewardHandler.SendGetMainQuestRewardRequet(stage.Number, static _ => { });
        foreach (var task in DailyTasks.Offered(isSolo: true).Where(static task => task.State(Profile) == RewardState.Ready))
            MessageQuestRewardHandler.SendGetDailyRewardRequest(task.Kind, static () => { });
        for (var index = DailyMilestones.Collected(Profile); index < DailyMilestones.Count; index++)
            if (DailyMilestones.State(Profile, index, isSolo: true) == RewardState.Ready)
                MessageQuestRewardHandler.SendGetDailyMilestone(index, static () => { });
        if (MailBox.CountReady(Profile) > 0)
            MailingGiftHandling.ClaimAllGifts(static () => { });
        // The copy keeps the loop valid if a claim changes the collection of running events.
        foreach (var entry in PlayerEvents.Running(Profile).ToArray())
            ClaimEvent(entry);
        TakeFreeGear();
        if (MonthlyRewardList.IsReady(Profile))
            MessageManager.GetData(ActionType.ClaimDailyLoginReward);
        if (!Profile.commonBits.ContainBit(FreeOffers.SupplyClaimedBit))
            MessageManager.GetData(ActionType.GetFreeDailySupply);
        // This leaves the whole method, so a claim added below it would be skipped while the draws
        // are closed.
        if (!CardDraws.IsOpen(Profile))
            return;
        // The free draw goes first, so that no ticket is used while one is due. At most one draw
        // is sent per call.
        if (CardDraws.UntilFree(Profile) <= TimeSpan.Zero)
            MessageCardBagManager.SendDrawCard(GameValueType.Coin, 0, static _ => { });
        else if (InventoryDataManager.GetNumberOfCarry(CardDraws.Ticket) > 0)
            MessageCardBagManager.SendDrawCard(GameValueType.Coin, 1, static _ => { });
    }

    /// <summary>Has the limited shop's stock drawn, or takes the free box in it.</summary>
    public static void TakeFreeGear()
    {
        // The box can only be taken from drawn stock. Bit 0 marks it as taken, while GemShopping
        // counts the priced offers from bit 1.
        if (LimitedStock.Refreshes(Profile) == LimitedStock.NotDrawn)
            InGameShopPurchase.SendRequest_RefreshLimitPurchaseList(isFree: true);
        else if (!StaticHelper.GetCurrentWarrior().iapShopPurchasedBit.ContainBit(0))
            InGameShopPurchase.SendRequest_FreeClaimLimitBonusItem();
    }

    private static void ClaimEvent(MyEvent entry)
    {
        if (entry is LoginEvent login)
        {
            // One claim is sent, for NextDay, however many days are ready.
            if (PlayerEvents.CountReady(login, Profile, isSolo: true) > 0)
                EventGiftHandling.SendClaim(login.evid, EventClaimType.Undefined, login.NextDay, static () => { });
            return;
        }
        if (entry is not SpecialEvent special)
            return;
        var goals = new EventGoals(special, Profile, isSolo: true);
        foreach (var day in special.c.Keys)
        foreach (var goal in goals.OfDay(day).Where(goal => goals.State(day, goal) == RewardState.Ready))
            EventGiftHandling.SendClaim(special.evid, EventClaimType.GoalType, goal.egid, static () => { });
        foreach (var gift in special.pgg.Keys.Where(gift => goals.GiftState(gift) == RewardState.Ready))
            EventGiftHandling.SendClaim(special.evid, EventClaimType.ProgressType, gift, static () => { });
    }
}
