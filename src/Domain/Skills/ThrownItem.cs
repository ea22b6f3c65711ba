namespace GreyBastion.Domain;

/// <summary>The timing and reach of a thrown item.</summary>
/// <param name="Delay">Seconds from the first collision to arming. An item that arms at once breaks there and doesn't bounce on.</param>
/// <param name="Lifetime">Seconds from arming to removal.</param>
/// <param name="Radius">The radius of its area in metres; 0 for none.</param>
public sealed record ThrownItem(float Delay, float Lifetime, float Radius)
{
    /// <summary>How often it hits everyone in its area.</summary>
    public int Pulses { get; init; } = 1;

    /// <summary>Seconds from arming to the first pulse.</summary>
    public float FirstPulse { get; init; }

    /// <summary>Seconds between two pulses.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds for which the area stays open after a pulse.</summary>
    public float Window { get; init; } = float.PositiveInfinity;

    /// <summary>Whether its hits knock down.</summary>
    public bool KnocksDown { get; init; }

    /// <summary>Whether a follower's item deals its damage only once; after that it stings.</summary>
    public bool FollowerHitsOnce { get; init; }

    /// <summary>The effect that it draws behind it.</summary>
    public string Trail { get; init; } = "Thrown_Trail";

    public string? ArmingSound { get; init; }

    /// <summary>The sound of each pulse.</summary>
    public string? PulseSound { get; init; }
}
