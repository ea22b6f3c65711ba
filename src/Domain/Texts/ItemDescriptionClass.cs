namespace GreyBastion.Domain;

/// <summary>An item's name and description.</summary>
public readonly record struct ItemDescriptionClass(string name, string description);
