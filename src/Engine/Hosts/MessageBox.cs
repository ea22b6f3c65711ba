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

    /// <summary>
    /// Shows an error. On Windows the player has to close it first; elsewhere it outlives the game, because nobody may be there to close one
    /// on a virtual screen.
    /// </summary>
    public static void Show(string title, string message)
    {
        if (OperatingSystem.IsWindows())
            _ = MessageBoxW(0, message, title, Error | TakesFocus | StaysOnTop);
        else if (OperatingSystem.IsMacOS())
            _ = Runs("osascript", "-e", MacScript, title, message);
        else
            _ =
                Runs("zenity", "--error", "--no-markup", "--width=480", "--title", title, "--text", message)
                || Runs("kdialog", "--title", title, "--error", message)
                || Runs("notify-send", "--urgency=critical", title, message)
                || Runs("xmessage", "-center", message);
    }

    /// <summary>Starts a program; false when the system doesn't have it.</summary>
    private static bool Runs(string program, params string[] arguments)
    {
        try
        {
            // It must not keep the game's own output open.
            var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
            using var started = Process.Start(start);
            return started != null;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
