/*
 * Translates between Packet records and the text frames of Socket.IO, and keeps no state between
 * calls. SocketSession encodes what it sends and decodes each text frame on its background
 * threads; SocketIOComponent later passes the payload of an event to Parse on the main thread.
 * Damaged input leaves here as a SocketIOException, which both callers log before they go on with
 * the next packet.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>Turns packets into text frames, and frames into packets and events.</summary>
public static class PacketCodec
{
    /// <summary>
    /// Duplicate names are refused while parsing, because a JsonObject would otherwise throw only
    /// when its properties are first used, outside the catch in Decode.
    /// </summary>
    private static readonly JsonDocumentOptions limits = new() { MaxDepth = CompressedJson.MaxDepth, AllowDuplicateProperties = false };

    /// <summary>The frame of a packet, such as 427["name",{}].</summary>
    public static string Encode(Packet packet)
    {
        // Only messages carry more than the type digit, so a ping is just 2.
        if (packet.enginePacketType != EnginePacketType.MESSAGE)
            return $"{packet.enginePacketType:D}";
        var nameSpace = packet.nsp is "" or Packet.DefaultNameSpace ? "" : packet.nsp + ",";
        var id = packet.id < 0 ? "" : $"{packet.id}";
        return $"{packet.enginePacketType:D}{packet.socketPacketType:D}{nameSpace}{id}{packet.json?.ToJsonString()}{packet.jsonStr}";
    }

    /// <summary>The packet of a text frame.</summary>
    /// <exception cref="SocketIOException">The frame is damaged.</exception>
    public static Packet Decode(string frame)
    {
        // Digit throws FormatException, an id above 2147483647 OverflowException, and the parser
        // JsonException. An exception type not listed here would end the receive loop, and the
        // connection with it.
        try
        {
            return Read(frame);
        }
        catch (Exception error)
            when (error is JsonException or FormatException or OverflowException or ArgumentException or InvalidOperationException)
        {
            throw new SocketIOException($"Packet decoding failed: {frame.Length} characters, {error.GetType().Name}", error);
        }
    }

    /// <summary>The event in the payload of an event packet: a name, and at most one object.</summary>
    /// <exception cref="SocketIOException">The payload has another shape.</exception>
    public static SocketIOEvent Parse(JsonNode? payload)
    {
        if (payload is not JsonArray { Count: 1 or 2 } parts)
            throw new SocketIOException($"Invalid number of parameters received: {(payload as JsonArray)?.Count ?? 0}");
        if (parts[0]?.GetValueKind() != JsonValueKind.String)
            throw new SocketIOException($"Invalid parameter type. {KindOf(parts[0])} received while expecting STRING");
        if (parts.Count == 2 && parts[1] is not JsonObject)
            throw new SocketIOException($"Invalid argument type. {KindOf(parts[1])} received while expecting OBJECT");
        return new((string)parts[0]!, parts.ElementAtOrDefault(1));
    }

    /// <summary>
    /// Takes the parts in wire order: 42/chat,7["hi"] gives MESSAGE, EVENT, namespace /chat, id 7
    /// and the payload ["hi"].
    /// </summary>
    private static Packet Read(string frame)
    {
        var packet = new Packet((EnginePacketType)Digit(frame, 0));
        var rest = frame.AsSpan(1);
        if (packet.enginePacketType == EnginePacketType.MESSAGE)
        {
            packet = packet with { socketPacketType = (SocketPacketType)Digit(frame, 1) };
            rest = rest[1..];
        }
        // With three characters or more, rest holds at least one, which the index below relies on.
        if (frame.Length < 3 || packet.socketPacketType == SocketPacketType.BINARY_EVENT)
            return packet;

        if (rest[0] == '/')
        {
            var comma = rest.IndexOf(',');
            packet = packet with { nsp = (comma < 0 ? rest : rest[..comma]).ToString() };
            rest = comma < 0 ? [] : rest[(comma + 1)..];
        }
        var payload = rest.TrimStart("0123456789");
        if (payload.Length < rest.Length)
            packet = packet with { id = int.Parse(rest[..^payload.Length], CultureInfo.InvariantCulture) };
        // One character can't hold an array or object, so json stays null, as for 40/chat, with
        // nothing after the comma.
        if (payload.Length < 2)
            return packet;

        var json = JsonNode.Parse(payload.ToString(), documentOptions: limits);
        // The parser checks a string's escapes only when it is read.
        json?.ToJsonString();
        return packet with { json = json };
    }

    /// <summary>
    /// A missing character fails like a non-digit, so an empty frame or a lone 4 is damaged.
    /// </summary>
    private static int Digit(string frame, int index) =>
        index < frame.Length && char.IsAsciiDigit(frame[index]) ? frame[index] - '0' : throw new FormatException();

    /// <summary>
    /// A JSON null is a null node here, hence the fallback.
    /// </summary>
    private static string KindOf(JsonNode? node) =>
        (node?.GetValueKind() ?? JsonValueKind.Null) switch
        {
            JsonValueKind.True or JsonValueKind.False => "BOOL",
            var kind => kind.ToString().ToUpperInvariant(),
        };
}
