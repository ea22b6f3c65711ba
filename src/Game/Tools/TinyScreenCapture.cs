/*
 * Builds a timestamped path in the tools' folder, which it creates if needed, and asks the stage
 * for a screenshot there after a short delay.
 */
namespace GreyBastion.Game;

/// <summary>Takes screenshots, named by the time and a postfix.</summary>
internal static class TinyScreenCapture
{
    private const float ConsoleGone = 0.3f;

    public static void Capture(string POSTFIX, Action<string> report)
    {
        var path = Path.Combine(Directory.CreateDirectory(TableTools.Folder).FullName, $"{Clock.UtcNow:yyyyMMdd-HHmmss}{POSTFIX}.png");
        // The path is fixed now but handed over 0.3 seconds later, so the report below comes
        // before the picture exists.
        Tween.Delay(null, ConsoleGone, () => World.Current.Stage.ScreenshotPath = path);
        report($"Screenshot: {path}");
    }
}
