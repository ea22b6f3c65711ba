namespace GreyBastion.Engine;

/// <summary>
/// State behind a static name that belongs to the running game: every game that starts gets a fresh value,
/// and nothing of one run reaches the next.
/// </summary>
public sealed class WorldLocal<T>(Func<T> create) where T : class
{
    /// <summary>The running game's own value, made on first use.</summary>
    public T Value
    {
        get => (T)(World.Current.Locals.TryGetValue(this, out var held) ? held : World.Current.Locals[this] = create());
        set => World.Current.Locals[this] = value;
    }
}
