using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Lets feet rest on the steps of a terrace, whose collider is a ramp.</summary>
internal sealed class TerraceSteps(Terrace terrace) : Behaviour, IDrawnFloor
{
    /// <inheritdoc/>
    public float HeightAt(Vector3 point) => Owner.Position.Y + terrace.StepAt(Owner.ToLocal(point));
}
