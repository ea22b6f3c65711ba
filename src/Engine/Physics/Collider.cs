namespace GreyBastion.Engine;

/// <summary>A shape that others can meet: solid, or a trigger that only reports.</summary>
public abstract class Collider : Behaviour;
