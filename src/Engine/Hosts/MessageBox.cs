using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>A message box of the system, for when the game can't draw one.</summary>
internal static partial class MessageBox
{
    private const uint Error = 0x10,
        TakesFocus = 0x10000,
        StaysOnTop = 0x40000;

    private const string MacScript = "on run argv\ndisplay alert (item 1 of argv) message (item 2 of argv) as critical\nend run";

    /// <summary>Asks the first program that the desktop has. None may keep the game's output open, or end because nobody reads its own.</summary>
    private const string LinuxScript = """
        exec </dev/null >/dev/null 2>&1
        command -v zenity && exec zenity --error --no-markup --width=480 --title "$0" --text "$1"
        command -v kdialog && exec kdialog --title "$0" --error "$1"
        command -v notify-send && exec notify-send --urgency=critical "$0" "$1"
        exec xmessage -center "$1"
        """;

    /// <summary>
    /// Shows an error. On Windows the player has to close it first; elsewhere it outlives the game, because nobody may be there to close one
    /// on a virtual screen.
    /// </summary>
    public static void Show(string title, string message)
    {
        if (OperatingSystem.IsWindows())
            _ = MessageBoxW(0, message, title, Error | TakesFocus | StaysOnTop);
        else if (OperatingSystem.IsMacOS())
            Start("osascript", "-e", MacScript, title, message);
        else
            Start("/bin/sh", "-c", LinuxScript, title, message);
    }

    private static void Start(string program, params string[] arguments)
    {
        try
        {
            Process.Start(program, arguments).Dispose();
        }
        catch (Win32Exception error)
        {
            Debug.LogError(error.Message);
        }
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
