namespace GreyBastion.Domain;

/// <summary>A connection to a game server: named events with JSON text, both ways. Used on the main thread only.</summary>
public interface IServerLink
{
    /// <summary>Raised for each event from the server, never from within a call that sends.</summary>
    event Action<SocketIOEvent>? Received;

    /// <summary>Whether the server runs inside the game. It never loses an event, so requests queue for it instead of being dropped.</summary>
    bool IsLocal { get; }

    /// <summary>Whether requests get through. While they don't, the link holds the latest one and sends it when they do.</summary>
    bool IsReady => true;

    /// <summary>Whether the last ping was answered.</summary>
    bool thPong { get; }

    /// <summary>Sends an event with a JSON payload.</summary>
    void MyEmit(string eventName, string json);

    /// <summary>Sends an event without a payload.</summary>
    void Emit(string eventName);

    /// <summary>Clears <see cref="thPong"/> and sends a ping.</summary>
    void ActivePing();

    /// <summary>Closes a connection that stopped answering, and marks it as lost.</summary>
    void CloseAsLost();
}
