namespace GreyBastion.Domain;

/// <summary>The player's current or previous location: a room and its floor (-1 for none).</summary>
public sealed record GameExit(int roomId, int floorNumber);
