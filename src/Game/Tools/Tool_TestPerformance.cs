/*
 * Switches groups of scene objects off and on so that their cost can be compared, and reports a
 * few samples of game data. Each Click method names its group and hands Toggle a lazy search of
 * the scene; one call hides what is active, the next shows it again. The objects in between are
 * kept in the instance, so both calls must go to the same one.
 */
namespace GreyBastion.Game;

/// <summary>Hides heavy parts of a scene and shows them again, to see what they cost.</summary>
internal sealed class Tool_TestPerformance
{
    private readonly Dictionary<string, SceneObject[]> hidden = [];

    private static IEnumerable<T> All<T>()
        where T : Behaviour => World.Current.Roots.SelectMany(static root => root.AllBelow<T>());

    /// <summary>Reports the item levels of the first missions and the first enemy of each floor.</summary>
    public static void LookUp(Action<string> report)
    {
        var levels = Sandbox.Missions.Take(8).Select(static mission => MissionItemGenerator.GenerateLevel(mission, out _, noRandom: false));
        report($"Item levels: {string.Join(", ", levels)}");
        // Floors count from 1, and each needs a group with at least one enemy for the [0].
        var enemies = Enumerable
            .Range(1, 15)
            .Select(static floor => StaticFloorEnemyGroupData.floorEnemyGroupMap[floor].enemyIds[0])
            .Select(static id => StaticEnemyData.enemyMap.ContainsKey(id) ? $"{id}" : $"{id} (no record)");
        report($"First enemies: {string.Join(", ", enemies)}");
    }

    public void ClickNPC() => Toggle(nameof(ClickNPC), All<BodyNode>().Where(static body => body.Owner.Layer == Layers.Npc));

    public void ClickPlayer() => Toggle(nameof(ClickPlayer), All<OtherPlayerManager>());

    public void ClickLight() => Toggle(nameof(ClickLight), All<Lamp>());

    public void ClickUI() => Toggle(nameof(ClickUI), All<InterfaceManager>());

    private void Toggle(string part, IEnumerable<Behaviour> members)
    {
        // The entry is taken out either way. If all its objects were destroyed meanwhile, shows is
        // false and the group is searched and hidden afresh. Only active objects are recorded, so
        // those that were off already stay off later.
        var shows = hidden.Remove(part, out var objects) && objects.Any(static one => !one.IsDestroyed);
        if (!shows)
            hidden[part] = objects = [.. members.Select(static member => member.Owner).Where(static one => one.IsActive)];
        foreach (var one in objects!.Where(static one => !one.IsDestroyed))
            one.IsActive = shows;
    }
}
