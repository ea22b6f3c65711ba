namespace GreyBastion.Domain;

/// <summary>A combat skill.</summary>
/// <param name="basicValue">Its effect at level 1.</param>
/// <param name="upPerLevel">The increase per level; for some skills it changes the cooldown.</param>
/// <param name="maxLevel">Its highest level in battle.</param>
/// <param name="unlockCost">The price of level 1.</param>
/// <param name="costPerLevel">The price of every further level, times the level before.</param>
/// <param name="basicCD">The cooldown at level 1, in seconds.</param>
public sealed record CombatItemDetail(
    float basicValue,
    float upPerLevel,
    int maxLevel,
    int unlockCost,
    int costPerLevel,
    float basicCD = 0
);
