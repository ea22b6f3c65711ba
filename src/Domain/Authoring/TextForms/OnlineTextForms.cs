/*
 * Turns guild, ranking, match and co-operative tables into rows of text and back. Forms joins
 * three groups of entries, and an entry holds a name, its rows, a writer and a reader. Writer and
 * reader agree only through field positions and separators, so they have to change together.
 * Rewards travel as pairs of id and amount, either as neighbouring fields that Rewards pairs up or
 * as cells that Pairs splits one by one.
 */
using static GreyBastion.Domain.TextForm;

namespace GreyBastion.Domain;

/// <summary>The text forms of the guild, ranking, co-operative and player-versus-player tables.</summary>
internal static class OnlineTextForms
{
    /// <summary>
    /// Builds the three groups anew at each read and keeps their order: guild, rankings, matches.
    /// </summary>
    public static TextForm[] Forms => [.. Guild, .. Rankings, .. Matches];

    /// <summary>
    /// Rewards stand after the fixed fields, and the number given to Rewards is the count of those
    /// fields: 3 for daily and team missions, 6 for limited ones. A field added before the rewards
    /// must raise it. The fields from there on must come in twos, since a lone last one has no
    /// amount and throws. A contribution row arrives as a single field and is split at "_" first:
    /// "500_1_20_2_5" gives requirement 500 and the rewards 20 of item 1 and 5 of item 2.
    /// </summary>
    private static TextForm[] Guild =>
        [
            Of(
                "contributionRewards",
                StaticGuildContributionRewardsData.contributionRewards,
                null,
                static row => Closed([row.requirement, .. Flat(row.rewards)]),
                static text => new GuildContributionRewardsDataClass(text.Split(0, '_')[0], text.Split(0, '_').Rewards(1))
            ),
            Keyed(
                "DailyMissionData",
                StaticGuildDailyMissionData.dailyMissionData,
                static row => Closed([row.missionID, row.missionType, row.TargetValue, .. Flat(row.rewards)]),
                static text => new GuildDailyMissionClass(text[0], (GuildDailyMissionEnum)text[1], text[2], text.Rewards(3))
            ),
            Keyed(
                "teamMissionData",
                StaticGuildTeamMissionData.teamMissionData,
                static row => Closed([row.missionID, row.missionType, row.TargetValue, .. Flat(row.rewards)]),
                static text => new GuildTeamMissionClass(text[0], (GuildTeamMissionEnum)text[1], text[2], text.Rewards(3))
            ),
            Keyed(
                "limitTimeMission",
                StaticGuildLimitTimeMissionData.limitTimeMission,
                static row =>
                    Closed([
                        row.missionID,
                        row.missionType,
                        row.limitTimeBySec,
                        row.require_GuildLv,
                        row.require_GuildPoint,
                        row.require_GuildAssets,
                        .. Flat(row.rewards),
                    ]),
                static text => new GuildLimitTimeMissionClass(
                    text[0],
                    (GuilLimitTimeMissionEnum)text[1],
                    text[2],
                    text[3],
                    text[4],
                    text[5],
                    text.Rewards(6)
                )
            ),
            Keyed(
                "shopItem",
                StaticGuildShopData.shopItem,
                static row => Closed(row.itemId, row.needGuildLv, row.baseStore, row.cost),
                static text => new GuildShopItemClass(text[0], text[1], text.Number(2), text[3])
            ),
        ];

    /// <summary>
    /// The first two tables hold one reward in each field, and the separator given to Pairs must be
    /// the one inside the cell: "," for RankingReward, "_" for PvpRankingRewards. The two group
    /// rankings hold a JSON array of such cells instead. Their text has been cut at every "_"
    /// before the reader gets it, so Texts must join it again before parsing: ["1_5","2_3"] arrives
    /// as three pieces and ends as 5 of item 1 and 3 of item 2.
    /// </summary>
    private static TextForm[] Rankings =>
        [
            Of(
                "RankingReward",
                StaticRankingRewardData.RankingReward,
                null,
                static row => Join(';', row.Select(RewardGenerators.Cell)),
                static text => text.Pairs(',')
            ),
            Of(
                "PvpRankingRewards",
                StaticPvpRankingRewardsData.SeasonRankReward,
                null,
                static row => Join(';', Flat(row)),
                static text => text.Pairs()
            ),
            Keyed(
                "SevenDayGroupRanking",
                StaticSevenDayGroupRankingData.sevenDayReward,
                static row => Json(Flat(row)),
                static text => text.Texts().Pairs()
            ),
            Keyed(
                "ThreeDayGroupRanking",
                StaticThreeDayGroupRankingData.threeDayReward,
                static row => Json(Flat(row)),
                static text => text.Texts().Pairs()
            ),
        ];

