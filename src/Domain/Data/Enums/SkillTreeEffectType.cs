namespace GreyBastion.Domain;

/// <summary>What a skill is for.</summary>
public enum SkillTreeEffectType
{
    Attack = 0,
    Special = 1,
    Passive = 2,
}
