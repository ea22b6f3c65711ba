namespace GreyBastion.Game;

/// <content>The weapon slots.</content>
public sealed partial class InterfaceManager
{
    /// <summary>Switches to the weapon in a slot, if the player is free to.</summary>
    public void SelectWeaponButton(int slot) => CharacterJoystickHandler.instance?.ChooseWeapon(slot);
}
