namespace GreyBastion.Art;

/// <summary>A time range of a clip in which a gait drives the legs.</summary>
/// <param name="From">The start in seconds.</param>
/// <param name="To">The end in seconds.</param>
/// <param name="Gait">The gait; its speed comes from the clip's root motion.</param>
/// <param name="SwingsArms">Whether the gait also drives the arms.</param>
public readonly record struct LegCycle(float From, float To, Gait Gait, bool SwingsArms = false)
{
    /// <summary>The footstep events for a clip of the given length.</summary>
    public IEnumerable<ClipEvent> Steps(float length)
    {
        for (var at = From; at < To; at += Gait.CycleTime)
            foreach (var step in Gait.Steps)
                if (at + step.At * Gait.CycleTime < To)
                    yield return step with
                    {
                        At = (at + step.At * Gait.CycleTime) / length,
                    };
    }
}
