namespace GreyBastion.Engine;

/// <summary>The one live thing of a kind in the running game, behind a static name such as "instance". Once destroyed, it reads as absent.</summary>
public sealed class Sole<T> where T : Entity
{
    private readonly WorldLocal<Holder> holder = new(static () => new Holder());

    /// <summary>The thing, or null while there is none.</summary>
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
