namespace GreyBastion.Fight;

/// <summary>One of the player's three combat skill slots in a battle. Uses and cooldown belong to the slot, not to its skill.</summary>
public sealed class CombatSkillSlot
{
    private float totalCooldown = 1;

    /// <summary>Its skill; none when it is empty.</summary>
    public SkillTreeType Skill { get; private set; } = SkillTreeType.None;

    /// <summary>The uses left; negative for no limit.</summary>
    public int Uses { get; private set; }

    /// <summary>Seconds until it is ready.</summary>
    public float CooldownLeft { get; private set; }

    /// <summary>The remaining cooldown, from 1 to 0.</summary>
    public float CooldownShare => CooldownLeft / totalCooldown;

    /// <summary>Whether it holds no skill.</summary>
    public bool IsEmpty => Skill == SkillTreeType.None;

    /// <summary>Takes a skill. Without a refill it never gains uses.</summary>
    public void Fill(SkillTreeType skill, bool isRefilled)
    {
        Skill = skill;
        var full = IsEmpty ? 0 : CombatItemHelper.CanUseItemValue(skill);
        if (isRefilled)
            (Uses, CooldownLeft) = (full, 0);
        else if (!IsEmpty)
            Uses = Math.Min(full, Math.Max(0, Uses));
    }

    /// <summary>Takes one use and starts the cooldown.</summary>
    public void Spend()
    {
        if (Uses > 0)
            Uses--;
        CooldownLeft = totalCooldown = CombatItemHelper.EffectCD(QP_CombatTreeRule.LevelOf(SaveDataManager.GetProfile(), Skill), Skill);
    }

    /// <summary>Undoes the last use.</summary>
    public void GiveBack() => (Uses, CooldownLeft) = (Math.Min(CombatItemHelper.CanUseItemValue(Skill), Uses + 1), 0);

    /// <summary>Runs the cooldown for a tick.</summary>
    public void Tick() => CooldownLeft = MathF.Max(0, CooldownLeft - Clock.Delta);
}
