namespace GreyBastion.Domain;

/// <summary>The followers that a player has and uses.</summary>
public static class FollowerHelper
{
    private const int FirstFollower = 45001,
        Slots = 2;

    /// <summary>Adds the two follower slots and the default follower to a profile. Returns true if anything was missing.</summary>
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

    /// <summary>The weapon that a follower carries.</summary>
    public static int WeaponOf(UserProfile profile, int followerId) =>
        profile.followerData.GetValueOrDefault(followerId)?.styleUsing.GetValueOrDefault(StaticFollowerStyleData.WeaponSlot)
            is > 0
                and var style
            ? style
            : StaticFollowerData.followersDataMap[followerId].defaultWeapon;

    /// <summary>Lets a follower wear a style; false when the player doesn't own it or it doesn't suit the follower.</summary>
    public static bool TryWear(UserProfile profile, int followerId, int styleId)
    {
        if (
            !profile.followerStyles.Contains(styleId)
            || !StaticFollowerStyleData.styleData.TryGetValue(styleId, out var style)
            || !style.canUseFollower.Contains(followerId)
        )
            return false;
        profile.followerData[followerId].styleUsing[style.itemType] = styleId;
        return true;
    }

    /// <summary>Gives the player a follower with its default style.</summary>
    public static void CreateNewFollowerSaveData(UserProfile profile, int followerId)
    {
        var style = StaticFollowerData.followersDataMap[followerId].defaultWeapon;
        profile.followerData[followerId] = new FollowerSaveData
        {
            styleUsing = { [StaticFollowerStyleData.styleData[style].itemType] = style },
        };
        if (!profile.followerStyles.Contains(style))
            profile.followerStyles.Add(style);
    }
}
