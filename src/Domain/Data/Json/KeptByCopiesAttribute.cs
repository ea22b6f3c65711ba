namespace GreyBastion.Domain;

/// <summary>A field that a copy doesn't take over: the target keeps its own.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeptByCopiesAttribute : Attribute;
