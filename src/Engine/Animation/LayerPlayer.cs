using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Plays the states of one layer for one animator. On a state change, the offset between the old and the new pose is stored and faded out
/// (inertial blending), so only one state is ever sampled.
/// </summary>
internal sealed class LayerPlayer
{
    private const float JumpThreshold = 0.25f,
        FadeOutSeconds = 0.15f;

    private readonly Animator animator;
    private readonly AnimationLayer layer;
    private readonly StateHook[][] hooks;
    private readonly float[] lengths;
    private readonly Pose poseOffset;
    private RootMotion motionOffset;
    private RootMotion lastMotion;
    private float dominantWeight;
    private float fade;
    private float fadeLeft;
    private bool isNewState;
    private bool fadesRootMotion;
    private Request request;

    public LayerPlayer(Animator animator, AnimationLayer layer)
    {
        (this.animator, this.layer) = (animator, layer);
        Pose = new Pose(animator.Skeleton.Joints.Count);
        poseOffset = new Pose(animator.Skeleton.Joints.Count);
        hooks = [.. layer.States.Select(state => state.Hooks.Select(static hook => hook.Make()).OfType<StateHook>().ToArray())];
        lengths = [.. layer.States.Select(static state => state.Motion?.Clips.FirstOrDefault()?.Length ?? 0)];
        for (var i = 0; i < hooks.Length; i++)
            foreach (var hook in hooks[i])
                hook.State = layer.States[i];
    }

    /// <summary>The state that plays; null before the first animation stage.</summary>
    public AnimationState? State { get; private set; }

    /// <summary>The normalised time of the state: 0 at its start, 1 at its end, more when it loops.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds since the state began, hit-stops included.</summary>
    public double Seconds { get; private set; }

    /// <summary>The length of one loop at normal speed.</summary>
    public float Length { get; private set; }

    /// <summary>The clip with the largest weight.</summary>
    public Clip? Clip { get; private set; }

    /// <summary>The layer weight, as set from outside.</summary>
    public float Weight { get; set; }

    /// <summary>The weight in this tick: a layer that is switched off fades out.</summary>
    public float CurrentWeight { get; private set; }

    /// <summary>Fades to 0 while an empty state plays.</summary>
    public float Presence { get; private set; }

    /// <summary>The layer's own pose.</summary>
    public Pose Pose { get; }

    /// <summary>This tick's root motion.</summary>
    public RootMotion RootMotion { get; private set; }

    public void Queue(in Request asked) => request = asked;

    /// <summary>Builds the frames of the state that comes next.</summary>
    public void BuildFrames(AnimatorParameters parameters)
    {
        var mix = new ClipMix();
        layer.States[request.IsSet ? request.State : 0].Motion?.Mix(parameters, 1, ref mix);
        for (var i = 0; i < mix.Count; i++)
            _ = mix[i].Clip.Frames;
    }

    /// <summary>Changes the state if one was requested or a transition is due; otherwise runs the state's hooks.</summary>
    public void UpdateState(AnimatorParameters parameters)
    {
        if (request is { IsSet: true, Fade: < 0 })
            Begin(request.State, request.Part, layer.Ease, keepsMomentum: false);
        else if (request.IsSet)
            Begin(request.State, request.Part, request.Fade * Length);
        else if (State == null)
            Begin(0, 0, 0);
        else if (FindTransition(parameters) is { } transition)
        {
            foreach (var condition in transition.When)
                if (animator.Machine.Triggers.Contains(condition.Parameter))
                    parameters[condition.Parameter] = 0;
            Begin(layer.Find(transition.To), 0, transition.Fade);
        }
        else
            foreach (var hook in hooks[layer.Find(State.Key)])
                animator.RunHook(hook, static (hook, animator) => hook.Tick(animator));
    }

    /// <summary>Advances time, fires the events it passes, and samples the pose.</summary>
    public void Advance(AnimatorParameters parameters, float seconds)
    {
        var mix = new ClipMix();
        State!.Motion?.Mix(parameters, 1, ref mix);
        // A parameter jump, such as a weapon change or a reversed stick, is blended like a state change.
        var hasJumped = !isNewState && layer.Ease > 0 && dominantWeight - mix.WeightOf(Clip) > JumpThreshold;
        if (hasJumped)
            (fade, fadeLeft, fadesRootMotion) = (layer.Ease, layer.Ease, false);
        Clip = mix.Dominant;
        dominantWeight = mix.WeightOf(Clip);
        CurrentWeight = MathF.Max(Weight, CurrentWeight - Clock.Delta / FadeOutSeconds);
        Length = mix.Length;
        // A hit-stop slows the clip, but not the blending.
        var change = fadeLeft > 0 ? Clock.Delta / fade : 1;
        Presence = Clip != null ? MathF.Min(1, Presence + change) : MathF.Max(0, Presence - change);
        var from = Time;
        if (State.SpeedParameter is { } parameter)
            seconds *= parameters[parameter];
        seconds *= State.Speed;
        Seconds += seconds;
        var isNew = isNewState;
        isNewState = false;
        if (Clip == null)
        {
            Time += seconds;
            RootMotion = default;
            fadeLeft = MathF.Max(0, fadeLeft - Clock.Delta);
            return;
        }
        Time += seconds / MathF.Max(1e-4f, Length);
        if (!Clip.Loops)
            Time = Math.Min(Time, Math.Max(from, 1));
        SamplePose(mix, from, isNew || hasJumped);
        if (!layer.IsSilent)
            FireEvents(Clip, from, Time, isNew);
    }

