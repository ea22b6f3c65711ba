namespace GreyBastion.Tests;

public class FightMusicTests
{
    [Fact]
    public void Music_intensifies_in_combat_and_a_boss_has_its_own_track()
    {
        using var arena = new EnemyArena();
        World.Current.Add(SoundHandler.Make()).Attach(new FightMusic());
        SoundHandler.PlayBackgroundMusic("BGM/prisondemo", 1);
        arena.Run(0.5f);
        Assert.Equal(0, SoundHandler.backgroundMusic!.Intensity);

        var zombie = arena.Spawn<EnemyAIController>(30001, new(0, 0, 15));
        arena.Run(0.5f);
        Assert.InRange(SoundHandler.backgroundMusic.Intensity, 0.5f, 0.9f);
        Assert.Equal("BGM/prisondemo", SoundHandler.cacheBackgroundMusic);

        zombie.Owner.Destroy();
        var boss = arena.Spawn<EnemyAIController>(2400101, new(0, 0, 15));
        arena.Run(0.5f);
        Assert.Equal(("BGM/Lord_Fight_Battle", 1f), (SoundHandler.cacheBackgroundMusic, SoundHandler.backgroundMusic.Intensity));

        boss.Owner.Destroy();
        arena.Run(0.5f);
        Assert.Equal((BattleMusic.AfterBoss, 0f), (SoundHandler.cacheBackgroundMusic, SoundHandler.backgroundMusic.Intensity));
    }

    [Theory]
    [InlineData("Boss/bossfight", BattleMusic.AfterBoss)]
    [InlineData("BGM/IntenseRisingCinematicPercussionLongMP3", BattleMusic.AfterBoss)]
    [InlineData(BattleMusic.FinalWave, BattleMusic.FinalWave)]
    public void A_fight_that_starts_its_own_music_keeps_it(string music, string after)
    {
        using var arena = new EnemyArena();
        World.Current.Add(SoundHandler.Make()).Attach(new FightMusic());
        var boss = arena.Spawn<EnemyAIController>(2400101, new(0, 0, 15));
        SoundHandler.PlayBackgroundMusic(music, 1);
        arena.Run(0.5f);
        Assert.Equal((music, 1f), (SoundHandler.cacheBackgroundMusic, SoundHandler.backgroundMusic!.Intensity));

        boss.Owner.Destroy();
        arena.Run(0.5f);
        Assert.Equal(after, SoundHandler.cacheBackgroundMusic);
    }
}
