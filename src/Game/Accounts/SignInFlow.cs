namespace GreyBastion.Game;

/// <summary>Signs in to the chosen server from the title screen. Success starts the game; failure leads to the login menu.</summary>
public static class SignInFlow
{
    /// <summary>Seconds to wait for the link before giving up.</summary>
    private const double ConnectTimeout = 15;

    /// <summary>Signs in as last time, or asks how.</summary>
    public static void CheckLastLogin()
    {
        var method = ServerChoice.Account?.Method ?? SignInMethod.None;
        if (OutsideServices.Current.SignIn.ContainsKey(method))
            Outside(method);
        else if (method == SignInMethod.Guest && ServerChoice.Account!.LoadUserLogin() is { } login)
            WithPassword(login);
        else
            new LoginMenu().Open();
    }

    /// <summary>Signs in with the account stored on this device, or registers a new one.</summary>
    public static void AsGuest()
    {
        if (ServerChoice.Account?.LoadUserLogin() is { } login)
            WithPassword(login);
        else
            Begin(static onEnd => MessageManager.inst.RegisterNewUser(onEnd));
    }

    /// <summary>Signs in with an id and a password.</summary>
    public static void WithPassword(UserData login) => Begin(onEnd => MessageManager.inst.LoginExistUser(login, onEnd));

    /// <summary>Signs in through an outside provider.</summary>
    public static void Outside(SignInMethod method) =>
        Begin(onEnd =>
            OutsideServices
                .Current.SignIn[method]
                .Authenticate(proof =>
                {
                    if (proof == null)
                        onEnd(false);
                    else
                        MessageManager.inst.SignInOutside(method, proof, onEnd);
                })
        );

    private static void Begin(Action<Action<bool>> send)
    {
        if (UILoginPage.instance is { IsBusy: false } title && TheNetworkManager.inst is { } link)
            link.StartRoutine(Run(title, link.Socket, send));
    }

    private static IEnumerator<Wait> Run(UILoginPage title, SocketIOComponent socket, Action<Action<bool>> send)
    {
        title.ShowSigningIn(true);
        var deadline = Clock.Now + ConnectTimeout;
        yield return Wait.Until(() => socket.IsReady || Clock.Now >= deadline);
        if (!socket.IsReady)
        {
            title.ShowSigningIn(false);
            UIMessageManager.StartMessage(LinkTexts.Unreachable);
            yield break;
        }

        var hasEnded = false;
        send(_ => hasEnded = true);
        yield return Wait.Until(() => hasEnded);
        title.ShowSigningIn(false);
        if (MessageManager.inst.IsLogin)
            title.OnClickLogin();
        else
        {
            // The refused request must not be re-sent, nor its late reply accepted.
            ServerChoice.Connect(ServerChoice.Current);
            new LoginMenu().Open();
        }
    }
}
