namespace GreyBastion.Engine;

/// <summary>A way from one state to another, taken as soon as all its conditions hold.</summary>
/// <param name="To">The state that it leads to.</param>
/// <param name="When">What must hold. A bare name asks for "on", one behind "!" for "off". Triggers among them are used up.</param>
public sealed record Transition(string To, params Condition[] When)
{
    /// <summary>How long the old pose takes to melt into the new one, in seconds.</summary>
    public float Fade { get; init; } = 0.12f;

    /// <summary>The part of the state that must be over first; 1 waits for its end.</summary>
    public float After { get; init; }

    /// <summary>For transitions from any state: whether it may also begin its own state anew.</summary>
    public bool Restarts { get; init; }

    /// <summary>For transitions from any state: the one state that it doesn't leave.</summary>
    public string? Except { get; init; }
}
