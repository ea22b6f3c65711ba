namespace GreyBastion.Fight;

/// <summary>A large figure over its caption, on a result screen.</summary>
public sealed class StatBox : Panel
{
    public StatBox(Text caption, Label value)
    {
        (value.TextSize, value.IsBold, value.Align, value.Wraps) = (24, true, Align.Centre, false);
        (Grow, Padding, Layout, Colour) = (1, new(6, 10), Layout.Column(3), Style.Sunk);
        Children = [value, new Note(caption, Style.Tiny) { Align = Align.Centre }];
    }
}
