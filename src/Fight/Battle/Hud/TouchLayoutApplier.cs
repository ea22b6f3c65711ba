/*
 * Re-applies the touch arrangement only when the layout, screen size or visibility differs from
 * the last pass.
 */
namespace GreyBastion.Fight;

/// <summary>Keeps the HUD's buttons in the player's arrangement while touch is used.</summary>
internal sealed class TouchLayoutApplier(ActionBar actions, Element weapons) : Behaviour
{
    private (TouchLayout Layout, Vector2 Screen, bool IsShown) applied = (TouchLayout.Default, default, false);

    protected override void OnLate()
    {
        var layout = World.Current.Input.UsesTouch ? TouchLayout.Current : TouchLayout.Default;
        // Visibility counts because Apply can't fit a hidden button to the screen, so showing the
        // bar needs another pass.
        var wanted = (layout, World.Current.Interface.Size, actions.IsActiveInWorld);
        if (wanted == applied)
            return;
        applied = wanted;
        layout.Apply(actions, weapons);
    }
}
