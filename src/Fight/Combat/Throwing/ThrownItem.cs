using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Fight;

/// <summary>The timing and reach of one kind of thrown item.</summary>
/// <param name="Delay">Seconds from the first collision to arming.</param>
/// <param name="Lifetime">Seconds from arming to removal.</param>
/// <param name="Radius">The radius of its area in metres; 0 for none.</param>
public sealed record ThrownItem(float Delay, float Lifetime, float Radius)
{
    /// <summary>Every item by its skill.</summary>
    public static IReadOnlyDictionary<SkillTreeType, ThrownItem> All { get; } =
        new Dictionary<SkillTreeType, ThrownItem>
        {
            [Skill_Grenade] = new(1, 3, 3.5f) { Window = 0.4f, ArmingSound = "ThrowableItem_FireExplosion" },
            [Skill_Molotov] = new(0, 6, 2.5f) { Pulses = int.MaxValue, Interval = 0.5f },
            [Skill_Poison] = new(1, 6, 3)
            {
                Pulses = int.MaxValue,
                Interval = 0.5f,
                ArmingSound = "IvoSound/Whoosh_1",
            },
            [Skill_FireBombo] = new(1, 4, 4.5f) { Window = 0.2f, ArmingSound = "ThrowableItem_FireExplosion" },
            [Skill_IceBomb] = new(1, 4, 3.2f)
            {
                Pulses = 3,
                FirstPulse = 0.2f,
                Interval = 0.5f,
                PulseSound = "ThrowableItem_BreakingIce",
            },
            [Skill_ThunderBomb] = new(1, 4, 3.2f)
            {
                Pulses = 5,
                FirstPulse = 0.3f,
                Interval = 0.4f,
                PulseSound = "FallingLightning",
            },
            [Skill_TankTurrent] = new(1, 999, 0) { Pulses = 0, ArmingSound = "ThrowableItem_TurretTransformation" },
        };

    /// <summary>How often it hits everyone in its area.</summary>
    public int Pulses { get; init; } = 1;

    /// <summary>Seconds from arming to the first pulse.</summary>
    public float FirstPulse { get; init; }

    /// <summary>Seconds between two pulses.</summary>
    public float Interval { get; init; }

    /// <summary>Seconds for which the area stays open after a pulse.</summary>
    public float Window { get; init; } = float.PositiveInfinity;

    public string? ArmingSound { get; init; }

    /// <summary>The sound of each pulse.</summary>
    public string? PulseSound { get; init; }
}
