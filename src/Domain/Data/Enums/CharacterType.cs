namespace GreyBastion.Domain;

/// <summary>The classes a warrior can choose.</summary>
public enum CharacterType
{
    Hunter = 0,
    Assassin = 1,
    Warrior = 2,
    Mercenary = 3,
    Survival = 4,
    Scholar = 5,
}
