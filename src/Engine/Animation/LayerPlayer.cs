using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Plays the states of one layer for one animator. When the state changes, the gap between the old pose and the new one
/// is kept and melts away, so that only one state ever has to be played.
/// </summary>
internal sealed class LayerPlayer
{
    private const float Leap = 0.25f, Lowering = 0.15f;

    private readonly Animator animator;
    private readonly AnimationLayer layer;
    private readonly int place;
    private readonly StateHook[][] hooks;
    private readonly float[] lengths;
    private readonly Pose gap;
    private Travel travelGap;
    private Travel lastTravel;
    private float lead;
    private float fade;
    private float fadeLeft;
    private bool isFresh;
    private bool isTravelFaded;
    private Request request;

    public LayerPlayer(Animator animator, AnimationLayer layer, int place)
    {
        (this.animator, this.layer, this.place) = (animator, layer, place);
        Pose = new Pose(animator.Skeleton.Joints.Count);
        gap = new Pose(animator.Skeleton.Joints.Count);
        hooks = [.. layer.States.Select(state => state.Hooks.Select(static hook => hook.Make()).OfType<StateHook>().ToArray())];
        lengths = [.. layer.States.Select(static state => state.Motion?.Clips.FirstOrDefault()?.Length ?? 0)];
        for (var i = 0; i < hooks.Length; i++)
            foreach (var hook in hooks[i])
                (hook.State, hook.Layer) = (layer.States[i], place);
    }

    /// <summary>The state that plays; null before the first animation stage.</summary>
    public AnimationState? State { get; private set; }

    /// <summary>Rounds of the state that are over: 0 at its start, 1 at its end, more when it loops.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds since the state began, hit-stops included.</summary>
    public float Seconds { get; private set; }

    /// <summary>How long one round takes at full speed.</summary>
    public float Length { get; private set; }

    /// <summary>The clip that has the largest part in what plays.</summary>
    public Clip? Clip { get; private set; }

    /// <summary>How much it shows, as set from outside.</summary>
    public float Weight { get; set; }

    /// <summary>How much it shows in this tick: a layer that is switched off takes a moment to go.</summary>
    public float Shown { get; private set; }

    /// <summary>How much of it there is to show: goes to 0 while an empty state plays.</summary>
    public float Presence { get; private set; }

    /// <summary>The layer's own pose.</summary>
    public Pose Pose { get; }

    /// <summary>The way that its clips made in this tick.</summary>
    public Travel Travel { get; private set; }

    public void Ask(in Request asked) => request = asked;

    /// <summary>Changes the state if somebody asked for it or a transition is due; otherwise the state's hooks run.</summary>
    public void Choose(Parameters parameters)
    {
        if (request is { IsSet: true, Fade: < 0 })
            Begin(request.State, request.Part, layer.Ease, keepsGoing: false);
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
            foreach (var hook in hooks[layer.Find(State.Name)])
                animator.Guard(hook, static (hook, animator) => hook.Tick(animator));
    }

    /// <summary>Moves on in time, calls the events that it passes, and takes the pose.</summary>
    public void Advance(Parameters parameters, float seconds)
    {
        var mix = new ClipMix();
        State!.Motion?.Mix(parameters, 1, ref mix);
        // A parameter that leaps, such as another weapon or a stick thrown round, changes the pose as much as another state does.
        var isTorn = !isFresh && layer.Ease > 0 && lead - mix.WeightOf(Clip) > Leap;
        if (isTorn)
            (fade, fadeLeft, isTravelFaded) = (layer.Ease, layer.Ease, false);
        Clip = mix.Leader;
        lead = mix.WeightOf(Clip);
        Shown = MathF.Max(Weight, Shown - Clock.Delta / Lowering);
        Length = mix.Length;
        Presence = Clip != null ? fadeLeft > 0 ? MathF.Min(1, Presence + seconds / fade) : 1 : fadeLeft > 0 ? MathF.Max(0, Presence - seconds / fade) : 0;
        var from = Time;
        if (State.SpeedParameter is { } parameter)
            seconds *= parameters[parameter];
        seconds *= State.Speed;
        Seconds += seconds;
        var isNew = isFresh;
        isFresh = false;
        if (Clip == null)
        {
            Time += seconds;
            Travel = default;
            fadeLeft = MathF.Max(0, fadeLeft - Clock.Delta);
            return;
        }
        Time += seconds / MathF.Max(1e-4f, Length);
        if (!Clip.Loops)
            Time = Math.Min(Time, Math.Max(from, 1));
        TakePose(mix, from, isNew || isTorn);
        if (!layer.IsSilent)
            Tell(Clip, from, Time, isNew);
    }

