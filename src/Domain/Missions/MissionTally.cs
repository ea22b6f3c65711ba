namespace GreyBastion.Domain;

/// <summary>The statistics in a mission's report.</summary>
/// <param name="Score">5 when both challenges were met, 2 or 3 when only that one was, else 1.</param>
/// <param name="HeldItem">The index of the loot item withheld for a rewarded ad; -1 for none.</param>
public readonly record struct MissionTally(int Score, int HeldItem, int Kills, int Bosses, int Boxes);
