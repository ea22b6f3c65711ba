namespace GreyBastion.Ui;

/// <summary>Takes the free space of a row or column, and so pushes what follows to the end.</summary>
public sealed class Spacer : Element;
