namespace GreyBastion.Engine;

/// <summary>An animation layer: plays one state at a time, on all joints or a masked set, over the layers before it.</summary>
/// <param name="Name">The layer's name.</param>
/// <param name="States">Its states; the first one plays at the beginning.</param>
public sealed record AnimationLayer(string Name, params AnimationState[] States)
{
    private readonly Dictionary<StateKey, int> indices = IndexByKey(States);

    /// <summary>Transitions that may be taken from whatever state plays, before the state's own.</summary>
    public Transition[] FromAny { get; init; } = [];

    /// <summary>
    /// Seconds of pose blending when a state is played directly or a blend jumps to another clip. State time and root motion are not
    /// delayed.
    /// </summary>
    public float Ease { get; init; }

    /// <summary>The joints it moves; none given means all.</summary>
    public JointMask? Mask { get; init; }

    /// <summary>The initial weight. The first layer always has full weight.</summary>
    public float Weight { get; init; }

    /// <summary>Whether its rotations are added to the pose below instead of replacing it.</summary>
    public bool IsAdditive { get; init; }

    /// <summary>Whether its clip events are suppressed, because it mirrors another layer.</summary>
    public bool IsSilent { get; init; }

    internal int Find(StateKey state) => indices.GetValueOrDefault(state, -1);

    private static Dictionary<StateKey, int> IndexByKey(AnimationState[] states)
    {
        var indices = new Dictionary<StateKey, int>();
        for (var i = 0; i < states.Length; i++)
            indices.Add(states[i].Key, i);
        return indices;
    }
}
