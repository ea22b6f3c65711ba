using System.Collections.Concurrent;

namespace GreyBastion.Engine;

/// <summary>
/// One running game: its objects, its time and its services. All state hangs on it and goes with it, so that any number
/// of games can run one after another, or side by side on threads of their own.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic] private static World? current;

    private readonly List<SceneObject> roots = [];
    private readonly List<Entity> dying = [];
    private readonly ConcurrentQueue<Action> posts = new();
    private Physics? physics;
    private WalkMap? walkMap;

    /// <summary>A new game. It becomes the current one of this thread.</summary>
    /// <param name="folder">Where it keeps the player's files; null keeps them in memory.</param>
    public World(string? folder = null)
    {
        current = this;
        Files = new UserFiles(folder);
        Preferences = new Preferences(Files);
    }

    /// <summary>The game that runs on this thread; a bare one is made for code that needs none, such as a look into a table.</summary>
    public static World Current => current ?? new World();

    /// <summary>Whether a game runs on this thread. Background threads have none.</summary>
    public static bool IsRunning => current != null;

    /// <summary>The objects without a parent, in order.</summary>
    public IReadOnlyList<SceneObject> Roots => roots;

    /// <summary>Ticks since the start.</summary>
    public long Ticks { get; private set; }

    /// <summary>Tweens and delayed calls.</summary>
    public Tweens Tweens { get; } = new();

    /// <summary>Work that spreads over ticks.</summary>
    public Routines Routines { get; } = new();

    /// <summary>The room that the player is in, and the way to another.</summary>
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

    /// <summary>Where fighters can walk.</summary>
    public WalkMap WalkMap => walkMap ??= new WalkMap();

    /// <summary>Everything that can be heard.</summary>
    public Mixer Mixer { get; } = new();

    /// <summary>All animators.</summary>
    public Animators Animators { get; } = new();

    /// <summary>What can be seen.</summary>
    public Stage Stage { get; } = new();

    /// <summary>Whether somebody asked for the end of the program.</summary>
    public bool IsQuitting { get; private set; }

    internal Dictionary<object, object> Locals { get; } = [];

    internal Callbacks Callbacks { get; } = new();

    /// <summary>Brings an object and all below it into the world; they are created before the call returns.</summary>
    public T Add<T>(T root) where T : SceneObject
    {
        roots.Add(root);
        root.EnterWorld(this);
        return root;
    }

    /// <summary>A component anywhere in the world, inactive objects included; for set-up and tests.</summary>
    public T? Find<T>() where T : class
    {
        foreach (var root in roots)
            if (root.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Hands work from any thread to the next tick of this game.</summary>
    public void Post(Action work) => posts.Enqueue(work);

    /// <summary>One step of the game. The order is part of the rules.</summary>
    public void Tick()
    {
        current = this;
        Ticks++;
        Input.Read();
        Interface.Step();

        Callbacks.FixedStep();
        Physics.Step();
        Callbacks.Follow();

        Callbacks.Frame();
        Routines.Step();
        Tweens.Step();
        RunPosts();

        Animators.Step();

        Callbacks.Late();
        Stage.Step();
        Mixer.Follow();

        Bury();
        Scenes.TakeOver();
    }

    /// <summary>Tells all components whether the player looks at the game.</summary>
    public void SetFocus(bool hasFocus) => TellAll(hasFocus ? static c => c.OnFocus(true) : static c => c.OnFocus(false));

    /// <summary>Asks for the end of the program. Every component may still save what it holds.</summary>
    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        TellAll(static c => c.OnQuit());
        Preferences.Flush();
    }

    /// <summary>Ends this game and everything in it.</summary>
    public void Dispose()
    {
        current = this;
        Quit();
        foreach (var root in roots.ToArray())
            root.Destroy();
        Bury();
        physics?.Dispose();
        current = null;
    }

    /// <summary>Makes it the game that static names on this thread lead to.</summary>
    internal void MakeCurrent() => current = this;

    internal void AddRoot(SceneObject root) => roots.Add(root);

    internal void RemoveRoot(SceneObject root) => roots.Remove(root);

    internal void Bury(Entity dead) => dying.Add(dead);

    private void Bury()
    {
        for (var i = 0; i < dying.Count; i++)
            if (dying[i] is SceneObject sceneObject)
                sceneObject.Leave();
            else if (dying[i] is Behaviour { Owner.IsInWorld: true } component)
                component.Owner.End(component);
        dying.Clear();
    }

    private void RunPosts()
    {
        for (var left = posts.Count; left > 0 && posts.TryDequeue(out var work); left--)
            try
            {
                work();
            }
            catch (Exception error)
            {
                Debug.LogError(error);
            }
    }

    private void TellAll(Action<Behaviour> callback)
    {
        foreach (var root in roots.ToArray())
            foreach (var component in root.AllBelow<Behaviour>())
                if (component.IsRunning)
                    Callbacks.Guard(component, callback);
    }
}
