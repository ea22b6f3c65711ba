/*
 * Copies values from server replies into the current profile, looked up afresh through one
 * property. PvP scores, energy, gems and the chat limit are replaced by the server's figures, not
 * added to. The account change differs: it gets a status and the original request, and also saves
 * the login.
 */
namespace GreyBastion.Game;

/// <summary>Replies of a remote server that only set a few values of the profile.</summary>
internal static class ProfileReplies
{
    private const int AccountHasPasswordBit = 22;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    [ReplyHandler(ActionType.ExitPvp)]
    private static void OnPvpLeft(IntD123 reply)
    {
        var record = Profile.pvpTotalRecord.ModeRecord[(MultiPlayMode)reply.int3];
        (record.CurrentScore, record.CurrentSegment) = (reply.int1, reply.int2);
    }

    [ReplyHandler(ActionType.GetBackMissionEnergy)]
    private static void OnEnergyRefunded(IntD123 reply) => Profile.playerEnergy = reply.int1;

    /// <summary>This reply is a JSON string that holds the record's JSON text.</summary>
    [ReplyHandler(ActionType.BroadcastChatAllInstanceMessage)]
    private static void OnWorldChatSent(SocketIOEvent reply)
    {
        // ToString unwraps the outer JSON string, and Parse then reads the text inside as an
        // object.
        var totals = MyJsonConverter.FillChecked(new IntD123(), System.Text.Json.Nodes.JsonNode.Parse(reply.data!.ToString()));
        (Profile.userGem, Profile.worldChatLimit) = (totals.int1, totals.int2);
    }

    /// <summary>
    /// The new id and password come from the request that was sent, because the answer brings just
    /// a status. Any status but 1 leaves everything as it was.
    /// </summary>
    [StatusHandler(ActionType.ChangeGuestAccountIDPW)]
    private static void OnAccountChanged(int status, GameActionWithData request)
    {
        if (status != 1)
            return;
        Profile.commonBits = Profile.commonBits.AddBit(AccountHasPasswordBit);
        var login = MyJsonConverter.Read<ChangeIDPWClass>(request.data);
        ServerChoice.Account?.SaveUserLogin(new() { userId = login.id, pw = login.pw });
    }
}
