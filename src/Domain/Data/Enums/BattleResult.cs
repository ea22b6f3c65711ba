namespace GreyBastion.Domain;

/// <summary>What the profile totals over all battles.</summary>
public enum BattleResult
{
    TotalCollectExp = 0,
    HighestDamage = 1,
    TotalKillEnemy = 2,
    TotalOpenedTreasureBox = 3,
    TotalRunKm = 4,
    TotalDead = 5,
}
