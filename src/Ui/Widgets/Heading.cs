/*
 * Sets bold on a label whose default size is Style.Heading.
 */
namespace GreyBastion.Ui;

/// <summary>A bold heading.</summary>
public sealed class Heading : Label
{
    public Heading(Text text = default, float size = Style.Heading)
        : base(text, size) => IsBold = true;
}
