/*
 * Writes enemies, mission enemies, mini boss factors, bosses and floor groups as rows split at ";"
 * and reads them back by position. The attack of enemies and bosses takes a detour: Designed
 * raises it on the way out, and StaticEnemyData.ReduceAttack lowers it on the way in. Both
 * directions have to use matching factors, or a row would come back with another attack than it
 * was written with.
 */
using static GreyBastion.Domain.TextForm;

namespace GreyBastion.Domain;

/// <summary>The text forms of enemies and bosses. Their attack is written as designed, before the global reduction.</summary>
internal static class StaticEnemyDataSerializer
{
    /// <summary>
    /// The indexes in a reader repeat the order of the writer's arguments, so a new column is best
    /// put at the end: anywhere else it shifts the later indexes. Enemy has the positions 0 to 17
    /// and Boss 0 to 14. EnemyCurve writes its attack as it is, so its reader must not call
    /// ReduceAttack. It carries six columns, and the other properties of EnemyData keep their
    /// defaults. MiniBossRatio needs three values for each key. FloorEnemyGroup nests two lists:
    /// "5;1,2,3;50,30,20" gives floor 5, the ids 1, 2, 3 and the rates 50, 30, 20.
    /// </summary>
    public static TextForm[] Forms =>
        [
            Of(
                "Enemy",
                StaticEnemyData.enemyMap.Values,
                static row => row.id,
                static row =>
                    Join(
                        ';',
                        row.id,
                        row.prefabId,
                        row.level,
                        row.weaponId,
                        row.helmetId,
                        row.chestId,
                        row.legsId,
                        row.maxHp,
                        Designed(row.attack),
                        row.defense,
                        row.criticalChange,
                        row.criticalDamage,
                        row.fireDamage,
                        row.iceDamage,
                        row.thunderDamage,
                        row.fireResist,
                        row.iceResist,
                        row.thunderResist
                    ),
                static text => new EnemyData
                {
                    id = text[0],
                    prefabId = text[1],
                    level = text[2],
                    weaponId = text[3],
                    helmetId = text[4],
                    chestId = text[5],
                    legsId = text[6],
                    maxHp = text[7],
                    attack = StaticEnemyData.ReduceAttack(text[8]),
                    defense = text[9],
                    criticalChange = text[10],
                    criticalDamage = text[11],
                    fireDamage = text[12],
                    iceDamage = text[13],
                    thunderDamage = text[14],
                    fireResist = text[15],
                    iceResist = text[16],
                    thunderResist = text[17],
                }
            ),
            Of(
                "EnemyCurve",
                StaticEnemyData.missionEnemies,
                static row => row.id,
                static row => Join(';', row.id, row.prefabId, row.level, row.maxHp, row.attack, row.defense),
                static text => new EnemyData
                {
                    id = text[0],
                    prefabId = text[1],
                    level = text[2],
                    maxHp = text[3],
                    attack = text[4],
                    defense = text[5],
                }
            ),
            Of(
                "MiniBossRatio",
                StaticEnemyData.miniBosses,
                static row => row.Key,
                static row => Join(';', row.Key, row.Value[0], row.Value[1], row.Value[2]),
                static text => new(text[0], StaticEnemyData.Factors(text.Number(1), text.Number(2), text.Number(3)))
            ),
            Of(
                "Boss",
                StaticBossData.bossMap.Values,
                static row => row.id,
                static row =>
                    Join(
                        ';',
                        row.id,
                        row.level,
                        row.element,
                        row.hp,
                        Designed(row.attack),
                        row.defense,
                        row.critialChance,
                        row.criticalDamage,
                        row.fireDamage,
                        row.iceDamage,
                        row.thunderDamage,
                        row.fireResist,
                        row.iceResist,
                        row.thunderResist,
                        row.alternateModel
                    ),
                static text => new BossData
                {
                    id = text[0],
                    level = text[1],
                    element = (ElementType)text[2],
                    hp = text[3],
                    attack = StaticEnemyData.ReduceAttack(text[4]),
                    defense = text[5],
                    critialChance = text[6],
                    criticalDamage = text[7],
                    fireDamage = text[8],
                    iceDamage = text[9],
                    thunderDamage = text[10],
                    fireResist = text[11],
                    iceResist = text[12],
                    thunderResist = text[13],
                    alternateModel = text[14],
                }
            ),
            Of(
                "FloorEnemyGroup",
                StaticFloorEnemyGroupData.floorEnemyGroupMap.Values,
                static row => row.floorId,
                static row => Join(';', row.floorId, string.Join(',', row.enemyIds), string.Join(',', row.spawningRates)),
                static text => new EnemyGroupData
                {
                    floorId = text[0],
                    enemyIds = text.Split(1, ',').Rest(),
                    spawningRates = text.Split(2, ',').Rest(),
                }
            ),
        ];

    /// <summary>
    /// Divides by the factor of the reduction to get the attack before it: 60 gives 100, and 50
    /// gives 83.33, written as 83. Rounding comes before the cast because the cast only cuts off
    /// decimals, and 60 / 0.6f lies slightly below 100, which would end as 99. A change of the
    /// factor here has to go with one in StaticEnemyData.ReduceAttack.
    /// </summary>
    private static int Designed(int attack) => (int)MathF.Round(attack / 0.6f);
}
