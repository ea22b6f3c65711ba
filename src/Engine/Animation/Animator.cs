using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Plays a state machine on a body. Parameters and requests may come at any time; states change in the tick's animation stage.
/// While disabled, it holds its pose.
/// </summary>
public sealed partial class Animator : Behaviour
{
    private AnimatorParameters parameters;
    private LayerPlayer[] layers;

    /// <summary>An animator for a body; the standard one if none is given.</summary>
    public Animator(StateMachine machine, Skeleton? skeleton = null)
    {
        Skeleton = skeleton ?? Humanoid.Standard;
        Machine = machine;
        parameters = new AnimatorParameters(machine);
        layers = MakeLayers();
        body ??= new BodyPose(Skeleton);
    }

    /// <summary>The state machine. A new one starts in its first state and keeps the parameters it shares with the old one.</summary>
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
            parameters = new AnimatorParameters(value);
            parameters.CopyFrom(before, old);
            layers = MakeLayers();
        }
    }

    /// <summary>The skeleton; it may be replaced by a compatible one while playing.</summary>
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
            girth = null;
        }
    }

    /// <summary>How fast everything plays: 1 normally, close to 0 in a hit-stop.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>
    /// Whether root motion moves the object, through its <see cref="Body"/> if it has one. If false, the caller can apply
    /// <see cref="RootMotionThisTick"/> itself.
    /// </summary>
    public bool AppliesRootMotion { get; set; } = true;

    /// <summary>This tick's root motion, in the object's space.</summary>
    public RootMotion RootMotionThisTick { get; private set; }

    /// <summary>The first layer's state; null before the first animation stage.</summary>
    public StateKey? State => StateOf(0);

    /// <summary>The normalised time of the first layer's state: 0 at its start, 1 at its end, more when it loops.</summary>
    public float StateTime => StateTimeOf(0);

    /// <summary>Seconds into the first layer's state.</summary>
    public float StateSeconds => (float)layers[0].Seconds;

    /// <summary>The first layer's dominant clip; null while none plays.</summary>
    public Clip? CurrentClip => layers[0].Clip;

    /// <summary>Reads a parameter; an unknown one is 0.</summary>
    public float GetFloat(ParameterKey parameter) => parameters[parameter];

    /// <summary>Whether a parameter is not 0.</summary>
    public bool GetBool(ParameterKey parameter) => parameters[parameter] != 0;

    /// <summary>Writes a parameter; an unknown one is ignored.</summary>
    public void Set(ParameterKey parameter, float value) => parameters[parameter] = value;

    /// <summary>Writes a parameter; an unknown one is ignored.</summary>
    public void Set(ParameterKey parameter, bool value) => parameters[parameter] = value ? 1 : 0;

    /// <summary>Sets a trigger. It stays set until a transition consumes it or it is reset.</summary>
    public void Fire(ParameterKey trigger) => parameters[trigger] = 1;

    public void Reset(ParameterKey trigger) => parameters[trigger] = 0;

    /// <summary>Whether the machine knows a parameter.</summary>
    public bool HasParameter(ParameterKey parameter) => Machine.IndexOf(parameter) >= 0;

    /// <summary>
    /// Starts a state in the next animation stage, at a normalised time. The last request wins; an unknown state is ignored.
    /// </summary>
    public void Play(StateKey state, int layer = 0, float part = 0) => RequestState(state, layer, part, -1);

    /// <summary>Like <see cref="Play"/>, blending from the current pose over a fraction of the current state's length.</summary>
    public void CrossFade(StateKey state, float fraction, int layer = 0, float part = 0) => RequestState(state, layer, part, fraction);

    /// <summary>Whether a state plays. Nothing plays while the animator is switched off.</summary>
    public bool IsPlaying(StateKey state, int layer = 0) => IsEnabled && StateOf(layer) == state;

    /// <summary>Whether the machine has a state.</summary>
    public bool HasState(StateKey state, int layer = 0) => layer < layers.Length && Machine.Layers[layer].Find(state) >= 0;

    /// <summary>A layer's state.</summary>
    public StateKey? StateOf(int layer) => layer < layers.Length ? layers[layer].State?.Key : null;

    /// <summary>The normalised time of a layer's state.</summary>
    public float StateTimeOf(int layer) => layer < layers.Length ? (float)layers[layer].Time : 0;

    /// <summary>The length of a clip in seconds; 0 when there is none of that name.</summary>
    public float ClipLength(string clip) => Machine.Clip(clip)?.Length ?? 0;

    public float GetLayerWeight(int layer) => layer < layers.Length ? layers[layer].Weight : 0;

    /// <summary>Sets the weight of a layer; an unknown layer is ignored.</summary>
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
        Hold();
    }

    /// <summary>Keeps the pose, also between two ticks.</summary>
    internal void Hold() => Joints.CopyTo(JointsBefore, 0);

    /// <summary>Builds the frames of the clips that it is about to play, which takes too long between two pictures.</summary>
    internal void BuildFrames()
    {
        foreach (var layer in layers)
            layer.BuildFrames(parameters);
    }

    internal void Step()
    {
        Advance(Clock.Delta * Speed);
        Move(layers[0].RootMotion);
        EvaluatePose();
    }

    /// <summary>Takes the first pose of its first state.</summary>
    internal void Begin()
    {
        Advance(0);
        EvaluatePose();
        Hold();
    }

    private void Advance(float seconds)
    {
        foreach (var layer in layers)
            layer.UpdateState(parameters);
        foreach (var layer in layers)
            layer.Advance(parameters, seconds);
    }

    /// <summary>Calls the methods that are marked for an event on the components of the object.</summary>
    internal void RaiseEvent(in ClipEvent clipEvent)
    {
        var components = Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (!components[i].IsDestroyed)
                try
                {
                    ClipEventDispatcher.Call(components[i], clipEvent);
                }
                catch (Exception error)
                {
                    Debug.LogException($"{Owner.Path}, event {clipEvent.Key}", error);
                }
    }

    internal void RunHook(StateHook hook, Action<StateHook, Animator> call)
    {
        try
        {
            call(hook, this);
        }
        catch (Exception error)
        {
            Debug.LogException($"{Owner.Path}, {hook.GetType().Name} of {hook.State.Key}", error);
        }
    }

    private void Move(in RootMotion motion)
    {
        var hasMoved = RootMotionThisTick.Translation != default;
        RootMotionThisTick = new RootMotion(motion.Translation * body.Size, motion.Turn);
        if (!AppliesRootMotion || motion == default && !hasMoved)
            return;
        var direction = Vector3.Transform(RootMotionThisTick.Translation, Owner.Rotation);
        if (Owner.Get<Body>() is { IsRunning: true } solid)
            solid.Walk(direction);
        else
            Owner.Position += direction;
        if (motion.Turn != 0)
            Owner.Heading += motion.Turn;
    }

    private void RequestState(StateKey state, int layer, float part, float fade)
    {
        if (HasState(state, layer))
            layers[layer].Queue(new LayerPlayer.Request(Machine.Layers[layer].Find(state), part, fade));
    }

    private LayerPlayer[] MakeLayers()
    {
        var made = new LayerPlayer[Machine.Layers.Count];
        for (var i = 0; i < made.Length; i++)
            made[i] = new LayerPlayer(this, Machine.Layers[i]) { Weight = i == 0 ? 1 : Machine.Layers[i].Weight };
        return made;
    }
}
