namespace GreyBastion.Fight;

/// <summary>Adapts the music to combat: the combat layer rises with the number of attackers, and a boss brings its own track.</summary>
public sealed class FightMusic : Behaviour
{
    private const float CheckInterval = 0.25f,
        Range = 25,
        BaseIntensity = 0.75f,
        IntensityPerEnemy = 0.1f,
        Volume = 1;

    private double nextCheck;
    private bool isBossFight;

    /// <summary>Starts the track of the running mission's floor.</summary>
    public static void PlayBackGroundMusicBaseOnFloor()
    {
        var (track, volume) = BattleMusic.OfFight(BattleManager.instance?.missionFloorNumber ?? 0);
        SoundHandler.PlayBackgroundMusic(track, volume);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        World.Current.Mixer.Centre = BattleManager.instance?.player?.Owner;
        if (Clock.Now < nextCheck || SoundHandler.backgroundMusic is not { } music)
            return;
        nextCheck = Clock.Now + CheckInterval;
        var (attackers, hasBoss) = CountAttackers();
        music.Intensity =
            hasBoss ? 1
            : attackers == 0 ? 0
            : MathF.Min(1, BaseIntensity + IntensityPerEnemy * (attackers - 1));
        // A player who revives goes on with the same music.
        if (hasBoss == isBossFight || BattleManager.instance?.player?.IsDead() == true)
            return;
        isBossFight = hasBoss;
        var hasBossTrack = BattleMusic.IsForBoss(SoundHandler.cacheBackgroundMusic);
        if (!hasBoss && hasBossTrack)
        {
            // Until the fight is over, the next boss follows.
            if (EnemyTargetHandler.instance?.IsBossFight != true)
                SoundHandler.PlayBackgroundMusic(BattleMusic.AfterBoss, Volume);
        }
        // Some bosses start music of their own, and the last waves of a mission have theirs.
        else if (hasBoss && !hasBossTrack && SoundHandler.cacheBackgroundMusic != BattleMusic.FinalWave)
            SoundHandler.PlayBackgroundMusic(BattleMusic.OfBoss(BattleManager.instance!.missionId), Volume);
    }

    /// <summary>The number of nearby enemies in combat, and whether one is a boss. A boss counts at any distance.</summary>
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
            )
                continue;
            var isBoss = enemy.roleType is RoleType.Enemy_Boss or RoleType.Enemy_LordOfTheFloor;
            hasBoss |= isBoss;
            if (isBoss || Vector3.Distance(enemy.Owner.Position, player.Owner.Position) <= Range)
                count++;
        }
        return (count, hasBoss);
    }
}
