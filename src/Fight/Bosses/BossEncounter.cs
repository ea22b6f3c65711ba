namespace GreyBastion.Fight;

/// <summary>Who fights in a boss room.</summary>
/// <param name="BossIds">The bosses that fight first, all at once.</param>
public sealed record BossEncounter(params int[] BossIds)
{
    private const int HardFloors = 100,
        HardBosses = 1_000_000,
        Floors = 15;
    private const float CompanionHealth = 0.1f;

    private static readonly Dictionary<(int Floor, int Area), BossEncounter> special = new()
    {
        [(1, 5)] = new(2400101) { HasLongEntrance = true },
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
        return isHard ? encounter with { BossIds = Hard(encounter.BossIds), StageBossIds = Hard(encounter.StageBossIds) } : encounter;
    }

    /// <summary>The type that a mission is played as: two boss rooms are listed under other types, so that they open no floor.</summary>
    public static QuestType PlayedType(MapMission mission) => Of(mission) == null ? mission.missionType : QuestType.KillBoss;

    /// <summary>The stats of one of the first bosses: its table row, or for a companion without one the leader's with less health.</summary>
    public BossData StatsOf(int bossId)
    {
        if (FollowsPlayer && StaticBossData.GetBossById(LastBeaten(SaveDataManager.GetProfile())) is { } model)
        {
            var strong = model.Clone();
            strong.id = BossIds[0];
            return strong;
        }
        if (StaticBossData.GetBossById(bossId) is { } row)
            return row;
        var stats = StaticBossData.GetBossById(BossIds[0])!.Clone();
        stats.hp = (int)(stats.hp * CompanionHealth);
        return stats;
    }

    /// <summary>The boss of the highest floor that the player has cleared; 0 for none.</summary>
    private static int LastBeaten(UserProfile profile)
    {
        for (var floor = 2 * Floors; floor > 0; floor--)
        {
            var (number, isHard) = ((floor - 1) % Floors + 1, floor > Floors);
            if (profile.userMissionData.ContainsKey(TowerProgress.BossMission(TowerProgress.FloorId(number, isHard)).missionId))
                return StaticBossData.IdOnFloor(number) + (isHard ? HardBosses : 0);
        }
        return 0;
    }

    private static int[] Hard(int[] ids) => [.. ids.Select(static id => id + HardBosses)];
}
