namespace GreyBastion.Domain;

/// <summary>Counts, measures and pays the achievements.</summary>
public static class Achievements
{
    /// <summary>The level at which an achievement is finished.</summary>
    public const int MAX_ACHIEVEMENT_LEVEL = 20;

    /// <summary>The gems that the bonus pays for every ten levels gained in the others.</summary>
    public const int ACHIEVEMENT_GEMREWARD = 15;

    /// <summary>The achievement that grows with the levels of all others.</summary>
    public const AchievementType Bonus = AchievementType.AchievementLevel;

    private const int LevelsPerBonus = 10;

    /// <summary>The last level whose goal the warrior can reach.</summary>
    private static readonly int lastCharacterLevel = Enumerable
        .Range(1, MAX_ACHIEVEMENT_LEVEL - 1)
        .Last(static level =>
            FormulaManager.getAchievementNextLevelExp(AchievementType.General_CharacterLevel, level) <= CommonUtil.MaxLevelWarrior
        );

    private static UserProfile Profile => SaveDataManager.GetProfile();

    public static void AddProgress(AchievementType type, int value)
    {
        var entry = getCounter(type);
        var (before, wasLocked) = (entry.achievementProgress, State(type) == RewardState.Locked);
        entry.achievementProgress = (int)Math.Min(int.MaxValue, (long)before + value);
        if (wasLocked && State(type) == RewardState.Ready)
            ProfileEvents.Current.RaiseAchievementFilled(type, before);
    }

    /// <summary>Counts pieces of a card that the player received.</summary>
    public static void CountCard(int cardId, int pieces)
    {
        AchievementType? type = StaticCardData.GetCardById(cardId)?.itemRarity switch
        {
            RarityType.Rare => AchievementType.Card_CollectedBRankCard,
            RarityType.Superior => AchievementType.Card_CollectedARankCard,
            RarityType.Legendary => AchievementType.Card_CollectedSRankCard,
            _ => null,
        };
        if (type is { } counted)
            AddProgress(counted, pieces);
    }

    /// <summary>Whether it takes other players.</summary>
    public static bool NeedsOthers(AchievementType type) =>
        type
            is (>= AchievementType.Pvp_OneOnOne_FinishedCount and <= AchievementType.Pvp_War_FinishedCount)
                or AchievementType.Coop_FinishedCount;

    /// <summary>The level being worked on.</summary>
    public static int LevelOf(AchievementType type) => Profile.userAchievementMap.GetValueOrDefault(type)?.achievementLevel ?? 1;

    /// <summary>The progress that the current level takes, or took when there are none left.</summary>
    /// <param name="ahead">How many levels to look ahead.</param>
    public static int Required(AchievementType type, int ahead = 0) =>
        type == Bonus
            ? LevelsPerBonus
            : FormulaManager.getAchievementNextLevelExp(type, Math.Min(LevelOf(type) + ahead, LastLevelOf(type)));

    /// <summary>How many levels can be claimed at once.</summary>
    public static int ReadyLevels(AchievementType type)
    {
        var progress = getCurrentProgress(type);
        if (type == Bonus)
            return Math.Max(0, progress) / LevelsPerBonus;
        var (first, level) = (LevelOf(type), LevelOf(type));
        while (level <= LastLevelOf(type) && progress >= FormulaManager.getAchievementNextLevelExp(type, level))
            level++;
        return level - first;
    }

    /// <summary>The progress that is measured against <see cref="Required"/>.</summary>
    public static int getCurrentProgress(AchievementType type) =>
        type switch
        {
            Bonus => Profile
                .userAchievementMap.Where(static entry => entry.Key != Bonus)
                .Sum(static entry => entry.Value.achievementLevel - 1)
                - LevelsPerBonus * (LevelOf(Bonus) - 1),
            AchievementType.General_CharacterLevel => CommonUtil.HighestLevelOf(StaticHelper.GetCurrentWarrior()),
            _ => Profile.userAchievementMap.GetValueOrDefault(type)?.achievementProgress ?? 0,
        };

    /// <summary>Whether its level is in progress or claimable, or it has no levels left.</summary>
    public static RewardState State(AchievementType type) =>
        Rewards.StateOf(type == Bonus ? !CanFillBonus() : LevelOf(type) > LastLevelOf(type), ReadyLevels(type) > 0);

    /// <summary>The number of achievements that can be claimed, the bonus included.</summary>
    public static int HasCompletedNumberOfAchievement() =>
        Enum.GetValues<AchievementType>().Count(static type => State(type) == RewardState.Ready);

    /// <summary>What the next levels pay together.</summary>
    public static RewardsItemClass[] RewardOf(AchievementType type, int levels = 1)
    {
        if (type == Bonus)
            return [Rewards.Of(StaticWeaponData.GEM_ITEMID, levels * ACHIEVEMENT_GEMREWARD)];
        var range = Enumerable.Range(LevelOf(type), levels).ToArray();
        return
        [
            Rewards.Of(StaticWeaponData.COIN_ITEMID, range.Sum(FormulaManager.getAchievementRewardCoinByLevel)),
            Rewards.Of(StaticWeaponData.EXP_ITEMID, range.Sum(FormulaManager.getAchievementRewardExpByLevel)),
        ];
    }

    /// <summary>Pays a complete level and starts the next; returns what was paid, or null.</summary>
    public static RewardsItemClass[]? Claim(AchievementType type)
    {
        if (State(type) != RewardState.Ready)
            return null;
        var rewards = RewardOf(type);
        getCounter(type).achievementLevel++;
        Rewards.Grant(rewards);
        return rewards;
    }

    /// <summary>The last level that can be claimed.</summary>
    private static int LastLevelOf(AchievementType type) =>
        type == AchievementType.General_CharacterLevel ? lastCharacterLevel : MAX_ACHIEVEMENT_LEVEL - 1;

    /// <summary>Whether the other achievements have enough levels left for another bonus.</summary>
    private static bool CanFillBonus() =>
        Enum.GetValues<AchievementType>()
            .Where(static type => type != Bonus && (!NeedsOthers(type) || getCurrentProgress(type) > 0))
            .Sum(static type => LastLevelOf(type) + 1 - LevelOf(type)) + getCurrentProgress(Bonus)
        >= LevelsPerBonus;

    private static UserAchievement getCounter(AchievementType type)
    {
        if (!Profile.userAchievementMap.TryGetValue(type, out var entry))
            Profile.userAchievementMap.Add(type, entry = new UserAchievement { achievementLevel = 1 });
        return entry;
    }
}
