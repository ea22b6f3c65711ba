namespace GreyBastion.LocalServer;

/// <summary>Star fuses and their timed queues.</summary>
internal static class StarFuseRules
{
    [Rule(ActionType.CombineUpgradeGearStar)]
    private static Reply Start(Request request) => Fuse(request, isInstant: false);

    [Rule(ActionType.CombineUpgradeGearStarInstant)]
    private static Reply FinishAtOnce(Request request) => Fuse(request, isInstant: true);

    [Rule(ActionType.GetSaveItem)]
    private static Reply Collect(Request request)
    {
        var asked = request.Read<IntD123>();
        var kind = (SavePreGameItemQueue)asked.int1;
        if (new FuseQueue(request.Profile, kind).Entries.ElementAtOrDefault(asked.int2) is not { } entry)
            return Refusal.Failed;
        if (Payment.Take(request.Profile, FuseQueue.CollectPrice(entry), newItems: 1) is { } refusal)
            return refusal;
        return Reply.With(
            new GetSaveGameItemData
            {
                listItems = [CommonUtil.SimpleGameItemToGameItem(entry)],
                getType = kind,
                getIndex = asked.int2,
                userGem = (long)request.Profile.userGem,
            }
        );
    }

    [Rule(ActionType.UpgradeGearAddSlot)]
    private static Reply OpenSlot(Request request)
    {
        var kind = (SavePreGameItemQueue)request.Read<IntD123>().int1;
        var queue = new FuseQueue(request.Profile, kind);
        if (!Enum.IsDefined(kind) || queue.Slots >= FuseQueue.SHOPUPGRADEMAXQUEUE)
            return Refusal.Failed;
        return Payment.Take(request.Profile, queue.SlotPrice)
            ?? Reply.With(new IntD123 { int1 = (int)request.Profile.userGem, int2 = (int)kind });
    }

    private static Reply Fuse(Request request, bool isInstant)
    {
        var (profile, asked) = (request.Profile, request.Read<CombineGearUpgradeStarClass>());
        List<GameItem> pieces = [.. asked.combineIDs.Select(request.Warrior.warriorGearSlot.GetValueOrDefault).OfType<GameItem>()];
        if (FuseKind.WhyNotFuse(pieces, StarFuse.Pieces, request.Warrior) is { } unfit)
            return unfit;
        if (asked.combineIDs.Count != StarFuse.Pieces || !StarFuse.Match(pieces[0], pieces[1]))
            return new Refusal(RequestTexts.FuseFailed);
        var kind = FuseKind.Of(pieces[0]).Queue;
        if (!isInstant && new FuseQueue(profile, kind).IsFull)
            return new Refusal(ForgeTexts.QueueFull);

        var fuse = StarFuse.Of(pieces[0], pieces[1], profile);
        List<GameStone> runes = asked.useGemGetRune && pieces[1].Rune is { } rune ? [rune] : [];
        if (
            (
                fuse.WhyNot(pieces[0], pieces[1])
                ?? RuneStoneManager.WhyNotKeep(runes)
                ?? Payment.Take(profile, [isInstant ? fuse.Gems : fuse.Coins, RuneStoneManager.KeepPrice(runes.Count)])
            ) is
            { } refusal
        )
            return refusal;
        return isInstant
            ? Reply.With(
                new GetSaveGameItemData
                {
                    listItems = [.. runes, fuse.Result],
                    getType = kind,
                    userGem = (long)profile.userGem,
                }
            )
            : Reply.With(
                new GetSaveSimpleItemData
                {
                    listItems = [.. runes],
                    simpleItem = EntryOf(fuse, kind),
                    userCoins = (long)profile.userCoin,
                    userGems = (long)profile.userGem,
                }
            );
    }

    private static SimpleGameItemClass EntryOf(StarFuse fuse, SavePreGameItemQueue kind) =>
        new()
        {
            itemId = fuse.Result.itemId,
            level = fuse.Result.itemMainLevel,
            quailty = fuse.Result.quality,
            researchLv = fuse.Result.itemResearchLv,
            maxLevelCap = fuse.Result.maxLevelCap,
            stone = (fuse.Result as GameWeapon)?.stone ?? ((GameEquip)fuse.Result).stone,
            addOnEffect = fuse.Result.AddOns,
            preItemType = SavePreGameItem.UpgradeStarWeapon + (int)kind,
            getTime = Clock.UtcNow.AddSeconds(fuse.Seconds).Ticks,
        };
}
