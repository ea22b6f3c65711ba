using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>Gates that a mission adds to its room.</content>
public static partial class RoomFactory
{
    /// <summary>Shuts every doorway of the chambers of a role. The gates face into those chambers.</summary>
    public static SceneObject[] AddGates(MissionRoom room, ChamberRole role) =>
        [.. room.Plan.Doorways.Where(doorway => doorway.Chamber.Role == role).Select(doorway => room.Owner.Add(Gate(doorway)))];
}
