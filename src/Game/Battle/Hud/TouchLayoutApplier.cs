namespace GreyBastion.Game;

/// <summary>Keeps the HUD's buttons in the player's arrangement while touch is used.</summary>
internal sealed class TouchLayoutApplier(ActionBar actions, Element weapons) : Behaviour
{
    private TouchLayout applied = TouchLayout.Default;

    protected override void OnLate()
    {
        var wanted = World.Current.Input.UsesTouch ? TouchLayout.Current : TouchLayout.Default;
        if (!ReferenceEquals(wanted, applied))
            (applied = wanted).Apply(actions, weapons);
    }
}
