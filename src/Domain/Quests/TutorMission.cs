namespace GreyBastion.Domain;

/// <summary>A beginner's goal.</summary>
/// <param name="tutorType">What it measures.</param>
/// <param name="Target">The measure that completes it.</param>
/// <param name="Rewards">What it pays.</param>
public sealed record TutorMission(TutorGoal tutorType, int Target, IReadOnlyList<RewardsItemClass> Rewards);
