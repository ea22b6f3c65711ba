namespace GreyBastion.Fight;

/// <summary>The changes of one visit to the follower page. Slots and styles change at once; manuals and gifts are previewed until the reply.</summary>
public sealed class FollowerVisit : Behaviour
{
    private bool isSent;

    /// <summary>The request that is sent when the page closes.</summary>
    public SendFollowerData sendServerItem { get; } = new();

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>A follower's record with the items given so far; a fresh one for a follower who hasn't joined.</summary>
    public FollowerSaveData Preview(int followerId)
    {
        var saved = Profile.followerData.GetValueOrDefault(followerId) ?? new();
        var preview = new FollowerSaveData
        {
            lv = saved.lv,
            exp = saved.exp,
            loy = saved.loy,
        };
        foreach (var item in sendServerItem.data.GetValueOrDefault(followerId)?.upgradeData ?? [])
            FollowerGrowth.Give(preview, item.int1, item.int2);
        return preview;
    }

    /// <summary>How many of an item are left to give.</summary>
    public long Remaining(int itemId) =>
        Currency.Item(itemId).BalanceOf(Profile)
        - sendServerItem
            .data.Values.SelectMany(static changes => changes.upgradeData)
            .Where(item => item.int1 == itemId)
            .Sum(static item => item.int2);

    /// <summary>Why a follower can't be given an item; null when it can.</summary>
    public Refusal? WhyNot(int followerId, int itemId) =>
        FollowerGrowth.WhyNot(Preview(followerId), itemId, CommonUtil.HighestLevelOf(StaticHelper.GetCurrentWarrior()))
        ?? (Remaining(itemId) < 1 ? new(FollowerTexts.NoneLeft) : null);

    /// <summary>Counts one manual or gift into the request.</summary>
    public void AddItemToSendServerDict(int followerId, int itemId)
    {
        var items = ChangesOf(followerId).upgradeData;
        if (items.Find(item => item.int1 == itemId) is { } given)
            given.int2++;
        else
            items.Add(new() { int1 = itemId, int2 = 1 });
        Keep();
    }

    /// <summary>Puts a follower into a slot.</summary>
    public void Choose(int slot, int followerId)
    {
        Profile.followerUsings[slot] = sendServerItem.usingFollower[slot] = followerId;
        Keep();
    }

    /// <summary>Lets a follower wear an owned style.</summary>
    public void ConfirmChangeStyle(int followerId, int styleId)
    {
        if (!FollowerHelper.TryWear(Profile, followerId, styleId))
            return;
        var styles = ChangesOf(followerId).changeStyle;
        (styles[followerId], styles[StaticFollowerStyleData.styleData[styleId].itemType]) = (0, styleId);
        Keep();
    }

    /// <summary>Sends the changes, once.</summary>
    public void Send()
    {
        if (!isSent)
            FollowerRequests.SendUpgrade(sendServerItem);
        isSent = true;
    }

    /// <summary>Keeps the changes when the game is closed on the page.</summary>
    protected override void OnQuit()
    {
        if (isSent)
            return;
        Send();
        SaveDataManager.SaveNow();
    }

    /// <summary>Saves the changes so far. If the game ends before they are sent, the next start sends them.</summary>
    private void Keep()
    {
        Profile.followerVisit = sendServerItem;
        SaveDataManager.SaveUserProfile_Locally();
    }

    private SubFollowerUpgradeData ChangesOf(int followerId)
    {
        sendServerItem.data.TryAdd(followerId, new());
        return sendServerItem.data[followerId];
    }
}
