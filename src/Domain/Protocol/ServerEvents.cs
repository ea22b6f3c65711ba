namespace GreyBastion.Domain;

/// <summary>The names of the protocol's events.</summary>
public static class ServerEvents
{
    /// <summary>To the server: a request without data.</summary>
    public const string Request = "pr";

    /// <summary>To the server: a request with one piece of data.</summary>
    public const string RequestWithData = "prwd";

    /// <summary>To the server: a request with up to six strings.</summary>
    public const string RequestWithStrings = "prmd";

    /// <summary>To the server: a PvP request.</summary>
    public const string PvpRequest = "pvpdata";

    /// <summary>To the server: the receipt of a store purchase.</summary>
    public const string Purchase = "iap";

    /// <summary>To the server: the reply was handled.</summary>
    public const string AcknowledgeReply = "ack";

    /// <summary>To the server: the push arrived.</summary>
    public const string AcknowledgePush = "ackse";

    /// <summary>To the server: send the reply again.</summary>
    public const string RepeatReply = "rlrts";

    /// <summary>To the server: a login with id and password.</summary>
    public const string Login = "li";

    /// <summary>To the server: the wish for a new guest account.</summary>
    public const string Register = "gnrgsply";

    /// <summary>To the server: a login with an email account.</summary>
    public const string GoogleSignIn = "ggsi";

    /// <summary>To the server: a login with a social account.</summary>
    public const string FacebookLogin = "fbli";

    /// <summary>To the server: a login with a game account.</summary>
    public const string GameCenterLogin = "gcli";

    /// <summary>To the server: resume a session on this connection.</summary>
    public const string Reconnect = "rcn";

    /// <summary>To the load balancer and back: the state of every server.</summary>
    public const string ServerStatus = "svst";

    /// <summary>From the server: the connection is ready.</summary>
    public const string Connected = "connected";

    /// <summary>From the server: the new account.</summary>
    public const string Registered = "rgtrt";

    /// <summary>From the server: an outside account was registered.</summary>
    public const string RegisteredOutside = "evrgtrt";

    /// <summary>From the server: the request arrived.</summary>
    public const string Receipt = "r";

    /// <summary>From the server: the reconnect request arrived.</summary>
    public const string ReconnectReceipt = "rcnr";

    /// <summary>From the server: a reply, with the request's code in "at".</summary>
    public const string Reply = "rqrt";

    /// <summary>From the server: a status in "d", 1 for success. The built-in server adds the text id of a refusal in "m".</summary>
    public const string Status = "rs";

    /// <summary>From the server: news that nobody asked for.</summary>
    public const string Push = "svem";

    /// <summary>From the server: the player was idle for too long.</summary>
    public const string IdleDisconnect = "iddc";

    /// <summary>From the server: the account logged in elsewhere.</summary>
    public const string DuplicateLogin = "dpcli";

    /// <summary>From the server: it is down for maintenance.</summary>
    public const string Maintenance = "mtnack";

    /// <summary>From the server: this account is under maintenance.</summary>
    public const string AccountMaintenance = "accmtn";

    /// <summary>From the server: an administrator's message in "d1".</summary>
    public const string AdminMessage = "admmsg";
}
