/*
 * Creates the still empty object that RecordReader then fills, choosing the class from the
 * declared type and, for items, gifts and events, from a value in the JSON. Types without such a
 * value are created as declared. A null result makes the reader leave the record out of a list or
 * map.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>Picks the concrete class of a JSON record from its type field.</summary>
internal static class RecordFactory
{
    /// <summary>Creates the record; null when the JSON names an unknown kind.</summary>
    public static object? Create(Type expected, JsonElement json)
    {
        // The presence of the stoneType key decides, not its value: RecordWriter writes all fields
        // of the runtime class, so a rune in a list of plain items still carries it.
        if (expected == typeof(GameItem))
            return json.ValueKind == JsonValueKind.Object && json.TryGetProperty(nameof(GameStone.stoneType), out _)
                ? new GameStone()
                : GameItem.OfKind((ItemType)ReadInt(json, nameof(GameItem.itemType)));
        if (expected == typeof(MailingGift))
            return (GiftType)ReadInt(json, nameof(MailingGift.t)) == GiftType.Friends ? new MailingFriendGift() : new MailingGift();
        if (expected == typeof(MyEvent))
            return Event(json);
        // A positional record has no parameterless constructor.
        return expected.GetConstructor(Type.EmptyTypes) != null
            ? Activator.CreateInstance(expected)
            : RuntimeHelpers.GetUninitializedObject(expected);
    }

    private static MyEvent? Event(JsonElement json)
    {
        switch ((EventId)ReadInt(json, nameof(MyEvent.evid)))
        {
            // Both bounds are exclusive, so the marker ids themselves end in the error case.
            case > EventId.StartOfLoginEvent and < EventId.EndOfLoginEvent:
                return new LoginEvent();
            case > EventId.StartOfSpecialEvent and < EventId.EndOfSpecialEvent:
                return new SpecialEvent();
            case var id:
                Debug.LogError($"unexpected type of server event type: {id}");
                return null;
        }
    }

    private static int ReadInt(JsonElement json, string name) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(name, out var value) ? RecordReader.ReadInt(value) : 0;
}
