namespace GreyBastion.Engine;

/// <summary>All animators of the running game, stepped together.</summary>
public sealed class Animators
{
    internal void Step() { }
}
