namespace GreyBastion.Game;

/// <summary>Creates the mission mode for a room.</summary>
public static class MissionModes
{
    private const int BossFloorsSpacing = 3,
        FirstGiant = 4,
        WaveCount = 3,
        MostAtOnce = 5;

    /// <summary>Whether missions of a kind can be played. The others wait for rules of their own.</summary>
    public static bool IsPlayed(QuestType kind) => kind is QuestType.Kill or QuestType.Wave or QuestType.TreasureBox or QuestType.KillBoss;

    /// <summary>A new mission for a room; null for a type that is not played in a room.</summary>
    public static BattleBase? For(MissionRoom room) =>
        room.Request.Kind switch
        {
            QuestType.Wave => new BattleEnemyWaveModeHandler
            {
                waveData = [.. Waves(room.Request.Floor)],
                hasExtraFinalBoss = HasGiantWave(room.Request.Floor),
            },
            QuestType.KillBoss => new BattleKillBossModeHandler(),
            QuestType.TreasureBox => new BattleTreasureBoxModeHandler(),
            QuestType.Kill => new BattleKillEnemyModeHandler
            {
                finalWave = room.Request.Floor >= FirstGiant ? Giant(room.Request.Floor) : new(),
            },
            _ => null,
        };

    private static bool HasGiantWave(int floor) => floor > 0 && floor % BossFloorsSpacing == 0;

    /// <summary>Three waves, growing with the floor; on some floors the last one is something big.</summary>
    private static IEnumerable<WaveData> Waves(int floor)
    {
        for (var wave = 0; wave < WaveCount; wave++)
            yield return wave == WaveCount - 1 && HasGiantWave(floor)
                ? Giant(floor)
                : new() { numberOfEnemies = Math.Min(MostAtOnce, 2 + wave + floor / 6) };
    }

    /// <summary>The giant of a floor, and from the eighth floor on somebody at his side.</summary>
    private static WaveData Giant(int floor) =>
        new() { numberOfEnemies = 1 + floor / 8, enemyIds = [StaticFloorEnemyGroupData.floorEnemyGroupMap[floor].enemyIds[^1]] };
}
