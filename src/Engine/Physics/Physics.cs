namespace GreyBastion.Engine;

/// <summary>Bodies, triggers and casts of the running game.</summary>
public sealed class Physics
{
    internal void Step() { }
}
