namespace GreyBastion.Game;

/// <summary>Adapts the music to combat: the combat layer rises with the number of attackers, and a boss brings its own track.</summary>
internal sealed class FightMusic : Behaviour
{
    private const float CheckInterval = 0.25f,
        Range = 25,
        BaseIntensity = 0.75f,
        IntensityPerEnemy = 0.1f,
        Volume = 1;

    private double nextCheck;
    private string? bossTrack;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Clock.Now < nextCheck || SoundHandler.backgourdMusic is not { } music)
            return;
        nextCheck = Clock.Now + CheckInterval;
        var (attackers, hasBoss) = CountAttackers();
        music.Intensity =
            hasBoss ? 1
            : attackers == 0 ? 0
            : MathF.Min(1, BaseIntensity + IntensityPerEnemy * (attackers - 1));
        if (hasBoss == (bossTrack != null))
            return;
        if (!hasBoss)
        {
            // Don't replace a track that was started since the boss track.
            if (SoundHandler.cacheBackgroundMusic == bossTrack)
                SoundHandler.PlayBackgroundMusic(BattleMusic.AfterBoss, Volume);
            bossTrack = null;
            return;
        }
        bossTrack = BattleMusic.OfBoss(BattleManager.instance!.missionId);
        SoundHandler.PlayBackgroundMusic(bossTrack, Volume);
    }

    /// <summary>The number of nearby enemies in combat, and whether one is a boss.</summary>
    private static (int Count, bool HasBoss) CountAttackers()
    {
        if (BattleManager.instance is not { player: { } player } battle || player.IsDead())
            return default;
        var (count, hasBoss) = (0, false);
        foreach (var enemy in battle.enemys)
        {
            if (
                enemy is not { IsDestroyed: false, Owner.IsActiveInWorld: true, Controller: EnemyAIController { isInBattle: true } }
                || enemy.IsDead()
                || Vector3.Distance(enemy.Owner.Position, player.Owner.Position) > Range
            )
                continue;
            count++;
            hasBoss |= enemy.roleType is RoleType.Enemy_Boss or RoleType.Enemy_LordOfTheFloor;
        }
        return (count, hasBoss);
    }
}
