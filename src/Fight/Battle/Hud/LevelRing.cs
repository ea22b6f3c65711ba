namespace GreyBastion.Fight;

/// <summary>The warrior's level inside a ring that shows the experience towards the next.</summary>
public sealed class LevelRing : Element
{
    private static readonly Icon ring = new(new Outline().Circle(12, 12, 12).Circle(12, 12, 10.3f, true)),
        plate = new(new Outline().Circle(12, 12, 11.6f));

    private readonly Label number = new()
    {
        Left = 0,
        Right = 0,
        Top = 8,
        Bottom = 14,
        TextSize = 24,
        IsBold = true,
        Align = Align.Centre,
        Wraps = false,
    };
    private float fill;

    public LevelRing()
    {
        (Width, Height) = (66, 66);
        Add(number);
        Add(
            new Label(CommonTexts.Level, Style.Tiny)
            {
                Left = 0,
                Right = 0,
                Bottom = 11,
                Height = 12,
                Align = Align.Centre,
                Colour = Style.Dim,
                Wraps = false,
            }
        );
    }

    /// <summary>The level.</summary>
    public int Level
    {
        set => number.Write($"{value}");
    }

    /// <summary>Progress to the next level, from 0 to 1. It animates, and restarts after a level-up.</summary>
    public float Fill
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            Tween.Cancel(this);
            if (fill > value)
                fill = value;
            else
                Tween.Value(this, fill, value, 0.3f, part => fill = part);
        }
    }

    /// <summary>The ring's glow after a gain, from 0 to 1.</summary>
    public float Glow { get; set; }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        painter.Icon(plate, box, Style.Sunk);
        painter.Icon(ring, box, Colour.White.Fade(0.14f));
        painter.Sector(ring, box, Style.Accent.Mix(Colour.White, Glow), fill);
    }
}
