namespace GreyBastion.Ui;

/// <summary>A small, quiet text: a description, a hint or a caption.</summary>
public sealed class Note : Label
{
    public Note(Text text = default, float size = Style.Body)
        : base(text, size) => Colour = Style.Dim;
}
