namespace GreyBastion.Game;

/// <summary>What the server has said about friends, invitations and chat during this run. None of it is saved.</summary>
public static partial class NetworkReturnClass
{
    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>The friends, by game id.</summary>
    public static Dictionary<long, FriendClass> GetFriendList_Value => state.Value.Friends;

    /// <summary>The players who asked to be friends, by game id.</summary>
    public static Dictionary<long, FriendClass> GetFriendWaitingList_Value => state.Value.FriendRequests;

    /// <summary>The game ids of the friends who are online.</summary>
    public static List<long> onlineFdsGameIds => state.Value.OnlineFriends;

    /// <summary>The invitations to PvP rooms.</summary>
    public static List<GetInviteFriendClass> GetInviteFriendClass_Value => state.Value.Invitations;

    /// <summary>The latest messages of each chat room, oldest first.</summary>
    public static Dictionary<long, List<ClientBroadcastMessage>> ChatRoom_Value => state.Value.ChatRooms;

    /// <summary>The PvP room that the player was last invited to.</summary>
    public static string? GetPVPCreateRoomName_Value
    {
        get => state.Value.PvpRoom;
        set => state.Value.PvpRoom = value;
    }

    /// <summary>How many players have accepted the PvP match.</summary>
    public static int GetPvpMatchedCount
    {
        get => state.Value.MatchedCount;
        set => state.Value.MatchedCount = value;
    }

    /// <inheritdoc cref="MessageManager.GetData"/>
    public static void GetDataFromServer(ActionType code, object? data = null, Action<bool>? onEnd = null) =>
        MessageManager.GetData(code, data, onEnd);

    private sealed class State
    {
        public Dictionary<long, FriendClass> Friends { get; } = [];
        public Dictionary<long, FriendClass> FriendRequests { get; } = [];
        public List<long> OnlineFriends { get; } = [];
        public List<GetInviteFriendClass> Invitations { get; } = [];
        public Dictionary<long, List<ClientBroadcastMessage>> ChatRooms { get; } = [];
        public string? PvpRoom { get; set; }
        public int MatchedCount { get; set; }
    }
}
