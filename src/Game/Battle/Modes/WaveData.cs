namespace GreyBastion.Game;

/// <summary>Enemies who come together.</summary>
public sealed class WaveData
{
    public int numberOfEnemies { get; init; }

    /// <summary>Who they are; the rest are the usual enemies of the mission.</summary>
    public IReadOnlyList<int> enemyIds { get; init; } = [];

    /// <summary>They themselves, hidden until their time comes.</summary>
    public List<DetectorHandler> enemys { get; } = [];
}
