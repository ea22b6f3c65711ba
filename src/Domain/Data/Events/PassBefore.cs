namespace GreyBastion.Domain;

/// <summary>The battle pass that the last one replaced. It comes back if a clock that was ahead had ended it.</summary>
public sealed class PassBefore : AbstractContent
{
    /// <summary>The Monday on which it began; 0 for none.</summary>
    public long start;
    public int kills;
    public int claimed;
    public int claimedVip;
    public bool isOwned;

    /// <summary>Keeps the running pass, unless that is one of weeks yet to come.</summary>
    public void Keep(UserProfile profile, long began)
    {
        if (start > 0 && began > start && profile.battlePassKill == 0 && !profile.haveBattlePass)
            return;
        (start, kills, isOwned) = (began, profile.battlePassKill, profile.haveBattlePass);
        (claimed, claimedVip) = (profile.battlePassCurrentReward_Normal, profile.battlePassCurrentReward_VIP);
    }

    /// <summary>Gives the pass of the week that began on a Monday back.</summary>
    public void Restore(UserProfile profile, long monday)
    {
        if (start != monday)
            return;
        (profile.battlePassKill, profile.haveBattlePass) = (profile.battlePassKill + kills, profile.haveBattlePass || isOwned);
        (profile.battlePassCurrentReward_Normal, profile.battlePassCurrentReward_VIP) = (claimed, claimedVip);
        start = 0;
    }
}
