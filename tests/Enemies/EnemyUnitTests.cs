using System.Reflection;

namespace GreyBastion.Tests;

public sealed class EnemyUnitTests
{
    /// <summary>The states that each AI controller plays or waits for by name.</summary>
    private static readonly Dictionary<Type, StateKey[]> states = new()
    {
        [typeof(EnemyAIHumanController)] =
        [
            States.Idle,
            States.Run,
            States.Roll,
            States.Skill,
            States.MoveAround,
            States.OtherAction,
            States.Combo(0),
            States.Combo(4),
            States.Gun,
            States.Rifle,
            States.SubAction,
            States.GetHit,
            States.Knock_Down,
            States.Stab_Kill,
            States.CounterAttack,
            States.Backstab_Dying,
            States.CounterAttack_Dying,
            States.Dead,
        ],
        [typeof(EnemyAIZombieController)] =
        [
            States.Idle,
            States.Run,
            States.Hide,
            States.HideToStand,
            States.OtherAction,
            States.MoveAround,
            States.Attack,
            States.Shooting,
            States.Zombie_BiteAttack,
            States.Zombie_BiteAttack_QTE,
            States.Zombie_Biting,
            States.Zombie_Pushout,
            States.GetHit,
            States.Backstab_Dying,
            States.Dead,
        ],
        [typeof(EnemyAIZombieBoomerController)] = [States.Idle, States.Run, States.Attack, States.GetHit, States.Dead],
        [typeof(EnemyAIZombieTankController)] =
        [
            States.Idle,
            States.Run,
            States.Attack,
            States.Shooting,
            States.OtherAction,
            States.GetHit,
            States.Dead,
        ],
        [typeof(BossAIController)] =
        [
            States.Idle,
            States.Run,
            States.Attack,
            States.Shooting,
            States.Anger,
            States.Appear,
            States.GetHit,
            States.Dead,
        ],
        [typeof(BossAIHumanController)] =
        [
            States.Idle,
            States.Run,
            States.MoveAround,
            States.Attack,
            States.Shooting,
            States.JumpAttack,
            States.Action,
            States.Transformer,
            States.Appear,
            States.GetHit,
            States.Dead,
        ],
        [typeof(EnemyAIRobotType)] = [States.Idle, States.Run, States.Attack, States.Shooting, States.Anger, States.GetHit, States.Dead],
        [typeof(EnemyAIMiniBossHandler)] = [States.Idle, States.Run, States.Attack, States.Shooting, States.GetHit, States.Dead],
    };

    [Fact]
    public void Every_enemy_has_the_states_and_methods_that_its_AI_and_clips_need()
    {
        using var world = new World();
        var named = StaticEnemyData.enemyMap.Values.Select(static enemy => enemy.prefabId).Concat(StaticBossData.bossMap.Keys);
        var drawn = StaticFloorEnemyGroupData
            .floorEnemyGroupMap.Values.SelectMany(static floor => floor.enemyIds)
            .Select(static id => StaticEnemyData.GetEnemyForSpawn(id, 100101).prefabId);
        var met = Enumerable
            .Range(1, TowerProgress.Floors)
            .Select(static floor => FloorRoster.Of(floor)!)
            .SelectMany(static roster => roster.Regulars.Append(roster.Newcomer).Append(roster.MiniBoss));
        Assert.All(
            named.Concat(drawn).Concat(met).Concat(EnemyUnit.All).Distinct(),
            static template =>
            {
                var unit = EnemyUnit.Of(template);
                Assert.True(unit != null, $"Enemy {template} has no unit file.");
                if (template < 100_000)
                    Assert.Equal(template, StaticEnemyData.GetEnemyForSpawn(template, 100101).prefabId);
                var machine = Resources.Load<StateMachine>("Animator/" + unit.Machine);
                Assert.True(machine != null, $"There is no state machine {unit.Machine}.");
                var parts = unit.CreateComponents();
                var controller = Assert.Single(parts.OfType<EnemyAIController>());
                Assert.True(controller is { walkSpeed: > 0.3f, runSpeed: > 1, stopDistance: > 0.5f });
                Assert.Empty(states[controller.GetType()].Except(machine.Layers[0].States.Select(static state => state.Key)));
                var answered = parts
                    .Concat([new CharacterMotor(), new SoundLoader(), .. FighterPart.MakeAll()])
                    .SelectMany(static part =>
                        part.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                    )
                    .SelectMany(static method => method.GetCustomAttributes<ClipEventAttribute>())
                    .Select(static mark => mark.Key);
                Assert.Empty(machine.Clips.SelectMany(static clip => clip.Events).Select(static told => told.Key).Except(answered));
                if (parts.OfType<LaunchSkillController>().SingleOrDefault() is { } launcher)
                    Assert.All(
                        launcher.shootingIds.Zip(launcher.shootingPoints),
                        static slot => Assert.True(ShotTable.Of(slot.First) != null && Humanoid.Standard.Find(slot.Second) >= 0)
                    );
            }
        );
    }
}
