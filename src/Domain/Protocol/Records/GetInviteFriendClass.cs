using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>An invitation to another player's room.</summary>
public sealed class GetInviteFriendClass
{
    public int coopMode;
    public MultiPlayMode mode;
    public long gameId;
    public string playerName = "";
    public string RoomName = "";

    /// <summary>Takes the mode from a room name such as "4_abc"; any other name leaves it as it is.</summary>
    public void setModeFromRoomName()
    {
        if (int.TryParse(RoomName.Split('_')[0], CultureInfo.InvariantCulture, out var number))
            mode = (MultiPlayMode)number;
    }
}
