using System.Text.Json.Nodes;

namespace GreyBastion.LocalServer;

/// <summary>A rule's answer: a record, a bare success, or a <see cref="Refusal"/>.</summary>
internal sealed class Reply
{
    private object? record;
    private Refusal? refusal;

    private Reply() { }

    /// <summary>Success without data: status 1, which goes to the code's status handler if it has one.</summary>
    public static Reply Ok { get; } = new();

    /// <summary>Success with a record or JSON object, which goes to the code's reply handler.</summary>
    public static Reply With(object record) => new() { record = record };

    /// <summary>Lets a rule return a refusal as it is.</summary>
    public static implicit operator Reply(Refusal refusal) => new() { refusal = refusal };

    /// <summary>The event that carries the answer.</summary>
    public SocketIOEvent ToEvent(ActionType code)
    {
        if (refusal != null)
            return new(ServerEvents.Status, new JsonObject { ["d"] = refusal.Status, ["m"] = refusal.TextId });
        if (record == null)
            return new(ServerEvents.Status, new JsonObject { ["d"] = 1 });
        var body = MyJsonConverter.ClassToJson(record)!;
        body["at"] = (int)code;
        return new(ServerEvents.Reply, body);
    }
}
