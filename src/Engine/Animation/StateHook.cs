namespace GreyBastion.Engine;

/// <summary>
/// Code that runs while a state plays. Each animator has its own instance per state, so fields hold per-unit data.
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

    internal abstract void Take(Hook hook);
}

/// <summary>The code of one kind of <see cref="Hook"/>.</summary>
public abstract class StateHook<T> : StateHook
    where T : Hook
{
    /// <summary>The values that the state machine gives it.</summary>
    protected T Values { get; private set; } = null!;

    internal sealed override void Take(Hook hook) => Values = (T)hook;
}
