namespace GreyBastion.Domain;

/// <summary>
/// The rewards for inviting friends: packs from 1001 for each friend, from 2001 doubled after a broadcast, and pack 3001.
/// </summary>
public static class FriendInvitationRewardPack
{
    private static readonly Dictionary<int, FriendInvitationRewardContent> packs = Enumerable
        .Range(1, 16)
        .SelectMany(friend => new[] { Pack(1000 + friend, friend <= 8 ? 20 : 25), Pack(2000 + friend, friend <= 8 ? 40 : 50) })
        .Append(Pack(3001, 100))
        .ToDictionary(pack => pack.packID);

    /// <summary>The pack of an id, if there is one.</summary>
    public static FriendInvitationRewardContent? GetTargetPackInfo(int packIndex) => packs.GetValueOrDefault(packIndex);

    private static FriendInvitationRewardContent Pack(int id, int gems) => new(id, StaticWeaponData.GEM_ITEMID, gems);
}

/// <summary>An amount of one item.</summary>
public sealed record FriendInvitationRewardContent(int packID, int itemID, int itemQuantity);
