namespace GreyBastion.Fight;

/// <summary>What an enemy does after its idle time.</summary>
public enum EnemyType
{
    /// <summary>Stays in place.</summary>
    Passive = 0,

    /// <summary>Wanders, or goes on fighting.</summary>
    Active = 1,

    /// <summary>The same as Active; used for guards.</summary>
    Stay = 2,
}
