namespace GreyBastion.Domain;

/// <summary>How a mission went, as its report tells.</summary>
/// <param name="Score">5 when both challenges were met, 2 or 3 when only that one was, else 1.</param>
/// <param name="HeldItem">Which of the things found is held back for now; -1 for none.</param>
public readonly record struct MissionTally(int Score, int HeldItem, int Kills, int Bosses, int Boxes);
