namespace GreyBastion.Fight;

/// <summary>The sounds of each kind of weapon.</summary>
public static class WeaponSounds
{
    extension(SoundHandler sound)
    {
        /// <summary>Plays a weapon's swing or shot.</summary>
        public void PlayWeaponFly(SceneObject? target, WeaponType weaponType)
        {
            var (name, variants, volume) = weaponType switch
            {
                WeaponType.Punch or WeaponType.KatarWeapon => ("Punch", 0, 1f),
                WeaponType.Gun => ("HandgunFire_1", 0, 1),
                WeaponType.DaggerWeapon => ("Attack/Weapon_Light", 4, 0.3f),
                WeaponType.SingleHandWeapon or WeaponType.SingleHandAxe or WeaponType.SamuraiSword => ("Attack/Weapon_Light", 4, 0.6f),
                WeaponType.TwoHandRifle => ("RifleFire_1", 0, 1),
                > WeaponType.TwoHandRifle => ("", 0, 0),
                _ => ("Attack/Weapon_Heavy", 4, 1),
            };
            Play(target, name, variants, volume);
        }

        /// <summary>Plays a weapon's impact.</summary>
        public void PlayWeaponHit(SceneObject? target, WeaponType weaponType, float volume)
        {
            var isGun = weaponType is WeaponType.Gun or WeaponType.TwoHandRifle;
            var (name, variants, loudness) = weaponType switch
            {
                <= WeaponType.TwoHandRifle when target?.Get<DetectorHandler>() is { isMachineModel: true } => (
                    "Attack/Machine",
                    3,
                    isGun ? 0.5f : volume
                ),
                WeaponType.Punch => ("Attack/Hit", 2, volume),
                _ when isGun => ("Attack/Hit_Shooting", 0, 0.5f),
                WeaponType.DaggerWeapon or WeaponType.SingleHandWeapon or WeaponType.KatarWeapon or WeaponType.SamuraiSword => (
                    "Attack/Sword_Hit",
                    5,
                    volume
                ),
                > WeaponType.TwoHandRifle => ("", 0, 0),
                _ => ("Attack/Heavy_Hit", 4, volume),
            };
            Play(target, name, variants, loudness);
        }
    }

    private static void Play(SceneObject? target, string name, int variants, float volume)
    {
        if (name != "")
            SoundHandler.Play3DSound(
                target,
                variants > 0 ? SoundHandler.Numbered(name, SoundHandler.RandomVariant(variants)) : name,
                volume
            );
    }
}