    private static float NormalisedTime(Clip clip, double time) => clip.Loops ? (float)(time - Math.Floor(time)) : (float)Math.Min(time, 1);

    private Transition? FindTransition(AnimatorParameters parameters)
    {
        foreach (var transition in layer.FromAny)
            if ((transition.Restarts || !Plays(transition.To)) && !Plays(transition.Except) && IsDue(transition, parameters))
                return transition;
        foreach (var transition in State!.Transitions)
            if (IsDue(transition, parameters))
                return transition;
        return null;
    }

    private bool Plays(StateKey? state) => State!.Key == state;

    private bool IsDue(Transition transition, AnimatorParameters parameters)
    {
        if (Time < transition.After - 1e-6)
            return false;
        foreach (var condition in transition.When)
            if (!condition.Holds(parameters))
                return false;
        return true;
    }

    private void Begin(int index, float part, float seconds, bool keepsMomentum = true)
    {
        request = default;
        if (State != null)
            foreach (var hook in hooks[layer.Find(State.Key)])
                animator.RunHook(hook, static (hook, animator) => hook.Leave(animator));
        var isFirst = State == null;
        State = layer.States[index];
        Time = part;
        Seconds = part * lengths[index];
        (isNewState, fadesRootMotion) = (true, keepsMomentum);
        fade = fadeLeft = isFirst ? 0 : MathF.Max(0, seconds);
        foreach (var hook in hooks[index])
            animator.RunHook(hook, static (hook, animator) => hook.Enter(animator));
    }

    private void SamplePose(in ClipMix mix, double from, bool isNew)
    {
        if (isNew && fadeLeft > 0)
            poseOffset.Set(Pose);
        Pose.Clear();
        var travel = new RootMotion();
        for (var i = 0; i < mix.Count; i++)
        {
            var (clip, weight) = (mix[i].Clip, mix[i].Weight);
            clip.Frames.Add(NormalisedTime(clip, Time), weight, Pose);
            var direction = MotionBetween(clip.Frames, clip, from, Time);
            travel = new RootMotion(travel.Translation + direction.Translation * weight, travel.Turn + direction.Turn * weight);
        }
        Pose.Normalise();
        if (isNew && fadeLeft > 0)
        {
            for (var i = 0; i < poseOffset.Rotations.Length; i++)
                poseOffset.Rotations[i] = Quaternion.Conjugate(Pose.Rotations[i]) * poseOffset.Rotations[i];
            poseOffset.RootOffset -= Pose.RootOffset;
            motionOffset = fadesRootMotion
                ? new RootMotion(lastMotion.Translation - travel.Translation, lastMotion.Turn - travel.Turn)
                : default;
        }
        if (fadeLeft > 0)
        {
            var left = fadeLeft / fade;
            travel = new RootMotion(travel.Translation + motionOffset.Translation * left, travel.Turn + motionOffset.Turn * left);
            fadeLeft -= Clock.Delta;
            left = MathF.Max(0, fadeLeft / fade);
            ApplyOffset(left * left * (3 - 2 * left));
        }
        RootMotion = lastMotion = travel;
    }

    private void ApplyOffset(float left)
    {
        for (var i = 0; i < poseOffset.Rotations.Length; i++)
        {
            var rotation = poseOffset.Rotations[i];
            var (x, w) = (rotation.W < 0 ? -left : left, 1 - left);
            Pose.Rotations[i] = Quaternion.Normalize(
                Pose.Rotations[i] * new Quaternion(rotation.X * x, rotation.Y * x, rotation.Z * x, rotation.W * x + w)
            );
        }
        Pose.RootOffset += poseOffset.RootOffset * left;
    }

    private static RootMotion MotionBetween(ClipFrames frames, Clip clip, double from, double to)
    {
        if (!clip.Loops)
            return RootMotion.Between(frames.RootMotionAt((float)Math.Min(from, 1)), frames.RootMotionAt((float)Math.Min(to, 1)));
        var rounds = Math.Floor(to) - Math.Floor(from);
        var end = frames.RootMotionAt(NormalisedTime(clip, to));
        var whole = frames.RootMotionAt(1);
        return RootMotion.Between(
            frames.RootMotionAt(NormalisedTime(clip, from)),
            new RootMotion(end.Translation + whole.Translation * (float)rounds, end.Turn + whole.Turn * (float)rounds)
        );
    }

    /// <summary>Fires each event between two times exactly once; the end is inclusive, the start only when the state is new.</summary>
    private void FireEvents(Clip clip, double from, double to, bool isNew)
    {
        if (clip.Events.Length == 0)
            return;
        for (var round = clip.Loops ? Math.Floor(from) : 0; round <= to; round++)
        {
            foreach (var clipEvent in clip.Events)
            {
                var at = round + clipEvent.At;
                if (at <= to && (at > from || isNew && at == from))
                    animator.RaiseEvent(clipEvent);
            }
            if (!clip.Loops)
                return;
        }
    }

    /// <summary>A requested state; it starts in the next animation stage.</summary>
    public readonly record struct Request(int State, float Part, float Fade)
    {
        public bool IsSet { get; } = true;
    }
}
