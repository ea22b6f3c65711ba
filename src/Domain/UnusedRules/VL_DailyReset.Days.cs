namespace GreyBastion.Domain;

/// <content>A check for the day alone.</content>
public static partial class VL_DailyReset
{
    /// <summary>
    /// Whether more than a day has passed since the last daily reset. In the game <see cref="CheckAllReset"/> finds that out.
    /// </summary>
    public static bool CheckChangeDay() => VL_TimeUtils.Now > LastReset(VL_CountItem.LastLoginDay) + day;
}
