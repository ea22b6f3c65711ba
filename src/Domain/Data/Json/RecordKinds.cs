/*
 * Chooses the class to create for a declared record type by looking at one number in its JSON: the
 * item type, the gift type or the event id. Both event families go through the same id ranges and
 * differ only in the constructors they pass in. Other types are created as they are declared.
 */
using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>Which class a record in JSON belongs to, where one of its values tells.</summary>
internal static class RecordKinds
{
    /// <summary>A new record, or none when the JSON names a kind that doesn't exist.</summary>
    public static object? Create(Type expected, JsonElement json)
    {
        if (expected == typeof(GameItem))
            return GameItem.OfKind((ItemType)Value(json, nameof(GameItem.itemType)));
        if (expected == typeof(MailingGift))
            return (GiftType)Value(json, nameof(MailingGift.t)) == GiftType.Friends ? new MailingFriendGift() : new MailingGift();
        if (expected == typeof(MyEvent))
            return Event(json, () => new LoginEvent(), () => new SpecialEvent());
        if (expected == typeof(ServerEvent))
            return Event(json, () => new ServerLoginEvent(), () => new ServerSpecialEvent());
        // Needs a public parameterless constructor; a class without one throws here.
        return Activator.CreateInstance(expected)!;
    }

    /// <summary>
    /// The delegates run only after the id has matched, so an unknown id creates nothing, logs an
    /// error and returns null.
    /// </summary>
    private static MyEvent? Event(JsonElement json, Func<MyEvent> login, Func<MyEvent> special)
    {
        switch ((EventId)Value(json, nameof(MyEvent.evid)))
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

    private static int Value(JsonElement json, string name) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(name, out var value) ? RecordReader.Whole(value) : 0;
}
