namespace GreyBastion.Domain;

/// <summary>What a beginner is good at, by what he was before he came to the tower.</summary>
public static class UserCustomizationHelper
{
    private const int NormalBmi = 20;

    /// <summary>Vigor, stamina, strength, resistance, intelligence and accuracy of each type.</summary>
    private static readonly int[][] talents = [[6, 8, 7, 5, 5, 5], [6, 6, 8, 6, 5, 5], [8, 7, 6, 5, 5, 5], [6, 6, 7, 6, 6, 5], [8, 6, 5, 7, 5, 5], [5, 7, 5, 5, 9, 5]];

    /// <summary>Gives a warrior the attributes that his type begins with. What follows from them is the caller's to refresh.</summary>
    public static void AssignWarriorBasicAbility(UserWarrior warrior, CharacterType type)
    {
        warrior.warriorBMI = NormalBmi;
        if (talents.ElementAtOrDefault((int)type) is [var vigor, var stamina, var strength, var resistance, var intelligence, var accuracy])
        {
            (warrior.warriorVigor, warrior.warriorStamina, warrior.warriorStrength) = (vigor, stamina, strength);
            (warrior.warriorResistance, warrior.warriorIntelligence, warrior.warriorAccuracy) = (resistance, intelligence, accuracy);
        }
    }
}
