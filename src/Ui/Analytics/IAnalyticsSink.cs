namespace GreyBastion.Ui;

/// <summary>Receives analytics reports.</summary>
public interface IAnalyticsSink
{
    /// <summary>Whether it wants the detailed events too, and not only levels and skipped ads.</summary>
    bool WantsDetails { get; }

    /// <summary>Records a gameplay event.</summary>
    void CustomEvent(string name, IReadOnlyList<(string Key, object Value)> parameters);

    /// <summary>Records an event for install attribution.</summary>
    void AttributionEvent(string name, string value);
}
