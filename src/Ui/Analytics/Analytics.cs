namespace GreyBastion.Ui;

/// <summary>Where analytics reports go. By default there is no sink: nothing is kept, and nothing leaves the device.</summary>
public static class Analytics
{
    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>The sink of this game.</summary>
    public static IAnalyticsSink? Sink
    {
        get => state.Value.Sink;
        set => state.Value.Sink = value;
    }

    /// <summary>Hands a report to the sink. A failure is logged and never reaches the feature that reports.</summary>
    internal static void Report(Action<IAnalyticsSink> report)
    {
        try
        {
            if (Sink is { } sink)
                report(sink);
        }
        catch (Exception error)
        {
            Debug.LogError($"Analytics: {error.Message}");
        }
    }

    private sealed class State
    {
        public IAnalyticsSink? Sink { get; set; }
    }
}
