namespace GreyBastion.Engine;

/// <summary>The buttons of a mouse.</summary>
public enum MouseButton
{
    Left,
    Right,
    Middle,

    /// <summary>The first button at the side.</summary>
    Back,

    /// <summary>The second button at the side.</summary>
    Forward,
}
