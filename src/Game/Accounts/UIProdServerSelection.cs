/*
 * Lists a solo game and the given servers as tiles, and holds the player's pick in the page until
 * it is confirmed. On opening, it asks the load balancer for the state of the servers, and each
 * answer fills the label that the matching tile registered when it was built. Confirming compares
 * the pick with the current choice, asks first where a warning is needed, and only then connects.
 */
namespace GreyBastion.Game;

/// <summary>The list of servers, with how busy each is once the load balancer has told.</summary>
public sealed class UIProdServerSelection : DialogPage
{
    /// <summary>
    /// Keyed by the index of the server, which a report repeats as its si. The solo tile has no
    /// entry.
    /// </summary>
    private readonly Dictionary<int, Label> statusLabels = [];
    /// <summary>
    /// Null stands for the solo game.
    /// </summary>
    private ServerEntry? selectedServer = ServerChoice.Current;

    /// <summary>A list of this machine and some servers.</summary>
    public UIProdServerSelection(IEnumerable<ServerEntry> servers)
        : base(LinkTexts.ChooseServer, width: 620)
    {
        Content = [new Grid(3) { Children = [.. servers.Select(Tile).Prepend(Tile(null))] }];
        Buttons = [new TextButton(CommonTexts.Confirm) { IsMain = true, Clicked = OnClickClose }];
    }

    /// <summary>How a server's load is worded and coloured.</summary>
    public static (int TextId, Colour Colour) Describe(ServerStatus status) =>
        status switch
        {
            not { con: true, vson: true, jvon: true } => (LinkTexts.Offline, Style.Error),
            { cc: < 1000 } => (LinkTexts.Online, Style.Gain),
            { cc: < 5000 } => (LinkTexts.Busy, Colour.Hex(0xFFEB04)),
            _ => (LinkTexts.Crowded, Colour.Hex(0xFFA500)),
        };

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        // Without a load balancer the labels stay hidden, but the tiles can still be picked.
        if (ServerSettings.Current.LoadBalancer is not { } address)
            return;
        var loadBalancer = ServerSettings.Current.MakeSocket(address);
        loadBalancer.Received += received =>
        {
            // The question goes out only after the connection is reported; its answer comes back
            // under the same event name.
            if (received.name == ServerEvents.Connected)
                loadBalancer.Emit(ServerEvents.ServerStatus);
            else if (received.name == ServerEvents.ServerStatus)
                received.Read<ServerStatusList>().d.ForEach(ShowStatus);
        };
        Attach(loadBalancer);
    }

    [PageSample]
    private static void Sample() =>
        new UIProdServerSelection(
            Enumerable
                .Range(1, 4)
                .Select(static index => new ServerEntry(index, CommonUtil.ReturnServerNameWithIndex(index), new("wss://localhost")))
        ).Open();

    private ChoiceTile Tile(ServerEntry? server)
    {
        // A server's note stays empty and hidden until its first report, while the solo note shows
        // at once.
        var status = new Note(server == null ? LinkTexts.SoloGame : default(Text)) { IsActive = server == null, Align = Align.Centre };
        if (server != null)
            statusLabels[server.Index] = status;
        return new(() => selectedServer == server, () => selectedServer = server)
        {
            Height = 84,
            Children =
            [
                new Spacer(),
                new Label(ServerChoice.NameOf(server), 19)
                {
                    IsBold = true,
                    Wraps = false,
                    MinTextSize = Style.Tiny,
                    Align = Align.Centre,
                },
                status,
                new Spacer(),
            ],
        };
    }

    /// <summary>
    /// A cc of 999 reads as online, 1000 as busy and 5000 as crowded; if one of the three flags
    /// isn't true, it is offline whatever its cc. Servers that have no tile are skipped.
    /// </summary>
    private void ShowStatus(ServerStatus status)
    {
        if (statusLabels.TryGetValue(status.si, out var label))
            ((label.Text, label.Colour), label.IsActive) = (Describe(status), true);
    }

    private void OnClickClose()
    {
        // An unchanged pick closes the page without connecting again. Declining the warning puts
        // the pick back and leaves the page open.
        if (selectedServer == ServerChoice.Current)
            Close();
        else if (ServerChoice.NeedsWarning(selectedServer))
            UIActionMessageManager.ActionMessage(
                LinkTexts.SwitchQuestion,
                PressCost.Nothing,
                Switch,
                () => selectedServer = ServerChoice.Current
            );
        else
            Switch();
    }

    private void Switch()
    {
        ServerChoice.Connect(selectedServer);
        Close();
    }
}
