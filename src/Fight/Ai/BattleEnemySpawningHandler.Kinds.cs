using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Fight;

/// <content>The setup that differs by the role of an enemy.</content>
public sealed partial class BattleEnemySpawningHandler
{
    private const int ZombieTypes = 4,
        HidingOneIn = 3;

    private static readonly SkillTreeType[] thrownItems = [Skill_Grenade, Skill_Molotov, Skill_Poison, Skill_FireBombo];

    private static void Prepare(DetectorHandler unit, int template)
    {
        // Only armed raiders have the body of their random warrior; the others must not cry with its voice.
        if (unit.roleType != RoleType.Enemy_Normal)
            unit.warrior!.gender = Art.Figures.IsFemale(template) ? 1 : 0;
        switch (unit.roleType)
        {
            case RoleType.Enemy_Normal when unit is not FruitDetectorHandler:
                Arm(unit);
                break;
            case RoleType.Enemy_Zombie
                when unit.Controller is EnemyAIZombieController controller
                    && unit.zombieType is ZombieType.None or ZombieType.Dog
                    && !BattleManager.IsChasingMissionMode
                    && BattleManager.IsPlayedAlone:
                controller.zombieType = SeededRandom.Shared.Range(0, ZombieTypes);
                controller.setHide(SeededRandom.Shared.Range(0, HidingOneIn) == 0);
                break;
            case RoleType.Enemy_Boss:
                unit.warrior!.warriorName = GameLanguageManager.GetStringById(template);
                break;
            case RoleType.NPC:
                unit.warrior!.warriorName = GameLanguageManager.GetNPCBossName(template);
                AssignBossBar(unit);
                break;
        }
    }

    private static void Arm(DetectorHandler unit)
    {
        unit.Stats.weaponList[0] = (GameWeapon)unit.warrior!.warriorGearSlot[unit.warrior.warriorWeaponSlot[0]];
        unit.bodyNode!.RefreshAllEquipmentVisual();
        unit.bodyNode.ChangeWeaponVisual(unit.Stats.weaponList[0].itemId);
        if (unit.Controller is not EnemyAIHumanController controller)
            return;

        // The values of the unit file come first. A raider that it gives an item throws it as often as he attacks.
        if (controller is { thrownItem: not null, AI_THROWITEM_RATE: 0 })
            controller.AI_THROWITEM_RATE = controller.AI_ATTACK_RATE;
        if (MapManager.currentGameExit?.floorNumber is > 0 and var floorId)
        {
            var floor = TowerProgress.PayingFloor(floorId);
            if (controller.AI_DRINKPOTION_RATE == 0)
                controller.AI_DRINKPOTION_RATE = floor * 0.25f;
            if (controller.AI_THROWITEM_RATE == 0)
                controller.AI_THROWITEM_RATE = floor * 0.5f;
            controller.thrownItem ??= PickThrownItem(floor, unit.warrior!.warriorLv);
        }
    }

    /// <summary>
    /// Grenades come on the second floor, then molotovs, poison and fire bombs. The other items would kill from full health, and so
    /// nearly would the grenade and fire bomb of a raider of high level, since they grow with his health.
    /// </summary>
    private static SkillTreeType? PickThrownItem(int floor, int level)
    {
        const int LastBombLevel = 35;
        var isStrong = level > LastBombLevel;
        var kinds = Math.Min(floor / 2, isStrong ? thrownItems.Length - 1 : thrownItems.Length);
        var first = isStrong && kinds > 1 ? 1 : 0;
        return kinds == 0 ? null : thrownItems[SeededRandom.Shared.Range(first, kinds)];
    }

    /// <summary>Gives the unit the first boss health bar and hides the others.</summary>
    private static void AssignBossBar(DetectorHandler unit)
    {
        foreach (var bar in InterfaceManager.instance?.bossHpBars ?? [])
        {
            bar.DisableHpBar();
            unit.bossHpBar ??= bar;
        }
    }
}
