namespace GreyBastion.Domain;

/// <summary>Marks a field that copying skips: the target keeps its own value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeptByCopiesAttribute : Attribute;
