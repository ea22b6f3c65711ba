using System.Collections.Frozen;

namespace GreyBastion.Engine;

/// <summary>
/// What is printed on a gamepad's buttons. Everywhere else they go by their usual names, such as "A" for the lower one, and whoever shows a
/// name to the player translates it here.
/// </summary>
public sealed class PadCaptions
{
    private static readonly (string, Colour)[] letterFaces =
    [
        ("A", Colour.Hex(0x7BD66A)),
        ("B", Colour.Hex(0xF0685C)),
        ("X", Colour.Hex(0x5DAEF5)),
        ("Y", Colour.Hex(0xF2C94C)),
    ];

    private static readonly PadCaptions letters = new("=", [], letterFaces);

    private static readonly PadCaptions[] others =
    [
        PlayStation("DualSense,PS5", "Create", "Options"),
        PlayStation("DualShock 3,PS3,PLAYSTATION(R)3", "Select", "Start"),
        // PC drivers call several of them just "Wireless Controller"; the pads with letters always say whose they are.
        PlayStation("PlayStation,PS4,DualShock,Sony,=Wireless Controller", "Share", "Options"),
        new("Xbox One,X-Box One,Xbox Series,Xbox Wireless", [("Back", "View"), ("Start", "Menu")], letterFaces),
        new(
            "Nintendo,Switch,Joy-Con,=Pro Controller",
            [
                ("A", "B"),
                ("B", "A"),
                ("X", "Y"),
                ("Y", "X"),
                ("LB", "L"),
                ("RB", "R"),
                ("LT", "ZL"),
                ("RT", "ZR"),
                ("LT ↑", "ZL ↑"),
                ("RT ↑", "ZR ↑"),
                ("Back", "−"),
                ("Start", "+"),
                ("Guide", "Home"),
            ],
            [("A", Style.TextColour), ("B", Style.TextColour), ("X", Style.TextColour), ("Y", Style.TextColour)]
        ),
    ];

    private readonly string[] models;
    private readonly FrozenDictionary<string, string> captions;
    private readonly FrozenDictionary<string, Colour> faces;

    /// <param name="models">What a device's name may hold; with = what it must be.</param>
    /// <param name="captions">The usual names and the captions that differ from them.</param>
    /// <param name="faces">The captions of the four round buttons, and their colours.</param>
    private PadCaptions(string models, (string Usual, string Caption)[] captions, (string Caption, Colour Colour)[] faces) =>
        (this.models, this.captions, this.faces) = (
            models.Split(','),
            captions.ToFrozenDictionary(static row => row.Usual, static row => row.Caption),
            faces.ToFrozenDictionary(static row => row.Caption, static row => row.Colour)
        );

    /// <summary>The caption of a button.</summary>
    public string this[string usualName] => captions.GetValueOrDefault(usualName, usualName);

    /// <summary>The captions of a device by its name; letters if it is unknown.</summary>
    public static PadCaptions Of(string device) =>
        Array.Find(others, kind => Array.Exists(kind.models, model => Is(device, model))) ?? letters;

    /// <summary>The colour of a round button by its caption; null for any other button.</summary>
    public Colour? FaceColour(string caption) => faces.TryGetValue(caption, out var colour) ? colour : null;

    /// <summary>PlayStation's pads differ only in the two small buttons beside the middle.</summary>
    private static PadCaptions PlayStation(string models, string back, string start) =>
        new(
            models,
            [
                ("A", "×"),
                ("B", "○"),
                ("X", "□"),
                ("Y", "△"),
                ("LB", "L1"),
                ("RB", "R1"),
                ("LT", "L2"),
                ("RT", "R2"),
                ("LT ↑", "L2 ↑"),
                ("RT ↑", "R2 ↑"),
                ("Back", back),
                ("Start", start),
                ("Guide", "PS"),
            ],
            [("×", Colour.Hex(0x86AEF7)), ("○", Colour.Hex(0xF0685C)), ("□", Colour.Hex(0xEBA0CD)), ("△", Colour.Hex(0x5FD3A8))]
        );

    private static bool Is(string device, string model) =>
        model[0] == '='
            ? device.Trim().Equals(model[1..], StringComparison.OrdinalIgnoreCase)
            : device.Contains(model, StringComparison.OrdinalIgnoreCase);
}
