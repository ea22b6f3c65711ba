namespace GreyBastion.Game;

/// <summary>Starts a new group of settings in the developer console.</summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class SeparatorAttribute(string title = "") : Attribute
{
    public string title { get; } = title;
}
