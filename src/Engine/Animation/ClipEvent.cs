namespace GreyBastion.Engine;

/// <summary>Calls a method by name on the components of the animated object when a clip reaches a moment.</summary>
/// <param name="At">The normalised time: 0 is the clip's start, 1 its end.</param>
/// <param name="Method">The method's name. Components without such a method are skipped.</param>
/// <param name="Number">Its argument when it takes a number.</param>
/// <param name="Text">Its argument when it takes a text.</param>
public readonly record struct ClipEvent(float At, string Method, float Number = 0, string? Text = null);
