namespace GreyBastion.Engine;

/// <summary>Something that can be destroyed while others still hold it.</summary>
public abstract class Entity
{
    /// <summary>True as soon as it is destroyed, although it leaves the world only at the end of the tick.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>Whether a pause has stopped what it started.</summary>
    internal bool IsHeld => ((this as Behaviour)?.Owner ?? this as SceneObject) is { IsPaused: true };
}

/// <summary>Helpers for references to entities that may be destroyed.</summary>
public static class EntityExtensions
{
    /// <summary>The entity, or null once it is destroyed.</summary>
    public static T? Alive<T>(this T? entity)
        where T : Entity => entity is { IsDestroyed: false } ? entity : null;

    /// <summary>Drops everything destroyed from a list, in place.</summary>
    public static void DropDestroyed<T>(this List<T> entities)
        where T : Entity => entities.RemoveAll(static e => e.IsDestroyed);
}