    private static float Part(Clip clip, double time) => clip.Loops ? (float)(time - Math.Floor(time)) : (float)Math.Min(time, 1);

    private Transition? FindTransition(Parameters parameters)
    {
        foreach (var transition in layer.FromAny)
            if ((transition.Restarts || !Plays(transition.To)) && !Plays(transition.Except) && IsDue(transition, parameters))
                return transition;
        foreach (var transition in State!.Transitions)
            if (IsDue(transition, parameters))
                return transition;
        return null;
    }

    private bool Plays(string? state) => State!.Name.Equals(state, StringComparison.OrdinalIgnoreCase);

    private bool IsDue(Transition transition, Parameters parameters)
    {
        if (Time < transition.After - 1e-6)
            return false;
        foreach (var condition in transition.When)
            if (!condition.Holds(parameters))
                return false;
        return true;
    }

    private void Begin(int index, float part, float seconds, bool keepsGoing = true)
    {
        request = default;
        if (State != null)
            foreach (var hook in hooks[layer.Find(State.Name)])
                animator.Guard(hook, static (hook, animator) => hook.Leave(animator));
        var isFirst = State == null;
        State = layer.States[index];
        Time = part;
        Seconds = part * lengths[index];
        (isFresh, isTravelFaded) = (true, keepsGoing);
        fade = fadeLeft = isFirst ? 0 : MathF.Max(0, seconds);
        foreach (var hook in hooks[index])
            animator.Guard(hook, static (hook, animator) => hook.Enter(animator));
    }

    private void TakePose(in ClipMix mix, double from, bool isNew)
    {
        if (isNew && fadeLeft > 0)
            gap.Set(Pose);
        Pose.Clear();
        var travel = new Travel();
        for (var i = 0; i < mix.Count; i++)
        {
            var (clip, weight) = (mix[i].Clip, mix[i].Weight);
            clip.Frames.Add(Part(clip, Time), weight, Pose);
            var way = Way(clip.Frames, clip, from, Time);
            travel = new Travel(travel.Way + way.Way * weight, travel.Turn + way.Turn * weight);
        }
        Pose.Settle();
        if (isNew && fadeLeft > 0)
        {
            for (var i = 0; i < gap.Turns.Length; i++)
                gap.Turns[i] = Quaternion.Conjugate(Pose.Turns[i]) * gap.Turns[i];
            gap.Shift -= Pose.Shift;
            travelGap = isTravelFaded ? new Travel(lastTravel.Way - travel.Way, lastTravel.Turn - travel.Turn) : default;
        }
        if (fadeLeft > 0)
        {
            var left = fadeLeft / fade;
            travel = new Travel(travel.Way + travelGap.Way * left, travel.Turn + travelGap.Turn * left);
            fadeLeft -= Clock.Delta;
            left = MathF.Max(0, fadeLeft / fade);
            Melt(left * left * (3 - 2 * left));
        }
        Travel = lastTravel = travel;
    }

    private void Melt(float left)
    {
        for (var i = 0; i < gap.Turns.Length; i++)
        {
            var turn = gap.Turns[i];
            var (x, w) = (turn.W < 0 ? -left : left, 1 - left);
            Pose.Turns[i] = Quaternion.Normalize(Pose.Turns[i] * new Quaternion(turn.X * x, turn.Y * x, turn.Z * x, turn.W * x + w));
        }
        Pose.Shift += gap.Shift * left;
    }

    private static Travel Way(ClipFrames frames, Clip clip, double from, double to)
    {
        if (!clip.Loops)
            return Travel.Between(frames.TravelAt((float)Math.Min(from, 1)), frames.TravelAt((float)Math.Min(to, 1)));
        var rounds = Math.Floor(to) - Math.Floor(from);
        var end = frames.TravelAt(Part(clip, to));
        var whole = frames.TravelAt(1);
        return Travel.Between(frames.TravelAt(Part(clip, from)), new Travel(end.Way + whole.Way * (float)rounds, end.Turn + whole.Turn * (float)rounds));
    }

    /// <summary>Calls each event between two moments exactly once; the end counts, the start only when the state is new.</summary>
    private void Tell(Clip clip, double from, double to, bool isNew)
    {
        if (clip.Events.Length == 0)
            return;
        for (var round = clip.Loops ? Math.Floor(from) : 0; round <= to; round++)
        {
            foreach (var told in clip.Events)
            {
                var at = round + told.At;
                if (at <= to && (at > from || isNew && at == from))
                    animator.Call(told);
            }
            if (!clip.Loops)
                return;
        }
    }

    /// <summary>A state that somebody asked for; it begins in the next animation stage.</summary>
    public readonly record struct Request(int State, float Part, float Fade)
    {
        public bool IsSet { get; } = true;
    }
}
