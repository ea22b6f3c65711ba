namespace GreyBastion.Tests;

public sealed class SpawnTests
{
    private readonly SceneObject door = new("Door") { Position = new(0, 0, 30) };

    [Theory]
    [InlineData(QuestType.Kill, true)]
    [InlineData(QuestType.Wave, false)]
    public void Some_of_the_dead_lie_in_wait_unless_they_hunt(QuestType quest, bool doSomeHide)
    {
        using var pit = new Pit(quest);
        var spawner = Open();
        var dead = Enumerable.Range(0, 24).Select(_ => spawner.CreateEnemy(3000046, door)!).ToArray();
        pit.Run(1.5f);
        Assert.Equal(doSomeHide, dead.Any(static unit => unit.Plays("Hide")));
        Assert.Contains(dead, static unit => !unit.Plays("Hide"));
        foreach (var unit in dead)
            unit.Owner.Position = pit.Player.Owner.Position + new Vector3(0, 0, 5);
        Assert.True(pit.RunUntil(() => dead.All(static unit => ((EnemyAIController)unit.Mind!).isInBattle), 8));
    }

    [Fact]
    public void Raiders_are_of_any_kind_and_as_strong_as_their_wave()
    {
        using var pit = new Pit();
        var raider = Open().InvasionBasement_CreateEnemy(3, 1, 30002, door)!;
        var wave = StaticEnemyData.GetEnemyByMissionId(3001)!;
        Assert.Equal((RoleType.Enemy_Zombie, wave.level), (raider.roleType, raider.warrior!.warriorLv));
        Assert.InRange(raider.MaxHp, 0.89f * wave.maxHp, 1.26f * wave.maxHp);
        Assert.Null(Open().InvasionBasement_CreateEnemy(0, 0, 30002, door));
    }

    private static BattleEnemySpawningHandler Open()
    {
        var spawner = new BattleEnemySpawningHandler();
        World.Current.Add(new SceneObject("Room") { Components = [new MapGroupRef(), spawner], Children = [new("Enemy_Group")] });
        BattleManager.instance!.missionId = 100101;
        return spawner;
    }
}
