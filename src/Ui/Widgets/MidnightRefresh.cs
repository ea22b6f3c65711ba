namespace GreyBastion.Ui;

/// <summary>Shows the new day on a page that stays open over midnight.</summary>
public sealed class MidnightRefresh(Action refresh) : Behaviour
{
    private long day = Today;

    /// <summary>The day as the server's resets know it, so that they have run by the time it changes.</summary>
    private static long Today => CorvinUtils.GetCountDownValue(VL_CountItem.ServerDay);

    protected override void OnFrame()
    {
        if (SaveDataManager.HasProfile && day != (day = Today))
            refresh();
    }
}
