namespace GreyBastion.Engine;

/// <summary>The GPU does not support a feature; a lower graphics level may still work.</summary>
internal sealed class GpuException(string message) : Exception(message);
