namespace GreyBastion.Game;

/// <summary>A small, quiet text: a description, a hint or a caption.</summary>
public sealed class Note : Label
{
    /// <summary>A note with a text.</summary>
    public Note(Text text = default, float size = Style.Small)
        : base(text, size) => Colour = Style.Dim;
}
