namespace GreyBastion.Game;

/// <summary>The hub's small gift for watching an ad: a common upgrade material.</summary>
internal static class RandomGift
{
    private static readonly int[] gifts = [8201, 9911];

    [HubButton(HubSlot.RandomGift)]
    private static HubLink InHub() => new(static () => OneAdsManager.PlayAds(Grant));

    private static void Grant()
    {
        var itemId = gifts[SeededRandom.Shared.Range(0, gifts.Length)];
        SaveDataManager.GetProfile().AddThisGameItem(StaticWeaponData.instance.CloneItem(itemId));
        SaveDataManager.SaveUserProfile_Locally();
        VL_TopNoticeManager.instance.AddNotice(GameLanguageManager.GetStringById(HubTexts.ItemAdded));
        UIItemInfoBox.ShowMultipleLoot(itemId, 1);
    }
}
