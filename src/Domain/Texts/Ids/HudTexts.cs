namespace GreyBastion.Domain;

/// <summary>Text ids of Hud.txt: the HUD, the pause menu and the pages after a mission.</summary>
public static class HudTexts
{
    public const int CounterBanner = 80101;
    public const int BackstabBanner = 80102;
    public const int RageBanner = 80103;
    public const int LevelUpBanner = 80104;
    public const int LeaveNow = 80111;
    public const int Paused = 80112;
    public const int Resume = 80113;
    public const int AbandonMission = 80114;
    public const int Music = 80115;
    public const int SoundEffects = 80116;
    public const int CameraSensitivity = 80117;
    public const int CameraDistance = 80118;
    public const int AllStarsEarned = 80119;
    public const int QuitGame = 80120;
    public const int Attack = 80121;
    public const int HeavyAttack = 80122;
    public const int Roll = 80123;
    public const int Counter = 80124;
    public const int Sprint = 80125;
    public const int LockOn = 80126;
    public const int QuickRecovery = 80127;
    public const int KeyFreesView = 80128;
    public const int ButtonFreesView = 80129;
    public const int TurnLockOff = 80171;
    public const int LockIsOff = 80172;
    public const int Revive = 80131;
    public const int ReviveWithAd = 80132;
    public const int Free = 80133;
    public const int RestartMission = 80134;
    public const int Cancel = 80135;
    public const int Victory = 80141;
    public const int Time = 80142;
    public const int EnemiesDefeated = 80143;
    public const int HighestDamage = 80144;
    public const int HitsTaken = 80145;
    public const int Next = 80146;
    public const int ThreeStarReward = 80147;
    public const int CardPieces = 80148;
    public const int BonusItemOffer = 80149;
    public const int SkipBonus = 80150;
    public const int ClaimBonus = 80151;
    public const int SkipBonusQuestion = 80152;
    public const int ChooseChest = 80161;
    public const int OpenAnother = 80162;
    public const int NextMission = 80163;
    public const int BackToBase = 80164;
    public const int Continue = 80165;
    public const int Menu = 80166;
    public const int TowerClimbed = 80167;
    public const int HardTowerClimbed = 80168;
    public const int GuideWaits = 80169;
    public const int AnotherTakesAd = 80170;
    public const int AnotherTakesOnlyAd = 80173;
}
