namespace GreyBastion.Game;

/// <summary>The component through which game code drives a unit's animator: states and parameters by name.</summary>
public sealed class AnimatorHandler : Behaviour
{
    private Animator? _ani;

    /// <summary>The parameters that the animator had when this component started, each with its place. Other names are ignored.</summary>
    public Dictionary<string, int> AnimatorID { get; } = [];

    /// <summary>The animator of the same object.</summary>
    public Animator animator => _ani.Alive() ?? (_ani = Get<Animator>()) ?? throw new InvalidOperationException($"{Owner.Path} has no animator");

    /// <inheritdoc cref="animator"/>
    public Animator getAnimator() => animator;

    /// <summary>Lets it play, or holds its pose.</summary>
    public void Enable(bool in_bool) => animator.IsEnabled = in_bool;

    /// <summary>Holds the pose.</summary>
    public void Stop() => Enable(false);

    /// <summary>Sets how fast everything plays.</summary>
    public void SetSpeed(float in_speed) => animator.Speed = in_speed;

    /// <summary>How fast everything plays.</summary>
    public float Speed() => animator.Speed;

    /// <summary>Plays a state of the whole body.</summary>
    /// <param name="in_speed">Where in the state it begins: 0 is its start, 1 its end.</param>
    public void Play(string in_name, float in_speed = 0) => Play(in_name, 0, in_speed);

    /// <summary>Plays a state of a layer; nothing happens when there is no such layer.</summary>
    public void Play(string in_name, int in_layer, float in_speed)
    {
        if (in_layer >= animator.LayerCount)
            return;
        Enable(true);
        animator.Play(in_name, in_layer, in_speed);
    }

    /// <summary>Melts into a state, over a part of the present state's length.</summary>
    public void CrossFade(string in_name, float in_transitionSpeed = 1) => Fade(in_name, 0, in_transitionSpeed, 1);

    /// <summary>Melts into a state of a layer and sets how fast everything plays.</summary>
    public void CrossFade(string in_name, int in_layer, float in_speed) => Fade(in_name, in_layer, 0.2f, in_speed);

    /// <summary>Whether there is a clip of that name.</summary>
    public bool HasAnimationClip(string in_name) => animator.Machine.Clip(in_name) != null;

    /// <summary>The length of a clip in seconds; 0 when there is none.</summary>
    public float Length(string in_name) => animator.ClipLength(in_name);

    /// <summary>Whether the whole body plays a state; nothing plays while the animator is off.</summary>
    public bool IsPlaying(string in_name) => animator.IsPlaying(in_name);

    /// <summary>Seconds into the present clip.</summary>
    public float AnimationTime() => animator.CurrentClip is { } clip ? animator.StateTime * clip.Length : 0;

    /// <summary>The name of the present clip; empty when none plays.</summary>
    public string AnimationName() => animator.CurrentClip?.Name ?? "";

    /// <summary>Reads a parameter.</summary>
    public bool GetBoolAnimationParameter(string paramName) => GetFloatAnimationParameter(paramName) != 0;

    /// <inheritdoc cref="GetBoolAnimationParameter"/>
    public float GetFloatAnimationParameter(string paramName) => HasFloatAnimationParameter(paramName) ? animator.GetFloat(paramName) : 0;

    /// <inheritdoc cref="GetBoolAnimationParameter"/>
    public int GetIntAnimationParameter(string paramName) => (int)GetFloatAnimationParameter(paramName);

    /// <summary>Whether a parameter is known, of whatever kind.</summary>
    public bool HasFloatAnimationParameter(string paramName) => AnimatorID.ContainsKey(paramName);

    /// <summary>Writes a switch, also while the animator is off.</summary>
    public void SetAnimatorParameter(string paramName, bool value)
    {
        if (HasFloatAnimationParameter(paramName))
            animator.Set(paramName, value);
    }

    /// <summary>Writes a number, unless the animator is off.</summary>
    public void SetAnimatorParameter(string paramName, float value)
    {
        if (HasFloatAnimationParameter(paramName) && animator.IsEnabled)
            animator.Set(paramName, value);
    }

    /// <summary>Takes a trigger back; it never fires one.</summary>
    public void SetAnimatorParameter(string paramName) => SetAnimatorParameter(paramName, 0f);

    /// <summary>Learns the animator's parameters.</summary>
    public void SetAnimatorID()
    {
        var names = animator.Machine.ParameterNames;
        for (var i = 0; i < names.Count; i++)
            AnimatorID[names[i]] = i;
    }

    /// <inheritdoc/>
    protected override void OnStart() => SetAnimatorID();

    private void Fade(string state, int layer, float part, float speed)
    {
        SetSpeed(speed);
        Enable(true);
        animator.CrossFade(state, part, layer);
    }
}
