namespace GreyBastion.Art;

/// <summary>How a boss goes down after it has reeled and tried its signature pose a last time.</summary>
internal enum BossDeath
{
    /// <summary>Tips over backwards, stiff as a tree.</summary>
    Topple,

    /// <summary>Drops to its knees, then on its face.</summary>
    FallForward,

    /// <summary>Sinks to its knees, stays there a moment and slumps over.</summary>
    Kneel,

    /// <summary>Spins half round and falls.</summary>
    Spin,
}
