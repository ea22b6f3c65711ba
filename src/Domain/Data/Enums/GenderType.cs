namespace GreyBastion.Domain;

/// <summary>Body kinds; the last three are for enemies.</summary>
public enum GenderType
{
    Male = 0,
    Female = 1,
    Zombie = 2,
    Machine = 3,
    Animal = 4,
}
