namespace GreyBastion.Ui;

/// <summary>
/// Marks the static method that applies the reply to an action code. Its first parameter, if any, is the reply's record or the
/// <see cref="SocketIOEvent"/>; a second one receives the request.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ReplyHandlerAttribute(ActionType code) : RegistrationAttribute
{
    public ActionType Code => code;
}
