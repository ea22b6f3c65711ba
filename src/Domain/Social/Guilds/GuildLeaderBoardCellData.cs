namespace GreyBastion.Domain;

/// <summary>A row of the guild ranking.</summary>
public sealed class GuildLeaderBoardCellData
{
    public long guid;
    public int ranking;
    public int guildLv;
    public int guildExp;
    public string guildName = "";
    public string guildIntro = "";
    public int guildIconID;
    public string guildLeaderName = "";
    public int guildMember;
    public int totalPower;
    public int totalScore;
}
