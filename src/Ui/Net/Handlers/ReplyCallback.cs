namespace GreyBastion.Ui;

/// <summary>The callback that a page leaves for a reply. It belongs to the running game and runs once.</summary>
public sealed class ReplyCallback<T>
    where T : Delegate
{
    private readonly WorldLocal<Slot> slot = new(static () => new Slot());

    /// <summary>The waiting callback.</summary>
    public T? Value
    {
        get => slot.Value.Callback;
        set => slot.Value.Callback = value;
    }

    /// <summary>Removes the callback and returns it, so that it can set the next one while it runs.</summary>
    public T? Take()
    {
        var callback = Value;
        Value = null;
        return callback;
    }

    private sealed class Slot
    {
        public T? Callback { get; set; }
    }
}
