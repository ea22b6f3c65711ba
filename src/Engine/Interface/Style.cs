namespace GreyBastion.Engine;

/// <summary>How all pages look and sound: dark glass over the scene, thin light borders, one accent.</summary>
public static class Style
{
    /// <summary>Words that matter, words beside them, and words that only help.</summary>
    public static readonly Colour Ink = Colour.Hex(0xE6ECF5), Dim = Colour.Hex(0x93A1B5), Faint = Colour.Hex(0x5C6A7E);

    /// <summary>The one accent, prices, gains and refusals.</summary>
    public static readonly Colour Accent = Colour.Hex(0x49D6FF), Price = Colour.Hex(0xFFD152), Gain = Colour.Hex(0x5BE37A), Refusal = Colour.Hex(0xFF5A4D);

    /// <summary>A panel, something raised on it, something sunk into it, and the border of each.</summary>
    public static readonly Colour Glass = Colour.Hex(0x0F1620, 0.88f), Raised = Colour.Hex(0x1E2B3C), Sunk = Colour.Hex(0x070B11, 0.72f), Line = Colour.Hex(0x6C8CAA, 0.36f);

    /// <summary>What lies over the rest while a box wants an answer.</summary>
    public static readonly Colour Shade = Colour.Hex(0x04070C, 0.66f);

    /// <summary>The five sizes of letters.</summary>
    public const float Title = 30, Heading = 22, Body = 16, Small = 14, Tiny = 12;

    /// <summary>Distance of a page's content from the window's edge, between panels, and between things on a panel.</summary>
    public const float Margin = 32, Gap = 16, Space = 8;

    /// <summary>Round corners of panels, and of things on them.</summary>
    public const float Corner = 10, SmallCorner = 7;

    /// <summary>The height of what can be pressed.</summary>
    public const float ButtonHeight = 40;

    /// <summary>Seconds in which a page opens, and in which small things change.</summary>
    public const float Open = 0.35f, Quick = 0.15f;

    /// <summary>Sounds by the names under which they are kept.</summary>
    public const string SelectSound = "MenuEffect/NormalMenuSelect", TabSound = "MenuEffect/SelectNavigate", RefuseSound = "MenuEffect/WrongButton";
}
