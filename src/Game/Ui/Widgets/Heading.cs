namespace GreyBastion.Game;

/// <summary>A bold heading.</summary>
public sealed class Heading : Label
{
    /// <summary>A heading with a text.</summary>
    public Heading(Text text = default, float size = Style.Heading)
        : base(text, size) => IsBold = true;
}
