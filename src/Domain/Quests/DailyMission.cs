namespace GreyBastion.Domain;

/// <summary>The kinds of daily task.</summary>
public enum DailyMission
{
    FinishMission = 1,
    FinishZombie = 2,
    WinPVP = 3,
    SendFriendPoint = 4,
    FinishCoopMission = 5,
    FuseItem = 6,
    RaidArea = 7,
    SellItem = 8,
    BuyWeapon = 9,
    KillBoss = 10,
    KillEnemy = 11,
}
