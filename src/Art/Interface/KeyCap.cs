namespace GreyBastion.Art;

/// <summary>Shows a key, mouse button or gamepad button as a small key cap.</summary>
public sealed class KeyCap : Element
{
    private const float CapHeight = 23,
        FontSize = 14,
        SymbolSize = 18;

    private static readonly Icon mouse = new(
        new(new Outline().Box(4, 0.6f, 16, 22.8f, 8), 0.1f, 0.9f),
        new(new Outline().Box(4, 0.6f, 16, 22.8f, 8).Box(5.5f, 2.1f, 13, 19.8f, 6.5f, true), 0.8f),
        new(new Outline().Box(5, 9.8f, 14, 1.4f), 0.8f)
    );
    private static readonly Icon leftButton =
            new(new Outline().MoveTo(11.6f, 0.6f).LineTo(11.6f, 12.5f).LineTo(4, 12.5f).LineTo(4, 8.6f).CurveTo(4.4f, 1, 11.6f, 0.6f).Close()),
        rightButton = new(new Outline().MoveTo(12.4f, 0.6f).CurveTo(19.6f, 1, 20, 8.6f).LineTo(20, 12.5f).LineTo(12.4f, 12.5f).Close()),
        wheel = new(new Outline().Box(10.5f, 4.2f, 3, 5, 1.5f));

    /// <summary>A key cap of the default size.</summary>
    public KeyCap() => Height = CapHeight;

    /// <summary>The key's name: "C", "Space", "LMB" for the left mouse button, "A" or "L1" on a gamepad; empty for none.</summary>
    public string KeyName
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Relayout();
        }
    } = "";

    /// <summary>Whether the key is a gamepad button.</summary>
    public bool IsOnPad { get; set; }

    /// <inheritdoc/>
    protected override bool HasContent => true;

    private bool IsMouse => KeyName is "LMB" or "RMB" or "MMB";

    /// <summary>The colour of a gamepad's round button; null for any other.</summary>
    private Colour? FaceColour => IsOnPad ? World.Current.Input.Pad.Captions.FaceColour(KeyName) : null;

    /// <inheritdoc/>
    protected override Vector2 Measure(float available) =>
        new(
            KeyName.Length == 0 ? 0
                : IsMouse || KeyName.Length == 1 ? CapHeight
                : 10 + KeyName.Length * 8.4f,
            CapHeight
        );

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (KeyName.Length == 0)
            return;
        var box = new Box(0, 0, Size.X, Size.Y);
        if (IsMouse)
        {
            painter.Icon(mouse, box, Style.TextColour);
            painter.Icon(
                KeyName[0] == 'L' ? leftButton
                    : KeyName[0] == 'R' ? rightButton
                    : wheel,
                box,
                Style.Accent
            );
            return;
        }
        var face = FaceColour;
        var corner = face != null ? Size.Y / 2 : 4;
        painter.Fill(box, Colour.Hex(0x0A0F16, 0.86f), null, corner);
        painter.Border(box, face?.Fade(0.9f) ?? Style.Dim.Fade(0.75f), corner);
        var size = face != null && !char.IsLetter(KeyName[0]) ? SymbolSize : FontSize;
        painter.Write(KeyName, new(Size.X / 2, (Size.Y - size * 1.21f) / 2), size, face ?? Style.TextColour, true, Align.Centre);
    }
}
