namespace GreyBastion.Fight;

/// <summary>A large figure over its caption, on a result screen.</summary>
public sealed class StatBox : Panel
{
    public StatBox(Text caption, Label value)
    {
        value.TextSize = 24;
        value.IsBold = true;
        value.Align = Align.Centre;
        value.Wraps = false;
        Grow = 1;
        Padding = new(6, 10);
        Layout = Layout.Column(3);
        Colour = Style.Sunk;
        Children = [value, new Note(caption, Style.Tiny) { Align = Align.Centre }];
    }
}
