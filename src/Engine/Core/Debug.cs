using System.Globalization;
using System.Text;

namespace GreyBastion.Engine;

/// <summary>The game's log. Every message is written at once, from any thread, and nothing filters it.</summary>
public static class Debug
{
    private const int LinesKept = 400,
        MaxLength = 20_000;

    private static readonly WorldLocal<Queue<string>> lines = new(() => new Queue<string>());

    /// <summary>Raised for every message, on the thread that logs it.</summary>
    public static event Action<string>? Logged;

    /// <summary>Raised for every fault, on the thread where it happened. A fault fails the running test.</summary>
    public static event Action<string>? Faulted;

    /// <summary>The last lines of the running game, oldest first.</summary>
    public static IReadOnlyCollection<string> Lines => lines.Value;

    /// <summary>Whether lines also go to the console.</summary>
    public static bool ToConsole { get; set; }

    /// <summary>Logs information.</summary>
    public static void Log(object? message) => Write(message, Console.Out);

    /// <summary>Logs an error that a correct program can meet, such as a damaged file or a refused request.</summary>
    public static void LogError(object? message) => Write(message, Console.Error);

    /// <summary>Logs a bug in the game that it survives, such as a missing text.</summary>
    public static void LogFault(string message)
    {
        Write(message, Console.Error);
        Faulted?.Invoke(message);
    }

    /// <summary>Logs an unexpected exception as a fault.</summary>
    /// <param name="context">Where it was caught, such as an object's path.</param>
    /// <param name="error">The exception.</param>
    public static void LogException(string context, Exception error) => LogFault($"{context}: {error}");

    /// <summary>
    /// Messages may quote a server or a file. Further lines are indented, so that none passes for a message of its own, and characters
    /// that steer a terminal or turn the text around are replaced.
    /// </summary>
    private static string Clean(string message)
    {
        if (message.Length <= MaxLength && !message.Any(IsUnsafe))
            return message;
        var text = new StringBuilder();
        foreach (var letter in message.Replace("\r\n", "\n").Take(MaxLength))
            text.Append(
                letter == '\n' ? "\n    "
                : letter != '\t' && IsUnsafe(letter) ? "\uFFFD"
                : letter.ToString()
            );
        return text.Append(message.Length > MaxLength ? "…" : "").ToString();
    }

    private static bool IsUnsafe(char letter) =>
        char.GetUnicodeCategory(letter)
            is UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator;

    private static void Write(object? message, TextWriter console)
    {
        var text = Clean(message?.ToString() ?? "");
        if (World.IsRunning)
        {
            var kept = lines.Value;
            kept.Enqueue(text);
            if (kept.Count > LinesKept)
                kept.Dequeue();
        }
        if (ToConsole || !World.IsRunning)
            try
            {
                console.WriteLine(text);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or ObjectDisposedException)
            {
                // The terminal is gone, the output is closed, or it goes to a full disk.
            }
        Logged?.Invoke(text);
    }
}
