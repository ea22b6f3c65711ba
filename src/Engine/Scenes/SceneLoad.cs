namespace GreyBastion.Engine;

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad(string name)
{
    private Task? preparation;

    /// <summary>The scene's name.</summary>
    public string Name => name;

    /// <summary>Whether it may take over as soon as it is ready.</summary>
    public bool IsAllowed { get; set; }

    /// <summary>From 0 to 0.9 while its meshes are made, 1 once it has taken over.</summary>
    public float Progress => IsDone ? 1 : IsReady ? 0.9f : 0.45f;

    /// <summary>Whether it took over.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Whether it never will.</summary>
    public bool HasFailed { get; private set; }

    internal bool IsReady => preparation is { IsCompleted: true };

    internal void Prepare() => preparation = World.Current.Stage.IsDrawn && Resources.Exists<ScenePreparation>("Scenes/" + name) && Resources.Load<ScenePreparation>("Scenes/" + name) is { } prepare
        ? Task.Run(() => prepare())
        : Task.CompletedTask;

    internal void Finish() => IsDone = true;

    internal void Fail() => HasFailed = true;
}

/// <summary>Work that is done ahead of a scene, on another thread: meshes and other things that are only made to be seen. Without a window it is left out.</summary>
public delegate void ScenePreparation();
