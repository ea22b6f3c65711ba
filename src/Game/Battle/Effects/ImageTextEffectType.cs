namespace GreyBastion.Game;

/// <summary>Deeds that fill the screen with a word.</summary>
public enum ImageTextEffectType
{
    CounterAttack = 0,
    Backstab = 1,
    Skill = 2,
    LevelUp = 3,
}
