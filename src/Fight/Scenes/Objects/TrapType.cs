namespace GreyBastion.Fight;

/// <summary>What shuts an area, and what opens it again.</summary>
public enum TrapType
{
    /// <summary>It is shut from the start, until its enemies are dead.</summary>
    KillEnemyByDefault = 0,

    /// <summary>It shuts behind the player.</summary>
    PassThroughAreaTrap = 1,

    /// <summary>It shuts when somebody turns its switch.</summary>
    TriggerSwitchTrap = 2,

    /// <summary>It shuts when somebody opens its chest.</summary>
    OpenTreasureTrap = 3,

    /// <summary>Its switch must be mended first.</summary>
    BrokenSwitch = 4,
}
