namespace GreyBastion.Ui;

/// <summary>One input of the gamepad: a button, a whole axis, or one direction of an axis.</summary>
/// <param name="Name">The name that is stored; empty for no input.</param>
/// <param name="Source">The <see cref="Gamepad"/> input that it reads.</param>
/// <param name="Sign">-1 for an axis's negative direction, otherwise 1.</param>
/// <param name="UsualLabel">What most gamepads call it.</param>
public sealed record PadInput(string Name, string Source, int Sign, string UsualLabel)
{
    /// <summary>Seconds after which a press counts as holding, where both mean something.</summary>
    public const float LongestTap = 0.35f;

    private const float Threshold = 0.5f;

    private static readonly string[] buttonLabels = ["X", "A", "B", "Y", "LB", "RB", "LT", "RT", "Back", "Start", "L3", "R3", "Guide"];

    private static readonly (string Whole, string Positive, string Negative)[] axisLabels =
    [
        ("LS ←→", "LS →", "LS ←"),
        ("LS ↑↓", "LS ↑", "LS ↓"),
        ("RS ←→", "RS →", "RS ←"),
        ("LT", "LT", "LT ↑"),
        ("RT", "RT", "RT ↑"),
        ("RS ↑↓", "RS ↑", "RS ↓"),
        ("←→", "→", "←"),
        ("↑↓", "↑", "↓"),
    ];

    /// <summary>No input; it is never pressed.</summary>
    public static PadInput None { get; } = new("", "", 1, "");

    /// <summary>The buttons, by number.</summary>
    public static IReadOnlyList<PadInput> Buttons { get; } =
    [
        .. Gamepad
            .Names.Take(Gamepad.Buttons)
            .Select(static (name, i) => new PadInput(name, name, 1, buttonLabels.ElementAtOrDefault(i) ?? $"B{i}")),
    ];

    /// <summary>The whole axes, by number.</summary>
    public static IReadOnlyList<PadInput> Axes { get; } =
    [.. Gamepad.Names.Skip(Gamepad.Buttons).Select(static (name, i) => new PadInput(name, name, 1, axisLabels[i].Whole))];

    /// <summary>Both directions of every axis.</summary>
    public static IReadOnlyList<PadInput> Directions { get; } =
    [
        .. Axes.SelectMany(
            static (axis, i) =>
                new PadInput[]
                {
                    new(axis.Name + "_Pos", axis.Name, 1, axisLabels[i].Positive),
                    new(axis.Name + "_Neg", axis.Name, -1, axisLabels[i].Negative),
                }
        ),
    ];

    /// <summary>What the gamepad in hand calls it.</summary>
    public string Label => World.Current.Input.Pad.Captions[UsualLabel];

    /// <summary>What it reads now.</summary>
    public float Value => World.Current.Input.Pad[Source] * Sign;

    /// <summary>Whether it is held, read as a button.</summary>
    public bool IsDown => Value > Threshold;

    /// <summary>Whether it went down in this tick, read as a button.</summary>
    public bool WasPressed => IsDown && World.Current.Input.Pad.Before(Source) * Sign <= Threshold;

    /// <summary>Whether it is pushed either way, read as an axis.</summary>
    public bool IsPushed => MathF.Abs(Value) > Threshold;

    /// <summary>The button or direction that most gamepads call so; none for an unknown one.</summary>
    public static PadInput Called(string usualLabel) =>
        Buttons.Concat(Directions).FirstOrDefault(input => input.UsualLabel == usualLabel) ?? None;

    /// <summary>The input of a stored name; none for an unknown one.</summary>
    public static PadInput Named(string name) =>
        Buttons.Concat(Axes).Concat(Directions).FirstOrDefault(input => input.Name == name) ?? None;
}
