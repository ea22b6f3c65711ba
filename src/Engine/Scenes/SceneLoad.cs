namespace GreyBastion.Engine;

/// <summary>A scene that is being loaded.</summary>
public sealed class SceneLoad(string name)
{
    private Task? preparation;

    /// <summary>The scene's name.</summary>
    public string Name => name;

    /// <summary>Whether it may be activated as soon as it is ready.</summary>
    public bool IsAllowed { get; set; }

    /// <summary>From 0 to 0.9 while its meshes are built, 1 once it is active.</summary>
    public float Progress =>
        IsDone ? 1
        : IsReady ? 0.9f
        : 0.45f;

    /// <summary>Whether it was activated.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Whether loading failed.</summary>
    public bool HasFailed { get; private set; }

    internal bool IsReady => preparation is { IsCompleted: true };

    internal void Prepare() =>
        preparation =
            World.Current.Stage.IsDrawn
            && Resources.Exists<ScenePreparation>("Scenes/" + name)
            && Resources.Load<ScenePreparation>("Scenes/" + name) is { } prepare
                ? Task.Run(() => Run(prepare))
                : Task.CompletedTask;

    internal void Finish() => IsDone = true;

    internal void Fail() => HasFailed = true;

    private void Run(ScenePreparation prepare)
    {
        try
        {
            prepare();
        }
        catch (Exception error)
        {
            Debug.LogException($"Preparing scene {name}", error);
        }
    }
}

/// <summary>Background work before a scene starts, such as building meshes. Skipped when headless.</summary>
public delegate void ScenePreparation();
