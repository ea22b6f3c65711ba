namespace GreyBastion.Domain;

/// <summary>Mission clear rewards, shared by fights and raids.</summary>
public static class RaidMissionHelper
{
    private const float BossBonus = 0.15f;

    /// <summary>The coins and the experience for clearing a mission, beside those of its enemies.</summary>
    public static (int Coin, int Xp) GetMissionCoinAndXP(MapMission mission)
    {
        var floor = TowerProgress.PayingFloor(mission.floorId);
        float coin = 50 * floor + 50;
        coin += coin * (mission.sessionId * 0.05f);
        float xp = 15 * floor - 5 + mission.sessionId;
        if (mission.missionType == QuestType.KillBoss)
        {
            coin += coin * BossBonus;
            xp += xp * BossBonus;
        }
        return (Rounding.Nearest(coin), Rounding.Nearest(xp));
    }
}
