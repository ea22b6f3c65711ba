namespace GreyBastion.LocalServer;

/// <summary>What the rules that pay gifts share.</summary>
internal static class Gifts
{
    /// <summary>Why a reward isn't paid; null when it is ready.</summary>
    public static Refusal? Refuse(RewardState state) =>
        state switch
        {
            RewardState.Claimed => new(QuestTexts.Claimed),
            RewardState.Locked => new(QuestTexts.NotYet),
            _ => null,
        };

    /// <summary>Adds the contents of gifts to a list, unless one is unavailable or the bag has no room for their gear.</summary>
    public static Refusal? Unpack(Request request, IEnumerable<GiftID> gifts, List<GameItem> items) =>
        gifts.All(gift => GiftStaticData.GetThisGiftGameItems(gift, items, CommonUtil.HighestLevelOf(request.Warrior), SeededRandom.Shared))
            ? Payment.Take(request.Profile, [], items.Count(static item => item.IsGear))
            : Refusal.Failed;
}
