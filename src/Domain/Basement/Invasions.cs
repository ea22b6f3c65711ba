namespace GreyBastion.Domain;

/// <summary>The daily invasion of the basement: who may start it, what comes in each wave, and what it pays.</summary>
public static class Invasions
{
    public const int TotalWaveNum = 5,
        MaxInvasionLevel = 20,
        Stores = 4;

    /// <summary>The values of <see cref="UserProfile.defencedInv"/> after today's invasion has begun, and after it was reported.</summary>
    public const int Started = 1,
        Reported = 2;

    /// <summary>The enemy that climbs out of the floor.</summary>
    public const int SpecialEnemy = 30011;

    /// <summary>The strength of tanks that come thirty at once, and not as the few of a last wave.</summary>
    private const float ShareInCrowd = 0.4f;

    private const int LevelsPerGroup = 5,
        RowsPerLevel = 1000,
        Tank = 31002,
        FirstMaterial = 8006;

    /// <summary>The regular enemy of each wave, for each group of levels.</summary>
    private static readonly int[][] enemies =
    [
        [30001, 30004, 30006, 30014, 31002],
        [30005, 30006, 30013, 30011, 31002],
        [30013, 30012, 30010, 30014, 31002],
        [30013, 30014, 30011, 31002, 31002],
    ];

    /// <summary>
    /// The shares of the table's hit points and attack that invaders have at some levels, with even steps between them. Thirty come at once:
    /// at full strength the high ones would take a quarter of an hour, or kill within seconds.
    /// </summary>
    private static readonly (int Level, float Health, float Attack)[] strengths =
    [
        (1, 1, 1.2f),
        (5, 1.2f, 1.6f),
        (8, 0.6f, 1.2f),
        (10, 0.4f, 1),
        (15, 0.4f, 0.8f),
        (16, 0.25f, 0.7f),
        (20, 0.09f, 0.6f),
    ];

    /// <summary>Why the player can't start one now; null when he can.</summary>
    public static Refusal? WhyNot(UserProfile profile) =>
        !BasementProgress.HasInvasions(profile) ? new(HomeBaseTexts.InvasionLocked, -2)
        : profile.defencedInv != 0 ? new(HomeBaseTexts.NoInvasion, -1)
        : null;

    /// <summary>A wave's regular enemy, how many of it come from each entrance, and how many special enemies follow.</summary>
    public static (int Enemy, int PerEntrance, int Specials) Wave(int level, int wave) =>
        (enemies[GroupOf(level)][wave - 1], wave < TotalWaveNum ? 10 : 2 + GroupOf(level), 2 * GroupOf(level));

    /// <summary>The attack of an ordinary invader of the first wave.</summary>
    public static int AttackAt(int level) => StatsOf(level, 1)!.attack;

    /// <summary>The stats of a wave's invaders; null if there is no such wave.</summary>
    public static EnemyData? StatsOf(int level, int wave)
    {
        var row = StaticEnemyData.GetEnemyByMissionId(RowsPerLevel * level + wave);
        // One level has no row for its last wave, which would be won without a fight.
        if (row == null && wave == TotalWaveNum)
            row = StaticEnemyData.GetEnemyByMissionId(RowsPerLevel * level + wave - 1);
        if (row?.Clone() is not { } stats)
            return null;
        var next = Array.FindIndex(strengths, entry => entry.Level > level);
        var (from, to) = next < 0 ? (strengths[^1], strengths[^1]) : (strengths[next - 1], strengths[next]);
        var share = (level - from.Level) / MathF.Max(1, to.Level - from.Level);
        var (health, attack) = (float.Lerp(from.Health, to.Health, share), float.Lerp(from.Attack, to.Attack, share));
        if (wave < TotalWaveNum && enemies[GroupOf(level)][wave - 1] == Tank)
            (health, attack) = (health * ShareInCrowd, attack * ShareInCrowd);
        (stats.maxHp, stats.attack) = ((int)(stats.maxHp * health), (int)(stats.attack * attack));
        return stats;
    }

    /// <summary>The reputation that each surviving store earns.</summary>
    public static int getRewardReputationByLevel(int level) => level / 2 * 10 + 10;

    /// <summary>The level that follows a win or a loss.</summary>
    public static int NextLevel(int level, bool isWin) => Math.Clamp(level + (isWin ? 1 : -1), 1, MaxInvasionLevel);

    /// <summary>The reward, one id an item: the materials of base upgrades, finer ones at higher levels.</summary>
    public static List<int> Rewards(int level, int survivors) =>
        [
            .. Enumerable
                .Range(0, GroupOf(level) + 1)
                .SelectMany(tier => Enumerable.Repeat(FirstMaterial + tier, survivors * (GroupOf(level) + 1 - tier))),
        ];

    /// <summary>Item ids as rewards with counts, by ascending id.</summary>
    public static List<RewardsItemClass> Counted(IEnumerable<int> ids) =>
        [.. ids.Order().CountBy(static id => id).Select(static pair => new RewardsItemClass { ID = pair.Key, Value = pair.Value })];

    private static int GroupOf(int level) => level < 1 ? enemies.Length - 1 : Math.Min(enemies.Length - 1, (level - 1) / LevelsPerGroup);
}
