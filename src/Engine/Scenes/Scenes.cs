namespace GreyBastion.Engine;

/// <summary>Tracks the active scene and loads others. A scene is a template under "Scenes/".</summary>
public sealed class Scenes
{
    private SceneLoad? pending;

    /// <summary>The active scene's name; empty before the first.</summary>
    public string Active { get; private set; } = "";

    /// <summary>Raised when a scene was activated, after all its objects were created.</summary>
    public event Action<string>? Changed;

    /// <summary>Whether there is a scene of this name.</summary>
    public static bool Exists(string name) => Resources.Exists<Template>("Scenes/" + name);

    /// <summary>
    /// Loads a scene in the background; it is activated at the end of a tick, when it is ready and allowed. An unknown name is logged and
    /// leaves the old scene running.
    /// </summary>
    public SceneLoad Load(string name, bool isAllowed = true)
    {
        var load = new SceneLoad(name) { IsAllowed = isAllowed };
        if (!Exists(name))
        {
            Debug.LogError($"There is no scene {name}");
            load.Fail();
            return load;
        }
        load.Prepare();
        pending = load;
        return load;
    }

    internal void ActivatePending()
    {
        if (pending is not { IsReady: true, IsAllowed: true } load)
            return;
        pending = null;
        var world = World.Current;
        foreach (var root in world.Roots.ToArray())
            if (!root.SurvivesScenes)
            {
                root.Destroy();
                root.Leave();
            }
        Active = load.Name;
        try
        {
            SceneObject.Create("Scenes/" + load.Name);
        }
        catch (Exception error)
        {
            Debug.LogException($"Creating scene {load.Name}", error);
            load.Fail();
            return;
        }
        load.Finish();
        if (world.Stage.IsDrawn)
            Kept.BeginScene();
        Changed?.Invoke(Active);
    }
}
