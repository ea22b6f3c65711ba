using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A combat skill: blocks movement and often puts a prop into the hands.</summary>
public sealed class BehaviourCombatSkill : FighterHook<Hooks.CombatSkill>
{
    private const float AimedUntil = 0.4f;

    private SkillTreeType skill;

    private bool IsAimed =>
        skill
            is SkillTreeType.Skill_OnePunchHero
                or SkillTreeType.Skill_SuperShotGun
                or SkillTreeType.Skill_RunAndKick
                or SkillTreeType.Skill_LaserBeam;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        skill = (SkillTreeType)animator.GetFloat(Parameters.CombatSkillType);
        if (unit.Get<CombatSkillCaster>() is { } caster && ThrowableItems.IsThrown(skill) && ThrowableItems.IsThrown(caster.Skill))
            skill = caster.Skill;
        // A thrown item is spent when it leaves the hand, and the shield when it closes.
        if (!ThrowableItems.IsThrown(skill) && skill != SkillTreeType.Skill_TotalShield)
            unit.Get<CombatSkillSlots>()?.UseSkill(skill);
        unit.HitBoxes.DisableWeaponDetection();
        unit.Action.StartSkill();
        PlayerInput(unit)?.LockMovement();
        if (skill != SkillTreeType.Skill_TotalShield)
            unit.EnergyShield.CloseShield();
        if (skill == SkillTreeType.Skill_CounterAttack)
        {
            unit.Finishers.CounterShare = 1;
            FaceOpponent(unit);
            ShowCounterReady(unit);
            return;
        }
        if (IsAimed)
            PlayerInput(unit)?.AimSkill();
        unit.bodyNode?.DisableWeapon();
        if (unit.bodyNode is { } body)
            TakeProp(unit, body);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (skill == SkillTreeType.Skill_CounterAttack)
            unit.Action.isCounterAttack = BehaviourCounterStance.IsOpen(animator.StateTime);
        else if (IsAimed && PlayerInput(unit) is { } player)
        {
            player.KeepFacingOpponent();
            if (skill == SkillTreeType.Skill_OnePunchHero)
                player.StepToOpponent();
        }
        else if (IsAimed)
            Face(unit, unit.Controller?.Target);
        else if (ThrowableItems.IsThrown(skill) && animator.StateTime < AimedUntil)
            unit.Get<CombatSkillCaster>()?.AimThrow();
        HideLayers(animator);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        animator.Set(Parameters.CombatSkill, false);
        ResetRootMotionScale(unit);
        unit.Action.EndSkill();
        unit.bodyNode?.RemoveProp();
        unit.bodyNode?.EnableWeapon();
        unit.HitBoxes.DisableLegDetector();
        unit.HitBoxes.DisableOnePunchDetector();
        unit.Finishers.counterReadyParticle?.Destroy();
    }

    private void TakeProp(DetectorHandler unit, BodyNode body)
    {
        if (ThrowableItems.IsThrown(skill))
            body.HoldProp(ThrowableItems.ModelOf(skill), body.weaponNodeLeft);
        else if (skill == SkillTreeType.Skill_SuperShotGun)
            body.HoldProp(new SceneObject("ShotGun") { Components = [new MeshRenderer { Mesh = HandProps.ShotGun }] }, body.weaponNodeLeft);
        else if (skill == SkillTreeType.Skill_LaserBeam)
            body.HoldProp(
                new SceneObject("RocketLauncher") { Components = [new MeshRenderer { Mesh = HandProps.Launcher }] },
                body.weaponNodeRight
            );
        else if (
            skill == SkillTreeType.Skill_OilTank
            && BattleManager.IsPlayedAlone
            && SceneObject.Create("Prefabs/Item/Trap_BreakableItem_Barrel") is { } barrel
        )
        {
            barrel.Get<Collider>()!.IsEnabled = false;
            (barrel.LocalPosition, barrel.LocalScale) = (new(0, 0.45f, 0.6f), new(0.7f));
            body.HoldProp(barrel, unit.Owner);
        }
    }
}
