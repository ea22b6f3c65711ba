namespace GreyBastion.Game;

/// <summary>An outside account service.</summary>
public interface ISignInProvider
{
    /// <summary>Lets the player sign in to the service, and answers once on the main thread; with null when that failed.</summary>
    void Authenticate(Action<SignInProof?> onEnd);
}
