namespace GreyBastion.Engine;

/// <summary>The interface's colours, sizes, timings and sounds: dark glass, thin light borders, one accent.</summary>
public static class Style
{
    /// <summary>Primary and secondary text, and what is only hinted at; too faint for text.</summary>
    public static readonly Colour TextColour = Colour.Hex(0xE6ECF5),
        Dim = Colour.Hex(0x9FADC0),
        Faint = Colour.Hex(0x5C6A7E);

    /// <summary>The accent, prices, gains and errors.</summary>
    public static readonly Colour Accent = Colour.Hex(0x49D6FF),
        Price = Colour.Hex(0xFFD152),
        Gain = Colour.Hex(0x5BE37A),
        Error = Colour.Hex(0xFF5A4D);

    /// <summary>The red behind white letters.</summary>
    public static readonly Colour Alert = Colour.Hex(0xC9281C);

    /// <summary>The backgrounds of a panel, a raised control and a sunken control, and the border colour.</summary>
    public static readonly Colour Glass = Colour.Hex(0x0F1620, 0.88f),
        Raised = Colour.Hex(0x1E2B3C),
        Sunk = Colour.Hex(0x070B11, 0.72f),
        Line = Colour.Hex(0x6C8CAA, 0.36f);

    /// <summary>The backdrop behind a dialog.</summary>
    public static readonly Colour Backdrop = Colour.Hex(0x04070C, 0.66f);

    /// <summary>The five font sizes.</summary>
    public const float Title = 30,
        Heading = 22,
        Body = 17.25f,
        Small = 15,
        Tiny = 13;

    /// <summary>The page margin, the gap between panels, and the space between controls.</summary>
    public const float Margin = 32,
        Gap = 16,
        Space = 8;

    /// <summary>The corner radius of panels and of controls.</summary>
    public const float Corner = 10,
        SmallCorner = 7;

    /// <summary>The size of small text that lies directly over the scene.</summary>
    public const float Hud = 18;

    /// <summary>How much shows of what a control says that can't be used, which must stay readable, and of its own surface.</summary>
    public const float DisabledOpacity = 0.8f,
        DisabledSurface = 0.4f;

    /// <summary>The height of buttons and fields.</summary>
    public const float ButtonHeight = 40;

    /// <summary>Seconds for opening a page, and for small transitions.</summary>
    public const float OpenTime = 0.35f,
        QuickTime = 0.15f;

    /// <summary>Resource names of the interface sounds.</summary>
    public const string SelectSound = "MenuEffect/NormalMenuSelect",
        TabSound = "MenuEffect/SelectNavigate",
        ErrorSound = "MenuEffect/WrongButton";
}
