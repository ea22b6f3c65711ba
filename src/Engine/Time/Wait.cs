namespace GreyBastion.Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly record struct Wait
{
    internal float ForSeconds { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    internal Routine? Other { get; private init; }

    /// <summary>The next tick.</summary>
    public static Wait Tick => default;

    /// <summary>So many seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new() { ForSeconds = seconds };

    /// <summary>Until the condition holds; tested once a tick, the first time at once.</summary>
    public static Wait Until(Func<bool> condition) => new() { Condition = condition };

    /// <summary>Until another routine has ended.</summary>
    public static Wait For(Routine other) => new() { Other = other };
}
