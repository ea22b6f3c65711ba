namespace GreyBastion.Domain;

/// <summary>Text ids of Hub.txt: the hub and its buttons.</summary>
public static class HubTexts
{
    public const int NextLevel = 1004;
    public const int NextEnergy = 1037;
    public const int Play = 5014001;
    public const int Basement = 5014002;
    public const int Bag = 5014003;
    public const int Attributes = 5014004;
    public const int Skills = 5014005;
    public const int SkillTree = 5014006;
    public const int Cards = 5014007;
    public const int Follower = 5014008;
    public const int Weapons = 5014009;
    public const int Shop = 5014010;
    public const int Quests = 5014011;
    public const int DailyTasks = 5014012;
    public const int Achievements = 5014013;
    public const int OfflineReward = 5014014;
    public const int WeeklyEvent = 5014015;
    public const int LuckyWalk = 5014016;
    public const int BattlePass = 5014017;
    public const int Events = 5014018;
    public const int RandomGift = 5014019;
    public const int StarterPack = 5014020;
    public const int Mail = 5014021;
    public const int Settings = 5014022;
    public const int FreeCoins = 5014023;
    public const int FreeGems = 5014024;
    public const int AddEnergy = 5014025;
    public const int Power = 5014026;
    public const int Kills = 5014027;
    public const int Deaths = 5014028;
    public const int WinRate = 5014029;
    public const int BackToHub = 5014031;
}
