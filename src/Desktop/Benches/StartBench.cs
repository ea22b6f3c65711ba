using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures the time from process start to the first frame.</summary>
internal static class StartBench
{
    private const int Runs = 5;

    /// <summary>Prints the median of several starts, after one warm-up start.</summary>
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("start-bench").FullName;
        try
        {
            Start(folder);
            var times = Enumerable.Range(0, Runs).Select(_ => Start(folder)).Order().ToArray();
            Console.WriteLine(
                times.Contains(double.NaN)
                    ? "no figure for the start: the game drew no picture"
                    : FormattableString.Invariant(
                        $"{times[Runs / 2]:0.00} s from the start of the program to the first drawn frame and the window closed again, second start (from {times[0]:0.00} to {times[^1]:0.00}; under 1.5 wanted)"
                    )
            );
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Returns seconds, or NaN when the game draws no frame.</summary>
    private static double Start(string folder)
    {
        var start = new ProcessStartInfo(
            Environment.ProcessPath!,
            [Path.Combine(AppContext.BaseDirectory, "GreyBastion.dll"), "--frames", "1"]
        )
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment["XDG_DATA_HOME"] = folder;
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        game.OutputDataReceived += static (_, _) => { };
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
        game.WaitForExit();
        return game.ExitCode == 0 ? watch.Elapsed.TotalSeconds : double.NaN;
    }
}
