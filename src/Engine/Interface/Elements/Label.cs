using System.Numerics;
using System.Runtime.CompilerServices;

namespace GreyBastion.Engine;

/// <summary>Text, with optional rich-text tags in angle brackets: color=#RRGGBB or a name, size=n and b.</summary>
public class Label : Element
{
    private readonly TextBlock block = new();
    private string shown = "";
    private float laidWidth = -1,
        laidSize;
    private Vector2 laidBox;

    /// <summary>An empty label.</summary>
    public Label() { }

    public Label(Text text, float size = Style.Body) => (Text, TextSize) = (text, size);

    /// <summary>A literal string, or the id of a localised text.</summary>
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

    /// <summary>The font size.</summary>
    public float TextSize
    {
        get;
        set => SetStyle(ref field, value);
    } = Style.Body;

    /// <summary>The colour of text outside colour tags.</summary>
    public Colour Colour { get; set; } = Style.TextColour;

    /// <summary>Whether the text is bold.</summary>
    public bool IsBold
    {
        get;
        set => SetStyle(ref field, value);
    }

    /// <summary>The horizontal alignment.</summary>
    public Align Align { get; set; }

    /// <summary>The vertical alignment.</summary>
    public Align VerticalAlign { get; set; } = Align.Centre;

    /// <summary>Whether long lines wrap.</summary>
    public bool Wraps
    {
        get;
        set => SetStyle(ref field, value);
    } = true;

    /// <summary>The font size down to which the text shrinks to fit; 0 turns shrinking off.</summary>
    public float MinTextSize
    {
        get;
        set => SetStyle(ref field, value);
    }

    /// <summary>The line spacing, 1 being the default.</summary>
    public float LineSpacing
    {
        get;
        set => SetStyle(ref field, value);
    } = 1;

    /// <summary>The width of the text outline; 0 for none.</summary>
    public float Outline { get; set; }

    public Colour OutlineColour { get; set; } = Colour.Black.Fade(0.8f);

    /// <summary>The displayed string, including its tags.</summary>
    public string Shown => shown;

    /// <summary>The box that the text takes on the canvas; it exceeds <see cref="Element.Bounds"/> when the text doesn't fit.</summary>
    public Box TextBounds
    {
        get
        {
            var box = TextBox();
            var (from, to) = (ToCanvas(new(box.Left, box.Top)), ToCanvas(new(box.Right, box.Bottom)));
            return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
        }
    }

    /// <inheritdoc/>
    protected internal override bool HasContent => true;

    /// <summary>Sets a text that may change every tick; allocates nothing while it stays the same.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        if (!text.Text.SequenceEqual(shown))
            Text = text.Text.ToString();
        text.Clear();
    }

    /// <summary>Looks up the localised text again.</summary>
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
    protected override Vector2 Measure(float available)
    {
        LayOutText(available, float.PositiveInfinity);
        return new(MathF.Ceiling(block.Size.X * 4) / 4, block.Size.Y);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (shown.Length == 0)
            return;
        painter.Write(block, TextBox(), Colour, Align, Outline, OutlineColour);
    }

    /// <summary>Lays the text out and returns the box of its lines in local coordinates.</summary>
    private Box TextBox()
    {
        LayOutText(Size.X, Size.Y);
        return new(Place(Align, Size.X - block.Size.X), Place(VerticalAlign, Size.Y - block.Size.Y), block.Size.X, block.Size.Y);

        static float Place(Align align, float spare) =>
            align == Align.Start ? 0
            : align == Align.Centre ? spare / 2
            : spare;
    }

    private void LayOutText(float width, float height)
    {
        var available = Wraps ? width + 0.5f : float.PositiveInfinity;
        var box = new Vector2(width, height);
        if (laidWidth >= 0 && (available == laidWidth || !block.IsWrapped && available >= block.Size.X))
            if (laidSize == TextSize && (MinTextSize == 0 || Fits()) || MinTextSize > 0 && available == laidWidth && box == laidBox)
                return;
        (laidWidth, laidSize, laidBox) = (available, TextSize, box);
        block.LayOut(shown, laidSize, IsBold, available, true, LineSpacing);
        while (MinTextSize > 0 && laidSize > MinTextSize && !Fits())
            block.LayOut(shown, laidSize = MathF.Max(MinTextSize, laidSize - 1), IsBold, available, true, LineSpacing);

        bool Fits() => block.Size.X <= width + 0.5f && block.Size.Y <= height + 0.5f;
    }

    private void SetStyle<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        laidWidth = -1;
        Relayout();
    }
}
