namespace GreyBastion.Tests;

public sealed class NoticingTests
{
    [Theory]
    [InlineData(9.95f, false, true)]
    [InlineData(10.05f, false, false)]
    [InlineData(5, true, false)]
    public void Enemies_notice_whom_they_see(float distance, bool isBehindWall, bool isNoticed)
    {
        using var pit = new Pit(QuestType.Kill);
        if (isBehindWall)
            World.Current.Add(new SceneObject("Wall") { Position = new(0, 1, 2), Components = [new BoxCollider { Size = new(4, 2, 0.2f) }] });
        pit.Run(0.1f);
        var enemy = pit.Enter<EnemyAIHumanController>(10001, new(0, 0, distance), isHunting: false);
        pit.Run(0.1f);
        Assert.Equal(isNoticed, enemy.isInBattle);
    }

    [Theory]
    [InlineData(16, 16, true)]
    [InlineData(16, 14, false)]
    [InlineData(3, 19.5f, false)]
    [InlineData(3, 20.5f, true)]
    public void Enemies_give_up_whoever_leads_them_too_far(float fromHome, float fromPlayer, bool givesUp)
    {
        using var pit = new Pit(QuestType.Kill);
        var enemy = pit.Enter<EnemyAIHumanController>(10001, new(0, 0, fromPlayer));
        enemy.spawnPosition = new(fromHome, 0, fromPlayer);
        pit.Run(0.05f);
        Assert.Equal(givesUp, enemy.status == AIStatus.BackToSpawnPoint);
    }

    [Theory]
    [InlineData(10, 40, 0.5f, true)]
    [InlineData(10, 50, 0.5f, false)]
    [InlineData(10, 40, 0.7f, false)]
    public void Enemies_strike_down_whoever_turns_his_back(float playerHeading, float ownHeading, float offset, bool canStrike)
    {
        using var pit = new Pit();
        var enemy = pit.Enter<EnemyAIHumanController>(10001, new(0, 0, 5));
        enemy.onAI = false;
        (pit.Player.canBackstab, pit.Player.Owner.Heading) = (true, playerHeading);
        enemy.Owner.Position = pit.Player.Owner.Position - pit.Player.Owner.Forward * (0.5f + offset);
        enemy.Owner.Heading = ownHeading;
        Assert.Equal(canStrike, enemy.CanBackstab(pit.Player));
    }
}
