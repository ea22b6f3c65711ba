namespace GreyBastion.Domain;

/// <summary>The followers that a player has and uses.</summary>
public static class FollowerHelper
{
    private const int FirstFollower = 45001, Slots = 2;

    /// <summary>Gives a player the two slots and the follower that everybody has. True when something was missing.</summary>
    public static bool CheckDefaultFollow(UserProfile profile)
    {
        var changed = profile.followerUsings is not { Length: Slots };
        if (changed)
            profile.followerUsings = [profile.followerUsings?.FirstOrDefault() ?? 0, 0];
        if (profile.followerData.ContainsKey(FirstFollower))
            return changed;
        CreateNewFollowerSaveData(profile, FirstFollower);
        profile.followerUsings[0] = FirstFollower;
        return true;
    }

    /// <summary>Lets a follower join the player, in the style that he comes in.</summary>
    public static void CreateNewFollowerSaveData(UserProfile profile, int followerId)
    {
        var style = StaticFollowerData.followersDataMap[followerId].defaultWeapon;
        profile.followerData[followerId] = new FollowerSaveData { styleUsing = { [StaticFollowerStyleData.styleData[style].itemType] = style } };
        if (!profile.followerStyles.Contains(style))
            profile.followerStyles.Add(style);
    }
}
