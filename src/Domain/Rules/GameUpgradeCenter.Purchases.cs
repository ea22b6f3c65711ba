namespace GreyBastion.Domain;

public static partial class GameUpgradeCenter
{
    /// <summary>The attribute points that a new rank brings.</summary>
    public const int RankUpPoints = CommonUtil.MaxLevelWarrior / 2;

    /// <summary>The first of six settings that count the points in each attribute.</summary>
    private const int FirstAllocationSetting = 4501;

    /// <summary>The price of taking all attribute points back.</summary>
    public static Cost ResetPrice => Cost.Gems(500);

    /// <summary>The attribute points that can still be spent.</summary>
    public static int FreePoints(UserProfile profile, UserWarrior warrior) => (int)profile.userSoul - warrior.allocatedLevelPoint;

    /// <summary>Spends points, given in the order of <see cref="WarriorAttribute"/>.</summary>
    public static Refusal? HandleUpgradeCenter(UserProfile profile, UserWarrior warrior, IReadOnlyList<int> added)
    {
        if (added.Any(static points => points < 0) || added.Sum() > FreePoints(profile, warrior))
            return new(UpgradeTexts.NoPointsLeft);
        foreach (var attribute in WarriorAttributes.All)
            Allocate(profile, warrior, attribute, added[(int)attribute]);
        return null;
    }

    /// <summary>Puts points into an attribute and counts them as spent.</summary>
    public static void Allocate(UserProfile profile, UserWarrior warrior, WarriorAttribute attribute, int points)
    {
        var setting = FirstAllocationSetting + (int)attribute;
        profile.userSettingMap[setting] = ServerCommon.GetUserSetting(profile, setting) + points;
        warrior.Attribute(attribute) += points;
        warrior.allocatedLevelPoint += points;
        CommonUtil.RefreshAllAttributeByAbility(warrior);
    }

    /// <summary>Gives a warrior the starting attributes of his class again.</summary>
    public static void ResetAttributes(UserProfile profile, UserWarrior warrior)
    {
        foreach (var attribute in WarriorAttributes.All)
            profile.userSettingMap[FirstAllocationSetting + (int)attribute] = 0;
        UserCustomizationHelper.AssignWarriorBasicAbility(warrior, warrior.warriorCharacterType);
        CommonUtil.RefreshAllAttributeByAbility(warrior);
    }

    /// <summary>The price of reaching a rank.</summary>
    public static Cost CalReqGoldForRankUp(int rank) => Cost.Coins(1000 * rank * rank + 1000);

    /// <summary>Whether a warrior has the level and the floor for the next rank.</summary>
    public static bool IsRankUpReady(UserProfile profile, UserWarrior warrior) =>
        warrior.warriorLv >= CommonUtil.MaxLevelWarrior
        && profile.userReachFloor >= CommonUtil.RequireFloorForRank(warrior.warriorRank + 1);

    /// <summary>Whether there is a rank above a warrior's own.</summary>
    public static bool HasNextRank(UserWarrior warrior) => CommonUtil.RequireFloorForRank(warrior.warriorRank + 1) <= TowerProgress.Floors;

    /// <summary>The level at which a warrior would begin his next rank, with the experience saved at the highest level.</summary>
    public static int LevelAfterRankUp(UserProfile profile) => Climb(1, (int)profile.userExp).Level;

    /// <summary>Buys the next rank, in which the warrior starts from level 1, with the experience gained since the last one.</summary>
    public static Refusal? HandleRankUp(UserProfile profile, UserWarrior warrior)
    {
        if (!IsRankUpReady(profile, warrior))
            return new(UpgradeTexts.NotReady);
        if (Payment.Take(profile, CalReqGoldForRankUp(warrior.warriorRank + 1)) is { } refusal)
            return refusal;
        warrior.warriorRank++;
        warrior.warriorLv = 1;
        profile.userSoul += RankUpPoints;
        ApplyLevelUps(profile, warrior, null);
        return null;
    }

    /// <summary>The price of raising the potion from a level.</summary>
    public static Cost PotionPrice(int level) =>
        Cost.Coins(EquipGrowth.PotionCostByLevel[Math.Clamp(level, 0, EquipGrowth.PotionCostByLevel.Count - 1)]);

    /// <summary>Buys the next potion level, which can't be above the highest that the warrior had.</summary>
    public static Refusal? HandleUpgradeHpPotion(UserProfile profile, UserWarrior warrior)
    {
        if (warrior.combatItemlevel >= Math.Min(CommonUtil.HighestLevelOf(warrior), EquipGrowth.MaxPotionLevel))
            return new(UpgradeTexts.NotReady);
        if (Payment.Take(profile, PotionPrice(warrior.combatItemlevel)) is { } refusal)
            return refusal;
        warrior.combatItemlevel++;
        return null;
    }
}
