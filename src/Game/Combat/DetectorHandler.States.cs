namespace GreyBastion.Game;

public partial class DetectorHandler
{
    /// <summary>Whether one of these states plays.</summary>
    public bool Plays(params ReadOnlySpan<string> states)
    {
        if (animatorHandler is { } animator)
            foreach (var state in states)
                if (animator.IsPlaying(state))
                    return true;
        return false;
    }

    /// <summary>Whether a blow has him in its grip. Bosses never are.</summary>
    public bool IsGetHit() => roleType != RoleType.Enemy_Boss && animatorHandler is { } animator && (animator.IsPlaying("GetHit") || animator.GetBool("GetHit"));

    /// <summary>Whether nothing should interrupt him: his great skill, or getting up.</summary>
    public bool isDefending => Plays("Skill", "Knock_StandUp", "Backstab_StandUp", "CounterAttack_StandUp", "Knock_Down", "BigGetHit");

    /// <summary>Whether blows pass him by: he is killing, being killed or on the ground, where only blasts reach him.</summary>
    public bool IsInvincibleAnimation(SkillTreeType skillType = SkillTreeType.None) =>
        Plays("Stab_Kill", "CounterAttack_Dying", "Backstab_Dying") || Plays("Knock_Down") && skillType is not (SkillTreeType.Skill_Grenade or SkillTreeType.Skill_OilTank);

    /// <summary>Whether he bites, is bitten, or breaks free.</summary>
    public bool IsBiteAnimation() =>
        Plays("Player_BiteAttack_QTE", "Player_Biting_GetHit", "Player_Bite_Backward", "Player_Pushout", "Zombie_Pushout", "Zombie_BiteAttack_QTE", "Zombie_Biting");

    /// <summary>Whether he is striking.</summary>
    public bool IsAttackAnimation() => isAttack;

    /// <summary>How heavy a blow of a weapon feels: 2 for steel and fists, 0 for bullets.</summary>
    public static int GetHitType(WeaponType weapon) => FormulaManager.IsMeleeWeapon(weapon) ? 2 : 0;
}
