namespace GreyBastion.Game;

/// <summary>What clips call at their moments.</summary>
public partial class DetectorHandler
{
    private const int LastEmoji = 43, UsualEmoji = 36;

    public void JumpSmoke() => PSEffectManager.PSEffect("Jump_Smoke", Owner.Position);

    public void RollSound(int number) => SoundHandler.instance?.PlayRollSound(Owner, number);

    public void PunchSound() => SoundHandler.Play3DSound(Owner, "Punch", 0.7f);

    public void PlayWeaponSound(int weapon) => SoundHandler.instance?.PlayWeaponFly(Owner, (WeaponType)weapon);

    public void DyingSoundByGender()
    {
        if (warrior?.gender is 0 or 1)
            SoundHandler.Play($"Dying_{(warrior.gender == 0 ? "Male" : "Female")}_{SoundHandler.OneOf(2)}");
    }

    public void __ShakeCameraElastic(float strength)
    {
        if (roleType == RoleType.Player)
            v3rdPersonCamera.instance?.ShakeCamera(strength);
    }

    public void __PlaySparkParticle() => AtTip("Blood_HitHeavyWeapon");

    public void __PlaySparkParticleLowPoint()
    {
        if (bodyNode?.weaponRight is { } weapon)
            PSEffectManager.PSEffectWithPositionOnly("Blood_HitHeavyWeapon", weapon.Owner.ToWorld(weapon.Blade.Low), weapon.Owner.Rotation);
    }

    public void __PlaySmallWeaponSparkParticle() => AtTip("Blood_HitSmallWeapon");

    public void __PlayWeaponSmokeParticle() => AtTip("Blood_MiddleWeapon");

    public void __PlayParticleEmitter(string path) => AtTip(path);

    public void PlayerCreatePSEffect(string name) => PSEffectManager.PSEffect(name, Owner.Position, Owner);

    public void __PlayParticleEmitterWithDetector(string path) => AtTip(path);

    /// <summary>The barrel that he carries stands on the floor from here on.</summary>
    public void SetBarrel() => bodyNode?.SetDown();

    /// <summary>Shows one of the 43 emotes; another number shows a wave.</summary>
    public void PlayEmoji(int type)
    {
        Tween.Cancel(Owner);
        animatorHandler?.Set("Emoji", true);
        animatorHandler?.Set("EmojiType", type is >= 1 and <= LastEmoji ? type : UsualEmoji);
        Tween.Delay(Owner, 0.2f, () => animatorHandler?.Set("Emoji", false));
    }

    private void AtTip(string effect)
    {
        if (bodyNode?.weaponRight is { } weapon)
            PSEffectManager.PSEffectWithPositionOnly(effect, weapon.Tip, weapon.Owner.Rotation);
    }
}
