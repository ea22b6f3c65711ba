namespace GreyBastion.Engine;

/// <summary>Game time, which advances only by whole ticks, and the device's date.</summary>
public static class Clock
{
    /// <summary>Ticks in a second.</summary>
    public const int Rate = 60;

    /// <summary>The length of a tick in seconds.</summary>
    public const float Delta = 1f / Rate;

    /// <summary>Ticks since the game started.</summary>
    public static long Ticks => World.Current.Ticks;

    /// <summary>Seconds since the game started.</summary>
    public static double Now => World.Current.Ticks / (double)Rate;

    /// <summary>Seconds since the game started, without its pauses. Everything that a pause stops is timed by it.</summary>
    public static double Unpaused => World.Current.UnpausedTicks / (double)Rate;

    /// <summary>A sine of the game time, for what pulses or sways.</summary>
    /// <param name="speed">In radians a second.</param>
    public static float Wave(float speed) => (float)Math.Sin(Now * speed);

    /// <summary>The angle, in degrees, of what turns without end.</summary>
    /// <param name="speed">In degrees a second.</param>
    public static float Turn(float speed) => (float)(Now * speed % 360);

    /// <summary>The date and time of the world's device clock. Use it in place of <see cref="DateTime.UtcNow"/>, which tests can't move.</summary>
    public static DateTime UtcNow => World.Current.Time.GetUtcNow().UtcDateTime;
}
