using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>How long it takes from the start of the program until the player sees something.</summary>
internal static class StartBench
{
    private const int Runs = 5;

    /// <summary>Prints the median of several starts after a first one.</summary>
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("start-bench").FullName;
        try
        {
            Start(folder);
            var times = Enumerable.Range(0, Runs).Select(_ => Start(folder)).Order().ToArray();
            Console.WriteLine(FormattableString.Invariant($"{times[Runs / 2]:0.00} s from the start to the first picture, and the window closed again (1.5 wanted)"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static double Start(string folder)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, [typeof(StartBench).Assembly.Location, "--frames", "1"]) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = folder;
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        game.OutputDataReceived += static (_, _) => { };
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
        game.WaitForExit();
        return watch.Elapsed.TotalSeconds;
    }
}
