namespace GreyBastion.Game;

/// <summary>Keeps the HUD's buttons in the player's arrangement while touch is used.</summary>
internal sealed class TouchLayoutApplier(TouchControls touch, ActionBar actions, Element weapons) : Behaviour
{
    private TouchLayout applied = TouchLayout.Default;

    protected override void OnLate()
    {
        var wanted = touch.UsesTouch ? TouchLayout.Current : TouchLayout.Default;
        if (!ReferenceEquals(wanted, applied))
            (applied = wanted).Apply(actions, weapons);
    }
}
