namespace GreyBastion.Fight;

/// <summary>Who fights in a boss room.</summary>
/// <param name="BossIds">The bosses that fight first, all at once.</param>
public sealed record BossEncounter(params int[] BossIds)
{
    private const int HardFloors = 100,
        HardBosses = 1_000_000,
        Floors = 15;
    private const float CompanionHealth = 0.1f;

    /// <summary>The first hard floors are still a little easier when they are raised.</summary>
    private const int LastEasierFloor = HardFloors + 3;
    private const float EasierFloors = 0.8f;

    private static readonly Dictionary<(int Floor, int Area), BossEncounter> special = new()
    {
        [(1, 5)] = new(2400101) { HasLongEntrance = true },
        [(2, 5)] = new(2400201) { HealthFactor = 1.25f },
        [(4, 5)] = new(2400401) { StageBossIds = [2400402] },
        [(5, 5)] = new(2400501, 2400502, 2400503),
        [(9, 3)] = new(2410201) { IsShownAtStart = true },
        [(11, 3)] = new(2401103) { IsShownAtStart = true },
        [(15, 5)] = new(2401501, 2401503),
    };

    /// <summary>The bosses that follow, one after the other.</summary>
    public int[] StageBossIds { get; init; } = [];

    /// <summary>Whether the bosses stand in the open room from the start, without an entrance.</summary>
    public bool IsShownAtStart { get; init; }

    /// <summary>Whether the boss rises with the stage after a camera flight, in place of the usual short entrance.</summary>
    public bool HasLongEntrance { get; init; }

    /// <summary>Whether the boss is as strong as the last one that the player has beaten in the tower.</summary>
    private bool FollowsPlayer { get; init; }

    private int FloorId { get; init; }

    /// <summary>What the tower's boss has more than its row, to last as long as the others.</summary>
    private float HealthFactor { get; init; } = 1;

    /// <summary>The encounter of a mission; null if it has no boss. A boss mission outside the tower meets the first floor's boss.</summary>
    public static BossEncounter? Of(MapMission mission)
    {
        var floor = mission.floorId % HardFloors;
        var isHard = mission.floorId > HardFloors && floor is >= 1 and <= Floors;
        if (!special.TryGetValue((floor, mission.sessionId), out var encounter))
        {
            if (mission.missionType != QuestType.KillBoss)
                return null;
            encounter = new(StaticBossData.IdOnFloor(floor is >= 1 and <= Floors ? floor : 1))
            {
                FollowsPlayer = MissionRules.IsContract(mission.missionId),
            };
        }
        return isHard
            ? encounter with
            {
                BossIds = Hard(encounter.BossIds),
                StageBossIds = Hard(encounter.StageBossIds),
                FloorId = mission.floorId,
            }
            : encounter;
    }

    /// <summary>The type that a mission is played as: two boss rooms are listed under other types, so that they open no floor.</summary>
    public static QuestType PlayedType(MapMission mission) => Of(mission) == null ? mission.missionType : QuestType.KillBoss;

    /// <summary>The stats of one of the first bosses: its table row, or for a companion without one the leader's with less health.</summary>
    public BossData StatsOf(int bossId)
    {
        if (FollowsPlayer && LastFloorWon(SaveDataManager.GetProfile()) is var won and > 0)
        {
            var strong = Raised(BossOn(won), won, bosses: 1);
            strong.id = BossIds[0];
            return strong;
        }
        var hasRow = StaticBossData.GetBossById(bossId) != null;
        var stats = Raised(StaticBossData.GetBossById(hasRow ? bossId : BossIds[0])!, FloorId, BossIds.Length + StageBossIds.Length);
        if (!hasRow)
            stats.hp = (int)(stats.hp * CompanionHealth);
        if (!TowerProgress.IsHard(FloorId))
            stats.hp = (int)(stats.hp * HealthFactor);
        return stats;
    }

    /// <summary>A copy of a boss's row, on a raised floor at least as strong as the boss of the floor that it follows.</summary>
    /// <param name="bosses">How many share the health.</param>
    private static BossData Raised(BossData row, int floorId, int bosses)
    {
        var stats = row.Clone();
        if (!TowerProgress.IsRaised(SaveDataManager.GetProfile(), floorId))
            return stats;
        var (model, ease) = (BossOn(TowerProgress.RaisedFloor), floorId <= LastEasierFloor ? EasierFloors : 1);
        stats.level = Math.Max(row.level, model.level);
        stats.hp = Math.Max(row.hp, (int)(ease * model.hp / bosses));
        stats.attack = Math.Max(row.attack, (int)(ease * model.attack));
        stats.defense = Math.Max(row.defense, model.defense);
        return stats;
    }

    private static BossData BossOn(int floorId) =>
        StaticBossData.GetBossById(StaticBossData.IdOnFloor(floorId % HardFloors) + (TowerProgress.IsHard(floorId) ? HardBosses : 0))!;

    /// <summary>The highest floor whose boss the player has beaten; 0 for none.</summary>
    private static int LastFloorWon(UserProfile profile) =>
        Enumerable
            .Range(1, Floors)
            .SelectMany(static floor => (int[])[floor, floor + HardFloors])
            .Order()
            .LastOrDefault(floorId => TowerProgress.ScoreOf(profile, TowerProgress.BossMission(floorId)) > 0);

    private static int[] Hard(int[] ids) => [.. ids.Select(static id => id + HardBosses)];
}
