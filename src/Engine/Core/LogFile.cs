using System.Globalization;

namespace GreyBastion.Engine;

/// <summary>Copies the log into log.txt in the player's folder; the log of the run before becomes log.old.txt.</summary>
public sealed class LogFile : IDisposable
{
    private const string Name = "log.txt",
        OldName = "log.old.txt";

    /// <summary>An exception in every frame must not fill the disk.</summary>
    private const int MaxRepeats = 3,
        MaxCharacters = 2_000_000;

    private readonly Dictionary<string, int> repeats = [];
    private StreamWriter? writer;
    private int characters;

    /// <summary>Where it is; null when it can't be written.</summary>
    public string? Location { get; }

    /// <summary>Starts the file. Where it can't be written, the game runs without it.</summary>
    public LogFile(string folder)
    {
        try
        {
            var path = Path.Combine(Directory.CreateDirectory(folder).FullName, Name);
            if (File.Exists(path))
                File.Move(path, Path.Combine(folder, OldName), overwrite: true);
            writer = new(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0)) { AutoFlush = true };
            Location = path;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.LogError($"Can't write the log file: {error.Message}");
        }
        Debug.Logged += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        Debug.Logged -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
        lock (repeats)
        {
            writer?.Dispose();
            writer = null;
        }
    }

    private void WriteCrash(object sender, UnhandledExceptionEventArgs crash) => Write($"Crash: {crash.ExceptionObject}");

    private void Write(string message)
    {
        lock (repeats)
        {
            if (writer == null || characters > MaxCharacters)
                return;
            var count = repeats[message] = repeats.GetValueOrDefault(message) + 1;
            if (count > MaxRepeats)
                return;
            var time = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
            var line = $"{time} {message}{(count == MaxRepeats ? " (further repeats are left out)" : "")}";
            characters += line.Length;
            try
            {
                writer.WriteLine(line);
            }
            catch (IOException)
            {
                // The disk is full; the console still has the message.
            }
        }
    }
}
