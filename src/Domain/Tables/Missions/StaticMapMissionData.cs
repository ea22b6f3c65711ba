/*
 * Builds the mission records once, when the class is first used, and answers lookups by id. The
 * Missions sheet is read in two passes, one for the tower and one for the dark floors, which
 * differ only in floor, id and room. Contracts come from a short list in code and stay in a map of
 * their own, so a loop over mapMission does not meet them.
 */
namespace GreyBastion.Domain;

/// <summary>All missions: the tower, the dark floors and the home base's contracts.</summary>
public static class StaticMapMissionData
{
    /// <summary>Contract n has the id 900000 + n.</summary>
    public const int SIDEQUEST_PREFIX = 900000;

    internal const int ContractFloor = 900;
    /// <summary>
    /// Added to a tower floor to get its dark twin: floor 3 becomes 103 and mission 100302 becomes
    /// 110302. The loot tables write the same shift as a plain 100 on floors or 10000 on ids, so
    /// all must change together.
    /// </summary>
    private const int DarkFloors = 100;

    /// <summary>The missions of the map by id, floor by floor; the dark floors follow the tower.</summary>
    public static IReadOnlyDictionary<int, MapMission> mapMission { get; } =
        Tower(0).Concat(Tower(DarkFloors)).ToOrdered(mission => mission.missionId);

    /// <summary>
    /// The order of the kinds sets the ids, from 900001 for LearnDodge to 900005 for KillFruit. Add
    /// new kinds at the end, or the later contracts get other ids.
    /// </summary>
    internal static readonly Dictionary<int, MapMission> contracts = Contracts(
            QuestType.LearnDodge,
            QuestType.LearnCounterAttack,
            QuestType.LearnBackStab,
            QuestType.KillBoss,
            QuestType.KillFruit
        )
        .ToDictionary(mission => mission.missionId);

    /// <summary>
    /// An id above 900000 is looked up only among the contracts, and any other only on the map.
    /// </summary>
    public static bool HasMission(int mapMissionId) =>
        mapMissionId > SIDEQUEST_PREFIX ? contracts.ContainsKey(mapMissionId) : mapMission.ContainsKey(mapMissionId);

    /// <summary>The mission or contract of an id.</summary>
    public static MapMission? GetMissionById(int mapMissionId) =>
        contracts.GetValueOrDefault(mapMissionId) ?? mapMission.GetValueOrDefault(mapMissionId);

    /// <summary>The id of the last contract.</summary>
    public static int MaxContractMissionId() => SIDEQUEST_PREFIX + contracts.Count;

    private static IEnumerable<MapMission> Tower(int floorsAbove)
    {
        foreach (var row in Sheet.Load("Missions"))
        {
            var kind = row.Named<QuestType>("kind");
            var floor = MissionIds.ConvertToFloorIdByMissionId(row["mission"]) + floorsAbove;
            var session = MapMissionHelper.ConvertMissionIdToSessionId(row["mission"]);
            // Only the tower pass honours a room cell; dark missions always compute theirs, so
            // 110302 plays in room 410302.
            yield return new()
            {
                missionId = MissionIds.MakeMissionId(1, floor, session),
                missionType = kind,
                objective2 = row.Named<QuestCounterType>("challenge"),
                objective3 = row.Named<QuestCounterType>("another"),
                roomId = floorsAbove == 0 && row.TryGet("room", out var room) ? room : StaticFloorPlanData.RoomOf(floor, session),
                floorId = floor,
                sessionId = session,
                battleTimes = row["battles"],
                reqTargetId = row["target"],
                reqNumber = row["needed"],
            };
        }
    }

    /// <summary>
    /// The index starts at 0, hence the + 1; MaxContractMissionId needs these ids to run without
    /// gaps. The room lies outside the tower's range, so getFloorNumberByRoomId gives -1 for it
    /// although floorId is 900.
    /// </summary>
    private static IEnumerable<MapMission> Contracts(params QuestType[] kinds) =>
        kinds.Select(
            (kind, index) =>
                new MapMission
                {
                    missionId = SIDEQUEST_PREFIX + index + 1,
                    missionType = kind,
                    roomId = SIDEQUEST_PREFIX + index + 1,
                    floorId = ContractFloor,
                    sessionId = SIDEQUEST_PREFIX + index + 1,
                    contractReward = 8506,
                }
        );
}
