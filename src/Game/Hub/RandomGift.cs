namespace GreyBastion.Game;

/// <summary>The hub's small gift for watching an ad, five times a day: a common upgrade material.</summary>
internal static class RandomGift
{
    private static readonly int[] gifts = [StaticWeaponData.WEAPONSTONE_RARITY1, StaticWeaponData.ARMORSTONE_RARITY1];

    [HubButton(HubSlot.RandomGift)]
    private static HubLink InHub() => new(WatchAd);

    private static void WatchAd()
    {
        if (SaveDataManager.GetProfile().dailyGearViewCount < FreeOffers.AdsPerDay)
            OneAdsManager.PlayAds(Grant);
        else
            UIMessageManager.StartMessage(ShopTexts.AdLimitReached);
    }

    private static void Grant()
    {
        SaveDataManager.GetProfile().dailyGearViewCount++;
        var itemId = gifts[SeededRandom.Shared.Range(0, gifts.Length)];
        InventoryDataManager.AddItemToInventory(itemId, 1);
        SaveDataManager.SaveUserProfile_Locally();
        RewardDisplay.Show(Rewards.Of(itemId, 1));
    }
}
