using System.Text.Json.Nodes;

namespace GreyBastion.Tests;

/// <summary>A remote server that says only what the test makes it say.</summary>
internal sealed class ScriptedLink : IServerLink
{
    public event Action<SocketIOEvent>? Received;

    /// <summary>What the game sent: the game time, the event and its payload.</summary>
    public List<(double Time, string Name, string? Json)> Sent { get; } = [];

    public bool AnswersPings { get; set; } = true;

    public bool IsLost { get; private set; }

    public bool IsLocal => false;

    public bool IsReady => !IsLost;

    public bool thPong { get; private set; }

    public void MyEmit(string eventName, string json) => Sent.Add((Clock.Now, eventName, json));

    public void Emit(string eventName) => Sent.Add((Clock.Now, eventName, null));

    public void ActivePing() => thPong = AnswersPings;

    public void CloseAsLost() => IsLost = true;

    /// <summary>Delivers an event; single quotes in the JSON stand for double ones.</summary>
    public void Say(string eventName, string json = "{}") => Received?.Invoke(new(eventName, JsonNode.Parse(json.Replace('\'', '"'))));

    public void Say(SocketIOEvent received) => Received?.Invoke(received);
}
