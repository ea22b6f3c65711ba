using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Applies the server's pushes about friends, invitations and chat.</summary>
internal static class ServerPushes
{
    private const string HomeScene = "400001";

    private static UserProfile Profile => SaveDataManager.GetProfile();

    [ServerEventHandler(ServerEvents.Push)]
    private static void OnServerEmit(ServerEmit push)
    {
        if (push.t == ServerEmitType.OverloadingServer)
            Debug.Log("overloading server detected");
        else if (!SaveDataManager.HasProfile)
            Debug.Log($"Push {push.t} came before the login");
        else if (push.d == null)
            Debug.Log("server does not return anything");
        else if (long.TryParse(push.d.ToString(), CultureInfo.InvariantCulture, out var gameId))
            ApplyToFriend(push.t, gameId);
        else if (push.d is JsonObject)
            Apply(push.t, push.d);
    }

    private static void ApplyToFriend(ServerEmitType kind, long gameId)
    {
        switch (kind)
        {
            case ServerEmitType.RejectAsFriend:
                Profile.friends.requestList.Remove(gameId);
                break;
            case ServerEmitType.DeleteAsFriend:
                Profile.friends.friendList.Remove(gameId);
                NetworkReturnClass.GetFriendList_Value.Remove(gameId);
                NetworkReturnClass.onlineFdsGameIds.Remove(gameId);
                break;
            case ServerEmitType.FriendOnline:
                AddOnce(NetworkReturnClass.onlineFdsGameIds, gameId);
                break;
            case ServerEmitType.FriendOffline:
                NetworkReturnClass.onlineFdsGameIds.Remove(gameId);
                break;
        }
    }

    private static void Apply(ServerEmitType kind, JsonNode data)
    {
        switch (kind)
        {
            case ServerEmitType.AddFriendRequest:
                OnFriendRequest(Read<FriendClass>(data));
                break;
            case ServerEmitType.AcceptAsFriend:
                OnFriendAccepted(Read<FriendClass>(data));
                break;
            case ServerEmitType.PVPInvitation:
                OnInvitation(Read<GetInviteFriendClass>(data));
                break;
            case ServerEmitType.PlayWithTeam:
                NetworkReturnClass.GetPVPCreateRoomName_Value = Read<GetInviteFriendClass>(data).RoomName;
                break;
            case ServerEmitType.AckPVPTeamMatchedCount:
                NetworkReturnClass.GetPvpMatchedCount = Read<ReturnInt>(data).i;
                break;
            case ServerEmitType.SendPvpWarrior or ServerEmitType.SendPvpFriendlyWarrior:
                RankingRecords.KeepWarrior(Read<PvpUserWarrior>(data));
                break;
            case ServerEmitType.SayHiToFriend:
                var greeting = Read<LongL1L2N1>(data);
                TryAdd(Profile.sayHiToYouList, greeting.long1, new() { long1 = greeting.long2 });
                break;
            case ServerEmitType.ReplySayHi:
                if (Profile.youSayHiList.TryGetValue(Read<LongL1L2N1>(data).long1, out var sent))
                    sent.replied = true;
                break;
            case ServerEmitType.BroadcastChat2LocalInstance:
                AppendToChat(ChatEnumChannel.Server, data);
                break;
            case ServerEmitType.BroadcastChat2AllInstance:
                AppendToChat(ChatEnumChannel.World, data);
                break;
            case ServerEmitType.BroadcastChat2AllInstanceTeam:
                AppendToChat(ChatEnumChannel.Team, data);
                break;
            case ServerEmitType.BroadcastChat2AllInstanceGuildChat:
                AppendToChat(ChatEnumChannel.Guild, data);
                break;
        }
    }

    private static void OnFriendRequest(FriendClass player)
    {
        player.name = PlayerText.Name(player.name);
        if (!TryAdd(NetworkReturnClass.GetFriendWaitingList_Value, player.gameId, player))
            return;
        AddOnce(Profile.friends.pendingFriends, player.gameId);
        InterfaceManager.instance?.RefreshUpperRightTip();
    }

    private static void OnFriendAccepted(FriendClass friend)
    {
        friend.name = PlayerText.Name(friend.name);
        if (!TryAdd(NetworkReturnClass.GetFriendList_Value, friend.gameId, friend))
            return;
        AddOnce(NetworkReturnClass.onlineFdsGameIds, friend.gameId);
        AddOnce(Profile.friends.friendList, friend.gameId);
        if (World.Current.Scenes.Active == HomeScene)
            NetworkReturnClass.GetDataFromServer(ActionType.GetSinglePlayerWithName, friend.name);
    }

    private static void OnInvitation(GetInviteFriendClass invitation)
    {
        invitation.setModeFromRoomName();
        invitation.playerName = PlayerText.Name(invitation.playerName);
        var invitations = NetworkReturnClass.GetInviteFriendClass_Value;
        invitations.Add(invitation);
        if (invitations.Count > NetworkReturnClass.MaxPlayers)
            invitations.RemoveAt(0);
        NetworkReturnClass.GetPVPCreateRoomName_Value = invitation.RoomName;
    }

    private static void AppendToChat(ChatEnumChannel room, JsonNode data) => ChatRooms.Append(room, Read<ClientBroadcastMessage>(data));

    private static T Read<T>(JsonNode data)
        where T : class, new() => MyJsonConverter.FillChecked(new T(), data);

    private static bool TryAdd<T>(Dictionary<long, T> players, long gameId, T entry) =>
        players.Count < NetworkReturnClass.MaxPlayers && players.TryAdd(gameId, entry);

    private static void AddOnce(List<long> gameIds, long gameId)
    {
        if (gameIds.Count < NetworkReturnClass.MaxPlayers && !gameIds.Contains(gameId))
            gameIds.Add(gameId);
    }
}
