/*
 * Keeps one list of components per phase of the tick and runs each list on request. Enable looks
 * up by reflection which phase methods a type overrides and adds the component to those lists
 * only; Disable takes it out again. New components also wait in starting until Frame gives them
 * OnStart, and before that no phase calls them. Every callback goes through Guard, which logs an
 * exception and lets the rest go on.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>Tracks which components use which phase of the tick, and runs them so that an exception in one stops no other.</summary>
internal sealed class Callbacks
{
    private static readonly ConcurrentDictionary<Type, Phase> phases = new();

    private readonly CallbackList frame = new(static c => c.OnFrame());
    private readonly CallbackList fixedStep = new(static c => c.OnFixedStep());
    private readonly CallbackList follow = new(static c => c.OnFollow());
    private readonly CallbackList late = new(static c => c.OnLate());
    private readonly CallbackList view = new(static c => c.OnView());
    private readonly List<Behaviour> starting = [];

    /// <summary>
    /// Each value is a bit of its own, so they can be combined. A new phase also needs a list, a
    /// line in PhasesOf, and one each in Register and Unregister.
    /// </summary>
    [Flags]
    private enum Phase
    {
        None = 0,
        Frame = 1,
        FixedStep = 2,
        Follow = 4,
        Late = 8,
        View = 16,
    }

    /// <summary>Runs one callback; an error is logged with the object's path.</summary>
    public static void Guard(Behaviour component, Action<Behaviour> callback)
    {
        using var _ = FrameParts.Time(component);
        try
        {
            callback(component);
        }
        catch (Exception error)
        {
            Debug.LogException($"{component.Owner.Path} ({component.GetType().Name})", error);
        }
    }

    /// <summary>
    /// The object must already be in a world. Calls must alternate with Disable, as a second Enable
    /// in a row would list the component twice and run its callbacks twice.
    /// </summary>
    public static void Enable(Behaviour component)
    {
        component.IsRunning = true;
        component.Owner.World!.Callbacks.Register(component);
        Guard(component, static c => c.OnEnable());
    }

    public static void Disable(Behaviour component)
    {
        component.IsRunning = false;
        // Leaves the lists and ends its routines before OnDisable, so that OnDisable runs last.
        World.Current.Callbacks.Unregister(component);
        World.Current.Routines.StopAll(component);
        Guard(component, static c => c.OnDisable());
    }

    public void FixedStep() => fixedStep.Run();

    public void Follow() => follow.Run();

    public void Late() => late.Run();

    public void View() => view.Run();

    public void Frame()
    {
        // Count is read anew each time, so a component enabled by another's OnStart still starts
        // in this tick. One that was disabled meanwhile is passed over, and registers again when
        // it is next enabled.
        for (var i = 0; i < starting.Count; i++)
            if (starting[i] is { IsRunning: true, HasStarted: false, IsDestroyed: false } component)
            {
                // Set before the call, so that OnStart isn't repeated if it throws, or if the
                // component is in the list twice after being switched off and on.
                component.HasStarted = true;
                Guard(component, static c => c.OnStart());
            }
        starting.Clear();
        frame.Run();
    }

    /// <summary>
    /// Reflection runs once per type, and the result is kept.
    /// </summary>
    private static Phase PhasesOf(Type type) =>
        phases.GetOrAdd(
            type,
            static type =>
            {
                // A method still declared by Behaviour itself was not overridden. An override in a
                // class between the two counts for the derived types too.
                Phase If(string name, Phase part) =>
                    type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType
                    == typeof(Behaviour)
                        ? Phase.None
                        : part;
                return If(nameof(Behaviour.OnFrame), Phase.Frame)
                    | If(nameof(Behaviour.OnFixedStep), Phase.FixedStep)
                    | If(nameof(Behaviour.OnFollow), Phase.Follow)
                    | If(nameof(Behaviour.OnLate), Phase.Late)
                    | If(nameof(Behaviour.OnView), Phase.View);
            }
        );

    private void Register(Behaviour component)
    {
        // A component that has started before doesn't start again when it is re-enabled.
        if (!component.HasStarted)
            starting.Add(component);
        var part = PhasesOf(component.GetType());
        if ((part & Phase.Frame) != 0)
            frame.Add(component);
        if ((part & Phase.FixedStep) != 0)
            fixedStep.Add(component);
        if ((part & Phase.Follow) != 0)
            follow.Add(component);
        if ((part & Phase.Late) != 0)
            late.Add(component);
        if ((part & Phase.View) != 0)
            view.Add(component);
    }

    private void Unregister(Behaviour component)
    {
        var part = PhasesOf(component.GetType());
        if ((part & Phase.Frame) != 0)
            frame.Remove(component);
        if ((part & Phase.FixedStep) != 0)
            fixedStep.Remove(component);
        if ((part & Phase.Follow) != 0)
            follow.Remove(component);
        if ((part & Phase.Late) != 0)
            late.Remove(component);
        if ((part & Phase.View) != 0)
            view.Remove(component);
    }

    /// <summary>Components in the order in which they were enabled; one added during a run waits for the next run.</summary>
    private sealed class CallbackList(Action<Behaviour> callback)
    {
        private readonly List<Behaviour?> members = [];
        private bool hasGaps;

        public void Add(Behaviour component) => members.Add(component);

        public void Remove(Behaviour component)
        {
            var index = members.IndexOf(component);
            if (index < 0)
                return;
            // Leaves a gap instead of shifting the others, because a callback may remove
            // components while Run walks the list, and a shift would make it skip one.
            members[index] = null;
            hasGaps = true;
        }

        public void Run()
        {
            // Gaps are closed only here, before the walk begins and indices matter.
            if (hasGaps)
                members.RemoveAll(static m => m == null);
            hasGaps = false;
            // Fixed before the loop, so a component added by a callback lies beyond the end until
            // the next run.
            var count = members.Count;
            for (var i = 0; i < count; i++)
                if (
                    members[i] is { IsDestroyed: false, HasStarted: true } component
                    && (component.IgnoresPause || !component.Owner.IsPaused)
                )
                    Guard(component, callback);
        }
    }
}
