namespace GreyBastion.Fight;

/// <summary>Creates the mission mode for a room, as the modes declare it.</summary>
public static class MissionModes
{
    private static readonly Dictionary<QuestType, Func<MissionRoom, BattleBase?>> modes = AttributedMethods
        .With<MissionModeAttribute>()
        .ToDictionary(static mode => mode.Attribute.Type, static mode => mode.Method.CreateDelegate<Func<MissionRoom, BattleBase?>>());

    /// <summary>A new mission for a room; null for a type that is not played in a room.</summary>
    public static BattleBase? For(MissionRoom room) =>
        Place.Of(room.Request.RoomId)?.Mission?.Invoke() ?? modes.GetValueOrDefault(room.Request.Kind)?.Invoke(room);
}
