namespace GreyBastion.Engine;

/// <summary>One running game: all state of the engine and of the game hangs on it, and goes with it.</summary>
public sealed class World
{
    [ThreadStatic] private static World? current;

    internal Dictionary<object, object> Locals { get; } = [];

    /// <summary>The game that runs on this thread; a bare one is made for code that needs none, such as a look into a table.</summary>
    public static World Current => current ??= new World();

    /// <summary>Whether a game runs on this thread. Background threads have none.</summary>
    public static bool IsRunning => current != null;
}
