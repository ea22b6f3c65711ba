namespace GreyBastion.Ui;

/// <summary>
/// Marks a static method that listens to a server event; an event may have several. Its parameter, if any, is the payload's record or
/// the <see cref="SocketIOEvent"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class ServerEventHandlerAttribute(string eventName) : RegistrationAttribute
{
    /// <summary>The event's name.</summary>
    public string EventName => eventName;
}
