/*
 * Receives every push through OnServerEmit and sorts it by the shape of its payload: a bare number
 * is a friend's game id, an object holds the details of a request, greeting, invitation or chat
 * message. The changes go to the profile, to the run's data in NetworkReturnClass, or to both, and
 * friend ids must be kept in step between the two. Kinds that neither switch lists are ignored.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Applies the server's pushes about friends, invitations and chat.</summary>
internal static class ServerPushes
{
    /// <summary>
    /// These numbers are the keys of the stored chat rooms, so pages must read with the same ones.
    /// </summary>
    private const long WorldChat = 0;
    private const long LocalChat = 1;
    private const long GuildChat = 3;
    private const long TeamChat = 4;
    private const int MessagesPerRoom = 50;
    private const string HomeScene = "400001";
    private const string GuildNoticeMark = "GUILDMSG";

    private static UserProfile Profile => SaveDataManager.GetProfile();

    [ServerEventHandler(ServerEvents.Push)]
    private static void OnServerEmit(ServerEmit push)
    {
        // Tested before the payload, since this notice counts even without one.
        if (push.t == ServerEmitType.OverloadingServer)
            Debug.Log("overloading server detected");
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
            // A friend is held in three places, and all must forget the id. Removing an absent id
            // does nothing.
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
                OnFriendRequest(MyJsonConverter.Read<FriendClass>(data));
                break;
            case ServerEmitType.AcceptAsFriend:
                OnFriendAccepted(MyJsonConverter.Read<FriendClass>(data));
                break;
            case ServerEmitType.PVPInvitation:
                OnInvitation(MyJsonConverter.Read<GetInviteFriendClass>(data));
                break;
            // Sets the room without adding an invitation to the list, unlike a PvP invitation.
            case ServerEmitType.PlayWithTeam:
                NetworkReturnClass.GetPVPCreateRoomName_Value = MyJsonConverter.Read<GetInviteFriendClass>(data).RoomName;
                break;
            case ServerEmitType.AckPVPTeamMatchedCount:
                NetworkReturnClass.GetPvpMatchedCount = MyJsonConverter.Read<ReturnInt>(data).i;
                break;
            // The sender's id is the key, and a second greeting from the same sender does not
            // replace the first.
            case ServerEmitType.SayHiToFriend:
                var greeting = MyJsonConverter.Read<LongL1L2N1>(data);
                Profile.sayHiToYouList.TryAdd(greeting.long1, new() { long1 = greeting.long2 });
                break;
            // A reply to a greeting that the profile does not hold is ignored.
            case ServerEmitType.ReplySayHi:
                if (Profile.youSayHiList.TryGetValue(MyJsonConverter.Read<LongL1L2N1>(data).long1, out var sent))
                    sent.replied = true;
                break;
            case ServerEmitType.BroadcastChat2LocalInstance:
                AppendToChat(LocalChat, data);
                break;
            case ServerEmitType.BroadcastChat2AllInstance:
                AppendToChat(WorldChat, data);
                break;
            case ServerEmitType.BroadcastChat2AllInstanceTeam:
                AppendToChat(TeamChat, data);
                break;
            case ServerEmitType.BroadcastChat2AllInstanceGuildChat:
                AppendToChat(GuildChat, data);
                break;
        }
    }

    private static void OnFriendRequest(FriendClass player)
    {
        // The waiting list acts as the gate: a repeated request finds its id there and changes
        // nothing.
        if (NetworkReturnClass.GetFriendWaitingList_Value.TryAdd(player.gameId, player))
            AddOnce(Profile.friends.pendingFriends, player.gameId);
    }

    private static void OnFriendAccepted(FriendClass friend)
    {
        // A friend already in the list ends the method, so a repeated push sends no second
        // request.
        if (!NetworkReturnClass.GetFriendList_Value.TryAdd(friend.gameId, friend))
            return;
        // An accepted friend is counted as online at once, without waiting for a FriendOnline
        // push.
        AddOnce(NetworkReturnClass.onlineFdsGameIds, friend.gameId);
        AddOnce(Profile.friends.friendList, friend.gameId);
        // The extra lookup by name is sent just while the home scene is showing.
        if (World.Current.Scenes.Active == HomeScene)
            NetworkReturnClass.GetDataFromServer(ActionType.GetSinglePlayerWithName, friend.name);
    }

    private static void OnInvitation(GetInviteFriendClass invitation)
    {
        // The mode is set from the room name before the invitation is listed, so readers of the
        // list find it filled in.
        invitation.setModeFromRoomName();
        NetworkReturnClass.GetInviteFriendClass_Value.Add(invitation);
        NetworkReturnClass.GetPVPCreateRoomName_Value = invitation.RoomName;
    }

    private static void AppendToChat(long room, JsonNode data)
    {
        var message = MyJsonConverter.Read<ClientBroadcastMessage>(data);
        // A guild notice carries a text id after its first colon: "GUILDMSG:1200" yields "1200".
        // If the game has a line with that id, it replaces the message in yellow; otherwise the
        // message stays as it was sent.
        if (room == GuildChat && message.d.Contains(GuildNoticeMark, StringComparison.Ordinal) && message.d.Split(':') is [_, var id, ..])
        {
            // Players can type the mark too, so the id is checked.
            var textId = CommonFunctions.ParseIntString2Value(id);
            if (GameLanguageManager.HasThisLine(textId))
                message.d = $"<color=yellow>{GameLanguageManager.GetStringById(textId)}</color>";
        }

        // A room's list is created by its first message.
        if (!NetworkReturnClass.ChatRoom_Value.TryGetValue(room, out var messages))
            NetworkReturnClass.ChatRoom_Value[room] = messages = [];
        messages.Add(message);
        // Each call adds one message, so dropping the oldest one is enough: 51 becomes 50.
        if (messages.Count > MessagesPerRoom)
            messages.RemoveAt(0);
    }

    /// <summary>
    /// The lists may already hold the id from an earlier push or reply, and a duplicate would
    /// survive a single Remove.
    /// </summary>
    private static void AddOnce(List<long> gameIds, long gameId)
    {
        if (!gameIds.Contains(gameId))
            gameIds.Add(gameId);
    }
}
