namespace GreyBastion.Tests;

/// <summary>A test that opens the game's window on a virtual screen; it is left out where there is none.</summary>
public sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute()
    {
        if (!Has("Xvfb") || !Has("xdotool"))
            Skip = "Needs Xvfb and xdotool, which ./test installs.";
    }

    private static bool Has(string program) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "")
            .Split(Path.PathSeparator)
            .Any(folder => File.Exists(Path.Combine(folder, program)));
}
