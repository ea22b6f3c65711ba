using System.Collections.Concurrent;
using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>Knows which components take part in which step of the tick, and runs them so that one's error stops no other.</summary>
internal sealed class Callbacks
{
    private static readonly ConcurrentDictionary<Type, Part> parts = new();

    private readonly Roster frame = new(static c => c.OnFrame());
    private readonly Roster fixedStep = new(static c => c.OnFixedStep());
    private readonly Roster follow = new(static c => c.OnFollow());
    private readonly Roster late = new(static c => c.OnLate());
    private readonly List<Behaviour> starting = [];

    [Flags]
    private enum Part
    {
        None = 0,
        Frame = 1,
        FixedStep = 2,
        Follow = 4,
        Late = 8,
    }

    /// <summary>Runs one callback; an error is logged with the object's path.</summary>
    public static void Guard(Behaviour component, Action<Behaviour> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception error)
        {
            Debug.LogError($"{component.Owner.Path} ({component.GetType().Name}): {error}");
        }
    }

    public static void Enable(Behaviour component)
    {
        component.IsRunning = true;
        component.Owner.World!.Callbacks.Enlist(component);
        Guard(component, static c => c.OnEnable());
    }

    public static void Disable(Behaviour component)
    {
        component.IsRunning = false;
        World.Current.Callbacks.Strike(component);
        World.Current.Routines.StopAll(component);
        Guard(component, static c => c.OnDisable());
    }

    public void FixedStep() => fixedStep.Run();

    public void Follow() => follow.Run();

    public void Late() => late.Run();

    public void Frame()
    {
        for (var i = 0; i < starting.Count; i++)
            if (starting[i] is { IsRunning: true, HasStarted: false, IsDestroyed: false } component)
            {
                component.HasStarted = true;
                Guard(component, static c => c.OnStart());
            }
        starting.Clear();
        frame.Run();
    }

    private static Part PartsOf(Type type) => parts.GetOrAdd(type, static type =>
    {
        Part If(string name, Part part) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType == typeof(Behaviour) ? Part.None : part;
        return If(nameof(Behaviour.OnFrame), Part.Frame) | If(nameof(Behaviour.OnFixedStep), Part.FixedStep)
            | If(nameof(Behaviour.OnFollow), Part.Follow) | If(nameof(Behaviour.OnLate), Part.Late);
    });

    private void Enlist(Behaviour component)
    {
        if (!component.HasStarted)
            starting.Add(component);
        var part = PartsOf(component.GetType());
        if ((part & Part.Frame) != 0)
            frame.Add(component);
        if ((part & Part.FixedStep) != 0)
            fixedStep.Add(component);
        if ((part & Part.Follow) != 0)
            follow.Add(component);
        if ((part & Part.Late) != 0)
            late.Add(component);
    }

    private void Strike(Behaviour component)
    {
        var part = PartsOf(component.GetType());
        if ((part & Part.Frame) != 0)
            frame.Remove(component);
        if ((part & Part.FixedStep) != 0)
            fixedStep.Remove(component);
        if ((part & Part.Follow) != 0)
            follow.Remove(component);
        if ((part & Part.Late) != 0)
            late.Remove(component);
    }

    /// <summary>Components in the order in which they began to take part; who joins during a run waits for the next.</summary>
    private sealed class Roster(Action<Behaviour> callback)
    {
        private readonly List<Behaviour?> members = [];
        private bool hasGaps;

        public void Add(Behaviour component) => members.Add(component);

        public void Remove(Behaviour component)
        {
            var place = members.IndexOf(component);
            if (place < 0)
                return;
            members[place] = null;
            hasGaps = true;
        }

        public void Run()
        {
            if (hasGaps)
                members.RemoveAll(static m => m == null);
            hasGaps = false;
            var count = members.Count;
            for (var i = 0; i < count; i++)
                if (members[i] is { IsDestroyed: false, HasStarted: true } component)
                    Guard(component, callback);
        }
    }
}
