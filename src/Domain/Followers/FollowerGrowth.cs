namespace GreyBastion.Domain;

/// <summary>A follower's stats at a level, and what manuals and gifts do for it.</summary>
public static class FollowerGrowth
{
    /// <summary>The highest loyalty.</summary>
    public const int MaxLoyalty = 100;

    /// <summary>The experience of each manual, by item id.</summary>
    public static IReadOnlyDictionary<int, int> Manuals { get; } = ByItemId(2401, 1, 5, 20, 50, 75, 100);

    /// <summary>The loyalty of each gift, by item id.</summary>
    public static IReadOnlyDictionary<int, int> Gifts { get; } = ByItemId(2101, 1, 2, 3, 1, 2, 3, 2, 3);

    /// <summary>A follower's stats at its saved level.</summary>
    public static FollowerData InitFollowerDataWithLevel(int followerId, FollowerSaveData save)
    {
        var data = StaticFollowerData.followersDataMap[followerId].Clone();
        (data.level, data.exp, data.loyalty) = (save.lv, save.exp, save.loy);
        data.finalAttack = CalFollowerValue(data.baseAttack, save.lv, data.upgradeAttackScaler);
        data.finalValue = CalFollowerValue(data.baseValue, save.lv, data.upgradeEffectScaler);
        return data;
    }

    /// <summary>A stat at a level; one without a base stays 0.</summary>
    public static int CalFollowerValue(int baseValue, int level, float exponent) =>
        baseValue > 0 ? baseValue + (int)MathF.Pow(level, exponent) : 0;

    /// <summary>The experience needed to leave a level.</summary>
    public static int CalUpgradeNextLevelNeedExp(int level) => (int)MathF.Pow(2 * level, 1.5f);

    /// <summary>The percentage of a follower's attack that counts for a skill.</summary>
    public static int ReturnFollowerSkillScaler(FollowerStatus skill) =>
        skill is >= FollowerStatus.ThrowGrenade and <= FollowerStatus.LaserBeam ? 50 : 0;

    /// <summary>The damage of each hit of a skill to an unprotected enemy, or what it heals.</summary>
    public static int ReturnFollowerSkillDamage(FollowerStatus skill, FollowerData data) =>
        data.finalValue + data.finalAttack * ReturnFollowerSkillScaler(skill) / 100;

    /// <summary>Why a follower doesn't take an item; null when it does.</summary>
    public static Refusal? WhyNot(FollowerSaveData save, int itemId, int warriorLevel) =>
        Manuals.ContainsKey(itemId) ? (warriorLevel < save.lv ? new(FollowerTexts.LevelTooLow) : null)
        : Gifts.ContainsKey(itemId) ? (save.loy >= MaxLoyalty ? new(FollowerTexts.MaxLoyalty) : null)
        : Refusal.Failed;

    /// <summary>Applies manuals or gifts to a follower's record.</summary>
    public static void Give(FollowerSaveData save, int itemId, int count)
    {
        save.loy = Math.Min(MaxLoyalty, save.loy + count * Gifts.GetValueOrDefault(itemId));
        save.exp += count * Manuals.GetValueOrDefault(itemId);
        while (save.exp >= CalUpgradeNextLevelNeedExp(save.lv))
            save.exp -= CalUpgradeNextLevelNeedExp(save.lv++);
    }

    private static Dictionary<int, int> ByItemId(int firstId, params int[] values) =>
        values.Index().ToDictionary(entry => firstId + entry.Index, static entry => entry.Item);
}
