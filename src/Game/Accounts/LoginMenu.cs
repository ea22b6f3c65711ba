namespace GreyBastion.Game;

/// <summary>The ways into a remote server: id and password, a new guest, or an outside account.</summary>
public sealed class LoginMenu : DialogPage
{
    private readonly TextField signInNameField = new() { Hint = CustomizationTexts.AccountId },
        passField = new() { Hint = CustomizationTexts.Password, IsPassword = true };

    /// <summary>A menu with empty fields.</summary>
    public LoginMenu()
        : base(LinkTexts.SignIn)
    {
        var hasLogin = ServerChoice.Account?.LoadUserLogin() != null;
        Content =
        [
            signInNameField,
            passField,
            new TextButton(LinkTexts.SignIn) { IsMain = true, Clicked = ConfirmSignIn },
            new Note(LinkTexts.Or) { Align = Align.Centre },
            new TextButton(hasLogin ? LinkTexts.ContinueSaved : LinkTexts.PlayAsGuest) { Clicked = () => Choose(SignInFlow.AsGuest) },
            .. OutsideServices.Current.SignIn.Keys.Select(method => new TextButton(AccountLinks.Caption(LinkTexts.SignInWith, method))
            {
                Clicked = () => Choose(() => SignInFlow.Outside(method)),
            }),
            new TextButton(LinkTexts.RemoveAccount)
            {
                IsActive = hasLogin || ServerChoice.Account?.Method > SignInMethod.None,
                TextColour = Style.Error,
                Clicked = () =>
                    UIActionMessageManager.ActionMessage(LinkTexts.RemoveQuestion, PressCost.Loss with { IsGrave = true }, RemoveAllAcc),
            },
        ];
    }

    private void ConfirmSignIn()
    {
        var login = new UserData { userId = signInNameField.Text.Trim(), pw = passField.Text };
        if (login.userId == "" || login.pw == "")
            UIMessageManager.StartMessage(LinkTexts.EnterIdAndPassword);
        else
            Choose(() => SignInFlow.WithPassword(login));
    }

    private void Choose(Action signIn)
    {
        Close();
        signIn();
    }

    private void RemoveAllAcc()
    {
        ServerChoice.Account?.DeleteLogin();
        UIMessageManager.StartMessage(LinkTexts.AccountRemoved);
        Close();
    }
}
