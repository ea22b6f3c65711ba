namespace GreyBastion.Game;

/// <summary>The hidden portal: the access code of the settings file opens the test servers.</summary>
public sealed class AccessCodeDialog : DialogPage
{
    private readonly TextField uatPass = new() { Hint = LinkTexts.AccessCode, IsPassword = true };

    /// <summary>A dialog with an empty field.</summary>
    public AccessCodeDialog()
        : base(LinkTexts.TestServers)
    {
        Content = [uatPass];
        Buttons = [new TextButton(CommonTexts.Confirm) { IsMain = true, Clicked = CloseUatPortal }];
    }

    private void CloseUatPortal()
    {
        ServerChoice.IsInAdminMode |= uatPass.Text != "" && uatPass.Text == ServerSettings.Current.AccessCode;
        Close();
    }
}
