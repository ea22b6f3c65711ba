namespace GreyBastion.Fight;

/// <summary>Keeps a rope taut between two points, wherever they move.</summary>
public sealed class CollectStaffRopeHandler : Behaviour
{
    /// <summary>Where it begins.</summary>
    public SceneObject? startPoint { get; init; }

    /// <summary>Where it ends.</summary>
    public SceneObject? endPoint { get; init; }

    /// <summary>The rope, a metre long from its object upwards.</summary>
    public required MeshRenderer lineRender { get; init; }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        if (startPoint.Alive() is not { } start || endPoint.Alive() is not { } end)
            return;
        var way = end.Position - start.Position;
        var rope = lineRender.Owner;
        (rope.Position, rope.LocalScale) = (start.Position, new(1, way.Length(), 1));
        // Ropes hang, so the way is never straight up.
        var axis = Vector3.Cross(Vector3.UnitY, way);
        rope.Rotation = Quaternion.Normalize(axis.LengthSquared() < 1e-8f ? new(1, 0, 0, 0) : new(axis, way.Length() + way.Y));
    }
}
