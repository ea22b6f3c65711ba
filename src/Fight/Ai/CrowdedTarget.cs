namespace GreyBastion.Fight;

/// <summary>Notices when a unit comes no nearer to its target, as others crowd round it, and leaves that target to them for a while.</summary>
internal sealed class CrowdedTarget
{
    private const float Step = 0.5f,
        Patience = 4,
        LeaveTime = 12;

    private DetectorHandler? target,
        left;
    private float nearest;
    private double nearerAt,
        leftUntil;

    /// <summary>The target that it leaves to the others; null for none.</summary>
    /// <param name="current">Its target.</param>
    /// <param name="distance">How far away that is.</param>
    /// <param name="reach">The distance at which it needn't come nearer.</param>
    public DetectorHandler? Update(DetectorHandler? current, float distance, float reach)
    {
        if (current != target || distance <= reach || distance < nearest - Step)
            (target, nearest, nearerAt) = (current, distance, Clock.Unpaused);
        else if (Clock.Unpaused > nearerAt + Patience)
            (left, leftUntil, nearerAt) = (current, Clock.Unpaused + LeaveTime, Clock.Unpaused);
        return Clock.Unpaused < leftUntil ? left : null;
    }
}
