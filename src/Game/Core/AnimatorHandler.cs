namespace GreyBastion.Game;

/// <summary>The component through which game code drives a unit's animator: states and parameters by name.</summary>
public sealed class AnimatorHandler : Behaviour
{
    private Animator? _ani;

    /// <summary>The animator's parameter names and indices, read when this component starts. Other names are ignored.</summary>
    public Dictionary<string, int> AnimatorID { get; } = [];

    /// <summary>The animator of the same object.</summary>
    public Animator animator =>
        _ani.Alive() ?? (_ani = Get<Animator>()) ?? throw new InvalidOperationException($"{Owner.Path} has no animator");

    /// <inheritdoc cref="animator"/>
    public Animator getAnimator() => animator;

    /// <summary>Enables the animator, or freezes its pose.</summary>
    public void Enable(bool in_bool) => animator.IsEnabled = in_bool;

    /// <summary>Freezes the pose.</summary>
    public void Stop() => Enable(false);

    /// <summary>Sets the playback speed.</summary>
    public void SetSpeed(float in_speed) => animator.Speed = in_speed;

    /// <summary>The playback speed.</summary>
    public float Speed() => animator.Speed;

    /// <summary>Plays a state on the base layer.</summary>
    /// <param name="in_speed">The normalised start time, from 0 to 1.</param>
    public void Play(string in_name, float in_speed = 0) => Play(in_name, 0, in_speed);

    /// <summary>Plays a state of a layer; nothing happens when there is no such layer.</summary>
    public void Play(string in_name, int in_layer, float in_speed)
    {
        if (in_layer >= animator.LayerCount)
            return;
        Enable(true);
        animator.Play(in_name, in_layer, in_speed);
    }

    /// <summary>Cross-fades to a state, over a fraction of the current state's length.</summary>
    public void CrossFade(string in_name, float in_transitionSpeed = 1) => Fade(in_name, 0, in_transitionSpeed, 1);

    /// <summary>Cross-fades to a state on a layer and sets the playback speed.</summary>
    public void CrossFade(string in_name, int in_layer, float in_speed) => Fade(in_name, in_layer, 0.2f, in_speed);

    /// <summary>Whether there is a clip of that name.</summary>
    public bool HasAnimationClip(string in_name) => animator.Machine.Clip(in_name) != null;

    /// <summary>The length of a clip in seconds; 0 when there is none.</summary>
    public float Length(string in_name) => animator.ClipLength(in_name);

    /// <summary>Whether the base layer plays a state; always false while the animator is disabled.</summary>
    public bool IsPlaying(string in_name) => animator.IsPlaying(in_name);

    /// <summary>Seconds into the current clip.</summary>
    public float AnimationTime() => animator.CurrentClip is { } clip ? animator.StateTime * clip.Length : 0;

    /// <summary>The name of the current clip; empty when none plays.</summary>
    public string AnimationName() => animator.CurrentClip?.Name ?? "";

    /// <summary>Reads a parameter.</summary>
    public bool GetBoolAnimationParameter(string paramName) => GetFloatAnimationParameter(paramName) != 0;

    /// <inheritdoc cref="GetBoolAnimationParameter"/>
    public float GetFloatAnimationParameter(string paramName) => HasFloatAnimationParameter(paramName) ? animator.GetFloat(paramName) : 0;

    /// <inheritdoc cref="GetBoolAnimationParameter"/>
    public int GetIntAnimationParameter(string paramName) => (int)GetFloatAnimationParameter(paramName);

    /// <summary>Whether a parameter of any type has this name.</summary>
    public bool HasFloatAnimationParameter(string paramName) => AnimatorID.ContainsKey(paramName);

    /// <summary>Sets a bool parameter, even while the animator is disabled.</summary>
    public void SetAnimatorParameter(string paramName, bool value)
    {
        if (HasFloatAnimationParameter(paramName))
            animator.Set(paramName, value);
    }

    /// <summary>Sets a float parameter, unless the animator is disabled.</summary>
    public void SetAnimatorParameter(string paramName, float value)
    {
        if (HasFloatAnimationParameter(paramName) && animator.IsEnabled)
            animator.Set(paramName, value);
    }

    /// <summary>Resets a trigger; it never fires one.</summary>
    public void SetAnimatorParameter(string paramName) => SetAnimatorParameter(paramName, 0f);

    /// <summary>Reads the animator's parameter names.</summary>
    public void SetAnimatorID()
    {
        var names = animator.Machine.ParameterNames;
        for (var i = 0; i < names.Count; i++)
            AnimatorID[names[i]] = i;
    }

    /// <inheritdoc/>
    protected override void OnStart() => SetAnimatorID();

    private void Fade(string state, int layer, float fraction, float speed)
    {
        SetSpeed(speed);
        Enable(true);
        animator.CrossFade(state, fraction, layer);
    }
}
