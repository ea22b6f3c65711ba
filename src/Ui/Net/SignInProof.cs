namespace GreyBastion.Ui;

/// <summary>The player's identity as an outside service confirms it. Not a record, so that printing it never shows the token.</summary>
public sealed class SignInProof(string userId, string token)
{
    /// <summary>The player's id at the service.</summary>
    public string UserId => userId;

    /// <summary>The proof in the form that the game server expects for a service.</summary>
    public object Payload(SignInMethod method) =>
        method switch
        {
            SignInMethod.Google => new GoogleSignInData { ggsiToken = token },
            SignInMethod.Facebook => new FacebookLinkingData { user_id = userId, access_token = token },
            _ => userId,
        };
}
