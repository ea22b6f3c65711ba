namespace GreyBastion.Domain;

/// <summary>The tasks of player-versus-player battles, done one after the other.</summary>
public static class StaticPvpMissionData
{
    private const int LastMission = 26;

    /// <summary>Each task's goals beside its level; the thirteen entries repeat once.</summary>
    private static readonly PvpTarget[][] extraTargets =
    [
        [new(PvpMissionType.KillPlayer, 2), new(PvpMissionType.OneVsOneBattleTime, 2)],
        [new(PvpMissionType.KillPlayer, 5)],
        [new(PvpMissionType.KillPlayer, 5)],
        [new(PvpMissionType.KillPlayer, 5)],
        [new(PvpMissionType.KillPlayer, 20), new(PvpMissionType.TotalBattleTime, 10)],
        [new(PvpMissionType.BuyItemValue, 1)],
        [new(PvpMissionType.TotalWinTime, 3)],
        [new(PvpMissionType.OneVsOneWinTime, 3)],
        [],
        [],
        [],
        [new(PvpMissionType.KillPlayer, 20), new(PvpMissionType.TotalWinTime, 10)],
        [new(PvpMissionType.BuyItemValue, 10)],
    ];

    private static readonly int[] gems =
    [
        5,
        5,
        5,
        5,
        10,
        10,
        10,
        10,
        10,
        15,
        15,
        15,
        15,
        20,
        20,
        20,
        20,
        25,
        25,
        25,
        25,
        30,
        30,
        30,
        30,
        50,
        50,
    ];

    /// <summary>The tasks in their order.</summary>
    public static IReadOnlyList<PvpMissionClass> pvpMission { get; } = [.. Enumerable.Range(0, LastMission + 1).Select(Mission)];

    private static PvpMissionClass Mission(int mission) =>
        new(
            mission == LastMission
                ? [new(PvpMissionType.LevelUp, 99)]
                : [new(PvpMissionType.LevelUp, mission + 3), .. extraTargets[mission % extraTargets.Length]],
            [
                new() { ID = 7001, Value = 100 + 150 * mission },
                new() { ID = 7003, Value = gems[mission] },
                new() { ID = 7004, Value = 50 + 25 * mission },
            ]
        );
}

/// <summary>One task: its targets and its rewards.</summary>
public sealed record PvpMissionClass(IReadOnlyList<PvpTarget> missionRequirement, IReadOnlyList<RewardsItemClass> reward);

/// <summary>A goal and its required count.</summary>
public sealed record PvpTarget(PvpMissionType Kind, int Count);
