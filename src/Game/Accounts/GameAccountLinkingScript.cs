namespace GreyBastion.Game;

/// <summary>Shows the player's id, and the linked outside account or the buttons that link one.</summary>
public sealed class GameAccountLinkingScript() : DialogPage(width: 560)
{
    /// <inheritdoc/>
    public override void Refresh()
    {
        var linked = AccountLinks.Linked;
        Title = linked == SignInMethod.None ? LinkTexts.NotLinkedTitle : LinkTexts.LinkedTitle;
        Body.SetChildren([new Label($"{(Text)LinkTexts.PlayerId} {SaveDataManager.SupportID}") { Align = Align.Centre }, .. Links(linked)]);
    }

    private static IEnumerable<Element> Links(SignInMethod linked) =>
        linked != SignInMethod.None
            ? [new Label(AccountLinks.Caption(LinkTexts.LinkedWith, linked)) { Align = Align.Centre, Colour = Style.Gain }]
            : OutsideServices.Current.SignIn.Keys.Select(static method => new TextButton(AccountLinks.Caption(LinkTexts.LinkWith, method))
            {
                Clicked = () => AccountLinks.Link(method),
            });
}
