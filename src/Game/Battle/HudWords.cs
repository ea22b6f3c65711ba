namespace GreyBastion.Game;

/// <summary>Ids of the words on the main interface and on what follows a mission.</summary>
internal static class HudWords
{
    public const int FreePoints = 2018;

    public const int CounterAttack = 80101, Backstab = 80102, Skill = 80103, LevelUp = 80104;

    public const int Strike = 80121, StrikeHard = 80122, Roll = 80123, Counter = 80124, Sprint = 80125, LockOn = 80126;

    public const int LeaveNow = 80111, Paused = 80112, GoOn = 80113, GiveUp = 80114, Music = 80115, Sound = 80116, ViewSpeed = 80117, ViewDistance = 80118, AllDone = 80119;
}
