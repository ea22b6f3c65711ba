using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>The state machines by name, and their clips for whoever wants to look at one.</summary>
public static class Motions
{
    private static readonly Dictionary<string, Lazy<StateMachine>> machines = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Character"] = new(WarriorMachine.Make),
        ["MEnemy"] = new(HumanMachine.Make),
        ["Zombie"] = new(ZombieMachine.Make),
        ["Boomer"] = new(static () => Repertoires.Boomer.ToMachine()),
        ["Crawler"] = new(static () => Repertoires.Crawler.ToMachine()),
        ["Tank"] = new(static () => Repertoires.Tank.ToMachine()),
        ["MiniBoss"] = new(static () => Repertoires.MiniBoss.ToMachine()),
        ["Robot"] = new(static () => Repertoires.Robot.ToMachine()),
        ["Boss"] = new(static () => Repertoires.Champion.ToMachine()),
        ["Follower"] = new(FollowerMachine.Make),
        ["Townsfolk"] = new(TownsfolkMachine.Make),
    };

    private static readonly ConcurrentDictionary<StateMachine, bool> asked = new();

    /// <summary>The names of all machines.</summary>
    public static IEnumerable<string> Names => machines.Keys;

    /// <summary>What a kind of unit can do; null when there is no such kind. Whoever asks will play it soon, so its clips are made ahead, beside the game.</summary>
    public static StateMachine? Machine(string name)
    {
        if (machines.GetValueOrDefault(name)?.Value is not { } machine)
            return null;
        if (asked.TryAdd(machine, true))
            new Thread(() => Make(machine)) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Clips" }.Start();
        return machine;
    }

    /// <summary>A clip of any machine; null when there is none of that name.</summary>
    public static Clip? Clip(string name) => machines.Values.Select(machine => machine.Value.Clip(name)).FirstOrDefault(static clip => clip != null);

    private static void Make(StateMachine machine)
    {
        foreach (var clip in machine.Clips)
            _ = clip.Frames;
    }
}
