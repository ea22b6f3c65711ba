namespace GreyBastion.Engine;

/// <summary>The animation states and transitions of a kind of unit, as data. Immutable and shared.</summary>
public sealed class StateMachine
{
    private readonly Dictionary<ParameterKey, int> indices = [];
    private readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<ParameterKey> parameters = [];

    /// <summary>Creates a state machine from its layers.</summary>
    /// <param name="layers">The base layer first, then the layers over it.</param>
    /// <param name="triggers">Parameters that a transition consumes.</param>
    /// <param name="extraParameters">Parameters that only code reads and writes.</param>
    public StateMachine(AnimationLayer[] layers, ParameterKey[]? triggers = null, ParameterKey[]? extraParameters = null)
    {
        Layers = layers;
        foreach (var layer in layers)
        foreach (var transition in layer.FromAny.Concat(layer.States.SelectMany(static state => state.Transitions)))
            if (layer.Find(transition.To) < 0)
                throw new ArgumentException($"{layer.Name} has no state {transition.To}, but a transition leads to it");
        Triggers = new HashSet<ParameterKey>(triggers ?? []);
        foreach (var key in (IEnumerable<ParameterKey>)[.. triggers ?? [], .. extraParameters ?? [], .. layers.SelectMany(Used)])
            if (indices.TryAdd(key, parameters.Count))
                parameters.Add(key);
        foreach (var clip in layers.SelectMany(static layer => layer.States).SelectMany(static state => state.Motion?.Clips ?? []))
            clips.TryAdd(clip.Name, clip);
    }

    /// <summary>The layers, the whole body first.</summary>
    public IReadOnlyList<AnimationLayer> Layers { get; }

    /// <summary>Parameters that a transition consumes.</summary>
    public IReadOnlySet<ParameterKey> Triggers { get; }

    /// <summary>All parameters, in order.</summary>
    public IReadOnlyList<ParameterKey> Parameters => parameters;

    /// <summary>Initial parameter values other than 0.</summary>
    public Dictionary<ParameterKey, float> Defaults { get; } = [];

    /// <summary>All clips that its states play.</summary>
    public IReadOnlyCollection<Clip> Clips => clips.Values;

    /// <summary>A clip by its name; null when there is none.</summary>
    public Clip? Clip(string name) => clips.GetValueOrDefault(name);

    internal int IndexOf(ParameterKey parameter) => indices.GetValueOrDefault(parameter, -1);

    private static IEnumerable<ParameterKey> Used(AnimationLayer layer) =>
        [
            .. layer.FromAny.SelectMany(static t => t.When).Select(static c => c.Parameter),
            .. layer.States.SelectMany(static state =>
                (IEnumerable<ParameterKey>)
                    [
                        .. state.Transitions.SelectMany(static t => t.When).Select(static c => c.Parameter),
                        .. state.SpeedParameter == null ? [] : new[] { state.SpeedParameter },
                        .. state.Motion?.Parameters ?? [],
                    ]
            ),
        ];
}
