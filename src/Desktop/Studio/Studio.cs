namespace GreyBastion.Desktop;

/// <summary>Renders models, clips, effects, pages and scenes to image files.</summary>
internal static class Studio
{
    /// <summary>Draws a subject and returns the exit code: 1 when no image was written or the game logged a fault.</summary>
    public static int Run(Action<string[], string, Options> draw, string[] subject, string file, Options options)
    {
        Debug.ToConsole = true;
        using var faults = new FaultCounter();
        var before = LastDrawn(file);
        try
        {
            draw(subject, file, options);
        }
        catch (Exception wrongName) when (wrongName is ArgumentException or FormatException)
        {
            Console.Error.WriteLine(wrongName.Message);
            return 1;
        }
        return LastDrawn(file) > before && faults.Count == 0 ? 0 : 1;
    }

    /// <summary>Reads a size such as 1280x720; null when the text is none.</summary>
    public static (int Width, int Height)? ParseSize(string text) =>
        text.Split('x').Select(Declare.ParseInt).ToArray() is [> 0 and int width, > 0 and int height] ? (width, height) : null;

    // A series is numbered before the extension; files of an earlier run must not count as success.
    private static DateTime LastDrawn(string file) =>
        new FileInfo(file).Directory is { Exists: true } folder
            ? folder
                .EnumerateFiles(Path.GetFileNameWithoutExtension(file) + ".*")
                .Select(static one => one.LastWriteTimeUtc)
                .DefaultIfEmpty()
                .Max()
            : default;

    /// <summary>Opens a window of the requested size.</summary>
    public static WindowHost Open(Options options, Action begin, int width = 1280, int height = 720)
    {
        (width, height) = ParseSize(options.Text("size", "")) ?? (width, height);
        var host = new WindowHost(
            "Studio",
            () =>
            {
                World.Current.Stage.Level = options.Number("level", 3);
                World.Current.Stage.WaitsForMeshes = true;
                begin();
            },
            null,
            width,
            height,
            isSilent: true
        );
        if (!host.IsOpen)
            Environment.Exit(1);
        return host;
    }
}
