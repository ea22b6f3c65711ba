namespace GreyBastion.Fight;

/// <summary>Loads the objects that persist across scenes, one per tick, so that the loading page can show progress.</summary>
public static class GameResourceStartManager
{
    /// <summary>The toasts, the back key and the loading screens, which the title screen needs already.</summary>
    public const string Messages = "MessageManager";

    /// <summary>Their templates under "DontDestroy/", in load order. Names without a template are skipped.</summary>
    private static readonly string[] listOfPrefab = [Messages, "BattleManager", "InterfaceManager", "Player"];

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>The parent of all persistent objects; anything that must outlive a scene may be added to it.</summary>
    public static SceneObject PersistentRoot =>
        state.Value.Root.Alive()
        ?? (state.Value.Root = World.Current.Add(new SceneObject("ShareDontDestroyUIManager") { SurvivesScenes = true }));

    /// <summary>Loads the persistent objects that are still missing.</summary>
    /// <param name="progress">Receives the progress, from 0 to 1.</param>
    public static IEnumerator<Wait> StartInitPrefab(Action<float>? progress = null)
    {
        for (var i = 0; i < listOfPrefab.Length; i++)
        {
            progress?.Invoke(i / (float)listOfPrefab.Length);
            LoadPrefab(listOfPrefab[i]);
            yield return Wait.Tick;
        }
        progress?.Invoke(1);
    }

    /// <summary>Loads one persistent object, unless it is there already.</summary>
    public static void LoadPrefab(string name)
    {
        if (
            state.Value.Loaded.GetValueOrDefault(name).Alive() == null
            && SceneObject.Create("DontDestroy/" + name, PersistentRoot) is { } loaded
        )
            state.Value.Loaded[name] = loaded;
    }

    /// <summary>The toasts together with the back key, the loading overlays and the gamepad's pointer.</summary>
    [Template("DontDestroy/" + Messages)]
    private static SceneObject MakeMessages()
    {
        var escalator = new EscalatorController();
        return new("Messages")
        {
            Components = [new BackBtnScript()],
            Children = [UIMessageManager.Make(), UILoadingManager.Make(escalator, escalator.StartEscalator), new ControllerMouse()],
        };
    }

    private sealed class State
    {
        public SceneObject? Root { get; set; }

        public Dictionary<string, SceneObject> Loaded { get; } = [];
    }
}
