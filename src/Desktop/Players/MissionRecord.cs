namespace GreyBastion.Desktop;

/// <summary>How a campaign won a mission.</summary>
/// <param name="Day">The day of the win, from 1.</param>
/// <param name="Losses">The lost attempts before it.</param>
/// <param name="BossSeconds">The time with the boss in the winning fight; 0 where there is none.</param>
/// <param name="BossHits">The ordinary hits that the boss's health is worth.</param>
public sealed record MissionRecord(MapMission Mission, int Day, int Losses, float BossSeconds, int BossHits);
