namespace GreyBastion.Fight;

/// <summary>Events that show a full-screen banner.</summary>
public enum ImageTextEffectType
{
    CounterAttack = 0,
    Backstab = 1,
    Skill = 2,
    LevelUp = 3,
}
