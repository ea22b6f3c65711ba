namespace GreyBastion.Domain;

/// <summary>A login or registration, which is sent as its bare payload.</summary>
public sealed class SignInAction(object body) : GameAction
{
    /// <summary>The record or JSON to send.</summary>
    public object Body => body;
}
