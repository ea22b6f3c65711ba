namespace GreyBastion.Engine;

/// <summary>A component of a scene object. Callbacks that are not overridden cost nothing.</summary>
public abstract class Behaviour : Entity
{
    private bool isEnabled = true;

    /// <summary>The object it is attached to. Set before any callback runs.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    /// <summary>Enables the component, independently of its object.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value)
                return;
            isEnabled = value;
            Owner?.RefreshComponent(this);
        }
    }

    /// <summary>Whether it gets callbacks: not destroyed, enabled, and on an active object in the world.</summary>
    public bool IsRunning { get; internal set; }

    /// <summary>Whether its callbacks run although its object is paused.</summary>
    public bool IgnoresPause { get; init; }

    internal bool WasCreated { get; set; }

    internal bool HasStarted { get; set; }

    /// <summary>A component of the same object, by type or base type.</summary>
    public T? Get<T>()
        where T : class => Owner.Get<T>();

    /// <summary>Runs a routine that ends with this component, or when its object becomes inactive.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => World.Current.Routines.Start(this, steps);

    /// <summary>Ends all routines that this component started.</summary>
    public void StopRoutines() => World.Current.Routines.StopAll(this);

    /// <summary>Destroys only this component; the object stays.</summary>
    public void Destroy() => Owner.Remove(this);

    /// <summary>Runs once, inside the call that brings the object into the world, or when it first becomes active.</summary>
    protected internal virtual void OnCreate() { }

    /// <summary>Runs each time it becomes enabled and active.</summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Runs once, before its first frame.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Runs before each physics step.</summary>
    protected internal virtual void OnFixedStep() { }

    /// <summary>Runs after each physics step and its contacts: the place for cameras.</summary>
    protected internal virtual void OnFollow() { }

    /// <summary>Runs every tick.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>Runs every tick, after animation.</summary>
    protected internal virtual void OnLate() { }

    /// <summary>
    /// Runs last in every tick, when it is settled which camera is on and where it stands: the place for what depends on the view.
    /// </summary>
    protected internal virtual void OnView() { }

    /// <summary>Another collider entered a trigger of this object, or this object entered another's trigger.</summary>
    protected internal virtual void OnTriggerEnter(Collider own, Collider other) { }

    /// <summary>Another collider left. Not told when either was switched off, deactivated or destroyed.</summary>
    protected internal virtual void OnTriggerExit(Collider own, Collider other) { }

    /// <summary>A solid body touched this one.</summary>
    protected internal virtual void OnContactEnter(Contact contact) { }

    /// <summary>Runs each time it becomes disabled or inactive, and before it is destroyed.</summary>
    protected internal virtual void OnDisable() { }

    /// <summary>The window gained or lost focus.</summary>
    protected internal virtual void OnFocus(bool hasFocus) { }

    /// <summary>The game is about to end; nothing was torn down yet.</summary>
    protected internal virtual void OnQuit() { }

    /// <summary>Runs once when it is destroyed, if it was ever created.</summary>
    protected internal virtual void OnDestroy() { }
}
