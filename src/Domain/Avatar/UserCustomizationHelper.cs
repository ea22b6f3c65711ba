namespace GreyBastion.Domain;

/// <summary>Starting attributes for each character class.</summary>
public static class UserCustomizationHelper
{
    /// <summary>The body mass index that every warrior starts with.</summary>
    public const int NormalBmi = 20;

    /// <summary>Vigor, stamina, strength, resistance, intelligence and accuracy of each type.</summary>
    private static readonly int[][] startingAttributes =
    [
        [6, 8, 7, 5, 5, 5],
        [6, 6, 8, 6, 5, 5],
        [8, 7, 6, 5, 5, 5],
        [6, 6, 7, 6, 6, 5],
        [8, 6, 5, 7, 5, 5],
        [5, 7, 5, 5, 9, 5],
    ];

    /// <summary>Sets a warrior's attributes to the class's starting values. The caller refreshes the derived stats.</summary>
    public static void AssignWarriorBasicAbility(UserWarrior warrior, CharacterType type)
    {
        warrior.warriorBMI = NormalBmi;
        if (
            startingAttributes.ElementAtOrDefault((int)type)
            is [var vigor, var stamina, var strength, var resistance, var intelligence, var accuracy]
        )
        {
            (warrior.warriorVigor, warrior.warriorStamina, warrior.warriorStrength) = (vigor, stamina, strength);
            (warrior.warriorResistance, warrior.warriorIntelligence, warrior.warriorAccuracy) = (resistance, intelligence, accuracy);
        }
    }
}
