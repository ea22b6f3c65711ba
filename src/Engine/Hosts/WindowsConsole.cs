using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>Lets a Windows program without a console of its own print into the one that it was started from.</summary>
public static partial class WindowsConsole
{
    private const int Output = -11,
        TheParents = -1;

    /// <summary>Call it before anything is printed. Output that goes to a file or another program stays there.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows() && GetStdHandle(Output) is 0 or -1)
            _ = AttachConsole(TheParents);
    }

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int stream);

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
