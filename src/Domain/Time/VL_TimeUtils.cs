using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>
/// The clock that days, weeks and offers follow, in UTC. It begins with this device's time and is put right
/// as soon as the network answers; no frame waits for that.
/// </summary>
public static class VL_TimeUtils
{
    private const string ConfirmedKey = "ConfirmedTime";

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>Asks the network for the time; null in games that know no network.</summary>
    public static Func<Task<DateTime?>>? NetTime
    {
        get => state.Value.NetTime;
        set => state.Value.NetTime = value;
    }

    /// <summary>Whether the network's answer is still to come.</summary>
    public static bool IsAsking => state.Value.IsAsking;

    /// <summary>The trusted moment.</summary>
    public static DateTime Now
    {
        get
        {
            if (state.Value.Base == default)
                Set(DeviceTime());
            return state.Value.Base.AddSeconds(Clock.Now - state.Value.SetAt);
        }
    }

    /// <summary>Midnight after the trusted moment.</summary>
    public static DateTime NextDailyReset => Now.Date.AddDays(1);

    /// <summary>The trusted moment.</summary>
    public static DateTime GetTimeNow() => Now;

    /// <summary>Puts the clock right: from this device at once, unless the network has answered before, and from the network when it answers.</summary>
    public static void AdjustTime()
    {
        if (!state.Value.IsConfirmed)
            Set(DeviceTime());
        if (IsAsking || NetTime is not { } ask)
            return;
        state.Value.IsAsking = true;
        var world = World.Current;
        _ = Task.Run(async () =>
        {
            var answer = await ask();
            world.Post(() => Hear(answer));
        });
    }

    /// <summary>Sets the trusted moment, from which the clock goes on with the game's time.</summary>
    public static void Set(DateTime moment)
    {
        state.Value.Base = moment;
        state.Value.SetAt = Clock.Now;
    }

    private static void Hear(DateTime? answer)
    {
        state.Value.IsAsking = false;
        state.Value.IsConfirmed = answer != null;
        if (answer is { } moment)
        {
            state.Value.DeviceError = DateTime.UtcNow - moment;
            World.Current.Preferences.Set(ConfirmedKey, moment.Ticks.ToString(CultureInfo.InvariantCulture));
        }
        Set(answer ?? DeviceTime());
    }

    /// <summary>
    /// This device's time, less what the network once found wrong with it. A device that is behind what the network
    /// has said is wrong too; following it would hand out the same days again.
    /// </summary>
    private static DateTime DeviceTime()
    {
        _ = long.TryParse(World.Current.Preferences.GetText(ConfirmedKey), out var confirmed);
        return new DateTime(Math.Max((DateTime.UtcNow - state.Value.DeviceError).Ticks, confirmed));
    }

    private sealed class State
    {
        public Func<Task<DateTime?>>? NetTime { get; set; }

        public bool IsAsking { get; set; }

        public bool IsConfirmed { get; set; }

        public TimeSpan DeviceError { get; set; }

        public DateTime Base { get; set; }

        public double SetAt { get; set; }
    }
}
