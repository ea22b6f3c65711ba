namespace GreyBastion.Domain;

/// <summary>The second character of a message frame.</summary>
public enum SocketPacketType
{
    UNKNOWN = -1,
    CONNECT,
    DISCONNECT,
    EVENT,
    ACK,
    ERROR,
    BINARY_EVENT,
    BINARY_ACK,
    CONTROL,
}
