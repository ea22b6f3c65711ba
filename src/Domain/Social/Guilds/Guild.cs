namespace GreyBastion.Domain;

/// <summary>A guild with its members, missions and shop.</summary>
public sealed class Guild
{
    public long guid;
    public int rank;
    public int iconId;
    public int guildLV;
    public string guildName = "";
    public string guildIntro = "";
    public string guildChairman = "";
    public int totalPower;
    public int totalScore;
    public int exp;
    public int assets;
    public int point;
    public bool autoEnter;
    public int memberCount;
    public Dictionary<long, GuildMember> guildMember = [];
    public List<long> pendingList = [];
    public Dictionary<long, GuildMemberDaily> guildMemberDaily = [];
    public Dictionary<int, GuildMissionDaily> guildMissionGot = [];
    public Dictionary<int, GuildLimitTimeMissionProgress> guildLimitTimeMission = [];
    public Dictionary<int, int> guildShopItem = [];
    public long nextInstantTime;

    /// <summary>The progress of a timed mission, added on first use.</summary>
    public GuildLimitTimeMissionProgress GetMyGuildLimitTimeMission(GuilLimitTimeMissionEnum kind) =>
        guildLimitTimeMission.GetValueOrDefault((int)kind) ?? (guildLimitTimeMission[(int)kind] = new());

    /// <summary>A member's day, added on first use.</summary>
    public GuildMemberDaily GetMyGuildMissionDaily(long gameId) =>
        guildMemberDaily.GetValueOrDefault(gameId) ?? (guildMemberDaily[gameId] = new());
}
