namespace GreyBastion.Game;

/// <summary>Links the account to an outside one. The server decides; the profile keeps one bit for each provider.</summary>
public static class AccountLinks
{
    private const int AlreadyTaken = -8;

    private static readonly (SignInMethod Method, ActionType Code, int Bit, int Name)[] providers =
    [
        (SignInMethod.Facebook, ActionType.FacebookLinking, 23, LinkTexts.SocialAccount),
        (SignInMethod.Google, ActionType.GoogleLinking, 24, LinkTexts.EmailAccount),
        (SignInMethod.GameCenter, ActionType.GameCenterLinking, 25, LinkTexts.GameAccount),
    ];

    /// <summary>The first provider that the account is linked to.</summary>
    public static SignInMethod Linked =>
        Array.Find(providers, static provider => SaveDataManager.GetProfile().commonBits.ContainBit(provider.Bit)).Method;

    /// <summary>A text followed by a provider's name.</summary>
    public static string Caption(Text text, SignInMethod method) =>
        $"{text} {(Text)providers.First(provider => provider.Method == method).Name}";

    /// <summary>Asks the provider who the player is, then the server for the link.</summary>
    public static void Link(SignInMethod method) =>
        OutsideServices
            .Current.SignIn[method]
            .Authenticate(proof =>
            {
                if (proof == null)
                {
                    UIMessageManager.StartMessage(LinkTexts.LinkFailed);
                    return;
                }
                var data = new CommonClassD12
                {
                    d1 = MyJsonConverter.ClassToJson(proof.Payload(method)),
                    d2 = MessageManager.inst.loginReturnData?.keyStr,
                };
                MessageManager.GetData(providers.First(provider => provider.Method == method).Code, data);
            });

    [StatusHandler(ActionType.FacebookLinking)]
    [StatusHandler(ActionType.GoogleLinking)]
    [StatusHandler(ActionType.GameCenterLinking)]
    private static void FinishLinking(int status, GameAction request)
    {
        if (status != 1)
        {
            UIMessageManager.StartMessage(status == AlreadyTaken ? (Text)LinkTexts.LinkTaken : $"{(Text)LinkTexts.LinkFailed} : {status}");
            return;
        }
        var (profile, provider) = (SaveDataManager.GetProfile(), providers.First(provider => provider.Code == request.actionType));
        profile.commonBits = profile.commonBits.AddBit(provider.Bit);
        ServerChoice.Account?.Method = provider.Method;
        UIMessageManager.StartMessage(LinkTexts.LinkDone);
        GameAccountLinkingScript.instance?.Refresh();
    }
}
