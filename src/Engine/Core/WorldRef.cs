namespace GreyBastion.Engine;

/// <summary>
/// Behind a static <c>instance</c>: the one live thing of a kind in the running game. It reads as null before there is one,
/// and from the moment when it was destroyed; a successor that is already there is never forgotten.
/// </summary>
public sealed class WorldRef<T> where T : Entity
{
    private readonly WorldLocal<Held> held = new(static () => new Held());

    /// <summary>The live thing, or null.</summary>
    public T? Value
    {
        get => held.Value.Thing.Alive();
        set => held.Value.Thing = value;
    }

    private sealed class Held
    {
        public T? Thing { get; set; }
    }
}
