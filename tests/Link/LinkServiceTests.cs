namespace GreyBastion.Tests;

/// <summary>Friends, invitations, account links, reminders and the review prompt.</summary>
public sealed class LinkServiceTests : RequestFixture
{
    private readonly ScriptedLink link = new();

    public LinkServiceTests() => MessageManager.Connect(link);

    [Fact]
    public void Friends_are_filtered_by_the_profile_and_a_bad_list_changes_nothing()
    {
        (Profile.friends.friendList, Profile.friends.pendingFriends) = ([11], [12]);
        Send(ActionType.GetFriendsInfo);
        link.Say("rqrt", "{'on':[['11','<b>Rook','3','1'],['13','Stranger','1','1']],'off':[['12','Wren','4','2','99']]}");
        Send(ActionType.GetFriendsInfo);
        link.Say("rqrt", "{'on':[['eleven','Rook','3','1']]}");

        Assert.Equal([true, false], Outcomes);
        Assert.Equal("(b)Rook", Assert.Single(NetworkReturnClass.GetFriendList_Value.Values).name);
        Assert.Equal(99, Assert.Single(NetworkReturnClass.GetFriendWaitingList_Value.Values).lastLogoutTime);
    }

    [Fact]
    public void Pushes_fill_the_friend_invitation_and_chat_records_and_damaged_ones_are_dropped()
    {
        Push(1, "{'gameId':'12','name':'Wren'}");
        Push(2, "{'gameId':'11','name':'Rook'}");
        Push(2, "{'gameId':'13','name':'Moss'}");
        Push(4, "'13'");
        Push(2, "{}");
        Push(2, "{'gameId':'14','level':'high'}");
        Push(303, "{'long1':'11','long2':'5'}");
        Push(6, "{'gameId':'11','RoomName':'4_abc'}");
        for (var i = 1; i <= 51; i++)
            Push(401, $"{{'d':'line {i}'}}");

        Assert.Equal([12L], Profile.friends.pendingFriends);
        Assert.Equal([11L], Profile.friends.friendList);
        Assert.Equal(5, Profile.sayHiToYouList[11].long1);
        Assert.Equal(MultiPlayMode.Pvp_DeathMatch, Assert.Single(NetworkReturnClass.GetInviteFriendClass_Value).mode);
        Assert.Equal((50, "line 2"), (NetworkReturnClass.ChatRoom_Value[0].Count, NetworkReturnClass.ChatRoom_Value[0][0].d));

        void Push(int kind, string data) => link.Say("svem", $"{{'t':{kind},'d':{data}}}");
    }

    [Fact]
    public void Rankings_and_a_pvp_warrior_are_kept_and_damaged_ones_are_dropped()
    {
        var sword = MyJsonConverter.ClassToJson(Profile.userWarriorMap[1].warriorGearSlot.Values.OfType<GameWeapon>().First())!;
        Send(ActionType.GetAllRank);
        link.Say("rqrt", "{'table':{'ranking':[{'name':'<b>Rook','Rank':1}],'genDateTime':'46000.5'},'players':[{'warriorAtk':'7.5'}]}");
        Send(ActionType.GetAllRank);
        link.Say("rqrt", "{'table':{'ranking':'none'}}");
        link.Say(
            "svem",
            $"{{'t':301,'d':{{'warriorName':'Wren','warriorCurrentWeapon':9,'warriorGearSlot':{{'5':{sword},'6':{{'itemId':1}}}}}}}}"
        );
        link.Say("svem", "{'t':302,'d':{'warriorLv':'high'}}");

        Assert.Equal([true, false], Outcomes);
        var ranking = NetworkReturnClass.Ranking!;
        Assert.Equal(("(b)Rook", 46000.5, 7.5f), (ranking.table.ranking[0].name, ranking.table.genDateTime, ranking.players[0].warriorAtk));
        Assert.Null(ranking.best.getWarriors(0));
        var warrior = NetworkReturnClass.PvpWarrior!;
        Assert.Equal(("Wren", 2), (warrior.warriorName, warrior.warriorCurrentWeapon));
        Assert.Equal([5], warrior.warriorGearSlot.Keys);
    }

