using GreyBastion.LocalServer;

namespace GreyBastion.Game;

/// <summary>Which server this run plays on. Null stands for this machine, with its built-in server and the solo save.</summary>
public static class ServerChoice
{
    private const string LastServerKey = "LastLoginServer";

    /// <summary>The stored index of this machine.</summary>
    private const int ThisMachine = -2;

    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>The server in use.</summary>
    public static ServerEntry? Current => state.Value.Server;

    /// <summary>What this device remembers of the account on the server in use.</summary>
    public static SavedAccount? Account => Current == null ? null : new(Current.SaveSlot);

    /// <summary>Whether the access code has lifted the preset.</summary>
    public static bool IsInAdminMode
    {
        get => state.Value.IsAdmin;
        set => state.Value.IsAdmin = value;
    }

    /// <summary>The server that the preset allows alone, if any.</summary>
    public static ServerEntry? Pinned => Preset >= ServerPreset.Test ? Find((int)Preset) : null;

    /// <summary>The servers to choose from.</summary>
    public static IEnumerable<ServerEntry> Offered =>
        ServerSettings.Current.Servers.Where(static server => Preset != ServerPreset.Live || server.Index is < 3 or > 7);

    private static ServerPreset Preset => IsInAdminMode ? ServerPreset.None : ServerSettings.Current.Preset;

    private static int LastIndex => World.Current.Preferences.GetInt(LastServerKey, -1);

    /// <summary>A server's name for the player.</summary>
    public static Text NameOf(ServerEntry? server) => server == null ? LinkTexts.ThisMachine : server.Name;

    /// <summary>The index of the server for a time zone.</summary>
    public static int GetServerDefaultRegion(TimeSpan utcOffset) =>
        utcOffset.Hours switch
        {
            < -1 => 0,
            >= 5 => 1,
            _ => 2,
        };

    /// <summary>Connects anew for the title screen: to the pinned server, the one in use, the last one, or the time zone's.</summary>
    public static void RefreshServerDefault()
    {
        if (ServerSettings.Current.Servers.Count == 0)
            return;
        var region = GetServerDefaultRegion(World.Current.Time.GetLocalNow().Offset);
        var remembered = LastIndex == ThisMachine ? null : Find(LastIndex) ?? Find(region) ?? Offered.FirstOrDefault();
        Connect(Pinned ?? (state.Value.IsChosen ? Current : remembered));
    }

    /// <summary>Whether the player would leave a remembered sign-in for a server without one.</summary>
    public static bool NeedsWarning(ServerEntry? server) =>
        server != null && Find(LastIndex) is { } last && last != server && HasSignIn(last) && !HasSignIn(server);

    /// <summary>Switches to a server and to its save file.</summary>
    public static void Connect(ServerEntry? server)
    {
        (state.Value.Server, state.Value.IsChosen) = (server, true);
        SaveDataManager.UseSlot(server?.SaveSlot);
        NetworkReturnClass.Clear();
        if (server != null)
        {
            TheNetworkManager.Connect(ServerSettings.Current.MakeSocket(server.Address));
            return;
        }
        MessageManager.Connect(new Responder());
        StoreLastSuccessfulConnection();
    }

    [ServerEventHandler(ServerEvents.Connected)]
    private static void StoreLastSuccessfulConnection()
    {
        World.Current.Preferences.Set(LastServerKey, Current?.Index ?? ThisMachine);
        World.Current.Preferences.Flush();
    }

    private static bool HasSignIn(ServerEntry server) => new SavedAccount(server.SaveSlot).Method > SignInMethod.None;

    private static ServerEntry? Find(int index) => Offered.FirstOrDefault(server => server.Index == index);

    private sealed class State
    {
        public ServerEntry? Server { get; set; }
        public bool IsChosen { get; set; }
        public bool IsAdmin { get; set; }
    }
}
