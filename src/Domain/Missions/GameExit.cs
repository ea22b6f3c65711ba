namespace GreyBastion.Domain;

/// <summary>Where the player is, or came from: a room, and its floor (-1 for a room that lies on none).</summary>
public sealed record GameExit(int roomId, int floorNumber)
{
    /// <summary>The exit within the room; rooms have one, so 0.</summary>
    public int selfExitId { get; init; }
}
