namespace GreyBastion.Domain;

/// <summary>The summary of the player's guild.</summary>
public sealed class GuildHomePageDetailData
{
    public long guid;
    public int ranking;
    public int guildLv;
    public int guildExp;
    public string guildName = "";
    public int guildIconID;
    public string guildLeaderName = "";
    public int guildMember;
    public int totalPower;
    public int totalScore;
    public string guildIntro = "";
}
