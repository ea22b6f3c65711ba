namespace GreyBastion.Tests;

public class FightMusicTests
{
    [Fact]
    public void Drums_come_with_the_hunters_and_a_boss_brings_his_own_piece()
    {
        using var pit = new Pit();
        World.Current.Add(SoundHandler.Make());
        SoundHandler.PlayBackgroundMusic("BGM/prisondemo", 1);
        pit.Run(0.5f);
        Assert.Equal(0, SoundHandler.backgourdMusic!.Heat);

        var zombie = pit.Enter<EnemyAIController>(30001, new(0, 0, 15));
        pit.Run(0.5f);
        Assert.InRange(SoundHandler.backgourdMusic.Heat, 0.5f, 0.9f);
        Assert.Equal("BGM/prisondemo", SoundHandler.cacheBackgroundMusic);

        zombie.Owner.Destroy();
        var boss = pit.Enter<EnemyAIController>(2400101, new(0, 0, 15));
        pit.Run(0.5f);
        Assert.Equal(("BGM/Lord_Fight_Battle", 1f), (SoundHandler.cacheBackgroundMusic, SoundHandler.backgourdMusic.Heat));

        boss.Owner.Destroy();
        pit.Run(0.5f);
        Assert.Equal((BattleMusic.AfterBoss, 0f), (SoundHandler.cacheBackgroundMusic, SoundHandler.backgourdMusic.Heat));
    }
}
