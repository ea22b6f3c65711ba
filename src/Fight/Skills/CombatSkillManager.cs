namespace GreyBastion.Fight;

/// <summary>Buys and equips combat skills on the device. A refusal changes nothing.</summary>
public static partial class CombatSkillManager
{
    /// <summary>Unlocks a skill or raises it by one level.</summary>
    public static Refusal? HandleUnlockCombatTree(SkillTreeType skill)
    {
        var profile = SaveDataManager.GetProfile();
        var level = QP_CombatTreeRule.LevelOf(profile, skill);
        if (
            (
                QP_CombatTreeRule.CheckNextLevel(profile, skill)
                ?? Payment.Take(profile, QP_CombatTreeRule.DetermineUnlockCost(skill, level))
            ) is
            { } refusal
        )
            return refusal;
        profile.userSkillTree[skill] = new SkillTreeData { level = level + 1 };
        ApplyToPlayer();
        return null;
    }

    /// <summary>Moves a skill into a slot, which becomes the active one if that is empty.</summary>
    public static Refusal? HandleEquipCombatSkill(SkillTreeType skill, int slot)
    {
        if (CheckEquip(skill, slot) is { } refusal)
            return refusal;
        var slots = StaticHelper.GetCurrentWarrior().combatSlot;
        for (var other = 0; other < CombatSkillSlots.Count; other++)
        {
            if (CombatSkillSlots.Equipped(other) != skill)
                continue;
            slots.Remove(other);
            CombatSkillSlots.instance?.SwapUses(other, slot);
        }
        slots[slot] = (int)skill;
        if (CombatSkillSlots.Equipped(CombatSkillSlots.ActiveIndex) == SkillTreeType.None)
            CombatSkillSlots.ActiveIndex = slot;
        ApplyToPlayer();
        return null;
    }

    /// <summary>Why a skill can't go into a slot; null when it can.</summary>
    public static Refusal? CheckEquip(SkillTreeType skill, int slot) =>
        slot is < 0 or >= CombatSkillSlots.Count || QP_CombatTreeRule.ReturnEffectType(skill) == SkillTreeEffectType.Passive
            ? Refusal.Failed
        : QP_CombatTreeRule.LevelOf(SaveDataManager.GetProfile(), skill) < 1 ? new(CombatSkillTexts.NotUnlocked)
        : CombatSkillSlots.Equipped(slot) == skill ? new(CombatSkillTexts.AlreadyInSlot)
        : null;

    private static void ApplyToPlayer()
    {
        CombatSkillSlots.instance?.Refresh3Item(isRefilled: MapManager.IsAtHome);
        BattleManager.instance?.player?.Stats.RefreshWeaponAndEquipmentAbilities(isEquipMenu: true);
        SaveDataManager.SaveUserProfile_Locally();
    }
}
