namespace GreyBastion.Fight;

/// <summary>Gives a unit hit boxes on its bare hands.</summary>
public sealed class Claws : Behaviour
{
    /// <summary>The radius of each hit box.</summary>
    public float size = 0.17f;

    /// <inheritdoc/>
    protected override void OnCreate() => Get<BodyNode>()!.EquipClaws(size);
}
