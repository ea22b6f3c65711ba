namespace GreyBastion.Game;

/// <summary>What he drinks, and what he throws.</summary>
public sealed partial class LaunchSkillController
{
    private const float PotionShare = 0.4f, PotionShown = 2, ThrowShare = 0.15f, UsualThrow = 6, FarthestThrow = 12;

    /// <summary>How long each item waits before it works, and when it is gone.</summary>
    private static readonly Dictionary<SkillTreeType, (float Delay, float Gone)> items = new()
    {
        [SkillTreeType.Skill_Grenade] = (1, 3),
        [SkillTreeType.Skill_Molotov] = (0, 6),
        [SkillTreeType.Skill_Poison] = (1, 6),
        [SkillTreeType.Skill_FireBombo] = (1, 4),
        [SkillTreeType.Skill_IceBomb] = (1, 4),
        [SkillTreeType.Skill_ThunderBomb] = (1, 4),
        [SkillTreeType.Skill_TankTurrent] = (1, 999),
    };

    /// <summary>Whether there is an item of a kind to be thrown.</summary>
    public static bool CanThrow(SkillTreeType kind) => items.ContainsKey(kind) && Resources.Exists<Template>(PathOf(kind));

    /// <summary>Called by clips: he takes the bottle in hand.</summary>
    public void EnableHpPotion()
    {
        if (detectorHandler.bodyNode?.hpPotion is not { } bottle)
            return;
        bottle.IsActive = true;
        Tween.Delay(bottle, PotionShown, () => bottle.IsActive = false);
    }

    /// <summary>Called by clips: it does him good.</summary>
    public void AIUseHpPotion()
    {
        var unit = detectorHandler;
        var healed = MathF.Min(unit.MaxHp * PotionShare, unit.MaxHp - unit.currentHp);
        unit.currentHp = Math.Clamp(unit.currentHp + unit.MaxHp * PotionShare, 1, unit.MaxHp);
        unit.hpBar?.RefreshHpBar(unit.HpBarValue);
        PSEffectManager.PSEffect("Healing", Owner.Position, Owner);
        if (healed >= 1)
            PSEffectManager.TextEffect($"+ {(int)healed}", PSEffectManager.baseHealHpColor, Owner.Position + Vector3.UnitY, 50);
    }

    /// <summary>Called by clips: he throws a combat item as far as his target is.</summary>
    public void AIThrowItem(int kind)
    {
        var type = (SkillTreeType)kind;
        if (!BattleManager.IsPlayedAlone || !CanThrow(type) || SceneObject.Create(PathOf(type)) is not { } item)
            return;
        var distance = Math.Clamp(detectorHandler.Mind?.Target is { } target ? Vector3.Distance(target.Position, Owner.Position) : UsualThrow, 1, FarthestThrow);
        var part = (distance + (type == SkillTreeType.Skill_Molotov ? 1.5f : 0.5f)) / FarthestThrow;
        item.Position = detectorHandler.bodyNode?.Joint("LeftHand")?.Position ?? Owner.Position + Vector3.UnitY;
        var (delay, gone) = items[type];
        item.Get<IThrowable>()?.ThrowItem(Whole.Nearest(detectorHandler.currentAttack * ThrowShare), detectorHandler, (Owner.Forward * 500 + Vector3.UnitY * 100) * part, type, delay, gone);
    }

    private static string PathOf(SkillTreeType kind) => "Prefabs/Item/ThrowableItem_" + kind;
}
