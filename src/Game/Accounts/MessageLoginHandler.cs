namespace GreyBastion.Game;

/// <summary>Applies the replies to a login or registration. A reply is checked whole before anything changes.</summary>
internal static class MessageLoginHandler
{
    [ReplyHandler(ActionType.GuestLogin)]
    [ReplyHandler(ActionType.GoogleSignIn)]
    [ReplyHandler(ActionType.FacebookLogin)]
    [ReplyHandler(ActionType.GameCenterLogin)]
    private static void LoginReturn(JsonNodeData reply, SignInAction request)
    {
        var login = CompressedJson.Read<LoginReturnData>(reply.jn);
        Accept(login, Checked(login.profile), request);
        login.chat.ForEach(static message => ChatRooms.Append(ChatEnumChannel.World, message));
        login.guildChat.ForEach(static message => ChatRooms.Append(ChatEnumChannel.Guild, message));
        NetworkReturnClass.onlineFdsGameIds.AddRange(login.onlineFdGids.Distinct().Take(NetworkReturnClass.MaxPlayers));
        switch (request.actionType)
        {
            case ActionType.GuestLogin:
                ServerChoice.Account?.SaveUserLogin((UserData)request.Body);
                CloudAnalyticsManager.GuestLoginReturn();
                break;
            case ActionType.GoogleSignIn:
                CloudAnalyticsManager.GmailLoginReturn();
                break;
            case ActionType.FacebookLogin:
                CloudAnalyticsManager.FacebookLoginReturn();
                break;
        }
    }

    [ServerEventHandler(ServerEvents.Registered)]
    private static void OnRegistered(SocketIOEvent received) =>
        EndSignIn(request =>
        {
            var reply = MyJsonConverter.FillChecked(new RegistryReturnData(), received.data);
            var details = reply.d5 == null ? null : CompressedJson.Read<RegistryReturn>(reply.d5);
            Accept(new() { i = reply.i, keyStr = details?.keyStr ?? "" }, details == null ? null : Checked(details.userProfile), request);
            ServerChoice.Account?.SaveUserLogin(new() { userId = $"{reply.d1}", pw = $"{reply.d2}" });
            CloudAnalyticsManager.RegistryReturn();
        });

    [ServerEventHandler(ServerEvents.RegisteredOutside)]
    private static void ExternalValidatedRegistryReturn(ReturnInt reply) =>
        EndSignIn(request => Accept(new() { i = reply.i }, null, request));

    /// <summary>A registration that nobody asked for must not replace the profile.</summary>
    private static void EndSignIn(Action<SignInAction> apply)
    {
        if (MessageManager.inst is not { IsSigningIn: true, LastGameAction: SignInAction request } requests)
            return;
        requests.EndRequest(() =>
        {
            apply(request);
            return true;
        });
    }

    private static UserProfile Checked(UserProfile profile)
    {
        if (!profile.userWarriorMap.ContainsKey(StaticHelper.WarriorKey))
            throw new InvalidDataException("The server's profile has no warrior");
        profile.userDisplayName = PlayerText.Name(profile.userDisplayName);
        foreach (var warrior in profile.userWarriorMap.Values)
        {
            warrior.warriorName = PlayerText.Name(warrior.warriorName);
            warrior.SetBackStaticContent();
        }
        foreach (var type in Enum.GetValues<AchievementType>())
            profile.userAchievementMap.TryAdd(type, new() { achievementLevel = 1 });
        return profile;
    }

    /// <param name="profile">The server's copy; without one, this device's save for the server is used.</param>
    private static void Accept(LoginReturnData login, UserProfile? profile, SignInAction request)
    {
        if (profile == null)
            SaveDataManager.LoadUserProfile_Locally();
        else
            SaveDataManager.SetProfile(profile);
        login.profile = SaveDataManager.GetProfile();
        NetworkReturnClass.Clear();
        (MessageManager.inst.loginReturnData, MessageManager.inst.IsLogin) = (login, true);
        ServerChoice
            .Account
            ?.Method = request.actionType switch
            {
                ActionType.GoogleSignIn => SignInMethod.Google,
                ActionType.FacebookLogin => SignInMethod.Facebook,
                ActionType.GameCenterLogin => SignInMethod.GameCenter,
                _ => SignInMethod.Guest,
            };
    }
}
