namespace GreyBastion.Domain;

/// <summary>Text ids of Account.txt: saves, the connection, settings and names.</summary>
public static class AccountTexts
{
    public const int QuitQuestion = 44013;
    public const int SaveDamaged = 80091;
    public const int QuitGame = 80092;
    public const int AreYouSure = 201738;
    public const int RequestTimedOut = 50057;
    public const int PleaseWait = 201617;
    public const int Reconnecting = 201592;
    public const int VerifyingAccount = 201593;
    public const int Reconnected = 201591;
}
