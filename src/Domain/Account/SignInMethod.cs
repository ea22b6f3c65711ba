namespace GreyBastion.Domain;

/// <summary>How the player last signed in to a server.</summary>
public enum SignInMethod
{
    None,
    Google,
    Facebook,
    GameCenter,
    Guest,
}
