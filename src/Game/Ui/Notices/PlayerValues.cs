namespace GreyBastion.Game;

/// <summary>The profile values that gain notices change.</summary>
internal static class PlayerValues
{
    /// <summary>Adds an amount, stopping at 0, and returns the value before; null for kinds that are only shown.</summary>
    public static double? Add(GameValueType type, double amount)
    {
        var profile = SaveDataManager.GetProfile();
        return type switch
        {
            GameValueType.Coin => Add(ref profile.userCoin, amount),
            GameValueType.Diamond => Add(ref profile.userGem, amount),
            GameValueType.Experience => Add(ref profile.userExp, amount),
            GameValueType.CurryCoin => Add(ref StaticHelper.GetCurrentWarrior().warriorCarryCoin, amount),
            GameValueType.CurrySoul => Add(ref StaticHelper.GetCurrentWarrior().warriorCarrySoul, amount),
            >= GameValueType.PunchExperience and <= GameValueType.TwoHandRifleExperience => AddSkill(profile, WeaponOf(type), amount),
            _ => null,
        };
    }

    /// <summary>The weapon type of a skill experience kind.</summary>
    public static WeaponType WeaponOf(GameValueType type) => (WeaponType)(type - GameValueType.PunchExperience);

    private static double Add(ref double value, double amount)
    {
        var before = value;
        value = Math.Max(0, value + amount);
        return before;
    }

    private static double AddSkill(UserProfile profile, WeaponType weapon, double amount)
    {
        if (!profile.userExpSkillMap.TryGetValue(weapon, out var skill))
            profile.userExpSkillMap[weapon] = skill = new() { expLevel = 1 };
        var before = skill.currentExp;
        skill.currentExp = Math.Max(0, before + (int)Math.Floor(amount));
        return before;
    }
}
