namespace GreyBastion.LocalServer;

/// <summary>Requests about the player's account.</summary>
internal static class AccountRules
{
    /// <summary>Only a remote server keeps accounts.</summary>
    [Rule(ActionType.ChangeGuestAccountIDPW)]
    private static Reply SetIdAndPassword(Request request) => new Refusal(RequestTexts.AccountChangeFailed);
}
