namespace GreyBastion.Fight;

/// <summary>One wave of enemies.</summary>
public sealed class WaveData
{
    public int numberOfEnemies { get; init; }

    /// <summary>The ids of its first enemies; the rest are the mission's usual ones.</summary>
    public IReadOnlyList<int> enemyIds { get; init; } = [];

    /// <summary>Its enemies, inactive until the wave starts.</summary>
    public List<DetectorHandler> enemys { get; } = [];
}
