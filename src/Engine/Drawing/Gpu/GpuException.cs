namespace GreyBastion.Engine;

/// <summary>This machine can't draw something in this way; a lower graphics level may still work.</summary>
internal sealed class GpuException(string message) : Exception(message);
