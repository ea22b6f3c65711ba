namespace GreyBastion.Engine;

/// <summary>
/// Static state that belongs to the current world: each world gets a fresh value, so nothing leaks from one run to the next.
/// </summary>
public sealed class WorldLocal<T>(Func<T> create)
    where T : class
{
    /// <summary>The running game's own value, made on first use.</summary>
    public T Value
    {
        get => (T)(World.Current.Locals.TryGetValue(this, out var held) ? held : World.Current.Locals[this] = create());
        set => World.Current.Locals[this] = value;
    }
}
