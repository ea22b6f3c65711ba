using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The system's clock. Its timestamps also count the time that the computer sleeps, and don't follow changes of the date.</summary>
internal sealed partial class DeviceClock : TimeProvider
{
    private const int BootTime = 7,
        MacMonotonic = 6;

    /// <inheritdoc/>
    public override long TimestampFrequency => OperatingSystem.IsWindows() ? base.TimestampFrequency : 1_000_000_000;

    /// <inheritdoc/>
    public override long GetTimestamp()
    {
        // Elsewhere the usual timestamps stand still during sleep.
        if (OperatingSystem.IsWindows())
            return base.GetTimestamp();
        _ = ReadClock(OperatingSystem.IsMacOS() ? MacMonotonic : BootTime, out var time);
        return time.Seconds * TimestampFrequency + time.Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment time);

    private readonly record struct Moment(nint Seconds, nint Nanoseconds);
}
