using System.Runtime.CompilerServices;

namespace GreyBastion.Game;

/// <summary>What the server has said about friends, invitations, chat and rankings during this run. None of it is saved.</summary>
public static partial class NetworkReturnClass
{
    /// <summary>The most entries that a list of players takes from a server.</summary>
    public const int MaxPlayers = 1000;

    private static readonly WorldLocal<StrongBox<State>> state = new(static () => new(new()));

    /// <summary>The friends, by game id.</summary>
    public static Dictionary<long, FriendClass> GetFriendList_Value => Current.Friends;

    /// <summary>The players who asked to be friends, by game id.</summary>
    public static Dictionary<long, FriendClass> GetFriendWaitingList_Value => Current.FriendRequests;

    /// <summary>The game ids of the friends who are online.</summary>
    public static List<long> onlineFdsGameIds => Current.OnlineFriends;

    /// <summary>The invitations to PvP rooms.</summary>
    public static List<GetInviteFriendClass> GetInviteFriendClass_Value => Current.Invitations;

    /// <summary>The latest messages of each chat room, oldest first.</summary>
    public static Dictionary<long, List<ClientBroadcastMessage>> ChatRoom_Value => Current.ChatRooms;

    /// <summary>The PvP room that the player was last invited to.</summary>
    public static string? GetPVPCreateRoomName_Value
    {
        get => Current.PvpRoom;
        set => Current.PvpRoom = value;
    }

    /// <summary>How many players have accepted the PvP match.</summary>
    public static int GetPvpMatchedCount
    {
        get => Current.MatchedCount;
        set => Current.MatchedCount = value;
    }

    /// <summary>The latest ranking; null before the first.</summary>
    public static RankingReply? Ranking
    {
        get => Current.Ranking;
        set => Current.Ranking = value;
    }

    /// <summary>The opponent's warrior of the latest PvP match; null before the first.</summary>
    public static PvpUserWarrior? PvpWarrior
    {
        get => Current.PvpWarrior;
        set => Current.PvpWarrior = value;
    }

    private static State Current => state.Value.Value!;

    /// <summary>Forgets everything, for another account or server.</summary>
    public static void Clear() => state.Value.Value = new();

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
        public RankingReply? Ranking { get; set; }
        public PvpUserWarrior? PvpWarrior { get; set; }
    }
}
