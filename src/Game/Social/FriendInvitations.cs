namespace GreyBastion.Game;

/// <summary>Redeems a friend's invitation code, and claims the gems for friends who redeemed the player's.</summary>
public static class FriendInvitations
{
    /// <summary>The pack of a tier is this plus the tier; the doubled pack is twice this plus the tier.</summary>
    public const int PlainPacks = 1000;

    private const int RedeemedBit = 1,
        RedeemGems = 50;

    /// <summary>Whether the player has redeemed a code.</summary>
    public static bool HasRedeemed => Profile.commonBits.ContainBit(RedeemedBit);

    /// <summary>The player's own code.</summary>
    public static string OwnCode => SimpleBase64Converter.InvitationCode(Profile.userGameID);

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Whether the reward for the nth friend was claimed.</summary>
    public static bool IsClaimed(int tier) => Profile.claimedInvitationReward.ContainBit(tier);

    /// <summary>Checks a typed code and sends it.</summary>
    public static void SendRequest_RedeemInvitationCode(string typed)
    {
        if (HasRedeemed)
            UIMessageManager.StartMessage(LinkTexts.AlreadyRedeemed);
        else if (SimpleBase64Converter.ReadInvitationCode(typed) is not { } gameId)
            UIMessageManager.StartMessage(LinkTexts.CodeInvalid);
        else if (gameId == Profile.userGameID)
            UIMessageManager.StartMessage(LinkTexts.OwnCode);
        else
            MessageManager.GetData(ActionType.RedeemInvitationCode, $"{gameId}");
    }

    /// <summary>Claims a tier, doubled after an ad.</summary>
    public static void SendRequest_ClaimInvitationRewards(int tier, bool isBoosted)
    {
        if (IsClaimed(tier))
            UIMessageManager.StartMessage(LinkTexts.Claimed);
        else
            MessageManager.GetData(ActionType.ClaimInvitationReward, $"{(isBoosted ? 2 : 1) * PlainPacks + tier}");
    }

    [ReplyHandler(ActionType.RedeemInvitationCode)]
    private static void HandleFriendInvitationRedeem(MessageReturnContent reply)
    {
        Profile.commonBits = Profile.commonBits.AddBit(RedeemedBit);
        Profile.userGem = Math.Max(Profile.userGem, reply.latestGem);
        UIItemInfoBox.ShowInfo(StaticWeaponData.GEM_ITEMID, RedeemGems);
        UIMessageManager.StartMessage(LinkTexts.Redeemed);
    }

    [ReplyHandler(ActionType.ClaimInvitationReward)]
    private static void HandleClaimFriendInvitationRewardClaim(MessageReturnContent reply)
    {
        if (FriendInvitationRewardPack.GetTargetPackInfo(CommonFunctions.ParseIntString2Value(reply.d1?.ToString())) is not { } pack)
            return;
        Profile.claimedInvitationReward = Profile.claimedInvitationReward.AddBit(pack.packID % PlainPacks);
        InventoryDataManager.AddItemToInventory(pack.itemID, pack.itemQuantity);
        UIItemInfoBox.ShowInfo(pack.itemID, pack.itemQuantity);
    }
}
