/*
 * Finishes a new enemy according to its role: ordinary ones get their weapon in hand, some zombies
 * a random look, bosses and NPCs a name and possibly a great health bar. CreateEnemy calls Prepare
 * once the warrior is set, which the naming and arming read, and before it fills in the abilities.
 */
namespace GreyBastion.Game;

/// <content>What sets each kind of enemy apart from the others of its template.</content>
public sealed partial class BattleEnemySpawningHandler
{
    private const int DeadLooks = 4, OneLiesDownOf = 3;

    private static void Prepare(DetectorHandler unit, int template)
    {
        switch (unit.roleType)
        {
            case RoleType.Enemy_Normal:
                Arm(unit);
                break;
            // Zombies that fail one of these conditions match no case and stay as they were made.
            case RoleType.Enemy_Zombie when unit.Mind is EnemyAIZombieController mind && unit.zombieType is ZombieType.None or ZombieType.Dog && !BattleManager.IsChasingMissionMode && BattleManager.IsPlayedAlone:
                mind.zombieType = Chance.Shared.Range(0, DeadLooks);
                // The roll is 0, 1 or 2, so one in three gets true.
                mind.setHide(Chance.Shared.Range(0, OneLiesDownOf) == 0);
                break;
            case RoleType.Enemy_Boss:
                unit.warrior!.warriorName = GameLanguageManager.GetStringById(template);
                if (BattleManager.questType == QuestType.AdventureBoss)
                    TakeGreatBar(unit);
                break;
            case RoleType.NPC:
                unit.warrior!.warriorName = GameLanguageManager.GetNPCBossName(template);
                TakeGreatBar(unit);
                break;
        }
    }

    private static void Arm(DetectorHandler unit)
    {
        // The weapon slot holds a position in the gear slots, not the weapon itself.
        unit.weaponList[0] = (GameWeapon)unit.warrior!.warriorGearSlot[unit.warrior.warriorWeaponSlot[0]];
        unit.bodyNode!.RefreshAllEquipemntVisual();
        unit.bodyNode.ChangeWeaponVisual(unit.weaponList[0].itemId);
        // On floor 2 the rates become 0.5 and 1; without a floor above 0 they keep their values.
        if (unit.Mind is EnemyAIHumanController mind && MapManager.currentGameExit?.floorNumber is > 0 and var floor)
            (mind.AI_DRINKPOTION_RATE, mind.AI_THROWITEM_RATE) = (floor * 0.25f, floor * 0.5f);
    }

    /// <summary>The first of the great bars is his, and the others are free.</summary>
    private static void TakeGreatBar(DetectorHandler unit)
    {
        // Each bar is switched off, but only the first is taken, and none if he has one already.
        foreach (var bar in InterfaceManager.instance?.bossHpBars ?? [])
        {
            bar.DisableHpBar();
            unit.bossHpBar ??= bar;
        }
    }
}
