/*
 * Numbers that stand for texts, so that code names a text and the language tables supply the
 * words. HudWords repeats many of these numbers under its own names, such as 80113 for Resume here
 * and GoOn there; a changed number has to change in both.
 */
namespace GreyBastion.Game;

/// <summary>Text ids of the HUD and the screens after a mission.</summary>
internal static class HudTexts
{
    public const int FreePoints = 2018;

    public const int CounterAttack = 80101,
        Backstab = 80102,
        Skill = 80103,
        LevelUp = 80104;

    public const int Attack = 80121,
        HeavyAttack = 80122,
        Roll = 80123,
        Counter = 80124,
        Sprint = 80125,
        LockOn = 80126,
        RollToFeet = 80127;

    /// <summary>
    /// This run ends at 80120, right before Attack at 80121, so another id here needs a number from
    /// elsewhere.
    /// </summary>
    public const int LeaveNow = 80111,
        Paused = 80112,
        Resume = 80113,
        GiveUp = 80114,
        Music = 80115,
        Sound = 80116,
        CameraSpeed = 80117,
        CameraDistance = 80118,
        AllDone = 80119,
        LeaveGame = 80120;

    public const int Revive = 80131,
        ReviveWithAd = 80132,
        Free = 80133,
        TryAgain = 80134,
        Cancel = 80135;

    public const int Victory = 80141,
        Time = 80142,
        Kills = 80143,
        HardestHit = 80144,
        HitsTaken = 80145,
        Next = 80146,
        ThreeStars = 80147,
        NewCards = 80148,
        OneMore = 80149,
        Leave = 80150,
        Keep = 80151;

    public const int ChooseBox = 80161,
        AnotherBox = 80162,
        NextMission = 80163,
        ToBase = 80164;
}
