namespace GreyBastion.Game;

/// <summary>An object of the basement that opens a feature. While it offers none, the player reads a line about it.</summary>
public class SpotObject(BasementSpot spot, ActionButtonMode mode, int name, int idleText) : InfoTrigger(name, idleText)
{
    /// <summary>Whether the player has come far enough to use it.</summary>
    protected virtual bool IsUnlocked => true;

    /// <inheritdoc/>
    protected override ActionButtonMode Mode => IsUnlocked && SpotLink.At(spot).Count > 0 ? mode : base.Mode;

    /// <inheritdoc/>
    protected override void Use()
    {
        if (!IsUnlocked || !SpotMenu.TryOpen(spot, Subject))
            base.Use();
    }
}
