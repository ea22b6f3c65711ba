using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Opens Raylib's window, and says so when that fails. Its warnings go into the game's log.</summary>
internal static unsafe class RaylibWindow
{
    /// <summary>The window library's errors for no OpenGL, too old a version, and no usable pixel format.</summary>
    private static readonly string[] openGlErrors = ["Error: 65542 ", "Error: 65543 ", "Error: 65545 "];

    private static bool isOpening;

    /// <summary>Opens the window; false when there can be none. Without OpenGL the program ends here, as Raylib would crash.</summary>
    public static bool TryOpen(int width, int height, string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Log);
        Raylib.SetConfigFlags(
            // Without the last one, Raylib stops the game while the window is minimised.
            ConfigFlags.ResizableWindow
                | ConfigFlags.VSyncHint
                | ConfigFlags.HighDpiWindow
                | ConfigFlags.AlwaysRunWindow
        );
        var startedIn = Environment.CurrentDirectory;
        // Raylib always writes a screenshot to its start directory when F12 is pressed.
        TryEnter(Path.GetTempPath());
        isOpening = true;
        Raylib.InitWindow(width, height, title);
        isOpening = false;
        TryEnter(startedIn);
        return Raylib.IsWindowReady();
    }

    private static void TryEnter(string folder)
    {
        try
        {
            Environment.CurrentDirectory = folder;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debug.Log($"Can't enter {folder}: {error.Message}");
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Log(int level, sbyte* format, sbyte* values)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)values);
        Debug.LogError(message);
        // The same numbers are harmless later, such as for a picture in the clipboard.
        if (!isOpening || !Array.Exists(openGlErrors, message.Contains))
            return;
        FatalError.Report(
            "The game needs OpenGL 3.3. Install the latest driver of the graphics card; in a virtual machine, switch on 3D acceleration."
        );
        Environment.Exit(1);
    }
}
