namespace GreyBastion.Game;

/// <summary>How an enemy waits for the player.</summary>
public enum EnemyType
{
    Passive = 0,
    Active = 1,
    Stay = 2,
}
