namespace GreyBastion.Ui;

/// <summary>The requests that have not ended yet. Each ends once, and the waiting overlay closes with the last one.</summary>
internal sealed class OpenRequests
{
    /// <summary>Seconds until an unanswered request fails; just under the overlay's own time-out, so the player is told once.</summary>
    private const double Timeout = 19;

    private readonly List<Entry> entries = [];

    /// <summary>The requests that went out, oldest first.</summary>
    public IEnumerable<GameAction> Transmitted =>
        entries.Where(static entry => entry.Deadline != null).Select(static entry => entry.Request);

    /// <summary>Opens a request.</summary>
    public void Add(GameAction request, Action<bool>? onEnd) => entries.Add(new(request, onEnd));

    /// <summary>Whether a request has not ended yet.</summary>
    public bool Has(GameAction? request) => Find(request) != null;

    /// <summary>Notes that a request went out; waiting in the queue has no time limit.</summary>
    public void StartTimeout(GameAction request)
    {
        if (Find(request) is { } entry)
            entry.Deadline = Clock.Now + Timeout;
    }

    /// <summary>Gives the requests that went out more time.</summary>
    public void Postpone(double seconds)
    {
        foreach (var entry in entries)
            entry.Deadline += seconds;
    }

    /// <summary>Closes a request and returns its callback; null when it has none or has already ended.</summary>
    public Action<bool>? Close(GameAction? request)
    {
        if (Find(request) is not { } entry)
            return null;
        entries.Remove(entry);
        if (entries.Count == 0)
            RequestNotices.CloseOverlays();
        return entry.OnEnd;
    }

    /// <summary>Ends a request as refused and tells the player why.</summary>
    public void Fail(GameAction request, int textId)
    {
        UIMessageManager.StartMessage(textId);
        Close(request)?.Invoke(false);
    }

    /// <summary>Fails a request whose reply is overdue.</summary>
    public void FailOverdue()
    {
        if (entries.Find(static entry => Clock.Now >= entry.Deadline) is { } overdue)
            Fail(overdue.Request, RequestTexts.NoAnswer);
    }

    /// <summary>Fails the requests that went out on a link that is now lost; queued ones keep waiting.</summary>
    public void FailTransmitted() => FailSilently(entries.FindAll(entry => entry.Deadline != null));

    /// <summary>Fails every request, because the link was replaced.</summary>
    public void FailAll() => FailSilently([.. entries]);

    private void FailSilently(List<Entry> failed)
    {
        foreach (var entry in failed)
            Close(entry.Request)?.Invoke(false);
    }

    private Entry? Find(GameAction? request) => entries.Find(entry => entry.Request == request);

    private sealed class Entry(GameAction request, Action<bool>? onEnd)
    {
        public GameAction Request => request;
        public Action<bool>? OnEnd => onEnd;
        public double? Deadline { get; set; }
    }
}
