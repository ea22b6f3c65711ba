namespace GreyBastion.Domain;

/// <summary>The player's current or previous location: a room and its floor (-1 for none).</summary>
public sealed record GameExit(int roomId, int floorNumber)
{
    /// <summary>The exit within the room; rooms have one, so 0.</summary>
    public int selfExitId { get; init; }
}
