namespace GreyBastion.Domain;

/// <summary>The texts of the dark zone and the story arenas.</summary>
public static class DarkZoneTexts
{
    public const int ReachExit = 7199;
    public const int FindBoss = 7200;
    public const int ExitOpen = 7504;
    public const int AreaComplete = 7510;
    public const int NotReached = 7354;
    public const int Leave = 7141;
    public const int LeaveWarning = 201741;
    public const int Continue = 201742;
    public const int AllComplete = 7952;
    public const int Diver = 2480005;
    public const int RedQueen = 500111;
    public const int Oxygen = 5018401;
    public const int OutOfOxygen = 5018402;
    public const int Checkpoint = 5018403;
    public const int Cleared = 5018404;
    public const int Loot = 5018405;
    public const int Coins = 5018406;
    public const int BossAhead = 5018407;
    public const int LootAfterBoss = 5018408;
    public const int Stay = 5018409;
    public const int Help = 5018410;
    public const int Objectives = 5018411;
    public const int PossibleLoot = 5018412;
    public const int ResetAttempts = 5018413;
    public const int ClearAreaFirst = 5018414;
    public const int WinMissionFirst = 5018415;
    public const int Arena = 5018416;
    public const int Round = 5018417;
    public const int PitFighter = 5018418;
    public const int ArenaInvitation = 5018421;
    public const int ArenaInvitationInside = 5018439;
    public const int FirstAreaName = 5018431;
    public const int AreaCleared = 5018419;
    public const int StoryTask = 5098001;

    /// <summary>The name of an area, from 1.</summary>
    public static int AreaName(int area) => FirstAreaName + area - 1;
}
