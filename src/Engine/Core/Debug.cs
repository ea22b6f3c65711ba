namespace GreyBastion.Engine;

/// <summary>The game's log. Every message is written at once, from any thread, and nothing filters it.</summary>
public static class Debug
{
    private const int LinesKept = 400;

    private static readonly WorldLocal<Queue<string>> lines = new(() => new Queue<string>());

    /// <summary>The last lines of the running game, oldest first.</summary>
    public static IReadOnlyCollection<string> Lines => lines.Value;

    /// <summary>Whether lines also go to the console.</summary>
    public static bool ToConsole { get; set; }

    /// <summary>Logs information.</summary>
    public static void Log(object? message) => Write(message, Console.Out);

    /// <summary>Logs an error; the game goes on.</summary>
    public static void LogError(object? message) => Write(message, Console.Error);

    private static void Write(object? message, TextWriter console)
    {
        var text = message?.ToString() ?? "";
        if (World.IsRunning)
        {
            var kept = lines.Value;
            kept.Enqueue(text);
            if (kept.Count > LinesKept)
                kept.Dequeue();
        }
        if (ToConsole || !World.IsRunning)
            console.WriteLine(text);
    }
}
