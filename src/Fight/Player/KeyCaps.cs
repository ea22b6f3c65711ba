using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Puts the player's own keys on the key caps.</summary>
public static class KeyCaps
{
    /// <summary>Shows an action's key on the device in hand; nothing when it has none there, as for touch.</summary>
    public static void Show(this KeyCap cap, PlayerAction action)
    {
        (cap.KeyName, cap.IsOnPad) = (PlayerControls.NameOf(action), World.Current.Input.UsesPad);
        cap.IsActive = cap.KeyName.Length > 0;
    }
}
