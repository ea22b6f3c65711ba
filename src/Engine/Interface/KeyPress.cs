namespace GreyBastion.Engine;

/// <summary>
/// A press by a key or a gamepad button. It belongs to one control from going down until it is let go. Its time is counted in ticks in which
/// the key was down, so that a frame that takes long doesn't turn a tap into a hold.
/// </summary>
/// <param name="control">What it presses.</param>
/// <param name="isDown">Whether the key is still down.</param>
internal sealed class KeyPress(Element control, Func<bool> isDown)
{
    /// <summary>Seconds after which a free button acts before the key is let go.</summary>
    private const float LongestTap = 0.35f;

    private const float Rest = 0.5f,
        FirstPace = 0.25f,
        LastPace = 0.12f,
        Quickening = 0.9f;

    private int ticks,
        steps;
    private float wait = control is Button { MustHold: true } ? Interface.HoldTime : LongestTap;

    /// <summary>What it presses.</summary>
    public Element Control => control;

    /// <summary>The control as it was when the key went down. One that repeats may be used up before the key is let go.</summary>
    public FocusMark Before { get; } = new(control);

    /// <summary>Whether it goes to the control because that has the focus, and not for a key of its own.</summary>
    public bool IsOfFocus { get; } = ReferenceEquals(World.Current.Interface.Focused, control);

    /// <summary>Whether the control takes something, and so has to be held.</summary>
    public bool IsHold { get; } = control is Button { MustHold: true };

    /// <summary>What the control took when the key went down. Another price has to be held for anew.</summary>
    public Text Price { get; } = control is Button button ? button.PriceText : default;

    /// <summary>Whether the key is still down.</summary>
    public bool IsDown => isDown();

    /// <summary>Whether it has made the control act, and goes on.</summary>
    public bool HasActed => steps > 0;

    /// <summary>How much of the time has passed until the control acts, from 0 to 1.</summary>
    public float Share => Math.Clamp(ticks * Clock.Delta / wait, 0, 1);

    /// <summary>Counts a tick; true when the control has to act.</summary>
    public bool Count()
    {
        if (++ticks * Clock.Delta < wait - Clock.Delta / 2)
            return false;
        // Whoever lets go a little late gets one step; who goes on holding gets more and more of them.
        wait = steps == 0 ? Rest : MathF.Max(LastPace, FirstPace * MathF.Pow(Quickening, steps - 1));
        (ticks, steps) = (0, steps + 1);
        return true;
    }
}
