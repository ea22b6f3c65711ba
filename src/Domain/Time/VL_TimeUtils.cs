using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>
/// The trusted UTC clock for daily resets and offers. It starts from the device time and is corrected when network time arrives, without
/// blocking a frame.
/// </summary>
public static class VL_TimeUtils
{
    private const string ConfirmedKey = "ConfirmedTime";

    private static readonly DateTime earliestYear = new(2020, 1, 1),
        latestYear = new(2200, 1, 1);

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>Fetches network time; null when the game runs without a network.</summary>
    public static Func<Task<DateTime?>>? NetTime
    {
        get => state.Value.NetTime;
        set => state.Value.NetTime = value;
    }

    /// <summary>Whether a network time request is pending.</summary>
    public static bool IsSyncing => state.Value.IsSyncing;

    /// <summary>Whether the time came from the network.</summary>
    public static bool IsConfirmed => state.Value.IsConfirmed;

    /// <summary>The current trusted time.</summary>
    public static DateTime Now
    {
        get
        {
            if (state.Value.Base == default)
                Set(DeviceTime());
            return state.Value.Base + World.Current.Time.GetElapsedTime(state.Value.SetAt);
        }
    }

    /// <summary>The next midnight.</summary>
    public static DateTime NextDailyReset => Now.Date.AddDays(1);

    /// <summary>Syncs the clock: at once from the device, unless network time is confirmed, and again when network time arrives.</summary>
    public static void AdjustTime()
    {
        if (!state.Value.IsConfirmed)
            Set(DeviceTime());
        if (IsSyncing || NetTime is not { } ask)
            return;
        state.Value.IsSyncing = true;
        var world = World.Current;
        _ = Task.Run(async () =>
        {
            var answer = await ask();
            world.Post(() => OnNetworkTime(answer));
        });
    }

    /// <summary>Sets the trusted time. It then advances by itself, whatever the device's date does and however slow the game is.</summary>
    public static void Set(DateTime moment)
    {
        state.Value.Base = moment;
        state.Value.SetAt = World.Current.Time.GetTimestamp();
    }

    private static void OnNetworkTime(DateTime? answer)
    {
        state.Value.IsSyncing = false;
        // A site may be wrong too.
        if (answer < earliestYear || answer > latestYear)
            answer = null;
        state.Value.IsConfirmed = answer != null;
        if (answer is { } moment)
        {
            state.Value.DeviceError = Clock.UtcNow - moment;
            World.Current.Preferences.Set(ConfirmedKey, moment.Ticks.ToString(CultureInfo.InvariantCulture));
        }
        Set(answer ?? DeviceTime());
    }

    /// <summary>
    /// The device time minus its last measured error, never earlier than the last confirmed network time. A clock that was set back would
    /// repeat daily rewards.
    /// </summary>
    private static DateTime DeviceTime()
    {
        _ = long.TryParse(World.Current.Preferences.GetText(ConfirmedKey), out var confirmed);
        return new DateTime(Math.Max((Clock.UtcNow - state.Value.DeviceError).Ticks, Math.Min(confirmed, latestYear.Ticks)));
    }

    private sealed class State
    {
        public Func<Task<DateTime?>>? NetTime { get; set; }

        public bool IsSyncing { get; set; }

        public bool IsConfirmed { get; set; }

        public TimeSpan DeviceError { get; set; }

        public DateTime Base { get; set; }

        public long SetAt { get; set; }
    }
}
