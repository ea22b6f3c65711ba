using System.Numerics;

namespace GreyBastion.Game;

/// <summary>Pins its object to a place in its parent's space, whatever moved it.</summary>
public sealed class FixedLocalPosition : Behaviour
{
    /// <summary>The place.</summary>
    public Vector3 localPosition;

    /// <inheritdoc/>
    protected override void OnFrame() => Owner.LocalPosition = localPosition;
}
