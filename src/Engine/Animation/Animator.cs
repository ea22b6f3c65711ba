using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Plays a state machine on a body. Parameters and requests may come at any time; states change in the tick's animation stage.
/// Switched off, it holds its pose.
/// </summary>
public sealed partial class Animator : Behaviour
{
    private Parameters parameters;
    private LayerPlayer[] layers;

    /// <summary>An animator for a body; the standard one if none is given.</summary>
    public Animator(StateMachine machine, Skeleton? skeleton = null)
    {
        Skeleton = skeleton ?? Humanoid.Standard;
        Machine = machine;
        parameters = new Parameters(machine);
        layers = MakeLayers();
        body ??= new BodyPose(Skeleton);
    }

    /// <summary>What the unit can do. A new one begins in its first state and takes over the parameters that it shares with the old one.</summary>
    public StateMachine Machine
    {
        get;
        set
        {
            var old = field;
            if (ReferenceEquals(old, value))
                return;
            field = value;
            if (old == null)
                return;
            var before = parameters;
            parameters = new Parameters(value);
            parameters.TakeOver(before, old);
            layers = MakeLayers();
        }
    }

    /// <summary>The body's joints. Another body of the same kind may take over while it moves.</summary>
    public Skeleton Skeleton
    {
        get;
        set
        {
            if (ReferenceEquals(field, value))
                return;
            field = value;
            body = new BodyPose(value);
            joints = jointsBefore = null;
        }
    }

    /// <summary>How fast everything plays: 1 normally, close to 0 in a hit-stop.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether the clips' own travel moves the object, through its <see cref="Body"/> if it has one. Who wants to do that himself switches this off and reads <see cref="TravelThisTick"/>.</summary>
    public bool MovesOwner { get; set; } = true;

    /// <summary>The way that the clips made in this tick, seen from the object, and their turn.</summary>
    public Travel TravelThisTick { get; private set; }

    /// <summary>How many layers there are.</summary>
    public int LayerCount => layers.Length;

    /// <summary>The name of the first layer's state; empty before the first animation stage.</summary>
    public string StateName => StateNameOf(0);

    /// <summary>Rounds of the first layer's state that are over: 0 at its start, 1 at its end, more when it loops.</summary>
    public float StateTime => StateTimeOf(0);

    /// <summary>Seconds into the first layer's state.</summary>
    public float StateSeconds => layers[0].Seconds;

    /// <summary>The clip that leads the first layer; null while none plays.</summary>
    public Clip? CurrentClip => layers[0].Clip;

    /// <summary>Reads a parameter; an unknown one is 0.</summary>
    public float GetFloat(string name) => parameters[name];

    /// <summary>Whether a parameter is not 0.</summary>
    public bool GetBool(string name) => parameters[name] != 0;

    /// <summary>Writes a parameter; an unknown one is ignored.</summary>
    public void Set(string name, float value) => parameters[name] = value;

    /// <summary>Writes a parameter; an unknown one is ignored.</summary>
    public void Set(string name, bool value) => parameters[name] = value ? 1 : 0;

    /// <summary>Sets a trigger. It stays until a transition uses it up or somebody resets it.</summary>
    public void Fire(string trigger) => parameters[trigger] = 1;

    /// <summary>Takes a trigger back.</summary>
    public void Reset(string trigger) => parameters[trigger] = 0;

    /// <summary>Whether the machine knows a parameter.</summary>
    public bool HasParameter(string name) => Machine.PlaceOf(name) >= 0;

    /// <summary>Begins a state in the next animation stage, at a part of it (0 its start, 1 its end). The last request wins; an unknown state is ignored.</summary>
    public void Play(string state, int layer = 0, float part = 0) => Ask(state, layer, part, -1);

    /// <summary>Like <see cref="Play"/>, melting from the present pose during a fraction of the present state's length.</summary>
    public void CrossFade(string state, float fraction, int layer = 0, float part = 0) => Ask(state, layer, part, fraction);

    /// <summary>Whether a state plays. Nothing plays while the animator is switched off.</summary>
    public bool IsPlaying(string state, int layer = 0) => IsEnabled && StateNameOf(layer).Equals(state, StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether the machine has a state.</summary>
    public bool HasState(string state, int layer = 0) => layer < layers.Length && Machine.Layers[layer].Find(state) >= 0;

    /// <summary>The name of a layer's state.</summary>
    public string StateNameOf(int layer) => layer < layers.Length ? layers[layer].State?.Name ?? "" : "";

    /// <summary>Rounds of a layer's state that are over.</summary>
    public float StateTimeOf(int layer) => layer < layers.Length ? (float)layers[layer].Time : 0;

    /// <summary>The length of a clip in seconds; 0 when there is none of that name.</summary>
    public float ClipLength(string clip) => Machine.Clip(clip)?.Length ?? 0;

    /// <summary>How much a layer shows.</summary>
    public float GetLayerWeight(int layer) => layer < layers.Length ? layers[layer].Weight : 0;

    /// <summary>Sets how much a layer shows; one that doesn't exist is ignored.</summary>
    public void SetLayerWeight(int layer, float weight)
    {
        if (layer >= 0 && layer < layers.Length)
            layers[layer].Weight = Math.Clamp(weight, 0, 1);
    }

    /// <inheritdoc/>
    protected internal override void OnEnable() => World.Current.Animators.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisable()
    {
        World.Current.Animators.Remove(this);
        Joints.CopyTo(JointsBefore, 0);
    }

    internal void Step()
    {
        foreach (var layer in layers)
            layer.Choose(parameters);
        var seconds = Clock.Delta * Speed;
        foreach (var layer in layers)
            layer.Advance(parameters, seconds);
        Move(layers[0].Travel);
        TakePose();
    }

    /// <summary>Calls the method that an event names on every component of the object that has it.</summary>
    internal void Call(in ClipEvent told)
    {
        var components = Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (!components[i].IsDestroyed)
                try
                {
                    EventCaller.Call(components[i], told);
                }
                catch (Exception error)
                {
                    Debug.LogError($"{Owner.Path}, event {told.Method}: {error}");
                }
    }

    internal void Guard(StateHook hook, Action<StateHook, Animator> call)
    {
        try
        {
            call(hook, this);
        }
        catch (Exception error)
        {
            Debug.LogError($"{Owner.Path}, {hook.GetType().Name} of {hook.State.Name}: {error}");
        }
    }

    private void Move(in Travel travel)
    {
        var hasMoved = TravelThisTick.Way != default;
        TravelThisTick = new Travel(travel.Way * body.Size, travel.Turn);
        if (!MovesOwner || travel == default && !hasMoved)
            return;
        var way = Vector3.Transform(TravelThisTick.Way, Owner.Rotation);
        if (Owner.Get<Body>() is { IsRunning: true } solid)
            solid.Walk(way);
        else
            Owner.Position += way;
        if (travel.Turn != 0)
            Owner.Heading += travel.Turn;
    }

    private void Ask(string state, int layer, float part, float fade)
    {
        if (HasState(state, layer))
            layers[layer].Ask(new LayerPlayer.Request(Machine.Layers[layer].Find(state), part, fade));
    }

    private LayerPlayer[] MakeLayers()
    {
        var made = new LayerPlayer[Machine.Layers.Count];
        for (var i = 0; i < made.Length; i++)
            made[i] = new LayerPlayer(this, Machine.Layers[i], i) { Weight = i == 0 ? 1 : Machine.Layers[i].Weight };
        return made;
    }
}
