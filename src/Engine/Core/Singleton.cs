namespace GreyBastion.Engine;

/// <summary>
/// Holds the current world's instance of a type, behind a static property such as "instance". A destroyed instance reads as null.
/// </summary>
public sealed class Singleton<T>
    where T : Entity
{
    private readonly WorldLocal<Holder> holder = new(static () => new Holder());

    /// <summary>The instance, or null while there is none.</summary>
    public T? Value
    {
        get => holder.Value.Held.Alive();
        set => holder.Value.Held = value;
    }

    private sealed class Holder
    {
        public T? Held;
    }
}
