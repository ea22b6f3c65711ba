using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Receives the events of a follower's clips: hit windows, shots, throws and the heal.</summary>
public sealed class SubFollowerDetector : Behaviour
{
    private const float BulletSpeed = 50,
        FullThrowDistance = 11;

    private FollowerHandler handler => field ??= Get<FollowerHandler>()!;

    private WeaponHandler? Weapon => Get<BodyNode>()!.weaponRight;

    /// <summary>The item that a skill throws; null for other skills.</summary>
    public static SkillTreeType? ItemOf(FollowerStatus skill) =>
        skill switch
        {
            FollowerStatus.ThrowGrenade => SkillTreeType.Skill_Grenade,
            FollowerStatus.ThrowMolotov => SkillTreeType.Skill_Molotov,
            FollowerStatus.ThrowPoison => SkillTreeType.Skill_Poison,
            FollowerStatus.ThrowFireBombo => SkillTreeType.Skill_FireBombo,
            FollowerStatus.ThrowIceBomb => SkillTreeType.Skill_IceBomb,
            FollowerStatus.ThrowThunderBomb => SkillTreeType.Skill_ThunderBomb,
            FollowerStatus.ThrowTankTurrent => SkillTreeType.Skill_TankTurrent,
            _ => null,
        };

    /// <summary>Opens the blade's hit window.</summary>
    [On(AnimationEvent.EnableWeaponDetection)]
    public void EnableWeaponDetection() => Weapon?.detectorNode?.EnableDetector();

    /// <summary>Closes the blade's hit window.</summary>
    [On(AnimationEvent.DisableWeaponDetection)]
    public void DisableWeaponDetection() => Weapon?.detectorNode?.DisableDetector();

    /// <summary>Fires one bullet at the target, or straight ahead.</summary>
    [On(AnimationEvent.GunShootingBullet)]
    public void GunShootingBullet()
    {
        if (FollowerHandler.owner is not { } player || Weapon?.launchPoint is not { } muzzle)
            return;
        // The bullet starts at the body, since the muzzle may reach past an enemy that stands close.
        var from = Owner.Position with
        {
            Y = muzzle.Position.Y,
        };
        var aim = handler.myTarget is { } target
            ? target.bodyNode?.lockPoint?.Position ?? target.Owner.Position + Vector3.UnitY
            : from + Owner.Forward;
        PSEffectManager
            .CreatePSEffect("GunBullet", from)
            ?.Get<FarDetectorHandler>()
            ?.LaunchMissile(player, false, BulletSpeed, aim, true, handler.MakeDamage());
        PSEffectManager.PSEffectWithPositionOnly("MuzzleFlashes", muzzle.Position, Owner.Rotation, 0.1f);
        SoundHandler.Play3DSound(Owner, "Gun/Rifle_Fire_1", 0.4f);
    }

    /// <summary>Throws the item of the running special as far as the target is.</summary>
    [On(AnimationEvent.SubActionThrowItem)]
    public void SubActionThrowItem()
    {
        if (FollowerHandler.owner is not { } player || ItemOf(handler.readySpecialSkill) is not { } item)
            return;
        var distance =
            item == SkillTreeType.Skill_TankTurrent || handler.myTarget is not { } target
                ? 3
                : Vector3.Distance(target.Owner.Position, Owner.Position);
        var force = (Owner.Forward * 500 + Vector3.UnitY * 100) * (distance / FullThrowDistance);
        var hit = FollowerGrowth.ReturnFollowerSkillDamage(handler.readySpecialSkill, handler.myData);
        var damage = MathF.Round(hit / CombatItemHelper.FollowerDamageOf(item));
        ThrowableItems.Throw(item, player, Get<BodyNode>()!.weaponNodeRight!.Position, force, damage, isFollower: true);
    }

    /// <summary>Shows the circle of the heal.</summary>
    [On(AnimationEvent.CreatePath_PrefabEffect)]
    public void CreatePath_PrefabEffect() => PSEffectManager.PSEffect("3D_MagicCircle_03", Owner.Position + Vector3.UnitY * 0.05f);

    /// <summary>Heals the player.</summary>
    [On(AnimationEvent.DoFollowerSpecialAction)]
    public void DoFollowerSpecialAction() => FollowerHandler.owner?.PlayerRegenHP(handler.myData.finalValue, displayParticle: true);
}
