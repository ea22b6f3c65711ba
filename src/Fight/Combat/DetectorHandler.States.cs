using GreyBastion.Art;

namespace GreyBastion.Fight;

public partial class DetectorHandler
{
    /// <summary>Whether a blast or a trap would knock the unit down now. The player's rage attack and charges go on, as under other hits.</summary>
    public bool CanBeKnockedDown =>
        !IsDead()
        && roleType != RoleType.Enemy_Boss
        && !Action.isRollInvincible
        && !Action.isInvincible
        && !Action.isBuffInvincible
        && !IsBiteAnimation()
        && !IsInvincibleAnimation()
        && (!IsPlayer || StaticGetHitHelper.CheckCanGetHitAndKnockDown(this))
        && !Cutscene.IsPlaying;

    /// <summary>Breaks off whatever the unit does before a cut, such as a roll that a cut-scene would only interrupt.</summary>
    public void StandStill()
    {
        DeadToResetAnimator();
        animatorHandler?.CrossFade(States.Idle, fraction: 0);
    }

    /// <summary>Whether one of these states plays.</summary>
    public bool Plays(params ReadOnlySpan<StateKey> states)
    {
        if (animatorHandler is { } animator)
            foreach (var state in states)
                if (animator.IsPlaying(state))
                    return true;
        return false;
    }

    /// <summary>Whether the unit is in a hit reaction. Always false for bosses.</summary>
    public bool IsGetHit() =>
        roleType != RoleType.Enemy_Boss
        && animatorHandler is { } animator
        && (animator.IsPlaying(States.GetHit) || animator.GetBool(Parameters.GetHit));

    /// <summary>The share of the damage that the unit takes: less than 1 for a boss on guard. Its controller decides.</summary>
    public float ShareTaken { get; set; } = 1;

    /// <summary>Whether the unit is a boss on guard.</summary>
    public bool IsOnGuard => ShareTaken < 1;

    /// <summary>Whether the unit must not be interrupted: using its skill, knocked down or getting up.</summary>
    public bool isDefending =>
        Plays(
            States.Skill,
            States.Knock_StandUp,
            States.Backstab_StandUp,
            States.CounterAttack_StandUp,
            States.Knock_Down,
            States.BigGetHit
        );

    /// <summary>Whether the animation makes the unit invincible: in a finisher, or knocked down, where only blasts hit.</summary>
    public bool IsInvincibleAnimation(SkillTreeType skillType = SkillTreeType.None) =>
        Plays(States.Stab_Kill, States.CounterAttack_Dying, States.Backstab_Dying)
        || Plays(States.Knock_Down) && CombatItemHelper.Find(skillType)?.Hit is not { IsBlast: true };

    /// <summary>Whether the unit is biting, being bitten or breaking free.</summary>
    public bool IsBiteAnimation() =>
        Plays(
            States.Player_BiteAttack_QTE,
            States.Player_Biting_GetHit,
            States.Player_Bite_Backward,
            States.Player_Pushout,
            States.Zombie_Pushout,
            States.Zombie_BiteAttack_QTE,
            States.Zombie_Biting
        );

    /// <summary>Whether the unit is attacking.</summary>
    public bool IsAttackAnimation() => Action.isAttack;

    /// <summary>The hit reaction for a weapon: 2 for melee, 0 for bullets.</summary>
    public static int GetHitType(WeaponType weapon) => FormulaManager.IsMeleeWeapon(weapon) ? 2 : 0;
}
