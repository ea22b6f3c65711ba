namespace GreyBastion.Fight;

/// <summary>The area of a thrown item. It reports each object once per pulse.</summary>
public sealed class ThrowItemDetectorNode : Behaviour
{
    private readonly HashSet<SceneObject> reported = [];

    /// <summary>Starts a pulse: everything can be hit again, including what is already inside.</summary>
    public void EnableDetector()
    {
        DisableDetector();
        Get<Collider>()!.IsEnabled = true;
    }

    /// <summary>Closes the area.</summary>
    public void DisableDetector()
    {
        reported.Clear();
        Get<Collider>()!.IsEnabled = false;
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (DetectorNode.TargetOf(other) is { } target && reported.Add(target))
            Owner.GetAbove<ThrowItemHandler>()?.OnDetected(new DetectData(target, other.ClosestPoint(Owner.Position + Vector3.UnitY)));
    }
}
