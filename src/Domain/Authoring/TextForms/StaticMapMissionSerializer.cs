/*
 * Writes map missions, contracts and the loot tables as text and reads them back by field
 * position. Missions and contracts share the type MapMission but not their columns: a map mission
 * derives its id from floor and session, while a contract carries its id and derives floor,
 * session and room. What a row leaves out must therefore follow from what it holds, or reading
 * can't restore it. The loot entries range from a single number for a key to the long rows of
 * MissionLoot.
 */
using static GreyBastion.Domain.TextForm;

namespace GreyBastion.Domain;

/// <summary>The text forms of the missions and their loot.</summary>
internal static class StaticMapMissionSerializer
{
    /// <summary>
    /// MapMission is keyed by missionId but doesn't write it, so its rows need ids that
    /// MakeMissionId(1, floor, session) gives again. A contract's session and room must equal its
    /// id, as the reader fills all three from field 0. Normal3on1 is cut at ";" before "=", which
    /// leaves the key stuck to the first value: "4=11;12;13" arrives as "4=11", "12", "13", so the
    /// reader splits field 0 and appends the rest, giving key 4 with 11, 12, 13. MissionLoot passes
    /// fields 1 to 18 by position as whole numbers, so two swapped ones would still compile.
    /// </summary>
    public static TextForm[] Forms =>
        [
            Of(
                "MapMission",
                StaticMapMissionData.mapMission.Values,
                static row => row.missionId,
                static row =>
                    Join(
                        ';',
                        row.floorId,
                        row.sessionId,
                        row.missionType,
                        row.roomId,
                        row.reqTargetId,
                        row.reqNumber,
                        row.objective2,
                        row.objective3,
                        row.battleTimes
                    ),
                static text => new MapMission
                {
                    missionId = MissionIds.MakeMissionId(1, text[0], text[1]),
                    floorId = text[0],
                    sessionId = text[1],
                    missionType = (QuestType)text[2],
                    roomId = text[3],
                    reqTargetId = text[4],
                    reqNumber = text[5],
                    objective2 = (QuestCounterType)text[6],
                    objective3 = (QuestCounterType)text[7],
                    battleTimes = text[8],
                }
            ),
            Of(
                "ContractMission",
                StaticMapMissionData.contracts.Values,
                static row => row.missionId,
                static row =>
                    Join(
                        ';',
                        row.missionId,
                        row.missionType,
                        row.contractReward,
                        row.reqTargetId,
                        row.reqNumber,
                        row.objective2,
                        row.objective3
                    ),
                static text => new MapMission
                {
                    missionId = text[0],
                    floorId = StaticMapMissionData.ContractFloor,
                    sessionId = text[0],
                    roomId = text[0],
                    missionType = (QuestType)text[1],
                    contractReward = text[2],
                    reqTargetId = text[3],
                    reqNumber = text[4],
                    objective2 = (QuestCounterType)text[5],
                    objective3 = (QuestCounterType)text[6],
                }
            ),
            Keyed("RareLoot", StaticFloorLootDataNew.rareLootMap, static item => $"{item}", static text => text[0]),
            Keyed("ThreeStarReward", StaticFloorLootDataNew.threeStarReward, static reward => $"{reward}", static text => text[0]),
            Of(
                "Normal3on1",
                StaticMissionLoot.floorRandom3on1Loot,
                static row => row.Key,
                static row => $"{row.Key}={string.Join(';', row.Value)}",
                static text => new(text.Split(0, '=')[0], [.. text.Split(0, '=').Rest(1), .. text.Rest(1)])
            ),
            Of(
                "MissionLoot",
                StaticMissionLoot.missionLootMap.Values,
                static row => row.missionId,
                static row =>
                    Join(
                        ';',
                        row.missionId,
                        row.floorId,
                        row.mainLoot,
                        row.mainLootLv,
                        row.dropLoot1,
                        row.dropLoot1Lv,
                        row.dropLoot1Chance,
                        row.dropLoot2,
                        row.dropLoot2Lv,
                        row.dropLoot2Chance,
                        row.other3on1Item1,
                        row.other3on1Item1_Lv,
                        row.other3on1Item2,
                        row.other3on1Item2_Lv,
                        row.treasureBoxItem,
                        row.treasureBoxItemLv,
                        row.treasureBoxItemChance,
                        row.dropCard,
                        row.eventDropItem
                    ),
                static text => new MissionLoot(
                    text[1],
                    text[2],
                    text[3],
                    text[4],
                    text[5],
                    text[6],
                    text[7],
                    text[8],
                    text[9],
                    text[10],
                    text[11],
                    text[12],
                    text[13],
                    text[14],
                    text[15],
                    text[16],
                    text[17],
                    text[18]
                )
                {
                    missionId = text[0],
                }
            ),
        ];
}
