namespace GreyBastion.Game;

/// <summary>Gives a guest account of a remote server an id and a password.</summary>
public sealed class GameAccountSettingPanel : DialogPage
{
    private const int GuestBit = 21,
        PasswordBit = 22,
        LinkBits = 0b11111;

    private readonly TextField inputFieldId = new() { Hint = CustomizationTexts.AccountId },
        inputFieldPW1 = new() { Hint = CustomizationTexts.Password, IsPassword = true },
        inputFieldPW2 = new() { Hint = CustomizationTexts.RepeatPassword, IsPassword = true };

    /// <summary>A dialog with three empty fields.</summary>
    public GameAccountSettingPanel()
        : base(CustomizationTexts.AccountTitle)
    {
        Content = [inputFieldId, inputFieldPW1, inputFieldPW2];
        Buttons = [new TextButton(CommonTexts.Confirm) { IsMain = true, Clicked = CheckDataAndSendChangeIDPWRequest }];
    }

    /// <summary>Whether the server has marked the account as a guest's, and it has neither a password nor an outside login.</summary>
    public static bool IsEligible => SaveDataManager.HasProfile && (SaveDataManager.GetProfile().commonBits >> GuestBit & LinkBits) == 1;

    private void CheckDataAndSendChangeIDPWRequest()
    {
        var (id, password) = (inputFieldId.Text, inputFieldPW1.Text);
        var problem =
            !IsEligible ? CustomizationTexts.AccountNotEligible
            : password != inputFieldPW2.Text ? CustomizationTexts.PasswordsDiffer
            : (id + password).Contains('$') ? CustomizationTexts.DollarNotAllowed
            : id == "" || password == "" ? CustomizationTexts.AccountEmpty
            : 0;
        if (problem == 0)
            MessageManager.GetData(ActionType.ChangeGuestAccountIDPW, new ChangeIDPWClass { id = id, pw = password });
        else
            new Refusal(problem).Show();
        if (problem is not (CustomizationTexts.PasswordsDiffer or CustomizationTexts.DollarNotAllowed))
            inputFieldId.Text = inputFieldPW1.Text = inputFieldPW2.Text = "";
    }

    [StatusHandler(ActionType.ChangeGuestAccountIDPW)]
    private static void OnAccountChanged(int status, GameActionWithData request)
    {
        if (status != 1)
            return;
        var profile = SaveDataManager.GetProfile();
        profile.commonBits = profile.commonBits.AddBit(PasswordBit);
        var login = MyJsonConverter.Read<ChangeIDPWClass>(request.data);
        ServerChoice.Account?.SaveUserLogin(new() { userId = login.id, pw = login.pw });
    }
}
