using System.Reflection;

namespace GreyBastion.Ui;

/// <summary>Finds the game's handlers by their attributes and calls them with the arguments that they declare.</summary>
internal static class HandlerTable
{
    private static readonly Dictionary<ActionType, MethodInfo> replies = AttributedMethods
        .With<ReplyHandlerAttribute>()
        .ToDictionary(handler => handler.Attribute.Code, handler => handler.Method);

    private static readonly Dictionary<ActionType, MethodInfo> statuses = AttributedMethods
        .With<StatusHandlerAttribute>()
        .ToDictionary(handler => handler.Attribute.Code, handler => handler.Method);

    private static readonly ILookup<string, MethodInfo> events = AttributedMethods
        .With<ServerEventHandlerAttribute>()
        .ToLookup(handler => handler.Attribute.EventName, handler => handler.Method);

    /// <summary>Whether a request succeeds only with a reply that says what it brought, not with a bare status.</summary>
    public static bool NeedsReply(GameAction request) =>
        replies.ContainsKey(request.actionType) && !statuses.ContainsKey(request.actionType);

    /// <summary>Runs the reply handler of a request's code, if it has one.</summary>
    public static void RunReplyHandler(GameAction? request, SocketIOEvent reply)
    {
        if (request != null && replies.TryGetValue(request.actionType, out var handler))
            Invoke(handler, type => Payload(reply, type), request);
    }

    /// <summary>Runs the status handler of a request's code; false when it has none.</summary>
    public static bool RunStatusHandler(GameAction? request, int status)
    {
        if (request == null || !statuses.TryGetValue(request.actionType, out var handler))
            return false;
        Invoke(handler, _ => status, request);
        return true;
    }

    /// <summary>Runs every listener of an event. One that throws doesn't stop the others.</summary>
    public static void RunEventHandlers(SocketIOEvent received)
    {
        foreach (var handler in events[received.name])
        {
            try
            {
                Invoke(handler, type => Payload(received, type), null);
            }
            catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
            {
                Debug.LogError($"Server event {received.name} was dropped: {error.Message}");
            }
            catch (Exception error)
            {
                Debug.LogException($"Server event {received.name}", error);
            }
        }
    }

    private static void Invoke(MethodInfo handler, Func<Type, object> firstArgument, GameAction? request)
    {
        object?[] arguments = handler.GetParameters() switch
        {
            [] => [],
            [var first] => [firstArgument(first.ParameterType)],
            [var first, ..] => [firstArgument(first.ParameterType), request],
        };
        handler.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private static object Payload(SocketIOEvent received, Type type)
    {
        if (type == typeof(SocketIOEvent))
            return received;
        var record = Activator.CreateInstance(type)!;
        if (MessageManager.inst.clientSocket.IsLocal)
            MyJsonConverter.JsonToClass(record, received.data);
        else
            MyJsonConverter.FillChecked(record, received.data);
        return record;
    }
}
