namespace GreyBastion.Domain;

/// <summary>What a medal does, what it takes to raise it, and how it grows with its level.</summary>
public sealed record PVP_MedalSkillEffectClass(
    MedalType Medal,
    IReadOnlyList<int> Requirement,
    bool IsAffectedByTime,
    float SkillCD,
    float SkillCDPerLevel,
    float AffectArea,
    float AffectAreaPerLevel,
    float Power,
    float PowerPerLevel,
    float Duration,
    float DurationPerLevel
);

/// <summary>The medals.</summary>
public enum MedalType
{
    None = 0,
    Restorehp = 1,
    Arouse = 2,
    Stomp = 3,
    UnlimitedFP = 4,
    Addrunspeed = 5,
    ArmorBreak = 6,
    Outbreak = 7,
    Roar = 8,
    Detectenemy = 9,
}
