namespace GreyBastion.Domain;

/// <summary>What is claimed of an event.</summary>
public enum EventClaimType
{
    /// <summary>A day of a login event.</summary>
    Undefined = 0,
    ProgressType = 1,
    GoalType = 2,
}
