/*
 * Turns JSON replies into the social and match data held by NetworkReturnClass, where pages read
 * it. Simple replies replace a stored value, while end-of-game replies are written into an object
 * that stays in place. The friends reply is the most involved: its rows are parsed into players,
 * then sorted into friends and waiting requests by the id lists in the profile. Damaged input
 * throws while it is being read, which leaves the stored data untouched.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Stores a remote server's replies about friends, rankings and matches. Each is read whole before anything changes.</summary>
internal static class RequestReturnHandler
{
    /// <summary>
    /// The order here decides the slot of each mode in the stored ranking, so one-on-one is at
    /// index 0 and the last mode at index 3.
    /// </summary>
    private static readonly MultiPlayMode[] rankedModes =
    [
        MultiPlayMode.Pvp_OneOnOne,
        MultiPlayMode.Pvp_DeathMatch,
        MultiPlayMode.Pvp_AttackDefence,
        MultiPlayMode.Pvp_EatChicken,
    ];

    [ReplyHandler(ActionType.GetCoopCreateRoomName)]
    private static void GetCoopCreateRoomNameHandling(SocketIOEvent reply) =>
        NetworkReturnClass.GetCoopCreateRoomName_Value = MyJsonConverter.FillChecked(new ReturnString(), reply.data).s;

    [ReplyHandler(ActionType.SendPvpEndGameData)]
    private static void GetPvpGameEndUpdateData_ValueHandling(SocketIOEvent reply) =>
        Update(NetworkReturnClass.GetPvpGameEndUpdateData_Value, reply);

    [ReplyHandler(ActionType.GetPvpRankingReward)]
    private static void GetPvpRankingRewardUpdateData_ValueHandling(SocketIOEvent reply) =>
        NetworkReturnClass.GetPvpRankingRewardUpdateData_Value = MyJsonConverter.FillChecked(new GetRewardUpdateData(), reply.data);

    [ReplyHandler(ActionType.GetFriendsInfo)]
    private static void GetFriendsInfoHandling(SocketIOEvent reply)
    {
        // One list may be missing and then counts as empty, but a reply with neither is refused
        // before the stored friends are cleared.
        if ((reply.data?["on"] ?? reply.data?["off"]) is not JsonArray)
            throw new InvalidDataException("The reply holds no list of friends");
        var (online, offline, friends) = (Players(reply.data?["on"]), Players(reply.data?["off"]), SaveDataManager.GetProfile().friends);
        NetworkReturnClass.onlineFdsGameIds.Clear();
        NetworkReturnClass.onlineFdsGameIds.AddRange(online.Select(static player => player.gameId).Distinct());
        Refill(NetworkReturnClass.GetFriendList_Value, friends.friendList);
        Refill(NetworkReturnClass.GetFriendWaitingList_Value, friends.pendingFriends);

        // Keeps the players whose ids the profile already knows; others in the reply are dropped.
        void Refill(Dictionary<long, FriendClass> map, List<long> known)
        {
            map.Clear();
            // Online players come first, so TryAdd keeps the online row when a player is in both
            // lists.
            foreach (var player in online.Concat(offline).Where(player => known.Contains(player.gameId)))
                map.TryAdd(player.gameId, player);
        }
    }

    /// <summary>
    /// All modes are converted before CopyTo runs, so one bad entry leaves the old ranking whole.
    /// The reply is keyed by the mode's decimal number.
    /// </summary>
    [ReplyHandler(ActionType.GetEachModeRankingTop1)]
    private static void GetRankingTopThreeHandling(SocketIOEvent reply) =>
        Array
            .ConvertAll(rankedModes, mode => MyJsonConverter.Read<StandardPlayerJson>(reply.data?[$"{mode:D}"]).ToStandardPlayerInfo())
            .CopyTo(NetworkReturnClass.GetRankingTopThree_Value, 0);

    /// <summary>
    /// The three kinds of co-op ending share one stored object.
    /// </summary>
    [ReplyHandler(ActionType.SendCoopBossEndGameData)]
    [ReplyHandler(ActionType.SendCoopDefenceEndGameData)]
    [ReplyHandler(ActionType.SendCoopMissionEndGameData)]
    private static void GetCoopRewardData_ValueHandling(SocketIOEvent reply) =>
        Update(NetworkReturnClass.GetCoopRewardsUpdateData_Value, reply);

    private static void Update<T>(T stored, SocketIOEvent reply)
        where T : class, new()
    {
        // The first reading throws on a damaged reply; the second keeps the fields that the reply leaves out.
        MyJsonConverter.FillChecked(new T(), reply.data);
        MyJsonConverter.JsonToClass(stored, reply.data);
    }

    /// <summary>
    /// Anything but an array gives an empty list. Rows past the limit are cut off before parsing,
    /// so they are not checked either.
    /// </summary>
    private static List<FriendClass> Players(JsonNode? rows) =>
        [.. (rows as JsonArray ?? []).Take(NetworkReturnClass.MaxPlayers).Select(Player)];

    /// <summary>
    /// A row holds id, name, level, country and, optionally, the last logout time: [12, "Ann", 3,
    /// 1] gives level 3 and a logout time of 0.
    /// </summary>
    private static FriendClass Player(JsonNode? node) =>
        node is JsonArray { Count: >= 4 } row
            ? new()
            {
                gameId = Number(row[0]),
                name = PlayerText.Name(row[1]?.ToString()),
                level = (int)Number(row[2]),
                country = (Country)Number(row[3]),
                lastLogoutTime = row.Count > 4 ? Number(row[4]) : 0,
            }
            : throw new InvalidDataException("A friend's row is too short");

    /// <summary>
    /// Going through text accepts both 12 and "12"; a missing value or a fraction throws.
    /// </summary>
    private static long Number(JsonNode? node) =>
        long.TryParse(node?.ToString(), CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new InvalidDataException("A friend's row lacks a number");
}
