namespace GreyBastion.Domain;

/// <content>A check for the day alone.</content>
public static partial class VL_DailyReset
{
    /// <summary>
    /// Whether more than a day has passed since the last daily reset. The game calls <see cref="CheckAllReset"/>, which asks itself.
    /// </summary>
    public static bool CheckChangeDay() => VL_TimeUtils.Now > LastReset(VL_CountItem.LastLoginDay) + day;
}
