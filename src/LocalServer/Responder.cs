using System.Text.Json.Nodes;

namespace GreyBastion.LocalServer;

/// <summary>
/// The built-in game server. It confirms a request, answers it on the next tick with the rule of its action code, and runs the day change.
/// </summary>
public sealed class Responder : Behaviour, IServerLink
{
    private static readonly Dictionary<ActionType, Func<Request, Reply>> rules = AttributedMethods
        .With<RuleAttribute>()
        .ToDictionary(rule => rule.Attribute.Code, rule => rule.Method.CreateDelegate<Func<Request, Reply>>());

    /// <inheritdoc/>
    public event Action<SocketIOEvent>? Received;

    /// <inheritdoc/>
    public bool IsLocal => true;

    /// <inheritdoc/>
    public bool thPong { get; private set; } = true;

    /// <inheritdoc/>
    public void MyEmit(string eventName, string json)
    {
        if (JsonNode.Parse(json) is not JsonObject body || !body.ContainsKey(nameof(GameAction.actionType)))
            return;
        var request = new Request(body);
        if (SendClass.Of(request.Code) is { IsImmediate: true })
            return;

        // No tick follows the last one, and what the player has just earned must still be saved.
        if (World.Current.IsQuitting)
        {
            Received?.Invoke(Answer(request));
            return;
        }

        // Posted work runs even while a battle's tweens are paused.
        World.Current.Post(() =>
        {
            Received?.Invoke(new(ServerEvents.Receipt));
            World.Current.Post(() => Received?.Invoke(Answer(request)));
        });
    }

    /// <summary>Ignores acknowledgements and requests to repeat a reply: nothing is lost on this link.</summary>
    public void Emit(string eventName) { }

    /// <inheritdoc/>
    public void ActivePing()
    {
        thPong = false;
        World.Current.Post(() => thPong = true);
    }

    /// <summary>Does nothing: there is no connection to lose.</summary>
    public void CloseAsLost() { }

    /// <inheritdoc/>
    protected override void OnFrame() => DayChange.RunIfDue();

    private static SocketIOEvent Answer(Request request)
    {
        try
        {
            if (rules.TryGetValue(request.Code, out var rule))
                return rule(request).ToEvent(request.Code);
            Debug.Log($"The built-in server has no rule for {request.Code}");
        }
        catch (Exception error)
        {
            Debug.LogException($"Rule of {request.Code}", error);
        }
        return ((Reply)Refusal.Failed).ToEvent(request.Code);
    }
}
