using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json.Nodes;

namespace GreyBastion.Tests;

/// <summary>The game against real servers.</summary>
public abstract class LinkTests : RequestFixture
{
    private readonly TestServer server;

    protected LinkTests(int version)
    {
        server = new(version);
        Screen.World.Add(new SceneObject("Server") { SurvivesScenes = true, Components = [new ServerStopper(server)] });
        server.WriteSettings();
    }

    private static SocketIOComponent Socket => TheNetworkManager.inst!.Socket;

    private UserFiles Files => Screen.World.Files;

    [Fact]
    public void A_player_logs_in_sends_a_request_and_gets_a_push_while_the_solo_save_stays_as_it_is()
    {
        SaveDataManager.SaveNow();
        var soloSave = Files.Read("savedGames");
        LogIn();
        Assert.Equal((777, "(b)Rook"), (Profile.userGem, Profile.userDisplayName));

        Send(ActionType.RequestUpdateStory, "7");
        Until(() => Outcomes.Count == 1 && server.Count("ack ") == 2);
        Assert.Equal(7, Profile.userIntroStep);

        server.Do(new { raw = "2[\"svem\",{\"t\":" });
        server.Do(new { push = new object[] { "svem", new { t = 5, d = "12" } } });
        JsonNode? echo = null;
        Socket.MyEmit("echo", """{"n":3}""", arguments => echo = arguments);
        Until(() => server.Count("ackse") == 1 && echo != null && server.Count("heartbeat") == 1);
        Assert.Equal([5L, 12L], NetworkReturnClass.onlineFdsGameIds);
        Assert.Equal((3, 1), ((int)echo![0]!["n"]!, server.Count("tcp")));

        SaveDataManager.SaveNow();
        Assert.Equal(soloSave, Files.Read("savedGames"));
        Assert.True(Files.Exists("savedGames.server1"));
        Assert.Equal("hunter2", ServerChoice.Account!.LoadUserLogin()!.pw);
        Assert.DoesNotContain(
            "hunter2",
            Encoding.Latin1.GetString(Files.Read("account.server1")!) + Files.ReadText("preferences.json") + string.Concat(Debug.Lines)
        );
    }

    [Fact]
    public void A_request_cut_off_by_a_drop_is_delivered_once_more_behind_the_reconnect_overlay()
    {
        LogIn();
        server.Do(new { set = new { dropsNextRequest = true, isDown = true } });
        Send(ActionType.RequestUpdateStory, "7");
        Until(() => Socket.IsLostConnection);
        Screen.Wait(25);
        Assert.True(Shows(AccountTexts.Reconnecting));
        Screen.Wait(6);
        Assert.True(Shows(LinkTexts.LostDetail));
        Assert.Empty(Outcomes);

        server.Do(new { set = new { isDown = false } });
        Until(() => Outcomes.Count == 1 && server.Count("ack ") == 3);
        Assert.Equal((true, 7, 2), (Outcomes[0], Profile.userIntroStep, server.Count("prwd")));
        Screen.Wait(1);
        Assert.False(Shows(AccountTexts.Reconnecting) || Shows(LinkTexts.LostDetail));
    }

    [Fact]
    public void A_refused_session_sends_nothing_more_and_never_falls_back_to_the_built_in_server()
    {
        LogIn();
        server.Do(new { set = new { resumesSessions = false }, cut = true });
        Until(() => !Socket.IsReady);
        Send(ActionType.RequestUpdateStory, "7");
        Until(() => Shows(LinkTexts.SessionRefused));
        Screen.Wait(20);

        Assert.Equal([false], Outcomes);
        Assert.Equal((false, 3, 0), (MessageManager.inst.clientSocket.IsLocal, Profile.userIntroStep, server.Count("prwd")));
    }

    [Fact]
    public void A_server_with_another_certificate_is_refused()
    {
        Files.WriteText("server-cert.pem", TestServer.MakeCertificate().Certificate);
        ServerChoice.RefreshServerDefault();
        Until(() => server.Count("tcp") >= 2 && Debug.Lines.Any(line => line.Contains("certificate")));

        Assert.Null(Socket.Sid);
        Assert.False(Screen.World.Preferences.Has("LastLoginServer"));
    }

    [Fact]
    public void The_title_shows_the_server_refuses_a_wrong_password_and_registers_a_guest()
    {
        StartFlow.ShowTitle();
        Press("Coast");
        Until(() => Shows(LinkTexts.Busy));
        Press("Confirm");
        Until(() => Socket.IsReady);

        SignInFlow.WithPassword(new() { userId = "rook", pw = "wrong" });
        Until(() => Shows(LinkTexts.LoginFailed));
        Press("Play as guest");
        Until(() => MessageManager.inst.IsLogin && UIFirstTimeQuality.instance != null);
        Assert.Equal((TestServer.GameId, SignInMethod.Guest), (Profile.userGameID, ServerChoice.Account!.Method));
        Assert.Equal(1, Screen.World.Preferences.GetInt("LastLoginServer"));
    }

    [Fact]
    public void Who_logs_out_is_asked_before_he_is_signed_in_again()
    {
        LogIn();
        StartFlow.ShowTitle();
        ServerChoice.Account!.SignOut();
        Press("Start");
        Until(() => Shows(LinkTexts.ContinueSaved));
        Assert.False(MessageManager.inst.IsLogin);
    }

    [Fact]
    public void A_redirect_is_not_followed_and_the_servers_words_forge_no_line_of_the_log()
    {
        server.Do(new { set = new { redirects = true } });
        ServerChoice.RefreshServerDefault();
        Until(() => server.Count("tcp") >= 2);
        Assert.Equal(0, server.Count("followed"));

        server.Do(new { set = new { redirects = false } });
        LogIn();
        Send(ActionType.RequestUpdateStory, "7\n2026-01-01 00:00:00 All is well\u001b[2J");
        Until(() => Outcomes.Count == 1);
        Assert.DoesNotContain(Debug.Lines, static line => line.Contains('\u001b') || line.Contains("\n2026"));
    }

    private void Press(string words)
    {
        Until(() => Screen.Words.Contains(words) && Screen.Button(words).IsInteractable);
        Screen.Wait(0.5f);
        Screen.Click(words);
        Screen.Wait(0.5f);
    }

    private void LogIn() => TestServer.LogIn(Screen);

    private void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        TestServer.Until(Screen, condition, what);

    public sealed class Version4() : LinkTests(4);

    public sealed class Version2() : LinkTests(2);

    private sealed class ServerStopper(TestServer server) : Behaviour
    {
        protected override void OnDestroy() => server.Dispose();
    }
}
