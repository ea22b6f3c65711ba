namespace GreyBastion.Game;

/// <content>The weapons at his belt.</content>
public sealed partial class InterfaceManager
{
    /// <summary>Takes the weapon of a slot in hand, if his hands are free.</summary>
    public void SelectWeaponButton(int slot) => CharacterJoystickHandler.instance?.ChooseWeapon(slot);

    /// <summary>A weapon lies there: all slots ask which one it shall take.</summary>
    public void OpenPickupWeaponStage() => OfferSlots(Player?.IsAttackAnimation() == false);

    /// <summary>No weapon lies there any more.</summary>
    public void ClosePickupWeaponStage() => OfferSlots(false);

    private void OfferSlots(bool isOffered)
    {
        foreach (var slot in weaponButtons)
            slot.IsOffered = isOffered;
    }
}
