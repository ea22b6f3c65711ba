namespace GreyBastion.Engine;

/// <summary>Game time: it advances by whole ticks and by nothing else.</summary>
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
}
