namespace GreyBastion.Tests;

public class EnemyTableTests
{
    [Fact]
    public void Every_enemy_has_a_role()
    {
        var roles = StaticEnemyData.enemyMap.Values.CountBy(enemy => StaticEnemyData.DetermineRoleTypeByEnemyData(enemy)).ToDictionary();

        Assert.Equal(236, StaticEnemyData.enemyMap.Count);
        Assert.Equal(7, roles[RoleType.Enemy_Normal]);
        Assert.Equal(107, roles[RoleType.Enemy_MiniBoss]);
        Assert.Equal(60, roles[RoleType.Enemy_Zombie]);
        Assert.Equal(14, roles[RoleType.NPC]);
        Assert.Equal(48, roles[RoleType.Enemy_Boss]);
        Assert.Equal(106, StaticEnemyData.enemyMap.Values.DistinctBy(enemy => enemy.prefabId).Count());
        Assert.All(
            StaticEnemyData.enemyMap.Values,
            enemy =>
            {
                Assert.InRange(enemy.level, 1, 90);
                Assert.InRange(enemy.maxHp, 20, 999999);
                Assert.InRange(enemy.attack, 1, 2400);
            }
        );
    }

    [Theory]
    [InlineData(1000001, 10001, 800, 27)]
    [InlineData(3000110, 20124, 168, 101)]
    [InlineData(8400008, 2400601, 40000, 600)]
    [InlineData(100000102, 20113, 800, 33)]
    public void An_enemy_has_the_stats_of_its_row(int id, int model, int hp, int attack)
    {
        var enemy = StaticEnemyData.enemyMap[id];
        Assert.Equal((model, hp, attack), (enemy.prefabId, enemy.maxHp, enemy.attack));
    }

    [Fact]
    public void Human_enemies_grow_stronger_from_mission_to_mission()
    {
        (int First, int Last, int[] Weaker)[] climbs =
        [
            (1001, 20005, [2001, 10005]),
            (100101, 101505, [100701, 100805]),
            (110101, 111505, [110505]),
        ];
        foreach (var (first, last, weaker) in climbs)
        {
            var climb = Enumerable.Range(first, last - first + 1).Select(StaticEnemyData.GetEnemyByMissionId).OfType<EnemyData>().ToList();
            Assert.Equal(first == 1001 ? 99 : 75, climb.Count);
            foreach (var (before, now) in climb.Zip(climb.Skip(1)))
            {
                Assert.Equal(before.level + 1, now.level);
                Assert.Equal(
                    weaker.Contains(now.id),
                    now.maxHp < before.maxHp || now.attack < before.attack || now.defense < before.defense
                );
            }
        }
    }

    [Theory]
    [InlineData(-1, 1, 500, 27, 7)]
    [InlineData(10004, 48, 1280, 196, 92)]
    [InlineData(100605, 30, 711, 137, 135)]
    [InlineData(110305, 30, 828, 137, 87)]
    [InlineData(111505, 90, 5929, 644, 250)]
    public void Human_enemies_have_the_stats_of_their_missions_row(int mission, int level, int hp, int attack, int defense)
    {
        var people = StaticEnemyData.GetEnemyByMissionId(mission)!;
        Assert.Equal((level, hp, attack, defense), (people.level, people.maxHp, people.attack, people.defense));
    }

    [Fact]
    public void Every_spawn_id_gives_a_valid_enemy()
    {
        foreach (var mission in new[] { 100101, 111505, 900001, 3, -1 })
        {
            for (var id = 1000001; id <= 1000120; id++)
            {
                var enemy = StaticEnemyData.GetEnemyForSpawn(id, mission);
                Assert.True(enemy.maxHp > 1 && enemy.attack > 0);
                Assert.Equal(
                    (id - 1000001) % 3 == 2 ? RoleType.Enemy_MiniBoss : RoleType.Enemy_Normal,
                    StaticEnemyData.DetermineRoleTypeByEnemyData(enemy)
                );
            }
        }
        Assert.Equal(1152, StaticEnemyData.GetEnemyForSpawn(-1, 100804).maxHp);
    }

    [Theory]
    [InlineData(20003, 3.5f, 0.75f, 2f, 5.25f)]
    [InlineData(20027, 1.5f, 1.2f, 1.2f, 3.3000002f)]
    [InlineData(30002, 1f, 1f, 1f, 2.5f)]
    [InlineData(20010, 1f, 1f, 1f, 1f)]
    public void A_mini_boss_model_multiplies_its_stats(int model, float hp, float attack, float defense, float experience) =>
        Assert.Equal([hp, attack, defense, experience], StaticEnemyData.GetEnemyMultipler(model));
}
