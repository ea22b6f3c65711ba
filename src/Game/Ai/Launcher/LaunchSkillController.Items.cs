/*
 * Lets clip events make a unit drink a potion or throw an item. The potion takes two events, one
 * that shows the bottle and one that heals, and neither checks that the other came. A throw looks
 * up the kind's fuse and lifetime in a table, loads its template by name and pushes it forward and
 * up, harder the farther the target is.
 */
namespace GreyBastion.Game;

/// <summary>Potions and thrown items.</summary>
public sealed partial class LaunchSkillController
{
    private const float PotionShare = 0.4f,
        PotionShown = 2,
        ThrowShare = 0.15f,
        DefaultThrowDistance = 6,
        MaxThrowDistance = 12;

    /// <summary>Each item's fuse and lifetime in seconds.</summary>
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

    /// <summary>Whether an item of this kind exists to be thrown.</summary>
    public static bool CanThrow(SkillTreeType kind) => items.ContainsKey(kind) && Resources.Exists<Template>(PathOf(kind));

    /// <summary>Clip event: shows the potion in the hand.</summary>
    public void EnableHpPotion()
    {
        if (detectorHandler.bodyNode?.hpPotion is not { } bottle)
            return;
        bottle.IsActive = true;
        Tween.Delay(bottle, PotionShown, () => bottle.IsActive = false);
    }

    /// <summary>Clip event: the potion heals.</summary>
    public void AIUseHpPotion()
    {
        var unit = detectorHandler;
        // Taken before the health changes, as it is capped by what is missing: at 80 of 100 the
        // share is 40, but 20 is healed and shown.
        var healed = MathF.Min(unit.MaxHp * PotionShare, unit.MaxHp - unit.currentHp);
        unit.currentHp = Math.Clamp(unit.currentHp + unit.MaxHp * PotionShare, 1, unit.MaxHp);
        unit.hpBar?.RefreshHpBar(unit.HpBarValue);
        PSEffectManager.PSEffect("Healing", Owner.Position, Owner);
        // The cast cuts the fraction off, so anything below 1 would show as "+ 0".
        if (healed >= 1)
            PSEffectManager.TextEffect($"+ {(int)healed}", PSEffectManager.baseHealHpColor, Owner.Position + Vector3.UnitY, 50);
    }

    /// <summary>Clip event: throws a combat item at the target's distance.</summary>
    public void AIThrowItem(int kind)
    {
        var type = (SkillTreeType)kind;
        // The number comes unchecked from the clip; CanThrow also ensures that the table lookup
        // below finds its key.
        if (!BattleManager.IsPlayedAlone || !CanThrow(type) || SceneObject.Create(PathOf(type)) is not { } item)
            return;
        var distance = Math.Clamp(
            detectorHandler.Controller?.Target is { } target ? Vector3.Distance(target.Position, Owner.Position) : DefaultThrowDistance,
            1,
            MaxThrowDistance
        );
        // At distance 6 this is 6.5 / 12, about 0.54, and for a Molotov 7.5 / 12, about 0.63. At
        // the full 12 it goes slightly above 1.
        var strength = (distance + (type == SkillTreeType.Skill_Molotov ? 1.5f : 0.5f)) / MaxThrowDistance;
        item.Position = detectorHandler.bodyNode?.Joint("LeftHand")?.Position ?? Owner.Position + Vector3.UnitY;
        var (delay, lifetime) = items[type];
        item.Get<IThrowable>()
            ?.ThrowItem(
                Rounding.Nearest(detectorHandler.currentAttack * ThrowShare),
                detectorHandler,
                (Owner.Forward * 500 + Vector3.UnitY * 100) * strength,
                type,
                delay,
                lifetime
            );
    }

    /// <summary>
    /// The enum member's name is part of the path, so renaming a member means renaming its template
    /// too.
    /// </summary>
    private static string PathOf(SkillTreeType kind) => "Prefabs/Item/ThrowableItem_" + kind;
}
