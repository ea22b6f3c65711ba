namespace GreyBastion.Engine;

/// <summary>Keeps two games from using one save folder. The system releases the lock when the process ends, even by a crash.</summary>
public sealed class FolderLock : IDisposable
{
    private readonly FileStream? file;

    private FolderLock(FileStream? file) => this.file = file;

    /// <summary>Locks a folder; null when another game has it. A folder that can't be written needs no lock.</summary>
    public static FolderLock? TryAcquire(string folder)
    {
        var path = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return new(null);
        }
    }

    /// <inheritdoc/>
    public void Dispose() => file?.Dispose();
}
