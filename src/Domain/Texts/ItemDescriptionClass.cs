namespace GreyBastion.Domain;

/// <summary>What a thing is called and what it is.</summary>
public readonly record struct ItemDescriptionClass(string name, string description);
