namespace GreyBastion.Domain;

/// <summary>A design sheet can't be converted; the message names the place.</summary>
public sealed class SheetException(string message) : Exception(message);
