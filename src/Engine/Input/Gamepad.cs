namespace GreyBastion.Engine;

/// <summary>
/// A gamepad of the usual shape. Its inputs have names, by which players bind them: 20 buttons that read 0 or 1,
/// and 8 axes from -1 to 1, right and up positive; triggers rest at -1.
/// </summary>
public sealed class Gamepad
{
    /// <summary>Number of buttons and of axes.</summary>
    public const int Buttons = 20, Axes = 8;

    /// <summary>The first of the two axes that are the cross; triggers, unlike it, rest at -1.</summary>
    internal const int FirstOfCross = Buttons + 6;

    /// <summary>The left, lower, right and upper button of the face.</summary>
    public const int Left = 0, Lower = 1, Right = 2, Upper = 3;

    private readonly float[] values = new float[Buttons + Axes];
    private readonly bool[] wasDown = new bool[Buttons + Axes];
    private (float Deep, float Fine, float Seconds) rumble;
    private double rumblesUntil;

    internal Gamepad() => Rest();

    /// <summary>All names: first the buttons, then the axes.</summary>
    public static IReadOnlyList<string> Names { get; } =
    [
        .. Enumerable.Range(0, Buttons).Select(static i => $"Ctrl_joystick_button_{i}"),
        "Ctrl_X_Axis", "Ctrl_Y_Axis", "Ctrl_3rd_Axis", "Ctrl_4th_Axis", "Ctrl_5th_Axis", "Ctrl_6th_Axis", "Ctrl_7th_Axis", "Ctrl_8th_Axis",
    ];

    private static readonly Dictionary<string, int> places = Names.Select(static (name, place) => (name, place)).ToDictionary();

    /// <summary>Whether one is there.</summary>
    public bool IsConnected { get; internal set; }

    /// <summary>The left stick.</summary>
    public System.Numerics.Vector2 LeftStick => new(values[Buttons], values[Buttons + 1]);

    /// <summary>The right stick.</summary>
    public System.Numerics.Vector2 RightStick => new(values[Buttons + 2], values[Buttons + 5]);

    /// <summary>The cross: -1, 0 or 1 each way.</summary>
    public System.Numerics.Vector2 Cross => new(values[FirstOfCross], values[FirstOfCross + 1]);

    /// <summary>Shakes it in the player's hands. A weaker shake doesn't cut a stronger one short.</summary>
    /// <param name="deep">The heavy motor, from 0 to 1.</param>
    /// <param name="fine">The light motor, from 0 to 1.</param>
    /// <param name="seconds">How long.</param>
    public void Rumble(float deep, float fine, float seconds)
    {
        if (!IsRumbling || deep + fine >= rumble.Deep + rumble.Fine)
            (rumble, rumblesUntil) = ((deep, fine, seconds), Clock.Now + seconds);
    }

    /// <summary>Whether it shakes.</summary>
    public bool IsRumbling => Clock.Now < rumblesUntil;

    /// <summary>What an input reads now; an unknown name reads 0.</summary>
    public float this[string name] => places.TryGetValue(name, out var place) ? values[place] : 0;

    /// <summary>Whether a button is held.</summary>
    public bool IsDown(int button) => values[button] > 0.5f;

    /// <summary>Whether a button went down in this tick.</summary>
    public bool WasPressed(int button) => IsDown(button) && !wasDown[button];

    /// <summary>Whether a button was let go in this tick.</summary>
    public bool WasReleased(int button) => !IsDown(button) && wasDown[button];

    internal float this[int place]
    {
        get => values[place];
        set => values[place] = value;
    }

    /// <summary>A shake that the device has not been told of yet.</summary>
    internal (float Deep, float Fine, float Seconds)? TakeRumble()
    {
        var due = rumble.Seconds > 0 ? rumble : default((float, float, float)?);
        rumble.Seconds = 0;
        return due;
    }

    /// <summary>Reads as if nobody touched it.</summary>
    internal void Rest()
    {
        Array.Clear(values);
        values[Buttons + 3] = values[Buttons + 4] = -1;
    }

    internal void Keep()
    {
        for (var i = 0; i < values.Length; i++)
            wasDown[i] = values[i] > 0.5f;
    }
}
