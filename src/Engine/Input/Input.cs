namespace GreyBastion.Engine;

/// <summary>What the player does with keys, pointer, touch and gamepad, read once a tick.</summary>
public sealed class Input
{
    internal void Read() { }
}
