namespace GreyBastion.Domain;

/// <summary>A frame that breaks the protocol. The message never quotes the frame, which may hold a password.</summary>
public sealed class SocketIOException(string message, Exception? inner = null) : Exception(message, inner);
