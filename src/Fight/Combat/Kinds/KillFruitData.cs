namespace GreyBastion.Fight;

/// <summary>The enemies that a fruit of the previous stage splits into.</summary>
public sealed class KillFruitData
{
    public int enemyId { get; init; } = 20011;

    public int numberOfEnemies { get; init; } = 2;
}
