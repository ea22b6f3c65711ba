namespace GreyBastion.Ui;

/// <summary>Waits for a gamepad input. It stays until that is released, so that the input does nothing on the page below.</summary>
public sealed class PadCaptureDialog : DialogPage
{
    private const float Timeout = 6;

    private readonly Bar timeLeft = new() { Fill = 1, Height = 4 };
    private readonly Action<PadInput> captured;
    private readonly bool wantsAxis;
    private readonly PadInput[] candidates;
    private PadInput? input;

    /// <param name="name">The function that is being bound.</param>
    /// <param name="wantsAxis">Whether it takes a whole axis rather than a button or a direction.</param>
    /// <param name="captured">Receives the input, unless the player cancels or waits too long.</param>
    public PadCaptureDialog(Text name, bool wantsAxis, Action<PadInput> captured)
        : base(name, 400)
    {
        this.wantsAxis = wantsAxis;
        this.captured = captured;
        HasCloseButton = false;
        Tier = Tier.Dialog;
        // Triggers rest at one end of their axis, and Start always opens the menu.
        var axes = (wantsAxis ? PadInput.Axes : PadInput.Directions).Where(static axis => MathF.Abs(axis.Value) != 1);
        candidates = wantsAxis ? [.. axes] : [.. PadInput.Buttons.Where(static (_, number) => number != Gamepad.Start), .. axes];
        Content = [new Label(wantsAxis ? SettingTexts.PushAStick : SettingTexts.PressAButton, 18) { Align = Align.Centre }, timeLeft];
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        timeLeft.Fill = 1 - Age / Timeout;
        // The second half of a double press is no answer yet.
        if (Age > Interface.ReactionTime)
            input ??= Array.Find(candidates, IsActivated);
        if (input != null && !IsActivated(input))
        {
            captured(input);
            Close();
        }
        else if (Age > Timeout)
            Close();
    }

    /// <summary>The gamepad's back button can be bound like any other.</summary>
    protected override void OnBack()
    {
        if (!World.Current.Input.UsesPad)
            Close();
    }

    [PageSample]
    private static void Sample() => new PadCaptureDialog(SettingTexts.BindDodge, false, static _ => { }).Open();

    private bool IsActivated(PadInput candidate) => wantsAxis ? candidate.IsPushed : candidate.IsDown;
}