    [Fact]
    public void Leaving_a_match_changes_only_the_score_of_a_mode_that_has_a_record()
    {
        var record = Profile.pvpTotalRecord.ModeRecord[MultiPlayMode.Pvp_DeathMatch] = new() { CurrentWin = 3 };
        Send(ActionType.ExitPvp);
        link.Say("rqrt", "{'int1':120,'int2':2,'int3':4}");
        Send(ActionType.ExitPvp);
        link.Say("rqrt", "{'int1':9,'int2':9,'int3':1}");

        Assert.Equal([true, false], Outcomes);
        Assert.Equal((120, 2, 3), (record.CurrentScore, record.CurrentSegment, record.CurrentWin));
        Assert.Single(Profile.pvpTotalRecord.ModeRecord);
    }

    [Fact]
    public void A_pvp_snapshot_dresses_another_warrior_with_copies_of_the_gear_and_the_cards_of_the_team()
    {
        UserIntroManager.HandleUserIntro();
        var warrior = StaticHelper.GetCurrentWarrior();
        (warrior.skillCard[24001], warrior.skillCard[24002]) = (new() { cardId = 24001 }, new() { cardId = 24002 });
        (warrior.skillCardSlot[(int)CardSlotType.CurrentCardTeam], warrior.skillCardSlot[11], warrior.skillCardSlot[1]) = (2, 24001, 24002);
        var (snapshot, opponent) = (new PvpUserWarrior(), new UserWarrior());
        PVPWarriorHelper.CopyFrom(snapshot, warrior);
        PVPWarriorHelper.CopyTo(MyJsonConverter.Read<PvpUserWarrior>(MyJsonConverter.ClassToJson(snapshot)), opponent);

        var weapon = warrior.warriorWeaponSlot[0];
        Assert.NotSame(warrior.warriorGearSlot[weapon], snapshot.warriorGearSlot[weapon]);
        Assert.Equal(
            warrior.warriorGearSlot[weapon].itemId,
            Assert.IsType<GameWeapon>(opponent.warriorGearSlot[opponent.warriorWeaponSlot[0]]).itemId
        );
        Assert.Equal([24001], opponent.skillCard.Keys);
    }

    [Theory]
    [InlineData(" BAAAAAAAAB ", "18014398509481985")]
    [InlineData("AAAAAAAAB", null)]
    [InlineData("AAAA?AAAAB", null)]
    [InlineData("------------", null)]
    [InlineData("AAAAAAAAAB", null)]
    public void Only_another_players_well_formed_code_is_sent(string code, string? gameId)
    {
        Profile.userGameID = 1L << 54;
        FriendInvitations.SendRequest_RedeemInvitationCode(code);
        Assert.Equal(gameId == null ? null : $$"""{"data":"{{gameId}}","actionType":310,"t":1}""", link.Sent.FirstOrDefault().Json);
    }

    [Fact]
    public void An_outside_account_is_linked_even_when_the_panel_has_closed()
    {
        OutsideServices.Current.SignIn[SignInMethod.GameCenter] = new Provider();
        MessageManager.inst.loginReturnData = new() { keyStr = "key" };
        Profile.commonBits = 1L << 40;
        var panel = new GameAccountLinkingScript().Open();
        Screen.Wait(1);
        Screen.Click("Link with a game account");
        panel.Close();
        link.Say("rs", "{'d':1}");

        Assert.Contains("""{"d1":"player-7","d2":"key"}""", link.Sent[0].Json);
        Assert.Equal(1L << 40 | 1L << 25, Profile.commonBits);
    }

    [Theory]
    [InlineData(SignInMethod.Google, "ggsi", """{"ggsiToken":"token","platform":0}""")]
    [InlineData(SignInMethod.Facebook, "fbli", """{"user_id":"player-7","access_token":"token"}""")]
    [InlineData(SignInMethod.GameCenter, "gcli", """{"userId":"player-7","pw":""}""")]
    public void An_outside_sign_in_sends_its_proof_and_logs_in(SignInMethod method, string eventName, string json)
    {
        new Provider().Authenticate(proof => MessageManager.inst.SignInOutside(method, proof!, Outcomes.Add));
        link.Say("evrgtrt", "{'i':1}");
        Assert.Equal((eventName, json, true), (link.Sent[0].Name, link.Sent[0].Json, MessageManager.inst.IsLogin));
    }

