/*
 * Maps an attribute kind to the int field of a warrior that stores it and returns that field by
 * reference, so one method serves both reads and writes: warrior.Attribute(kind) += 2 changes the
 * warrior itself.
 */
namespace GreyBastion.Domain;

/// <summary>Reads and writes a warrior's attributes by kind.</summary>
public static class WarriorAttributes
{
    /// <summary>The six attributes, in order.</summary>
    public static IReadOnlyList<WarriorAttribute> All { get; } = Enum.GetValues<WarriorAttribute>();

    /// <summary>The warrior's field of an attribute.</summary>
    public static ref int Attribute(this UserWarrior warrior, WarriorAttribute attribute)
    {
        switch (attribute)
        {
            case WarriorAttribute.Vigor:
                return ref warrior.warriorVigor;
            case WarriorAttribute.Stamina:
                return ref warrior.warriorStamina;
            case WarriorAttribute.Strength:
                return ref warrior.warriorStrength;
            case WarriorAttribute.Resistance:
                return ref warrior.warriorResistance;
            case WarriorAttribute.Accuracy:
                return ref warrior.warriorAccuracy;
            // Intelligence has no case of its own, so a number outside the enum also ends here.
            default:
                return ref warrior.warriorIntelligence;
        }
    }
}
