using System.Numerics;

namespace GreyBastion.Game;

/// <summary>Pins its object to a fixed local position every frame.</summary>
public sealed class FixedLocalPosition : Behaviour
{
    /// <summary>The local position to hold.</summary>
    public Vector3 localPosition;

    /// <inheritdoc/>
    protected override void OnFrame() => Owner.LocalPosition = localPosition;
}
