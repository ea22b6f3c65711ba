namespace GreyBastion.Game;

/// <summary>What a fruit of the stage before falls apart into.</summary>
public sealed class KillFruitData
{
    public int enemyId { get; init; } = 20011;

    public int numberOfEnemies { get; init; } = 2;
}
