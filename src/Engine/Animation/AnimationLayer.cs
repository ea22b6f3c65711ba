namespace GreyBastion.Engine;

/// <summary>States of which one plays at a time, on all joints or on some, over the layers before it.</summary>
/// <param name="Name">What it is for.</param>
/// <param name="States">Its states; the first one plays at the beginning.</param>
public sealed record AnimationLayer(string Name, params AnimationState[] States)
{
    private readonly Dictionary<string, int> places = Number(States);

    /// <summary>Transitions that may be taken from whatever state plays, before the state's own.</summary>
    public Transition[] FromAny { get; init; } = [];

    /// <summary>Seconds in which the old pose melts away when a state is played at once, or a blend leaps to another clip. Its time and its travel don't wait for that.</summary>
    public float Ease { get; init; }

    /// <summary>The joints it moves; none given means all.</summary>
    public JointMask? Mask { get; init; }

    /// <summary>How much it shows at the beginning. The first layer always shows in full.</summary>
    public float Weight { get; init; }

    /// <summary>Whether its turns are added to the pose below instead of replacing it.</summary>
    public bool IsAdded { get; init; }

    /// <summary>Whether its clips call nothing, because they only repeat what another layer plays.</summary>
    public bool IsSilent { get; init; }

    internal int Find(string state) => places.GetValueOrDefault(state, -1);

    private static Dictionary<string, int> Number(AnimationState[] states)
    {
        var places = new Dictionary<string, int>(StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < states.Length; i++)
            places.Add(states[i].Name, i);
        return places;
    }
}
