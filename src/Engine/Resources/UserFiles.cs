using System.Globalization;
using System.Text;
using System.Text.Json;

namespace GreyBastion.Engine;

/// <summary>The player's own files. A write goes to a temporary name first and then takes the old file's place.</summary>
public sealed class UserFiles(string? folder)
{
    /// <summary>How often, and after which milliseconds, a file is tried again that another program holds, as virus scanners do for a moment.</summary>
    private const int MaxTries = 6,
        TryPause = 50;

    /// <summary>The error numbers for a file in use: on Linux, on macOS, then on Windows.</summary>
    private static readonly int[] inUse =
    [
        11,
        35,
        unchecked((int)0x80070020),
        unchecked((int)0x80070021),
        unchecked((int)0x80070497),
        unchecked((int)0x80070498),
    ];

    private readonly Dictionary<string, byte[]> memory = [];

    /// <summary>Waits before a file is tried again that another program holds.</summary>
    public Action Wait { get; init; } = () => Thread.Sleep(TryPause);

    /// <summary>Why the last write failed; null when it didn't.</summary>
    public Exception? Problem { get; private set; }

    /// <summary>The files with mistakes that the player hasn't heard of yet.</summary>
    public Queue<(string Name, string Reason)> Rejected { get; } = new();

    /// <summary>The usual folder for this user on this system. It is created with the first file, if it can be.</summary>
    public static string DefaultFolder(string title) =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            title
        );

    /// <summary>Whether an error means that another program holds the file.</summary>
    public static bool IsInUse(Exception? error) => error is IOException && Array.IndexOf(inUse, error.HResult) >= 0;

    /// <summary>Whether there is such a file.</summary>
    public bool Exists(string name) => folder == null ? memory.ContainsKey(name) : File.Exists(PathOf(name));

    /// <summary>A file's content; null when it can't be read.</summary>
    public byte[]? Read(string name)
    {
        if (folder == null)
            return memory.GetValueOrDefault(name);
        try
        {
            return File.Exists(PathOf(name)) ? Insist(() => File.ReadAllBytes(PathOf(name))) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.LogError(error.Message);
            return null;
        }
    }

    /// <summary>
    /// Writes a file whole or not at all; the one before is kept under the name of <paramref name="backup"/>. False when it failed.
    /// </summary>
    public bool Write(string name, byte[] content, string? backup = null)
    {
        if (folder == null)
        {
            if (backup != null && memory.TryGetValue(name, out var old))
                memory[backup] = old;
            memory[name] = content;
            return true;
        }
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(PathOf(name))!);
            Insist(() => WriteWhole(name, content, backup));
            Problem = null;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Problem = error;
            Debug.LogError(error.Message);
            return false;
        }
    }

    /// <summary>A text file's content; null when it can't be read. Editors may have marked its encoding, or chosen UTF-16.</summary>
    public string? ReadText(string name)
    {
        if (Read(name) is not { } bytes)
            return null;
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8, detectEncodingFromByteOrderMarks: true);
        return reader.ReadToEnd();
    }

    /// <summary>Writes a text file whole or not at all.</summary>
    public bool WriteText(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    /// <summary>Renames a file, replacing any of the new name. False when there is none or it can't be moved.</summary>
    public bool Rename(string name, string newName)
    {
        if (folder == null)
        {
            if (!memory.Remove(name, out var content))
                return false;
            memory[newName] = content;
            return true;
        }
        try
        {
            File.Move(PathOf(name), PathOf(newName), overwrite: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.LogError(error.Message);
            return false;
        }
    }

    /// <summary>Keeps a damaged file under a name of its own, before another takes its place. False when that fails.</summary>
    public bool SetAside(string name) => Rename(name, FreeName(name + ".damaged"));

    /// <summary>A name with today's date that no file has.</summary>
    public string FreeName(string stem)
    {
        var dated = $"{stem}-{Clock.UtcNow.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture)}";
        var name = dated;
        for (var number = 2; Exists(name); number++)
            name = $"{dated}-{number}";
        return name;
    }

    /// <summary>Notes that a file which players edit has a mistake, so that they hear of it.</summary>
    public void Reject(string name, JsonException error)
    {
        // What the parser says is for the log, and counts lines from 0.
        Rejected.Enqueue((name, error.LineNumber is { } line ? $"line {line + 1}." : error.Message));
        Debug.LogError($"{name} can't be used: {error.Message}");
    }

    /// <summary>Removes a file, if there is one. False when it is still there.</summary>
    public bool Delete(string name)
    {
        memory.Remove(name);
        try
        {
            if (folder != null && File.Exists(PathOf(name)))
                File.Delete(PathOf(name));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.LogError(error.Message);
            return false;
        }
    }

    private bool WriteWhole(string name, byte[] content, string? backup)
    {
        var fresh = PathOf(name) + ".new";
        using (var file = new FileStream(fresh, ForThisUserOnly()))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        try
        {
            if (backup != null && File.Exists(PathOf(name)))
                File.Replace(fresh, PathOf(name), PathOf(backup));
            else
                File.Move(fresh, PathOf(name), overwrite: true);
            return true;
        }
        catch (UnauthorizedAccessException error) when (OperatingSystem.IsWindows() && !new FileInfo(PathOf(name)).IsReadOnly)
        {
            // The folder can be written, so it is the old file that another program holds.
            throw new IOException(error.Message, inUse[^1]);
        }
    }

    private T Insist<T>(Func<T> access)
    {
        for (var tries = 1; ; tries++)
            try
            {
                return access();
            }
            catch (IOException error) when (tries < MaxTries && IsInUse(error))
            {
                Wait();
            }
    }

    private static FileStreamOptions ForThisUserOnly()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }

    private string PathOf(string name) => Path.Combine(folder!, name);
}
