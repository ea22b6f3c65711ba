namespace GreyBastion.Game;

/// <summary>The values of the profile that notices count up or down.</summary>
internal static class NoticeValues
{
    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>What the player has of a kind; null for kinds of which only the gain is known.</summary>
    public static double? Of(GameValueType kind) =>
        kind switch
        {
            GameValueType.Coin => Profile.userCoin,
            GameValueType.Diamond => Profile.userGem,
            GameValueType.Experience => Profile.userExp,
            GameValueType.CurryCoin => Warrior.warriorCarryCoin,
            GameValueType.CurrySoul => Warrior.warriorCarrySoul,
            _ when WeaponOf(kind) is { } weapon => Profile.userExpSkillMap.GetValueOrDefault(weapon)?.currentExp ?? 0,
            _ => null,
        };

    /// <summary>Adds to a value, or takes away until nothing is left.</summary>
    public static void Add(GameValueType kind, double amount)
    {
        var value = Math.Max(0, (Of(kind) ?? 0) + amount);
        switch (kind)
        {
            case GameValueType.Coin:
                Profile.userCoin = value;
                break;
            case GameValueType.Diamond:
                Profile.userGem = value;
                break;
            case GameValueType.Experience:
                Profile.userExp = value;
                break;
            case GameValueType.CurryCoin:
                Warrior.warriorCarryCoin = value;
                break;
            case GameValueType.CurrySoul:
                Warrior.warriorCarrySoul = value;
                break;
            default:
                if (WeaponOf(kind) is not { } weapon)
                    break;
                Profile.userExpSkillMap.TryAdd(weapon, new WeaponExp { expLevel = 1 });
                Profile.userExpSkillMap[weapon].currentExp = (int)Math.Min(int.MaxValue, value);
                break;
        }
    }

    /// <summary>The weapon whose skill a kind of experience belongs to.</summary>
    private static WeaponType? WeaponOf(GameValueType kind) =>
        kind is >= GameValueType.PunchExperience and <= GameValueType.TwoHandRifleExperience
            ? (WeaponType)(kind - GameValueType.PunchExperience)
            : null;
}
