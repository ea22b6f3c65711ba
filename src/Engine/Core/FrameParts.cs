using System.Diagnostics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>
/// Times what this thread is busy with, for the benchmark that looks for slow frames. Parts may lie in each other; each counts only what it
/// took itself. While nobody measures, a part costs nothing.
/// </summary>
/// <remarks>On Linux they count only the time on a processor, so that other programs don't matter.</remarks>
public static unsafe partial class FrameParts
{
    private const double ShortestMilliseconds = 0.5;

    [ThreadStatic]
    private static List<(string Name, double Milliseconds)>? noted;

    [ThreadStatic]
    private static double innerTime;

    /// <summary>Starts to measure on this thread. Each part that takes long is added to the returned list.</summary>
    public static List<(string Name, double Milliseconds)> Measure() => noted = [];

    /// <summary>Times a part until it is disposed.</summary>
    /// <param name="what">Its name, or the component, routine or delegate that runs.</param>
    internal static Part Time(object what) => noted == null ? default : new(what);

    /// <summary>How long this thread has run, in milliseconds.</summary>
    public static double Now
    {
        get
        {
            const int threadTime = 3;
            var time = stackalloc long[2];
            return OperatingSystem.IsLinux() && GetTime(threadTime, time) == 0
                ? time[0] * 1e3 + time[1] / 1e6
                : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, long* secondsAndNanoseconds);

    private static string NameOf(object what) =>
        what switch
        {
            string name => name,
            Delegate { Method: var method } => $"{method.DeclaringType?.Name}.{method.Name}",
            // The compiler makes a nested class of a routine.
            IEnumerator<Wait> => $"{what.GetType().DeclaringType?.Name}.{what.GetType().Name}",
            _ => what.GetType().Name,
        };

    internal readonly ref struct Part : IDisposable
    {
        private readonly object? what;
        private readonly double start,
            outerTime;

        public Part(object what)
        {
            this.what = what;
            (outerTime, innerTime) = (innerTime, 0);
            start = Now;
        }

        public void Dispose()
        {
            if (what == null)
                return;
            var time = Now - start;
            if (time - innerTime is >= ShortestMilliseconds and var own)
                noted?.Add((NameOf(what), own));
            innerTime = outerTime + time;
        }
    }
}
