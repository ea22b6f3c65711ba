using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>The animation state machines by name, and a lookup of their clips.</summary>
public static class Motions
{
    private static readonly Dictionary<string, Lazy<StateMachine>> machines = new(
        BossDesigns.All.ToDictionary(static boss => boss.MachineName, static boss => new Lazy<StateMachine>(() => BossMoveSet.Of(boss).ToMachine())),
        StringComparer.OrdinalIgnoreCase
    )
    {
        ["Character"] = new(WarriorMachine.Make),
        ["MEnemy"] = new(HumanMachine.Make),
        ["Zombie"] = new(ZombieMachine.Make),
        ["Boomer"] = new(static () => EnemyMoveSets.Boomer.ToMachine()),
        ["Crawler"] = new(static () => EnemyMoveSets.Crawler.ToMachine()),
        ["Tank"] = new(static () => EnemyMoveSets.Tank.ToMachine()),
        ["MiniBoss"] = new(static () => EnemyMoveSets.MiniBoss.ToMachine()),
        ["Robot"] = new(static () => EnemyMoveSets.Robot.ToMachine()),
        ["Boss"] = new(static () => EnemyMoveSets.Champion.ToMachine()),
        ["Follower"] = new(FollowerMachine.Make),
        ["Townsfolk"] = new(TownsfolkMachine.Make),
    };

    /// <summary>In the order in which a player meets them.</summary>
    private static readonly string[] common = ["Character", "MEnemy", "Zombie", "Robot", "Boomer", "Crawler", "Tank", "MiniBoss", "Boss"];

    private static readonly ConcurrentDictionary<StateMachine, bool> requested = new();

    /// <summary>The names of all machines.</summary>
    public static IEnumerable<string> Names => machines.Keys;

    /// <summary>The state machine of a kind of unit, or null. The first request starts baking its clips on a background thread.</summary>
    public static StateMachine? Machine(string name)
    {
        if (machines.GetValueOrDefault(name)?.Value is not { } machine)
            return null;
        if (requested.TryAdd(machine, true))
            new Thread(() => BakeAll(machine)) { IsBackground = true, Name = "Clips" }.Start();
        return machine;
    }

    /// <summary>
    /// Bakes the clips of all common fighters in advance; call it on a worker thread. One that isn't ready in a fight would stop the game for a moment.
    /// </summary>
    public static void Preload()
    {
        foreach (var name in common)
            if (machines[name].Value is var machine && requested.TryAdd(machine, true))
                BakeAll(machine);
    }

    /// <summary>A clip of any machine; null when there is none of that name.</summary>
    public static Clip? Clip(string name) => machines.Values.Select(machine => machine.Value.Clip(name)).FirstOrDefault(static clip => clip != null);

    private static void BakeAll(StateMachine machine)
    {
        foreach (var clip in machine.Clips)
            _ = clip.Frames;
    }
}
