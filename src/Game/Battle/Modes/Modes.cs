namespace GreyBastion.Game;

/// <summary>Which mission a room gets.</summary>
public static class Modes
{
    private const int BossFloorsSpacing = 3;

    /// <summary>The mission of a room, new.</summary>
    public static BattleBase For(MissionRoom room) => room.Order.Kind switch
    {
        QuestType.Wave => new BattleEnemyWaveModeHandler { waveData = Waves(room.Order.Floor), hasExtraFinalBoss = room.Order.Floor % BossFloorsSpacing == 0 },
        QuestType.TreasureBox => new BattleTreasureBoxModeHandler(),
        _ => new BattleKillEnemyModeHandler { finalWave = new WaveData { numberOfEnemies = room.Order.Floor >= 4 ? 2 : 0 } },
    };

    /// <summary>Three waves, growing with the floor.</summary>
    private static WaveData[] Waves(int floor) => [.. Enumerable.Range(0, 3).Select(wave => new WaveData { numberOfEnemies = Math.Min(6, 2 + wave + floor / 5) })];
}
