namespace GreyBastion.Domain;

/// <summary>The first character of a frame.</summary>
public enum EnginePacketType
{
    UNKNOWN = -1,
    OPEN,
    CLOSE,
    PING,
    PONG,
    MESSAGE,
    UPGRADE,
    NOOP,
}
