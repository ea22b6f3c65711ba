namespace GreyBastion.Domain;

/// <summary>The chain of stages that leads up the tower.</summary>
public static class MainQuest
{
    /// <summary>The setting that holds the number of the current stage.</summary>
    public const int mainMissionProgress = 8801;

    /// <summary>The attribute points that every stage pays.</summary>
    public const int AbilityPoints = 3;

    private const string Rows = """
        floor  level  task               number  gems  gift  emote
        1      7      NumberOfRankD      5       10    8507  5
        2      12     NumberOfRankC      3       15    8507  7
        3      15     NumberOfRankB      2       20    8507  8
        4      20     NumberOfRankB      5       20    8507  10
        5      24     NumberOfRankA      1       20    8507  11
        6      29     FiveGearOverLevel  25      25    8508  12
        7      35     TenGearOveLevel    30      25    8508  14
        8      40     TenGearOveLevel    35      25    8508  18
        9      45     TenGearOveLevel    42      30    8508  31
        10     48     NumberOfRankA      2       30    8508  36
        11     51     NumberOfRankA      3       30    8507  13
        12     54     NumberOfRankA      4       30    8507  6
        13     57     NumberOfRankS      2       30    8507  26
        14     60     NumberOfRankS      3       30    8507  5
        15     65     NumberOfRankS      4       30    8507  5
        """;

    /// <summary>All stages in order.</summary>
    public static IReadOnlyList<MainQuestStage> Stages { get; } =
    [
        .. Sheet
            .Read(Rows)
            .Select(static row => new MainQuestStage(
                row.Key,
                [
                    new(MainMissionTask.FinishArea, row.Key),
                    new(MainMissionTask.CharacterLevel, row["level"]),
                    new(row.Named<MainMissionTask>("task"), row["number"]),
                ],
                row["gems"],
                row["gift"],
                (EmojiType)row["emote"]
            )),
    ];

    /// <summary>The number of the current stage; one past the last when all are claimed.</summary>
    public static int Progress(UserProfile profile) => Math.Max(1, profile.userSettingMap.GetValueOrDefault(mainMissionProgress));

    /// <summary>The stage being worked on; null when all are claimed.</summary>
    public static MainQuestStage? Current(UserProfile profile) => Stages.ElementAtOrDefault(Progress(profile) - 1);

    /// <summary>Whether the current stage can be claimed.</summary>
    public static bool IsReady(UserProfile profile) => Current(profile)?.State(profile) == RewardState.Ready;
}
