namespace GreyBastion.Game;

/// <summary>Has a fighter strike with his bare hands.</summary>
public sealed class Claws : Behaviour
{
    /// <summary>How much room each hand takes, from its middle to all sides.</summary>
    public float size = 0.17f;

    /// <inheritdoc/>
    protected override void OnCreate() => Get<BodyNode>()!.GrowClaws(size);
}
