namespace GreyBastion.Engine;

/// <summary>Something that can be destroyed while others still hold it.</summary>
public abstract class Entity
{
    /// <summary>True from the moment somebody asked for its end, although it leaves the world only when the tick is over.</summary>
    public bool IsDestroyed { get; internal set; }
}

/// <summary>The one way to hold on to what may be gone.</summary>
public static class EntityExtensions
{
    /// <summary>The thing itself, or null once it was destroyed.</summary>
    public static T? Alive<T>(this T? entity) where T : Entity => entity is { IsDestroyed: false } ? entity : null;

    /// <summary>Drops everything destroyed from a list, in place.</summary>
    public static void DropDestroyed<T>(this List<T> entities) where T : Entity => entities.RemoveAll(static e => e.IsDestroyed);
}
