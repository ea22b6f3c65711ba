namespace GreyBastion.Engine;

/// <summary>A transition between states, taken as soon as all its conditions hold.</summary>
/// <param name="To">The state that it leads to.</param>
/// <param name="When">What must hold. A bare parameter asks for "on", one behind ! for "off". Triggers among them are used up.</param>
public sealed record Transition(StateKey To, params Condition[] When)
{
    /// <summary>The blend duration, in seconds.</summary>
    public float Fade { get; init; } = 0.12f;

    /// <summary>The exit time, normalised; 1 waits for the state's end.</summary>
    public float After { get; init; }

    /// <summary>For any-state transitions: whether it may restart its own target state.</summary>
    public bool Restarts { get; init; }

    /// <summary>For any-state transitions: the one state it does not interrupt.</summary>
    public StateKey? Except { get; init; }
}
