namespace GreyBastion.Domain;

/// <content>Sums over a player's gear and passive skills. In the game a warrior's sheet holds them: <see cref="WarriorInfo"/>.</content>
public static partial class CommonUtil
{
    /// <summary>The share of experience that the player's gear adds.</summary>
    public static float PlayerXPBonus(UserProfile profile) => GearBonus(profile, EffectType.XPPlus);

    /// <summary>The share of coins that the player's gear adds.</summary>
    public static float PlayerCoinsBonus(UserProfile profile) => GearBonus(profile, EffectType.PickCoinUp);

    /// <summary>
    /// A rating of the player's level and passive skills; the game uses <see cref="FormulaManagerNew.CalculateTotalPower(ref WarriorInfo, UserWarrior)"/>.
    /// </summary>
    public static double RefreshAllAbility(UserProfile profile)
    {
        var health = (profile.userLv * 100 + Total(3)) * (Total(14) / 100 + 1);
        var attack = Total(1) * (Total(6) / 100 + 1);
        var defence = Total(2) * (Total(7) / 100 + 1);
        return 5 * health + 6 * attack + 5 * defence;

        double Total(int ability) =>
            profile
                .userPassiveAbilityMap.Values.Where(skill => skill.skillLv >= 1 && skill.skillEffectType == ability)
                .Sum(static skill => (double)skill.skillEffectValue);
    }

    private static float GearBonus(UserProfile profile, EffectType effect) =>
        GearSlot
            .Worn(profile.userWarriorMap[StaticHelper.WarriorKey])
            .SelectMany(static item => item.AddOns)
            .Where(addOn => addOn.effectType == effect)
            .Aggregate(0f, static (sum, addOn) => sum + addOn.effectValue * 0.01f);
}
