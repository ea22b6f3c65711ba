namespace GreyBastion.Engine;

/// <summary>One state of a layer: its motion and transitions.</summary>
/// <param name="Key">Its key.</param>
/// <param name="Motion">What it plays; nothing lets the layers below show.</param>
public sealed record AnimationState(StateKey Key, Motion? Motion = null)
{
    /// <summary>How fast it plays.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>A parameter that its speed is multiplied by.</summary>
    public ParameterKey? SpeedParameter { get; init; }

    /// <summary>Its outgoing transitions, tried in order.</summary>
    public Transition[] Transitions { get; init; } = [];

    /// <summary>The hooks that run while it plays.</summary>
    public Hook[] Hooks { get; init; } = [];
}
