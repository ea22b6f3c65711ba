namespace GreyBastion.Domain;

/// <summary>The warrior's guild membership.</summary>
public sealed class ProfileGuildData : AbstractContent
{
    public long guid;
    public string guildName = "";
    public int contribute;
    public GuildPostType position;
    public List<long> appliedGuilds = [];
    public GuildSaveMemberClass saveMemberClass = new();
    public long nextJoinTime;
}

/// <summary>A member's guild contributions.</summary>
public sealed class GuildSaveMemberClass
{
    public int dailyContribution;
    public int contribution;
    public int signInRecord;
    public int moneyDonateTimes;
    public int stoneDonateTimes;
    public int itemDonateTimes;
    public int getContributionRewardLevel;
}
