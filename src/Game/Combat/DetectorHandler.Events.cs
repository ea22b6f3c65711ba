using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Clip events.</summary>
public partial class DetectorHandler
{
    private const int LastEmoji = 43,
        DefaultEmoji = 36;

    public void JumpSmoke() => PSEffectManager.PSEffect("Jump_Smoke", Owner.Position);

    public void RollSound(int number) => SoundHandler.instance?.PlayRollSound(Owner, number);

    public void PunchSound() => SoundHandler.Play3DSound(Owner, "Punch", 0.7f);

    public void PlayWeaponSound(int weapon) => SoundHandler.instance?.PlayWeaponFly(Owner, (WeaponType)weapon);

    public void __ShakeCameraElastic(float strength)
    {
        if (roleType == RoleType.Player)
            v3rdPersonCamera.instance?.ShakeCamera(strength);
    }

    public void __PlaySparkParticle() => PlayAtWeaponTip("Blood_HitHeavyWeapon");

    public void __PlaySmallWeaponSparkParticle() => PlayAtWeaponTip("Blood_HitSmallWeapon");

    public void __PlayWeaponSmokeParticle() => PlayAtWeaponTip("Blood_MiddleWeapon");

    /// <summary>Shows one of the 43 emotes; another number shows a wave.</summary>
    public void PlayEmoji(int type)
    {
        animatorHandler?.Set(Parameters.Emoji, true);
        animatorHandler?.Set(Parameters.EmojiType, type is >= 1 and <= LastEmoji ? type : DefaultEmoji);
        Tween.Delay(Owner, 0.2f, () => animatorHandler?.Set(Parameters.Emoji, false));
    }

    private void PlayAtWeaponTip(string effect)
    {
        if (bodyNode?.weaponRight is { } weapon)
            PSEffectManager.PSEffectWithPositionOnly(effect, weapon.Tip, weapon.Owner.Rotation);
    }
}
