namespace GreyBastion.Engine;

/// <summary>Marks a method that a clip event calls. The project with the clips derives an attribute for its enum of events.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public abstract class ClipEventAttribute(Enum key) : Attribute
{
    /// <summary>The event's key.</summary>
    public Enum Key => key;
}
