namespace GreyBastion.LocalServer;

/// <summary>Marks the static method, from <see cref="Request"/> to <see cref="Reply"/>, that answers an action code.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class RuleAttribute(ActionType code) : RegistrationAttribute
{
    public ActionType Code => code;

    /// <summary>Set when the reply only ends the request, so that the game needs no handler for it.</summary>
    public bool OnlyAcknowledges { get; set; }
}
