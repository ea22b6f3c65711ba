namespace GreyBastion.Engine;

/// <summary>Marks a method that a clip event calls. Whoever makes the clips derives it for an enum of their events.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public abstract class ClipEventAttribute(Enum key) : Attribute
{
    /// <summary>The event's key.</summary>
    public Enum Key => key;
}
