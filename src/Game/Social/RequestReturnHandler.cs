using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Stores a remote server's list of friends.</summary>
internal static class RequestReturnHandler
{
    [ReplyHandler(ActionType.GetFriendsInfo)]
    private static void GetFriendsInfoHandling(SocketIOEvent reply)
    {
        if ((reply.data?["on"] ?? reply.data?["off"]) is not JsonArray)
            throw new InvalidDataException("The reply holds no list of friends");
        var (online, offline, friends) = (Players(reply.data?["on"]), Players(reply.data?["off"]), SaveDataManager.GetProfile().friends);
        NetworkReturnClass.onlineFdsGameIds.Clear();
        NetworkReturnClass.onlineFdsGameIds.AddRange(online.Select(static player => player.gameId).Distinct());
        Refill(NetworkReturnClass.GetFriendList_Value, friends.friendList);
        Refill(NetworkReturnClass.GetFriendWaitingList_Value, friends.pendingFriends);

        void Refill(Dictionary<long, FriendClass> map, List<long> known)
        {
            map.Clear();
            foreach (var player in online.Concat(offline).Where(player => known.Contains(player.gameId)))
                map.TryAdd(player.gameId, player);
        }
    }

    private static List<FriendClass> Players(JsonNode? rows) =>
        [.. (rows as JsonArray ?? []).Take(NetworkReturnClass.MaxPlayers).Select(Player)];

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

    private static long Number(JsonNode? node) =>
        long.TryParse(node?.ToString(), CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new InvalidDataException("A friend's row lacks a number");
}
