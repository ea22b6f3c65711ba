namespace GreyBastion.Game;

/// <summary>Sends star fuses and the requests of their queues, and writes the replies into the profile.</summary>
public static class StarFuseRequests
{
    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Fuses two pieces, at once or through their queue.</summary>
    public static void SendFuse(IEnumerable<GameItem> pieces, bool isInstant, bool keepsRune, Action<bool> onEnd) =>
        MessageManager.GetData(
            isInstant ? ActionType.CombineUpgradeGearStarInstant : ActionType.CombineUpgradeGearStar,
            new CombineGearUpgradeStarClass { combineIDs = [.. pieces.Select(static piece => piece.bagId)], useGemGetRune = keepsRune },
            onEnd
        );

    /// <summary>Collects an entry of a queue; for gems, if its wait isn't over.</summary>
    public static void SendCollect(SavePreGameItemQueue kind, int index) =>
        MessageManager.GetData(ActionType.GetSaveItem, new IntD123 { int1 = (int)kind, int2 = index });

    /// <summary>Buys one more slot of a queue.</summary>
    public static void SendOpenSlot(SavePreGameItemQueue kind) =>
        MessageManager.GetData(ActionType.UpgradeGearAddSlot, new IntD123 { int1 = (int)kind });

    [ReplyHandler(ActionType.CombineUpgradeGearStar)]
    private static void SuccessfulCombineItem(GetSaveSimpleItemData reply, GameActionWithData request)
    {
        var kind = FuseKind.Of(CommonUtil.SimpleGameItemToGameItem(reply.simpleItem));
        Profile.SpendDownTo(Currency.Coins, reply.userCoins);
        Profile.SpendDownTo(Currency.Gems, reply.userGems);
        new FuseQueue(Profile, kind.Queue).Add(reply.simpleItem);
        RemovePieces(request);
        Deliver(reply.listItems);
        CloudAnalyticsManager.UpgradeGearStar($"{kind.Type}", 0);
    }

    [ReplyHandler(ActionType.CombineUpgradeGearStarInstant)]
    private static void SuccessfulCombineItemInstant(GetSaveGameItemData reply, GameActionWithData request)
    {
        Profile.SpendDownTo(Currency.Gems, reply.userGem);
        RemovePieces(request);
        Deliver(reply.listItems);
        CloudAnalyticsManager.UpgradeGearStar($"{FuseKind.Of(reply.listItems.Last(static item => item.IsGear)).Type}", 1);
    }

    [ReplyHandler(ActionType.GetSaveItem)]
    private static void SuccessfulGetSaveItem(GetSaveGameItemData reply)
    {
        if (Profile.SpendDownTo(Currency.Gems, reply.userGem) is > 0 and var spent)
            CloudAnalyticsManager.ForgeUsedGemAmount(spent);
        new FuseQueue(Profile, reply.getType).RemoveAt(reply.getIndex);
        Deliver(reply.listItems);
        if (reply.listItems.FindLast(static item => item.IsGear) is { } piece)
            UIItemInfoBox.ShowInfo(piece);
    }

    [ReplyHandler(ActionType.UpgradeGearAddSlot)]
    private static void SuccessfulAddSlot(IntD123 reply)
    {
        Profile.SpendDownTo(Currency.Gems, reply.int1);
        new FuseQueue(Profile, (SavePreGameItemQueue)reply.int2).OpenSlot();
        UpgradeFeedback.Celebrate(ForgeTexts.SlotUnlocked);
    }

    private static void RemovePieces(GameActionWithData request)
    {
        foreach (var bagId in MyJsonConverter.Read<CombineGearUpgradeStarClass>(request.data).combineIDs)
            StaticHelper.GetCurrentWarrior().warriorGearSlot.Remove(bagId);
    }

    private static void Deliver(List<GameItem> items)
    {
        foreach (var item in items)
        {
            item.SetBackStaticContent();
            item.Rune?.SetBackStaticContent();
            InventoryDataManager.AddCompleteItemToInventory(item);
        }
        PageStack.Top?.Refresh();
    }
}
