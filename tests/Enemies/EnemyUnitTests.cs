using System.Reflection;

namespace GreyBastion.Tests;

public sealed class EnemyUnitTests
{
    /// <summary>The states that each AI controller plays or waits for by name.</summary>
    private static readonly Dictionary<Type, string[]> states = new()
    {
        [typeof(EnemyAIHumanController)] =
        [
            "Idle",
            "Run",
            "Roll",
            "Skill",
            "MoveAround",
            "OtherAction",
            "Attack_0",
            "Attack_4",
            "Gun",
            "Rifle",
            "SubAction",
            "GetHit",
            "Knock_Down",
            "Stab_Kill",
            "CounterAttack",
            "Backstab_Dying",
            "CounterAttack_Dying",
            "Dead",
        ],
        [typeof(EnemyAIZombieController)] =
        [
            "Idle",
            "Run",
            "Hide",
            "HideToStand",
            "OtherAction",
            "MoveAround",
            "Attack",
            "Shooting",
            "Zombie_BiteAttack",
            "Zombie_BiteAttack_QTE",
            "Zombie_Biting",
            "Zombie_Pushout",
            "GetHit",
            "Backstab_Dying",
            "Dead",
        ],
        [typeof(EnemyAIZombieBoomerController)] = ["Idle", "Run", "Attack", "GetHit", "Dead"],
        [typeof(EnemyAIZombieTankController)] = ["Idle", "Run", "Attack", "Shooting", "OtherAction", "GetHit", "Dead"],
        [typeof(BossAIController)] = ["Idle", "Run", "Attack", "Shooting", "Anger", "Appear", "GetHit", "Dead"],
        [typeof(BossAIHumanController)] =
        [
            "Idle",
            "Run",
            "MoveAround",
            "Attack",
            "Shooting",
            "JumpAttack",
            "Action",
            "Transformer",
            "Appear",
            "GetHit",
            "Dead",
        ],
        [typeof(EnemyAIRobotType)] = ["Idle", "Run", "Attack", "Shooting", "Anger", "GetHit", "Dead"],
        [typeof(EnemyAIMiniBossHandler)] = ["Idle", "Run", "Attack", "Shooting", "GetHit", "Dead"],
    };

    [Fact]
    public void Every_enemy_has_the_states_and_methods_that_its_AI_and_clips_need()
    {
        using var world = new World();
        var named = StaticEnemyData.enemyMap.Values.Select(static enemy => enemy.prefabId).Concat(StaticBossData.bossMap.Keys);
        var drawn = StaticFloorEnemyGroupData
            .floorEnemyGroupMap.Values.SelectMany(static floor => floor.enemyIds)
            .Select(static id => StaticEnemyData.GetEnemyForSpawn(id, 100101).prefabId);
        Assert.All(
            named.Concat(drawn).Concat(EnemyUnit.All).Distinct(),
            static template =>
            {
                var unit = EnemyUnit.Of(template);
                Assert.NotNull(unit);
                var machine = Resources.Load<StateMachine>("Animator/" + unit.Machine)!;
                var parts = unit.CreateComponents();
                var controller = Assert.Single(parts.OfType<EnemyAIController>());
                Assert.True(controller is { walkSpeed: > 0.3f, runSpeed: > 1, stopDistance: > 0.5f });
                Assert.Empty(states[controller.GetType()].Except(machine.Layers[0].States.Select(static state => state.Name)));
                var methods = parts
                    .Concat([new CharacterMotor(), new SoundLoader()])
                    .SelectMany(static part =>
                        part.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                    )
                    .Select(static method => method.Name);
                Assert.Empty(machine.Clips.SelectMany(static clip => clip.Events).Select(static told => told.Method).Except(methods));
                if (parts.OfType<LaunchSkillController>().SingleOrDefault() is { } launcher)
                    Assert.All(
                        launcher.shootingIds.Zip(launcher.shootingPoints),
                        static slot => Assert.True(ShotTable.Of(slot.First) != null && Humanoid.Standard.Find(slot.Second) >= 0)
                    );
            }
        );
    }
}
