namespace GreyBastion.Domain;

/// <summary>What a card does at its present star and level.</summary>
public record struct PassiveSkill()
{
    public int cardId;
    public ConditionType condition;

    /// <summary>A fraction of full health.</summary>
    public float MinHp;

    /// <summary>In percent.</summary>
    public int chance = 100;

    public SkillEffectType effectType;

    /// <summary>A fraction when <see cref="isPercent"/> is set.</summary>
    public float effectValue;

    /// <summary>A fraction when <see cref="isPercent2"/> is set.</summary>
    public float effectValue2;

    public int time;
    public bool isPercent;
    public bool isPercent2;
}
