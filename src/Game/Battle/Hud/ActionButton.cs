using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One thing that the player can do, with its key, how many are left, and how soon he can do it again.</summary>
public sealed class ActionButton : Button
{
    /// <summary>Its side where keys name it.</summary>
    public const float Usual = 50;

    private static readonly Icon plate = new(new Outline().Circle(12, 12, 12)), rim = new(new Outline().Circle(12, 12, 12).Circle(12, 12, 11.3f, true));

    private readonly Image image;
    private readonly Label count;
    private readonly KeySign key;
    private double usedAt = double.NegativeInfinity;

    public ActionButton(Icon icon, PlayerAction action)
    {
        Action = action;
        (CanBeChosen, Sound) = (false, null);
        Pressed = () => PlayerControls.instance?.Press(action);
        Released = () => PlayerControls.instance?.Release(action);
        image = Add(new Image(icon));
        count = Add(new Label { Right = 2, Top = -3, TextSize = Style.Small, IsBold = true, Outline = 2, Wraps = false });
        key = Add(new KeySign { Area = new(0.5f, 1, 0, 0), Top = -8 });
        Side = Usual;
    }

    /// <summary>What it does.</summary>
    public PlayerAction Action { get; }

    /// <summary>How large it is.</summary>
    public float Side
    {
        set
        {
            (Width, Height) = (value, value);
            (image.Width, image.Height) = (value * 0.5f, value * 0.5f);
        }
    }

    /// <summary>How much of the pause until it can be used again is left, from 1 to 0.</summary>
    public float Pause { get; set; }

    /// <summary>How many are left; null for what has no number.</summary>
    public int? Count
    {
        set
        {
            if (value is { } left)
                count.Write($"{left}");
            else
                count.Text = "";
        }
    }

    /// <summary>Whether it would do something now.</summary>
    public bool IsUsable { get; set; } = true;

    /// <summary>Charges that are ready, of three, and how far the next has come; null for what needs none.</summary>
    public float? Charges { get; set; }

    /// <summary>Whether it waits to be used, and says so.</summary>
    public bool IsCalling { get; set; }

    /// <summary>The colour of its light.</summary>
    public Colour Light { get; init; } = Style.Accent;

    /// <summary>Names its key on the device that the player holds; under thumbs it needs none.</summary>
    public void Sign(bool isTouched)
    {
        key.IsActive = !isTouched;
        (key.Sign, key.IsOnPad) = (PlayerControls.NameOf(Action), World.Current.Input.UsesPad);
    }

    /// <summary>Flashes: the player has used it, by whatever key.</summary>
    public void Flash() => usedAt = Clock.Now;

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        var flash = MathF.Max(0, 1 - (float)(Clock.Now - usedAt) * 4);
        var call = IsCalling ? 0.6f + 0.4f * MathF.Sin((float)Clock.Now * 6) : 0;
        if (call > 0)
            painter.Shadow(box, Light.Fade(0.5f * call), Size.X / 2, 10);
        painter.Icon(plate, box, Colour.Hex(0x0B1119, 0.74f).Mix(Light, 0.35f * call));
        if (Pause > 0)
            painter.Sector(plate, box, Light.Fade(0.26f), 1 - Pause);
        if (flash > 0)
            painter.Icon(plate, box, Colour.White.Fade(0.45f * flash));
        painter.Icon(rim, box, IsCalling ? Light : Style.Line.Fade(IsHovered ? 2.4f : 1.7f));
        image.Tint = (IsCalling ? Colour.White : Style.Ink).Fade(IsUsable && Pause <= 0 ? 1 : 0.34f);
        if (Charges is { } charges)
            for (var i = 0; i < 3; i++)
            {
                var pip = new Box(Size.X / 2 - 17 + i * 12, -9, 10, 4);
                painter.Fill(pip, Colour.Hex(0x05080D, 0.7f), null, 2);
                painter.Fill(pip with { Width = 10 * Math.Clamp(charges - i, 0, 1) }, charges >= i + 1 ? Light : Light.Fade(0.5f), null, 2);
            }
    }
}
