namespace GreyBastion.Engine;

/// <summary>One state of a layer: what it plays, and where it leads.</summary>
/// <param name="Name">Its name; letter case doesn't matter.</param>
/// <param name="Motion">What it plays; nothing lets the layers below show.</param>
public sealed record AnimationState(string Name, Motion? Motion = null)
{
    /// <summary>How fast it plays.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>A parameter that its speed is multiplied by.</summary>
    public string? SpeedParameter { get; init; }

    /// <summary>Its ways out, tried in order.</summary>
    public Transition[] Transitions { get; init; } = [];

    /// <summary>What runs along with it.</summary>
    public Hook[] Hooks { get; init; } = [];
}
