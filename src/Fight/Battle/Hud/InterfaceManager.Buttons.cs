namespace GreyBastion.Fight;

/// <content>The weapon slots.</content>
public sealed partial class InterfaceManager
{
    private const float PulseTime = 6;

    /// <summary>Draws attention to the weapon slots after a weapon was picked up, until another one is taken in hand.</summary>
    public void OpenPickupWeaponStage()
    {
        if (Player?.IsAttackAnimation() == true)
            return;
        foreach (var button in weaponButtons)
            button.Pulse(PulseTime);
    }

    /// <summary>Ends that.</summary>
    public void ClosePickupWeaponStage()
    {
        foreach (var button in weaponButtons)
            button.StopPulse();
    }

    /// <summary>Switches to the weapon in a slot, if the player is free to.</summary>
    public void SelectWeaponButton(int slot) => CharacterJoystickHandler.instance?.ChooseWeapon(slot);
}
