using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>One frame of the Socket.IO protocol.</summary>
/// <param name="id">The number that an acknowledgement refers to; -1 for none.</param>
/// <param name="json">The payload of a received frame.</param>
/// <param name="jsonStr">The payload to send, as JSON text.</param>
public sealed record Packet(
    EnginePacketType enginePacketType,
    SocketPacketType socketPacketType = SocketPacketType.UNKNOWN,
    string nsp = Packet.DefaultNameSpace,
    int id = -1,
    JsonNode? json = null,
    string? jsonStr = null
)
{
    /// <summary>The namespace of a frame that names none.</summary>
    public const string DefaultNameSpace = "/";

    /// <summary>The length of a received frame.</summary>
    public int Size { get; init; }
}
