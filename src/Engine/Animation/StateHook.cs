namespace GreyBastion.Engine;

/// <summary>
/// Code that runs while a state plays. Each animator has its own instance per state, so fields hold per-unit data. A state machine names it
/// by its class and can set its public fields and properties.
/// </summary>
public abstract class StateHook
{
    /// <summary>The state that it runs with.</summary>
    public AnimationState State { get; internal set; } = null!;

    /// <summary>The state begins.</summary>
    public virtual void Enter(Animator animator) { }

    /// <summary>The state goes on; runs every tick after the one in which it began.</summary>
    public virtual void Tick(Animator animator) { }

    /// <summary>The state is over; the next one has not begun.</summary>
    public virtual void Leave(Animator animator) { }
}
