namespace GreyBastion.Game;

/// <summary>Who an enemy is, and how strong: a warrior of the floor, with the stats that his kind has in the running mission.</summary>
public static class EnemyRecords
{
    /// <summary>Makes an enemy of a row; the row itself stays as it is.</summary>
    public static (UserWarrior Warrior, ExtraAbilitiesData Sheet) GenerateEnemyWarriorData(EnemyData in_enemyData, RoleType roleType, Armoury arms)
    {
        var floor = Math.Max(1, MapManager.currentGameExit?.floorNumber ?? 1);
        var warrior = StaticFloorPlanData.RandomEnemyByFloor(floor);
        var weaponFactor = 1f;
        if (roleType == RoleType.Enemy_Normal)
            warrior.warriorGearSlot[warrior.warriorWeaponSlot[0]] = arms.Draw(floor, out weaponFactor);

        var sheet = new ExtraAbilitiesData { criticalChangeRate = in_enemyData.criticalChange, criticalDamageRate = in_enemyData.criticalDamage };
        var curve = CurveFor(roleType);
        if (curve != null)
        {
            var (hp, attack) = roleType == RoleType.Enemy_Zombie && BattleManager.questType != QuestType.Adventure ? (0.8f, 0.75f) : (1, 1);
            var factors = StaticEnemyData.GetEnemyMultipler(in_enemyData.prefabId);
            sheet.hp = factors[0] * curve.maxHp * hp;
            sheet.attack = factors[1] * curve.attack * attack;
            sheet.defense = factors[2] * curve.defense;
        }
        else
        {
            var attack = Chance.Shared.Range(1f, 1.06f);
            sheet.hp = Chance.Shared.Range(0.9f, 1.25f) * in_enemyData.maxHp;
            sheet.attack = attack * in_enemyData.attack * weaponFactor;
            sheet.defense = attack * in_enemyData.defense;
        }
        warrior.warriorLv = (curve ?? in_enemyData).level;
        warrior.warriorId = in_enemyData.id;
        return (warrior, sheet);
    }

    /// <summary>Zombies, mini-bosses and everybody in the dark zone are as strong as the people of a mission; others as their own row says.</summary>
    private static EnemyData? CurveFor(RoleType role) => BattleManager.questType switch
    {
        QuestType.Adventure => StaticEnemyData.GetEnemyByMissionId(BattleEnemySpawningHandler.GetZombieRefMission(BattleManager.instance!.adventureCurrentFloor)),
        not null when role is RoleType.Enemy_MiniBoss or RoleType.Enemy_Zombie => StaticEnemyData.GetEnemyByMissionId(BattleManager.instance!.missionId),
        _ => null,
    };
}
