namespace GreyBastion.Ui;

/// <summary>The key of what a lesson points at.</summary>
/// <param name="Name">What the player calls it on the device in hand; empty for none.</param>
/// <param name="WasPressed">Whether it went down in this tick.</param>
public sealed record LessonKey(Func<string> Name, Func<bool> WasPressed);
