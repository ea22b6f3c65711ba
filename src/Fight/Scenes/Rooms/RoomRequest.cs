using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>What a room is generated from.</summary>
/// <param name="RoomId">Its number, which is also its scene's name.</param>
/// <param name="Kind">The type of its mission.</param>
/// <param name="Seed">The random seed.</param>
public sealed record RoomRequest(int RoomId, QuestType Kind, int Seed)
{
    private const int FirstRoom = 400101;

    /// <summary>The tower floor whose theme it has, from 1; 0 for rooms outside.</summary>
    public int Floor { get; init; }

    /// <summary>How many kills its mission's challenges ask for.</summary>
    public int KillsAsked { get; init; }

    /// <summary>Whether the lights went out on that floor.</summary>
    public bool IsDark { get; init; }

    /// <summary>Whether a challenge of its mission is about traps.</summary>
    public bool IsTrapped { get; init; }

    /// <summary>The bosses of its boss room; null if it has none.</summary>
    public BossEncounter? Bosses { get; init; }

    /// <summary>Whether it is the room of the first mission, whose red chest waits at the entrance.</summary>
    public bool IsFirstMission => RoomId == FirstRoom;

    public Theme Theme => Place.Of(RoomId)?.Theme ?? Themes.Of(Floor > 0 ? Floor : 1 + RoomId * 7 % Themes.Floors);

    /// <summary>The request for a room number, whether or not the tables list it.</summary>
    public static RoomRequest For(int roomId, int seed)
    {
        var mission =
            StaticMapMissionData.mapMission.Values.FirstOrDefault(mission => mission.roomId == roomId)
            ?? StaticMapMissionData.GetMissionById(roomId);
        var floor = Math.Max(0, StaticFloorPlanData.getFloorNumberByRoomId(roomId));
        var place = Place.Of(roomId);
        var kind = mission?.missionType ?? place?.Kind ?? QuestType.Kill;
        QuestCounterType?[] challenges = [mission?.objective2, mission?.objective3];
        var bosses = mission == null ? null : BossEncounter.Of(mission);
        return new(roomId, bosses == null ? kind : QuestType.KillBoss, seed)
        {
            Bosses = bosses,
            Floor = floor % 100,
            IsDark = floor > 100,
            KillsAsked = Math.Max(place?.Enemies ?? 0, challenges.Max(Kills)),
            IsTrapped = challenges.Contains(QuestCounterType.No_TriggerAnyTrap),
        };
    }

    private static int Kills(QuestCounterType? challenge) =>
        challenge
            is QuestCounterType.KillEnemy_1
                or QuestCounterType.KillEnemy_3
                or QuestCounterType.KillEnemy_5
                or QuestCounterType.KillEnemy_7
            ? (int)BattleQuestCounterManager.GetQuestNeedValue(challenge.Value)
            : 0;
}
