using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A HUD button for one action, with its key, remaining count and cooldown.</summary>
public sealed class ActionButton : Button
{
    /// <summary>The size for keyboard and gamepad.</summary>
    public const float DefaultSize = 50;

    private static readonly Icon plate = new(new Outline().Circle(12, 12, 12)),
        rim = new(new Outline().Circle(12, 12, 12).Circle(12, 12, 11.3f, true));

    private readonly Label count;
    private readonly KeyCap key;
    private double usedAt = double.NegativeInfinity;

    public ActionButton(Icon icon, PlayerAction action)
    {
        Action = action;
        (IsFocusable, Sound) = (false, null);
        Pressed = () => PlayerControls.instance?.Press(action);
        Released = () => PlayerControls.instance?.Release(action);
        Dragged = TurnView;
        Image = Add(new Image(icon));
        count = Add(
            new Label
            {
                Right = 2,
                Top = -3,
                TextSize = Style.Small,
                IsBold = true,
                Outline = 2,
                Wraps = false,
            }
        );
        key = Add(new KeyCap { Area = new(0.5f, 1, 0, 0), Top = -8 });
        Diameter = DefaultSize;
    }

    /// <summary>The action that it triggers.</summary>
    public PlayerAction Action { get; }

    /// <summary>Its icon.</summary>
    public Image Image { get; }

    /// <summary>Whether it is the chosen one of a group.</summary>
    public bool IsSelected { get; set; }

    /// <summary>Its diameter.</summary>
    public float Diameter
    {
        set
        {
            (Width, Height) = (value, value);
            (Image.Width, Image.Height) = (value * 0.5f, value * 0.5f);
        }
    }

    /// <summary>The remaining cooldown, from 1 to 0.</summary>
    public float Cooldown { get; set; }

    /// <summary>The remaining uses; null when unlimited.</summary>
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

    /// <summary>Ready charges out of three, with the next one's progress as the fraction; null when the action has none.</summary>
    public float? Charges { get; set; }

    /// <summary>Whether it pulses to attract attention.</summary>
    public bool IsHighlighted { get; set; }

    /// <summary>The glow colour.</summary>
    public Colour GlowColour { get; init; } = Style.Accent;

    /// <summary>Shows its key for the device in hand.</summary>
    public void ShowKey() => key.Show(Action);

    /// <summary>Flashes after the player used the action.</summary>
    public void Flash() => usedAt = Clock.Now;

    /// <summary>Turns the view by a swipe that began on a button, unless a locked enemy is looked at.</summary>
    public static void TurnView(Vector2 by)
    {
        if (v3rdPersonCamera.instance is { Locked: null })
            PlayerControls.instance?.Look(new Vector2(by.X, -by.Y) * World.Current.Interface.Scale);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        var flash = MathF.Max(0, 1 - (float)(Clock.Now - usedAt) * 4);
        var pulse = IsHighlighted ? 0.6f + 0.4f * Clock.Wave(6) : 0;
        if (pulse > 0)
            painter.Shadow(box, GlowColour.Fade(0.5f * pulse), Size.X / 2, 10);
        painter.Icon(plate, box, Colour.Hex(0x0B1119, 0.74f).Mix(GlowColour, IsSelected ? 0.2f : 0.35f * pulse));
        if (Cooldown > 0)
            painter.Sector(plate, box, GlowColour.Fade(0.26f), 1 - Cooldown);
        if (flash > 0)
            painter.Icon(plate, box, Colour.White.Fade(0.45f * flash));
        painter.Icon(rim, box, IsHighlighted || IsSelected ? GlowColour : Style.Line.Fade(IsHovered ? 2.4f : 1.7f));
        Image.Tint = (IsHighlighted ? Colour.White : Style.TextColour).Fade(IsUsable && Cooldown <= 0 ? 1 : 0.34f);
        if (Charges is { } charges)
            for (var i = 0; i < 3; i++)
            {
                var pip = new Box(Size.X / 2 - 17 + i * 12, -9, 10, 4);
                painter.Fill(pip, Colour.Hex(0x05080D, 0.7f), null, 2);
                painter.Fill(
                    pip with
                    {
                        Width = 10 * Math.Clamp(charges - i, 0, 1),
                    },
                    charges >= i + 1 ? GlowColour : GlowColour.Fade(0.5f),
                    null,
                    2
                );
            }
    }
}
