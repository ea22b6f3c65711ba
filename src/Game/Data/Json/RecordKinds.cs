using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Which class a record in JSON belongs to, where one of its values tells.</summary>
internal static class RecordKinds
{
    /// <summary>A new record for the node, or none when the node names a kind that doesn't exist.</summary>
    public static object? Create(Type expected, JsonObject? node)
    {
        if (expected == typeof(GameItem))
            return GameItem.OfKind((ItemType)Value(node, nameof(GameItem.itemType)));
        if (expected == typeof(MailingGift))
            return (GiftType)Value(node, nameof(MailingGift.t)) == GiftType.Friends ? new MailingFriendGift() : new MailingGift();
        if (expected == typeof(MyEvent))
            return Event(node, () => new LoginEvent(), () => new SpecialEvent());
        if (expected == typeof(ServerEvent))
            return Event(node, () => new ServerLoginEvent(), () => new ServerSpecialEvent());
        return Activator.CreateInstance(expected)!;
    }

    private static MyEvent? Event(JsonObject? node, Func<MyEvent> login, Func<MyEvent> special)
    {
        switch ((EventId)Value(node, nameof(MyEvent.evid)))
        {
            case > EventId.StartOfLoginEvent and < EventId.EndOfLoginEvent:
                return login();
            case > EventId.StartOfSpecialEvent and < EventId.EndOfSpecialEvent:
                return special();
            case var id:
                Debug.LogError($"unexpected type of server event type: {id}");
                return null;
        }
    }

    private static int Value(JsonObject? node, string name) => (int)MyJsonConverter.ToTargetType(typeof(int), node?[name])!;
}
