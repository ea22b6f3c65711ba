namespace GreyBastion.Tests;

public sealed class BiteTests
{
    public static TheoryData<string, bool> Endings => new()
    {
        { "escape", false }, { "time", true }, { "the player's death", false }, { "the zombie's death", false }, { "the zombie is gone", false },
    };

    [Theory, MemberData(nameof(Endings))]
    public void However_a_bite_ends_everybody_is_free_again(string ending, bool isBitten)
    {
        using var pit = new Pit();
        var (zombie, friend, sleeper) = (pit.Enter<EnemyAIZombieController>(30001, new(0, 0, 1.5f)), pit.Enter<EnemyAIHumanController>(10001, new(6, 0, 0)), pit.Enter<EnemyAIHumanController>(10001, new(-6, 0, 0)));
        (zombie.AI_ATTACK_RATE, zombie.AI_OtherACTION_RATE, zombie.AI_Bite_RATE, sleeper.onAI) = (0, 0, 1, false);
        Assert.True(pit.RunUntil(() => pit.Player.onBite, 20));
        Assert.False(friend.onAI);
        var health = pit.Player.currentHp;

        switch (ending)
        {
            case "escape":
                for (var i = 0; i < MotionCameraHandler.instance.Goal; i++)
                    MotionCameraHandler.instance.QTEButton();
                break;
            case "the player's death":
                pit.Player.currentHp = health = 0;
                break;
            case "the zombie's death":
                zombie.StartDead();
                break;
            case "the zombie is gone":
                zombie.Owner.Destroy();
                break;
        }

        Assert.True(pit.RunUntil(() => friend.onAI, 6));
        Assert.False(sleeper.onAI);
        Assert.False(pit.Player.onBite);
        Assert.Equal(Layers.Player, pit.Player.Owner.Layer);
        Assert.Equal(Freeze.Rotation, pit.Player.rigidBody!.Freeze);
        Assert.False(MotionCameraHandler.instance.onMotion);
        Assert.Equal(isBitten, pit.Player.currentHp < health);
        Assert.True(pit.Player.IsDead() || pit.RunUntil(() => pit.Player.Plays("Idle", "GetHit"), 2));
    }
}
