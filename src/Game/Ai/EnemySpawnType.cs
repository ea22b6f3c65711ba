namespace GreyBastion.Game;

/// <summary>What may spawn enemies at a spawn point.</summary>
public enum EnemySpawnType
{
    Default = 0,

    /// <summary>Only code that asks for this point.</summary>
    SpawnOnCall = 1,
}
