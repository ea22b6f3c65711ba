using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The title screen's buttons for servers, the account and the game's web pages; empty without a settings file.</summary>
internal sealed class AccountBar() : Row(10)
{
    private const int PortalPresses = 11;

    private int callforuat;

    /// <summary>Shows the buttons for the server in use.</summary>
    public void Refresh() => SetChildren(Buttons());

    private IEnumerable<Element> Buttons()
    {
        var settings = ServerSettings.Current;
        if (settings.AccessCode != "" && !ServerChoice.IsInAdminMode)
            yield return new Button
            {
                Width = 40,
                Height = 40,
                Sound = null,
                Clicked = OnClickCallForUat,
            };
        foreach (var (name, address) in settings.Pages)
            yield return new TextButton(name) { Clicked = () => OutsideServices.Current.OpenLink(address.AbsoluteUri) };
        if (ServerChoice.Current != null)
            yield return new TextButton(LinkTexts.Account, Icons.Person) { Clicked = static () => new LoginMenu().Open() };
        if (settings.Servers.Count > 0)
            yield return new TextButton(ServerChoice.NameOf(ServerChoice.Current), Icons.Tower)
            {
                Tooltip = LinkTexts.ChooseServer,
                DisabledReason = static () => ServerChoice.Pinned != null ? LinkTexts.ServerPinned : default(Text),
                Clicked = static () => new UIProdServerSelection(ServerChoice.Offered).Open(),
            };
    }

    private void OnClickCallForUat()
    {
        if (++callforuat >= PortalPresses)
            new AccessCodeDialog().Open();
    }
}
