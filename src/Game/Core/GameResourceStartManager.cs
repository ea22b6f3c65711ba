namespace GreyBastion.Game;

/// <summary>Loads the objects that stay through all scenes, one a tick, so that the first page can show how far it is.</summary>
public static class GameResourceStartManager
{
    /// <summary>Their templates below "DontDestroy/", in order. Names without a template are passed over.</summary>
    private static readonly string[] listOfPrefab = ["MessageManager", "BattleManager", "InterfaceManager", "Player"];

    private static readonly WorldLocal<Holder> holder = new(() => new Holder());

    /// <summary>The object they lie below; others may put there what has to outlive a scene.</summary>
    public static SceneObject Kept =>
        holder.Value.Root.Alive() ?? (holder.Value.Root = World.Current.Add(new SceneObject("ShareDontDestroyUIManager") { SurvivesScenes = true }));

    /// <summary>Loads those that aren't there yet.</summary>
    /// <param name="progress">Hears how far it is, from 0 to 1.</param>
    public static IEnumerator<Wait> StartInitPrefab(Action<float>? progress = null)
    {
        for (var i = 0; i < listOfPrefab.Length; i++)
        {
            progress?.Invoke(i / (float)listOfPrefab.Length);
            if (holder.Value.Loaded.GetValueOrDefault(listOfPrefab[i]).Alive() == null
                && SceneObject.Create("DontDestroy/" + listOfPrefab[i], Kept) is { } loaded)
                holder.Value.Loaded[listOfPrefab[i]] = loaded;
            yield return Wait.Tick;
        }
        progress?.Invoke(1);
    }

    private sealed class Holder
    {
        public SceneObject? Root { get; set; }

        public Dictionary<string, SceneObject> Loaded { get; } = [];
    }
}
