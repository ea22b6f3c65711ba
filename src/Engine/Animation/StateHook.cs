namespace GreyBastion.Engine;

/// <summary>
/// Runs along with a state. Each animator has its own one for each state that names it, so fields keep what belongs to that unit.
/// A state machine names it by its class; its public fields and properties can be set there.
/// </summary>
public abstract class StateHook
{
    /// <summary>The state that it runs with.</summary>
    public AnimationState State { get; internal set; } = null!;

    /// <summary>The layer of that state.</summary>
    public int Layer { get; internal set; }

    /// <summary>The state begins.</summary>
    public virtual void Enter(Animator animator) { }

    /// <summary>The state goes on; runs every tick after the one in which it began.</summary>
    public virtual void Tick(Animator animator) { }

    /// <summary>The state is over; the next one has not begun.</summary>
    public virtual void Leave(Animator animator) { }
}
