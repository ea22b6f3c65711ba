using System.Numerics;
using System.Runtime.CompilerServices;

namespace GreyBastion.Engine;

/// <summary>Words. They may carry marks: colour=#RRGGBB or a name, size=n and b, each in angle brackets and closed again.</summary>
public class Label : Element
{
    private readonly TextBlock block = new();
    private string shown = "";
    private float laidWidth = -1, laidSize;

    /// <summary>A label that says nothing yet.</summary>
    public Label() { }

    /// <summary>A label that says something.</summary>
    public Label(Text text, float size = Style.Body) => (Text, TextSize) = (text, size);

    /// <summary>What it says: words, or the id of a text in the player's language.</summary>
    public Text Text
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    } = "";

    /// <summary>The size of its letters.</summary>
    public float TextSize { get; set => Say(ref field, value); } = Style.Body;

    /// <summary>The colour of letters without a mark of their own.</summary>
    public Colour Colour { get; set; } = Style.Ink;

    /// <summary>Whether it is written in the heavier weight.</summary>
    public bool IsBold { get; set => Say(ref field, value); }

    /// <summary>Where its lines lie from left to right.</summary>
    public Align Align { get; set; }

    /// <summary>Where its lines lie from top to bottom.</summary>
    public Align AlignDown { get; set; } = Align.Centre;

    /// <summary>Whether long lines break; otherwise they run on.</summary>
    public bool Wraps { get; set => Say(ref field, value); } = true;

    /// <summary>The size down to which letters may shrink until all fits; 0 keeps them as they are.</summary>
    public float LeastSize { get; set => Say(ref field, value); }

    /// <summary>Distance of the lines, 1 being the usual one.</summary>
    public float LineSpacing { get; set => Say(ref field, value); } = 1;

    /// <summary>The width of the dark edge around its letters; 0 for none.</summary>
    public float Outline { get; set; }

    /// <summary>The colour of that edge.</summary>
    public Colour OutlineColour { get; set; } = Colour.Black.Fade(0.8f);

    /// <summary>The words that players see, with their marks.</summary>
    public string Shown => shown;

    /// <inheritdoc/>
    protected internal override bool HasContent => true;

    /// <summary>Says what may change at any tick; as long as it doesn't, that costs no memory.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        if (!text.Text.SequenceEqual(shown))
            Text = text.Text.ToString();
        text.Clear();
    }

    /// <summary>Reads the text of its id again.</summary>
    internal void Refresh()
    {
        var words = Text.ToString();
        if (words == shown)
            return;
        shown = words;
        laidWidth = -1;
        Relayout();
    }

    /// <inheritdoc/>
    protected override Vector2 Measure(float room)
    {
        Lay(room, float.PositiveInfinity);
        return new(MathF.Ceiling(block.Size.X * 4) / 4, block.Size.Y);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (shown.Length == 0)
            return;
        Lay(Size.X, Size.Y);
        var down = AlignDown == Align.Start ? 0 : AlignDown == Align.Centre ? (Size.Y - block.Size.Y) / 2 : Size.Y - block.Size.Y;
        painter.Write(block, new(0, down, Size.X, block.Size.Y), Colour, Align, Outline, OutlineColour);
    }

    private void Lay(float width, float height)
    {
        var room = Wraps ? width + 0.5f : float.PositiveInfinity;
        if (laidWidth >= 0 && laidSize == TextSize && (room == laidWidth || !block.IsBroken && room >= block.Size.X) && LeastSize == 0)
            return;
        if (laidWidth == room && LeastSize > 0)
            return;
        (laidWidth, laidSize) = (room, TextSize);
        block.Lay(shown, laidSize, IsBold, room, true, LineSpacing);
        while (LeastSize > 0 && laidSize > LeastSize && (block.Size.X > width + 0.5f || block.Size.Y > height + 0.5f))
            block.Lay(shown, laidSize = MathF.Max(LeastSize, laidSize - 1), IsBold, room, true, LineSpacing);
    }

    private void Say<T>(ref T held, T value)
    {
        if (EqualityComparer<T>.Default.Equals(held, value))
            return;
        held = value;
        laidWidth = -1;
        Relayout();
    }
}
