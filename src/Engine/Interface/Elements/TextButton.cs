namespace GreyBastion.Engine;

/// <summary>The usual button: words, an icon or both on a raised plate. More children stand beside them.</summary>
public class TextButton : Button
{
    private readonly Image image;

    /// <summary>A button that says something.</summary>
    public TextButton(Text text = default, Icon? icon = null)
    {
        Layout = Layout.Row(Style.Space, Align.Centre, Align.Centre);
        Padding = new(16, 4);
        Height = Style.ButtonHeight;
        image = Add(new Image { Icon = icon, Width = 20, Height = 20, IsActive = icon != null });
        Label = Add(new Label { IsBold = true, Wraps = false });
        Text = text;
    }

    /// <summary>The label that says it; an empty one takes no room.</summary>
    public Label Label { get; }

    /// <summary>What it says.</summary>
    public Text Text { get => Label.Text; set => Label.Text = value; }

    /// <summary>The size of its letters.</summary>
    public float TextSize { get => Label.TextSize; set => Label.TextSize = value; }

    /// <summary>The icon before its words.</summary>
    public Icon? Icon
    {
        get => image.Icon;
        set => (image.Icon, image.IsActive) = (value, value != null);
    }

    /// <summary>The colour of words and icon.</summary>
    public Colour Ink { get; set; } = Style.Ink;

    /// <summary>The colour of its plate; unset, the accent for the main button of a page and a quiet one for others.</summary>
    public Colour? Colour { get; set; }

    /// <summary>How round its corners are.</summary>
    public float Corner { get; set; } = Style.SmallCorner;

    /// <summary>Whether it shows that it is chosen among others.</summary>
    public bool IsOn { get; set; }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        var plate = Colour ?? (IsMain ? Style.Accent * 0.56f : Style.Raised);
        if (IsOn)
            plate = plate.Mix(Style.Accent, 0.3f);
        var light = IsDown ? 0.82f : IsHovered && IsReady ? 1.22f : 1;
        Label.Colour = image.Tint = IsMain && Ink == Style.Ink ? Engine.Colour.White : Ink;
        painter.Fill(box, plate * light * 1.18f, plate * light * 0.86f, Corner);
        painter.Border(box, IsMain || IsOn ? Style.Accent : Style.Line.Fade(IsHovered ? 1.9f : 1.2f), Corner);
    }
}
