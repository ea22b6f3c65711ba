namespace GreyBastion.Fight;

/// <summary>What becomes of a blow that reaches a fighter.</summary>
internal enum HitOutcome
{
    Hurts,

    /// <summary>The target rolled out of it or is invincible.</summary>
    Missed,

    /// <summary>A riot shield or the target's skill stopped it.</summary>
    Blocked,

    /// <summary>The energy shield took it.</summary>
    Absorbed,
}