    [Theory]
    [InlineData("None", 4, 4)]
    [InlineData("Live", 4, 8)]
    [InlineData("None", 77, 8)]
    [InlineData("None", -2, null)]
    [InlineData("Virginia", 4, 9)]
    public void The_first_server_is_the_pinned_one_or_the_last_one_that_is_still_offered(string preset, int last, int? expected)
    {
        var servers = "8 4 9".Split().Select(index => $$"""{ "index": {{index}}, "name": "", "address": "wss://127.0.0.1:1" }""");
        Screen.World.Files.WriteText(
            ServerSettings.FileName,
            $$"""{ "preset": "{{preset}}", "servers": [{{string.Join(',', servers)}}] }"""
        );
        Screen.World.Preferences.Set("LastLoginServer", last);
        ServerChoice.RefreshServerDefault();
        Assert.Equal(expected, ServerChoice.Current?.Index);
    }

    [Fact]
    public void Reminders_replace_each_other_and_obey_the_setting()
    {
        var service = new Notifier();
        OutsideServices.Current.Notifications = service;
        MyMobileLocalNotification.Renew();
        MyMobileLocalNotification.Renew();
        Assert.Equal(36, service.Pending.Count);
        Assert.All(
            service.Pending.Values,
            pending => Assert.InRange((pending.FireTime - Screen.World.Time.GetLocalNow()).TotalDays, 0, 366)
        );

        StaticGameSettingHandler.Change(LocalSaveKey.GameSetting_NotificationValue, 1);
        Assert.Empty(service.Pending);
    }

    [Theory]
    [InlineData("Yes", "Rate now", "https://example.org/store")]
    [InlineData("Not really", "Write to us", "mailto:help@example.org?subject=Grey%20Bastion%20is%20boring&body=Here%20is%20why%E2%80%A6")]
    public void The_review_prompt_acts_once_on_a_double_click(string first, string second, string address)
    {
        Screen.World.Files.WriteText(
            ServerSettings.FileName,
            """{ "storePage": "https://example.org/store", "supportEmail": "help@example.org" }"""
        );
        var (opened, gems) = (new List<string>(), Profile.userGem);
        OutsideServices.Current.OpenLink = opened.Add;
        new ReviewAsking().Open();
        Screen.Wait(1);
        Screen.Click(first);
        Screen.Wait(1);
        var button = Screen.Button(second);
        Screen.Click(button);
        Screen.Click(button);

        Assert.Equal([address], opened);
        Assert.Equal((gems, true), (Profile.userGem, Profile.hasAskedReview));
    }

    [Fact]
    public void Battle_notices_take_turns()
    {
        PVPNoticeManager.instance.ShowNotice(new(PVP_MidPopupTextType.GetProgress));
        PVPNoticeManager.instance.ShowNotice(
            new(PVP_MidPopupTextType.Kill, isGlobalMessage: true, teamID: true, killer: "Rook", victim: "<b>Wren")
        );
        Screen.Wait(1);
        Assert.Equal(["CHALLENGE", "Complete"], Screen.Words);
        Screen.Wait(2);
        Assert.Equal(["<color=#009BFFFF>Rook</color> defeated <color=red>(b)Wren</color>"], Screen.Words);
        Screen.Wait(2);
        Assert.Empty(Screen.Words);
    }

    private sealed class Provider : ISignInProvider
    {
        public void Authenticate(Action<SignInProof?> onEnd) => onEnd(new("player-7", "token"));
    }

    private sealed class Notifier : INotificationService
    {
        private int lastId;

        public Dictionary<int, LocalNotification> Pending { get; } = [];

        public void RegisterChannel(string id, string name, string description) { }

        public int Schedule(LocalNotification notification)
        {
            Pending[++lastId] = notification;
            return lastId;
        }

        public void Cancel(int id) => Pending.Remove(id);
    }
}