    /// <summary>
    /// Nested parts need a separator that the levels around them don't use. In PvpMission,
    /// "2_10=5_1;101_50" gives the targets (2, 10) and (5, 1) and 50 of item 101. A step of
    /// PvpRewards reads as "101_50,102_5=3=0": two rewards, requirement 3, and a last part the
    /// reader doesn't use. CoopMission keeps enemy ids and amounts in two JSON arrays of the same
    /// shape, zipped by wave and then by place: [[7,8],[9]] with [[2,1],[3]] gives 2 of 7 and 1 of
    /// 8, then 3 of 9. Zip stops at the shorter side.
    /// </summary>
    private static TextForm[] Matches =>
        [
            Of(
                "PvpSkillRequirement",
                PvpSkillRequirement.Pvp_MedalSkillList,
                static row => row.Medal,
                static row =>
                    $"{row.Medal:D};"
                    + Join(
                        '_',
                        Json(row.Requirement),
                        row.IsAffectedByTime ? 1 : 0,
                        row.SkillCD,
                        row.AffectAreaPerLevel,
                        row.Power,
                        row.PowerPerLevel,
                        row.Duration,
                        row.DurationPerLevel,
                        row.SkillCDPerLevel,
                        row.AffectArea
                    ),
                static text => Medal((MedalType)text[0], text.Split(1, '_'))
            ),
            Of(
                "PvpMission",
                StaticPvpMissionData.pvpMission,
                null,
                static row =>
                    Join('=', row.missionRequirement.Select(static target => Join('_', target.Kind, target.Count)))
                    + ";"
                    + Join('=', Flat(row.reward)),
                static text => new PvpMissionClass(
                    [.. text.Split(0, '=').Each('_').Select(static target => new PvpTarget((PvpMissionType)target[0], target[1]))],
                    text.Split(1, '=').Pairs()
                )
            ),
            Keyed(
                "PvpRewards",
                StaticPvpRewardsData.WinReward,
                static steps => Json(steps.Select(static step => Join('=', Join(',', Flat(step.Reward)), step.GainRequirement, 0))),
                static text => [.. text.Texts().Each('=').Select(static step => new RewardDetail(step[1], step.Split(0, ',').Pairs()))]
            ),
            Of(
                "CoopMission",
                StaticCoopMissionNewData.coopMission_New.Values,
                static row => row.missionID,
                static row =>
                    Join(
                        ';',
                        row.missionID,
                        row.mapID,
                        row.missionLevel,
                        row.mapType,
                        row.missionType,
                        row.spend,
                        row.preferLevel,
                        row.preferPower,
                        row.timeLimitBySec,
                        Json(row.enemiesByWave.Select(static wave => wave.Select(static enemy => enemy.ID))),
                        Json(row.enemiesByWave.Select(static wave => wave.Select(static enemy => enemy.Value))),
                        Json(row.dropItem.Select(static drop => new[] { drop.ID, drop.Value }))
                    ),
                static text => new CoopMissionDataClass_New(
                    text[0],
                    text[1],
                    (LevelGrade)text[2],
                    (CoopMissionMap)text[3],
                    (CoopMissionType)text[4],
                    text[5],
                    text[6],
                    text[7],
                    text[8],
                    [.. text.Json<int[][]>(9).Zip(text.Json<int[][]>(10), static (ids, counts) => ids.Zip(counts, Pair).ToList())],
                    [.. text.Json<int[][]>(11).Select(static drop => Pair(drop[0], drop[1]))]
                )
            ),
        ];

    /// <summary>
    /// Takes the id first, as the zip over a wave passes ids before amounts. It serves both the
    /// enemies of a wave and the dropped items.
    /// </summary>
    private static RewardsItemClass Pair(int id, int amount) => new() { ID = id, Value = amount };

    /// <summary>
    /// Reads the part after the medal number, already split at "_". The requirement can be JSON
    /// there because an array of numbers contains no "_". The positions follow the writer in
    /// PvpSkillRequirement, where the per-level values don't all stand next to their base values.
    /// Only a 1 in field 1 counts as true, and fewer than ten fields throw.
    /// </summary>
    private static PVP_MedalSkillEffectClass Medal(MedalType medal, Fields text) =>
        new(
            medal,
            text.Json<int[]>(0),
            IsAffectedByTime: text[1] == 1,
            SkillCD: text.Number(2),
            AffectAreaPerLevel: text.Number(3),
            Power: text.Number(4),
            PowerPerLevel: text.Number(5),
            Duration: text.Number(6),
            DurationPerLevel: text.Number(7),
            SkillCDPerLevel: text.Number(8),
            AffectArea: text.Number(9)
        );
}
