namespace GreyBastion.Fight;

/// <summary>How a trap hurts.</summary>
public enum GameTrapType
{
    Fire = 0,
    Poison = 1,
    Steam = 2,
    BombBox = 3,
    SpikedItem = 4,
    Stone = 5,
    BigSwingTrap = 6,
    SkillWave = 7,
}
