namespace GreyBastion.Domain;

/// <summary>How far a player has climbed. A floor id is the floor's number, plus <see cref="HardFloors"/> in hard mode.</summary>
public static class TowerProgress
{
    public const int Floors = 15,
        MissionsPerFloor = 5,
        StarsPerFloor = 3 * MissionsPerFloor,
        HardFloors = 100;

    /// <summary>The hard floor that the ones below it are as strong as once the tower is won.</summary>
    public const int RaisedFloor = HardFloors + 11;

    /// <summary>How many floors further up a floor of hard mode pays and is armed like.</summary>
    private const int HardModeLead = 10;

    /// <summary>The floor whose coins and armed enemies a floor has: hard mode's first is like an eleventh.</summary>
    public static int PayingFloor(int floorId) => floorId % (HardFloors - HardModeLead);

    /// <summary>Whether a floor id is one of hard mode.</summary>
    public static bool IsHard(int floorId) => floorId / HardFloors == 1;

    /// <summary>Whether a floor is stronger than its tables say, because the player has won the tower before it.</summary>
    public static bool IsRaised(UserProfile profile, int floorId) => IsHard(floorId) && floorId < RaisedFloor && IsWon(profile);

    /// <summary>The id of a floor in a mode.</summary>
    public static int FloorId(int floor, bool isHard) => floor + (isHard ? HardFloors : 0);

    /// <summary>A mission by its place; null when there is none.</summary>
    public static MapMission? MissionAt(int floorId, int session) =>
        StaticMapMissionData.mapMission.GetValueOrDefault(MissionIds.MakeMissionId(1, floorId, session));

    /// <summary>The last mission of a floor.</summary>
    public static MapMission BossMission(int floorId) => MissionAt(floorId, MissionsPerFloor)!;

    /// <summary>The missions of a floor, in order.</summary>
    public static IEnumerable<MapMission> MissionsOf(int floorId) =>
        Enumerable.Range(1, MissionsPerFloor).Select(session => MissionAt(floorId, session)).OfType<MapMission>();

    /// <summary>The mission after another, which may be on the next floor; null at the top.</summary>
    public static MapMission? After(MapMission mission) =>
        MissionAt(mission.floorId, mission.sessionId + 1) ?? MissionAt(mission.floorId + 1, 1);

    /// <summary>The mission before another; null at the bottom.</summary>
    public static MapMission? Before(MapMission mission) =>
        MissionAt(mission.floorId, mission.sessionId - 1) ?? MissionAt(mission.floorId - 1, MissionsPerFloor);

    /// <summary>The best score of a mission; 0 when it was never won.</summary>
    public static int ScoreOf(UserProfile profile, MapMission mission) => profile.userMissionData.GetValueOrDefault(mission.missionId);

    /// <summary>The stars won on a floor.</summary>
    public static int StarsOn(UserProfile profile, int floorId) =>
        MissionsOf(floorId).Sum(mission => MissionRules.StarsOf(ScoreOf(profile, mission)));

    /// <summary>The furthest mission won in a mode; null before the first.</summary>
    public static MapMission? Furthest(UserProfile profile, bool isHard) =>
        StaticMapMissionData.mapMission.Values.LastOrDefault(mission =>
            IsHard(mission.floorId) == isHard && profile.userMissionData.ContainsKey(mission.missionId)
        );

    /// <summary>The mission to play next in a mode; the last one again when all are won.</summary>
    public static MapMission Next(UserProfile profile, bool isHard = false) =>
        Furthest(profile, isHard) is { } won ? After(won) ?? won : MissionAt(FloorId(1, isHard), 1)!;

    /// <summary>Whether the last boss is beaten, so that only hard mode leads on.</summary>
    public static bool IsWon(UserProfile profile) => ScoreOf(profile, BossMission(Floors)) > 0;

    /// <summary>The mission that the player is led to.</summary>
    public static MapMission NextClimb(UserProfile profile) => Next(profile, IsWon(profile));

    /// <summary>The number of the highest open floor of a mode.</summary>
    public static int LatestFloor(UserProfile profile, bool isHard) =>
        Math.Clamp(isHard ? profile.userDarkReachFloor : profile.userReachFloor, Next(profile, isHard).floorId % HardFloors, Floors);

    /// <summary>Derives the stored progress codes, ten times the floor id plus the mission's number, from the scores.</summary>
    public static void RebuildCodes(UserProfile profile)
    {
        (profile.mainMissionProgress, profile.darkMissionProgress) = (Code(false), Code(true));

        int Code(bool isHard) => Furthest(profile, isHard) is { } won ? 10 * won.floorId + won.sessionId : 10 * FloorId(1, isHard);
    }
}
