namespace GreyBastion.Game;

/// <summary>Who may bring enemies in at a point of the floor.</summary>
public enum EnemySpawnType
{
    Default = 0,

    /// <summary>Only who asks for this very point.</summary>
    SpawnOnCall = 1,
}
