namespace GreyBastion.Game;

/// <content>The weapon slots.</content>
public sealed partial class InterfaceManager
{
    /// <summary>Switches to the weapon in a slot, if the player is free to.</summary>
    public void SelectWeaponButton(int slot) => CharacterJoystickHandler.instance?.ChooseWeapon(slot);

    /// <summary>Highlights all slots while a weapon can be picked up.</summary>
    public void OpenPickupWeaponStage() => OfferSlots(Player?.IsAttackAnimation() == false);

    /// <summary>Ends that highlight.</summary>
    public void ClosePickupWeaponStage() => OfferSlots(false);

    private void OfferSlots(bool isOffered)
    {
        foreach (var slot in weaponButtons)
            slot.IsOffered = isOffered;
    }
}
