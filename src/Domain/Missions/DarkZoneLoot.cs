namespace GreyBastion.Domain;

/// <summary>An area of the dark zone: how often it can be fought before a reset, and what its three stars ask for.</summary>
public sealed record DarkZoneLoot(int BaseBattleTime, IReadOnlyList<QuestCounterType> threeStarQuest);
