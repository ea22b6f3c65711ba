/*
 * Checks the enemy tables through static lookups, with no world set up first. Some tests sweep
 * whole tables or id ranges, so a new row is covered without a new case, while others pin single
 * ids at the edges of a rule. Spawned enemies are passed back through the role lookup, which ties
 * the two together.
 */
namespace GreyBastion.Tests;

public class EnemyTableTests
{
    /// <summary>
    /// The mode can override the template: 40003 is an NPC by default but a boss in Coop_Mission.
    /// </summary>
    [Theory]
    [InlineData(10001, RoleType.Enemy_Normal)]
    [InlineData(20001, RoleType.Enemy_MiniBoss)]
    [InlineData(30001, RoleType.Enemy_Zombie)]
    [InlineData(31001, RoleType.Enemy_Zombie)]
    [InlineData(40003, RoleType.NPC)]
    [InlineData(40003, RoleType.Enemy_Boss, MultiPlayMode.Coop_Mission)]
    [InlineData(2400101, RoleType.Enemy_Boss)]
    public void A_template_decides_an_enemys_role(int template, RoleType role, MultiPlayMode mode = MultiPlayMode.None) =>
        Assert.Equal(role, StaticEnemyData.DetermineRoleTypeByEnemyData(new() { prefabId = template }, mode));

    [Fact]
    public void Every_enemy_can_fight_and_fall() =>
        Assert.All(
            StaticEnemyData.enemyMap.Values,
            static enemy =>
            {
                Assert.InRange(enemy.level, 1, 100);
                Assert.InRange(enemy.maxHp, 1, 10_000_000);
                Assert.InRange(enemy.attack, 1, 10_000);
            }
        );

    /// <summary>
    /// The tolerance admits rounding to the nearest whole number: 101 in the sheet gives 60.6, so
    /// 61 passes and 60 fails.
    /// </summary>
    [Fact]
    public void Enemies_deal_60_percent_of_the_attack_in_their_sheet() =>
        Assert.All(
            Sheet.Load("Bosses"),
            static row => Assert.Equal(0.6f * row["attack"], StaticBossData.GetBossById(row.Key)!.attack, tolerance: 0.5f)
        );

    /// <summary>The dark floors start 15 levels higher.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(101, 16)]
    public void Human_enemies_grow_stronger_from_floor_to_floor(int firstFloor, int firstLevel)
    {
        // Five missions make a floor. With firstFloor 101, mission 7 is the third on floor 102 and
        // must have level 16 + 7 = 23. Strength is compared with the same place one floor down, so
        // it may dip within a floor.
        for (var mission = 0; mission < 5 * TowerProgress.Floors; mission++)
        {
            Assert.Equal(firstLevel + mission, Enemy(mission).level);
            if (mission >= 5)
                Assert.True(
                    Strength(Enemy(mission)) > Strength(Enemy(mission - 5)),
                    $"Mission {Id(mission)} has weaker people than {Id(mission - 5)}, a floor below."
                );
        }

        int Id(int mission) => MissionIds.MakeMissionId(1, firstFloor + mission / 5, mission % 5 + 1);
        EnemyData Enemy(int mission) => StaticEnemyData.GetEnemyByMissionId(Id(mission))!;
        // At the permitted limits the product is 10_000_000 * 10_000, far beyond an int, hence the
        // cast before multiplying.
        static long Strength(EnemyData enemy) => (long)enemy.maxHp * enemy.attack;
    }

    [Fact]
    public void Every_spawn_id_gives_a_valid_enemy()
    {
        // Even 3 and -1 must yield a usable enemy, not null.
        foreach (var mission in new[] { 100101, 111505, 900001, 3, -1 })
        {
            for (var id = 1000001; id <= 1000120; id++)
            {
                // Every third id is a mini boss, starting with 1000003, whatever the mission.
                var enemy = StaticEnemyData.GetEnemyForSpawn(id, mission);
                Assert.True(enemy.maxHp > 1 && enemy.attack > 0);
                Assert.Equal(
                    (id - 1000001) % 3 == 2 ? RoleType.Enemy_MiniBoss : RoleType.Enemy_Normal,
                    StaticEnemyData.DetermineRoleTypeByEnemyData(enemy)
                );
            }
        }
        // Spawn id -1 falls back to the mission's own enemy, and must return that very object.
        Assert.Same(StaticEnemyData.GetEnemyByMissionId(100804), StaticEnemyData.GetEnemyForSpawn(-1, 100804));
    }
}
