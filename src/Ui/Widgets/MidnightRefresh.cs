namespace GreyBastion.Ui;

/// <summary>Shows the new day on what stays open over midnight. Every page has one.</summary>
public sealed class MidnightRefresh(Action refresh) : Behaviour
{
    private long? day = Today;

    /// <summary>The day as the server's resets know it, so that they have run by the time it changes. None before the login.</summary>
    private static long? Today => SaveDataManager.HasProfile ? CorvinUtils.GetCountDownValue(VL_CountItem.ServerDay) : null;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var before = day;
        if (before != (day = Today) && before != null && day != null)
            refresh();
    }
}
