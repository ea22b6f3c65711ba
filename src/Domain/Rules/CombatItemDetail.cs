namespace GreyBastion.Domain;

/// <summary>A combat skill.</summary>
/// <param name="basicValue">Its effect at level 1.</param>
/// <param name="upPerLevel">What each further level adds; for some skills, to their pause.</param>
/// <param name="maxLevel">Its highest level in battle.</param>
/// <param name="unlockCost">The price of level 1.</param>
/// <param name="costPerLevel">The price of every further level, times the level before.</param>
/// <param name="basicCD">Seconds of pause at level 1.</param>
public sealed record CombatItemDetail(float basicValue, float upPerLevel, int maxLevel, int unlockCost, int costPerLevel, float basicCD = 0);
