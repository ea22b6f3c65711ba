namespace GreyBastion.Ui;

/// <summary>Tells whether the key or gamepad button that opens a page is pressed on it, which closes it again.</summary>
/// <param name="action">What opens the page.</param>
internal sealed class ReopenKey(PlayerAction action)
{
    private double heldSince = double.PositiveInfinity;

    /// <summary>Looks at the input; called every tick while the page is on top.</summary>
    public bool WasPressed() =>
        action switch
        {
            // Escape goes back anyway.
            PlayerAction.Menu => World.Current.Input.Pad.WasPressed(Gamepad.Start),
            PlayerAction.Pages => IsKeyPressed || PadBindings.Current[BindFunction.Bind_RageAttack].WasPressed,
            // Its shoulder button switches the tabs here.
            PlayerAction.Bag => IsKeyPressed || WasHeld(PadBindings.Current[BindFunction.Bind_ChangeTarget]),
            _ => IsKeyPressed,
        };

    private bool IsKeyPressed => KeyBindings.Current.WasPressed(action) && !World.Current.Interface.IsTyping;

    /// <summary>Whether a press that began on the page has now become a long one.</summary>
    private bool WasHeld(PadInput button)
    {
        if (button.WasPressed)
            heldSince = Clock.Now;
        else if (!button.IsDown)
            heldSince = double.PositiveInfinity;
        if (Clock.Now - heldSince <= PadInput.LongestTap)
            return false;
        heldSince = double.PositiveInfinity;
        return true;
    }
}
