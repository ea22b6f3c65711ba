namespace GreyBastion.Engine;

/// <summary>Calls the marked methods on the components of the animated object when a clip reaches a moment.</summary>
/// <param name="At">The normalised time: 0 is the clip's start, 1 its end.</param>
/// <param name="Key">The value that the methods are marked with. Components without such a method are skipped.</param>
/// <param name="Number">A method's argument when it takes a number.</param>
/// <param name="Text">A method's argument when it takes a text.</param>
public readonly record struct ClipEvent(float At, Enum Key, float Number = 0, string? Text = null);
