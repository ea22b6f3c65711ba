namespace GreyBastion.Ui;

/// <summary>
/// Marks the static method that handles a status reply to an action code: 1 is success, anything else a refusal. Its first parameter,
/// if any, is the status; a second one receives the request.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class StatusHandlerAttribute(ActionType code) : RegistrationAttribute
{
    public ActionType Code => code;
}
