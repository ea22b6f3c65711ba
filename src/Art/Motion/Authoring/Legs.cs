namespace GreyBastion.Art;

/// <summary>Legs that go on their own for a while.</summary>
/// <param name="From">From when, in seconds.</param>
/// <param name="To">Until when.</param>
/// <param name="Gait">How they go; their speed comes from the way that is made.</param>
/// <param name="SwingsArms">Whether the arms swing along, instead of doing what is drawn.</param>
public readonly record struct Legs(float From, float To, Gait Gait, bool SwingsArms = false)
{
    /// <summary>What they call in a clip of a length: each foot as it lands.</summary>
    public IEnumerable<ClipEvent> Steps(float length)
    {
        for (var at = From; at < To; at += Gait.Round)
            foreach (var step in Gait.Steps)
                if (at + step.At * Gait.Round < To)
                    yield return step with { At = (at + step.At * Gait.Round) / length };
    }
}
