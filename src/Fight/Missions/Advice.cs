namespace GreyBastion.Fight;

/// <summary>Something that would make the player stronger at once.</summary>
/// <param name="Text">What to do.</param>
/// <param name="Open">Opens the page where it is done.</param>
public sealed record Advice(Text Text, Action Open);
