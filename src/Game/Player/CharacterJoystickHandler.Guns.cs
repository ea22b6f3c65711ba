/*
 * Handles the pistol and the rifle through animator parameters and clips; the ammo counts are only
 * read here. Shoot raises the gun, restarts the timer that lowers it, then starts a firing clip or
 * passes an empty gun to ReloadOrClick.
 */
namespace GreyBastion.Game;

/// <summary>Guns: the press begins a shot, the clip fires it.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const int ShootingLayer = 4;
    /// <summary>
    /// In seconds; the stance outlasts both pauses, so steady fire never lowers the gun.
    /// </summary>
    private const float RiflePause = 0.15f, PistolPause = 0.6f, StanceTime = 0.75f;

    private Tween lowering;
    private double firesAgainAt;

    /// <summary>Fills the gun from the reserve, if there is room and something left.</summary>
    public void ReloadButton() => Ask(() =>
    {
        // currentMagazineAmmo is the reserve, currentAmmo what is loaded. No gun, no reserve or a
        // full gun counts as done.
        if (Ammo(Weapon.weaponType) is not { currentMagazineAmmo: > 0 } ammo || ammo.currentAmmo >= ammo.maxAmmoCap)
            return true;
        var isFree = fighter.Plays("Idle", "Run", "Gun", "Rifle");
        animator.Set("Reloading", isFree);
        return isFree;
    });

    /// <summary>The bullets of a gun; null for anything else.</summary>
    public GunAmmo? Ammo(WeaponType weapon) => weapon switch
    {
        WeaponType.Gun => fighter.pistalAmmo,
        WeaponType.TwoHandRifle => fighter.rifleAmmo,
        _ => null,
    };

    /// <summary>Fires, or loads; false while the gun needs a moment.</summary>
    private bool Shoot(WeaponType weapon)
    {
        // Call it only for Gun or TwoHandRifle, since Ammo gives null for the rest.
        var (ammo, isRifle) = (Ammo(weapon)!, weapon == WeaponType.TwoHandRifle);
        fighter.isShooting = true;
        // Restarting the delay counts the stance from the latest call, even one refused below.
        lowering.Cancel();
        lowering = Tween.Delay(Owner, StanceTime, () =>
        {
            fighter.isShooting = false;
            animator.Set("RifleAttack", false);
            animator.Set("GunAttack", false);
        });
        fighter.CloseShield();
        if (ammo.currentAmmo < 1)
        {
            ReloadOrClick(ammo, isRifle);
            return true;
        }
        // A rifle fired at 10.0 refuses until the clock has passed 10.15. An empty gun never gets
        // here, so its reload doesn't wait.
        if (Clock.Now <= firesAgainAt)
            return false;
        firesAgainAt = Clock.Now + (isRifle ? RiflePause : PistolPause);
        animator.Play(isRifle ? "Rifle" : "Gun", ShootingLayer);
        if (!fighter.Plays("Run"))
            animator.Set(isRifle ? "RifleAttack" : "GunAttack", true);
        return true;
    }

    private void ReloadOrClick(GunAmmo ammo, bool isRifle)
    {
        animator.Set(isRifle ? "RifleAttack" : "GunAttack", false);
        // With a reserve the press becomes a reload; without one it ends in the message and the
        // click.
        animator.Set("Reloading", ammo.currentMagazineAmmo > 0);
        if (ammo.currentMagazineAmmo > 0)
            return;
        InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(27057), Style.Refusal);
        SoundHandler.Play3DSound(Owner, "Gun/Rifle_NoAmmo", isRifle ? 0.2f : 0.1f);
    }
}
