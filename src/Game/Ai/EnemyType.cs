namespace GreyBastion.Game;

/// <summary>What an enemy does when he has stood long enough.</summary>
public enum EnemyType
{
    /// <summary>He stays where he is.</summary>
    Passive = 0,

    /// <summary>He looks around, or goes on with the fight.</summary>
    Active = 1,

    /// <summary>The same; rooms use it for guards.</summary>
    Stay = 2,
}
