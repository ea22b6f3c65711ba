namespace GreyBastion.Domain;

/// <summary>Text ids of boss missions. A talk's id is that of its first line, and a boss's name has the boss's own id.</summary>
public static class BossTexts
{
    public const int ReachDoor = 33012;
    public const int EnterRoom = 33013;
    public const int FindTarget = 7200;
    public const int StageComplete = 7059;
    public const int BurnedMan = 2410201;
    public const int BurnedManTalk = 60661;
    public const int PumpTalk = 60761;
    public const int Foreman = 2401401;
    public const int ForemanTalk = 60931;
}
