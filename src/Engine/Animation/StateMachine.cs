namespace GreyBastion.Engine;

/// <summary>The animation states and transitions of a kind of unit, as data. Immutable and shared.</summary>
public sealed class StateMachine
{
    private readonly Dictionary<string, int> indices = [];
    private readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<string> names = [];

    /// <summary>Creates a state machine from its layers.</summary>
    /// <param name="layers">The base layer first, then the layers over it.</param>
    /// <param name="triggers">Parameters that a transition consumes.</param>
    /// <param name="extraParameters">Parameters that only code reads and writes.</param>
    public StateMachine(AnimationLayer[] layers, string[]? triggers = null, string[]? extraParameters = null)
    {
        Layers = layers;
        foreach (var layer in layers)
        foreach (var transition in layer.FromAny.Concat(layer.States.SelectMany(static state => state.Transitions)))
            if (layer.Find(transition.To) < 0)
                throw new ArgumentException($"{layer.Name} has no state {transition.To}, but a transition leads to it");
        Triggers = new HashSet<string>(triggers ?? []);
        foreach (var name in (IEnumerable<string>)[.. triggers ?? [], .. extraParameters ?? [], .. layers.SelectMany(Used)])
            if (indices.TryAdd(name, names.Count))
                names.Add(name);
        foreach (var clip in layers.SelectMany(static layer => layer.States).SelectMany(static state => state.Motion?.Clips ?? []))
            clips.TryAdd(clip.Name, clip);
    }

    /// <summary>The layers, the whole body first.</summary>
    public IReadOnlyList<AnimationLayer> Layers { get; }

    /// <summary>Parameters that a transition consumes.</summary>
    public IReadOnlySet<string> Triggers { get; }

    /// <summary>All parameters, in order.</summary>
    public IReadOnlyList<string> ParameterNames => names;

    /// <summary>Initial parameter values other than 0.</summary>
    public Dictionary<string, float> Defaults { get; } = [];

    /// <summary>All clips that its states play.</summary>
    public IReadOnlyCollection<Clip> Clips => clips.Values;

    /// <summary>A clip by its name; null when there is none.</summary>
    public Clip? Clip(string name) => clips.GetValueOrDefault(name);

    internal int IndexOf(string parameter) => indices.GetValueOrDefault(parameter, -1);

    private static IEnumerable<string> Used(AnimationLayer layer) =>
        [
            .. layer.FromAny.SelectMany(static t => t.When).Select(static c => c.Parameter),
            .. layer.States.SelectMany(static state =>
                (IEnumerable<string>)
                    [
                        .. state.Transitions.SelectMany(static t => t.When).Select(static c => c.Parameter),
                        .. state.SpeedParameter == null ? [] : new[] { state.SpeedParameter },
                        .. state.Motion?.Parameters ?? [],
                    ]
            ),
        ];
}
