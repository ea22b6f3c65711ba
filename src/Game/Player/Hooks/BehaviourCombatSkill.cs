/*
 * Runs one animator state for the combat skills, telling them apart by the CombatSkillType value
 * that Enter stores in skill. Enter stops attacks and movement, then either opens a counter stance
 * or readies heading and hands. Tick acts on the stored skill, and Leave takes back flags, prop,
 * detectors and particle whichever skill ran.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A combat skill: blocks movement and often puts a prop into the hands.</summary>
public sealed class BehaviourCombatSkill : FighterHook
{
    private const float TurnDelay = 0.1f;

    private SkillTreeType skill;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        // The animator keeps the enum as a float. It is read once, so a later change of the
        // parameter doesn't alter a skill that is already playing.
        skill = (SkillTreeType)animator.GetFloat("CombatSkillType");
        unit.SetNextAttackFalse();
        PlayerInput(unit)?.LockMovement();
        unit.combatCannotMove = true;
        if (skill != SkillTreeType.Skill_TotalShield)
            unit.CloseShield();
        // A counter returns before the weapon is disabled and before TakeProp, so he waits with
        // the weapon in hand.
        if (skill == SkillTreeType.Skill_CounterAttack)
        {
            FaceOpponent(unit);
            ShowCounterReady(unit);
            return;
        }
        unit.bodyNode?.DisableWeapon();
        // The range rests on the order of SkillTreeType, so a member inserted between its ends
        // joins it. The heading is read when the delay ends, not now, so he turns to where the
        // camera looks then; without a camera he keeps his own.
        if (
            skill is >= SkillTreeType.Skill_Grenade and <= SkillTreeType.Skill_ThunderBomb or SkillTreeType.Skill_TankTurrent
            && unit.IsPlayer
        )
            Tween.Delay(unit.Owner, TurnDelay, () => unit.Owner.Heading = v3rdPersonCamera.instance?.Heading ?? unit.Owner.Heading);
        if (unit.bodyNode is { } body)
            TakeProp(unit, body);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        // The window is the one of BehaviourCounterStance: at 0.05 of the state a blow isn't
        // turned back, at 0.5 it is.
        if (skill == SkillTreeType.Skill_CounterAttack)
            unit.isCounterAttack = BehaviourCounterStance.IsOpen(animator.StateTime);
        else if (
            skill
            is SkillTreeType.Skill_OnePunchHero
                or SkillTreeType.Skill_SuperShotGun
                or SkillTreeType.Skill_RunAndKick
                or SkillTreeType.Skill_LaserBeam
        )
            Face(unit, unit.IsPlayer ? Target?.Owner : unit.Controller?.Target);
        HideLayers(animator);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        animator.Set("CombatSkill", false);
        unit.isCounterAttack = unit.combatCannotMove = false;
        unit.bodyNode?.RemoveProp();
        unit.bodyNode?.EnableWeapon();
        unit.DisableLegDetector();
        unit.DisableOnePunchDetector();
        unit.counterReadyParticle?.Destroy();
    }

    /// <summary>
    /// Skills not named here leave the hands empty, as does the oil tank when the battle isn't
    /// played alone or the prefab yields nothing.
    /// </summary>
    private void TakeProp(DetectorHandler unit, BodyNode body)
    {
        if (skill == SkillTreeType.Skill_SuperShotGun)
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
            (barrel.LocalPosition, barrel.LocalRotation) = (new(0.44f, 0.08f, 0.93f), Angles.Rotation(-75, 90, -86));
            body.HoldProp(barrel, body.weaponNodeRight);
        }
    }
}
