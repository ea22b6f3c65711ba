namespace GreyBastion.Engine;

/// <summary>Everything that a kind of unit can do, as data. Shared by all animators that play it and never changed.</summary>
public sealed class StateMachine
{
    private readonly Dictionary<string, int> places = [];
    private readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<string> names = [];

    /// <summary>Puts a machine together from its layers.</summary>
    /// <param name="layers">The whole body first, then what lies over it.</param>
    /// <param name="triggers">Parameters that a transition uses up.</param>
    /// <param name="further">Parameters that only code reads and writes.</param>
    public StateMachine(AnimationLayer[] layers, string[]? triggers = null, string[]? further = null)
    {
        Layers = layers;
        foreach (var layer in layers)
            foreach (var way in layer.FromAny.Concat(layer.States.SelectMany(static state => state.Transitions)))
                if (layer.Find(way.To) < 0)
                    throw new ArgumentException($"{layer.Name} has no state {way.To}, but a transition leads to it");
        Triggers = new HashSet<string>(triggers ?? []);
        foreach (var name in (IEnumerable<string>)[.. triggers ?? [], .. further ?? [], .. layers.SelectMany(Used)])
            if (places.TryAdd(name, names.Count))
                names.Add(name);
        foreach (var clip in layers.SelectMany(static layer => layer.States).SelectMany(static state => state.Motion?.Clips ?? []))
            clips.TryAdd(clip.Name, clip);
    }

    /// <summary>The layers, the whole body first.</summary>
    public IReadOnlyList<AnimationLayer> Layers { get; }

    /// <summary>Parameters that a transition uses up.</summary>
    public IReadOnlySet<string> Triggers { get; }

    /// <summary>All parameters, in order.</summary>
    public IReadOnlyList<string> ParameterNames => names;

    /// <summary>What parameters begin with, where that isn't 0.</summary>
    public Dictionary<string, float> Defaults { get; } = [];

    /// <summary>All clips that its states play.</summary>
    public IReadOnlyCollection<Clip> Clips => clips.Values;

    /// <summary>A clip by its name; null when there is none.</summary>
    public Clip? Clip(string name) => clips.GetValueOrDefault(name);

    internal int PlaceOf(string parameter) => places.GetValueOrDefault(parameter, -1);

    private static IEnumerable<string> Used(AnimationLayer layer) =>
    [
        .. layer.FromAny.SelectMany(static t => t.When).Select(static c => c.Parameter),
        .. layer.States.SelectMany(static state => (IEnumerable<string>)
        [
            .. state.Transitions.SelectMany(static t => t.When).Select(static c => c.Parameter),
            .. state.SpeedParameter == null ? [] : new[] { state.SpeedParameter },
            .. state.Motion?.Parameters ?? [],
        ]),
    ];
}
