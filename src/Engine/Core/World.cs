using System.Collections.Concurrent;

namespace GreyBastion.Engine;

/// <summary>
/// One running game: its objects, time and services. It owns all state, so any number of games can run in sequence, or in parallel on their
/// own threads.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic]
    private static World? current;

    private readonly List<SceneObject> roots = [];
    private readonly List<Entity> pendingDestroy = [];
    private readonly List<SceneObject> stoppedObjects = [];
    private readonly ConcurrentQueue<Action> posts = new();
    private Physics? physics;
    private WalkMap? walkMap;

    /// <summary>Creates a world and makes it this thread's current one.</summary>
    /// <param name="folder">Where it keeps the player's files; null keeps them in memory.</param>
    public World(string? folder = null)
    {
        current = this;
        Files = new UserFiles(folder);
        Preferences = new Preferences(Files);
        Created?.Invoke(this);
    }

    /// <summary>Raised for every new world, before anything is added to it.</summary>
    public static event Action<World>? Created;

    /// <summary>This thread's world.</summary>
    public static World Current => current ?? throw new InvalidOperationException("No game runs on this thread.");

    /// <summary>Whether a game runs on this thread. Background threads have none.</summary>
    public static bool IsRunning => current != null;

    /// <summary>The objects without a parent, in order.</summary>
    public IReadOnlyList<SceneObject> Roots => roots;

    /// <summary>Ticks since the start.</summary>
    public long Ticks { get; private set; }

    /// <summary>Whether a pause is on.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>The device's clock; tests replace it.</summary>
    public TimeProvider Time { get; set; } = new DeviceClock();

    /// <summary>Tweens and delayed calls.</summary>
    public Tweens Tweens { get; } = new();

    /// <summary>Coroutines.</summary>
    public Routines Routines { get; } = new();

    /// <summary>The active scene and scene loading.</summary>
    public Scenes Scenes { get; } = new();

    /// <summary>The player's files.</summary>
    public UserFiles Files { get; }

    /// <summary>Settings of this device.</summary>
    public Preferences Preferences { get; }

    /// <summary>Keys, pointer and gamepad.</summary>
    public Input Input { get; } = new();

    /// <summary>All pages, from the HUD up to the covers.</summary>
    public Interface Interface { get; } = new();

    /// <summary>Bodies, triggers and casts.</summary>
    public Physics Physics => physics ??= new Physics();

    /// <summary>The navigation grid.</summary>
    public WalkMap WalkMap => walkMap ??= new WalkMap();

    /// <summary>The audio mixer.</summary>
    public Mixer Mixer { get; } = new();

    /// <summary>All animators.</summary>
    public AnimatorSystem Animators { get; } = new();

    /// <summary>Renderers, cameras and lights.</summary>
    public Stage Stage { get; } = new();

    /// <summary>Whether quitting was requested.</summary>
    public bool IsQuitting { get; private set; }

    internal long UnpausedTicks { get; private set; }

    internal Dictionary<object, object> Locals { get; } = [];

    internal Callbacks Callbacks { get; } = new();

    /// <summary>Brings an object and all below it into the world; they are created before the call returns.</summary>
    public T Add<T>(T root)
        where T : SceneObject
    {
        roots.Add(root);
        root.EnterWorld(this);
        return root;
    }

    /// <summary>A component anywhere in the world, inactive objects included; for set-up and tests.</summary>
    public T? Find<T>()
        where T : class
    {
        foreach (var root in roots)
            if (root.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Queues work from any thread for this world's next tick.</summary>
    public void Post(Action work) => posts.Enqueue(work);

    /// <summary>One step of the game. The order is part of the rules.</summary>
    public void Tick()
    {
        current = this;
        Ticks++;
        if (!IsPaused)
            UnpausedTicks++;
        Input.Read();
        using (FrameParts.Time("pages"))
            Interface.Step();

        Callbacks.FixedStep();
        if (!IsPaused)
            using (FrameParts.Time("physics"))
                Physics.Step();
        Callbacks.Follow();

        Callbacks.Frame();
        Routines.Step();
        Tweens.Step();
        RunPosts();

        using (FrameParts.Time("animation"))
            Animators.Step();

        Callbacks.Late();
        Stage.FollowView();
        Animators.FollowObjects();
        using (FrameParts.Time("effects"))
            Stage.Step();
        Mixer.UpdateVoice();

        using (FrameParts.Time("change of scene"))
        {
            RemoveDestroyed();
            Scenes.ActivatePending();
        }
        Animators.Begin();
        Callbacks.View();
        Tweens.Begin();
        if (Stage.IsDrawn)
            Stage.RecordPoses();
        Interface.Fade();
    }

    /// <summary>
    /// Stops some objects with all below them: their callbacks, routines, tweens, animations and effects. Physics and
    /// <see cref="Clock.Unpaused"/> stop too. Objects that are added later run.
    /// </summary>
    public void Pause(IEnumerable<SceneObject> stopped)
    {
        Resume();
        IsPaused = true;
        foreach (var stop in stopped)
        {
            stop.IsStopped = true;
            stoppedObjects.Add(stop);
        }
    }

    /// <summary>Lets all that was stopped go on where it was.</summary>
    public void Resume()
    {
        IsPaused = false;
        foreach (var stopped in stoppedObjects)
            stopped.IsStopped = false;
        stoppedObjects.Clear();
    }

    /// <summary>Tells all components that the window gained or lost focus.</summary>
    public void SetFocus(bool hasFocus) => Broadcast(hasFocus ? static c => c.OnFocus(true) : static c => c.OnFocus(false));

    /// <summary>Asks the player before the window's close button ends the game; false when there is nothing to ask.</summary>
    public Func<bool>? AskToClose { get; set; }

    /// <summary>Ends the game as the window's close button does.</summary>
    public void Close()
    {
        current = this;
        if (AskToClose?.Invoke() != true)
            Quit();
    }

    /// <summary>Requests the end of the program. Every component gets a chance to save.</summary>
    public void Quit()
    {
        if (IsQuitting)
            return;
        current = this;
        IsQuitting = true;
        Broadcast(static c => c.OnQuit());
        Preferences.Flush();
    }

    /// <summary>Ends this game and everything in it.</summary>
    public void Dispose()
    {
        current = this;
        Quit();
        foreach (var root in roots.ToArray())
            root.Destroy();
        RemoveDestroyed();
        physics?.Dispose();
        current = null;
    }

    /// <summary>Makes this the current world of this thread.</summary>
    internal void MakeCurrent() => current = this;

    internal void AddRoot(SceneObject root) => roots.Add(root);

    internal void RemoveRoot(SceneObject root) => roots.Remove(root);

    internal void RemoveDestroyed(Entity entity) => pendingDestroy.Add(entity);

    private void RemoveDestroyed()
    {
        for (var i = 0; i < pendingDestroy.Count; i++)
            if (pendingDestroy[i] is SceneObject sceneObject)
                sceneObject.Leave();
            else if (pendingDestroy[i] is Behaviour { Owner.IsInWorld: true } component)
                component.Owner.End(component);
        pendingDestroy.Clear();
    }

    private void RunPosts()
    {
        for (var left = posts.Count; left > 0 && posts.TryDequeue(out var work); left--)
        {
            using var _ = FrameParts.Time(work);
            try
            {
                work();
            }
            catch (Exception error)
            {
                Debug.LogException("Posted work", error);
            }
        }
    }

    private void Broadcast(Action<Behaviour> callback)
    {
        foreach (var root in roots.ToArray())
        foreach (var component in root.AllBelow<Behaviour>())
            if (component.IsRunning)
                Callbacks.Guard(component, callback);
    }
}
