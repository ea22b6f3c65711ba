namespace GreyBastion.Game;

/// <summary>Lets the music follow the fight: drums and brass come in with those who hunt the player, and whoever owns the floor brings his own piece.</summary>
internal sealed class FightMusic : Behaviour
{
    private const float Pause = 0.25f, Near = 25, First = 0.55f, More = 0.15f, Volume = 1;

    private double looksAt;
    private string? ofBoss;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Clock.Now < looksAt || SoundHandler.backgourdMusic is not { } music)
            return;
        looksAt = Clock.Now + Pause;
        var (hunters, hasBoss) = Hunters();
        music.Heat = hasBoss ? 1 : hunters == 0 ? 0 : MathF.Min(1, First + More * (hunters - 1));
        if (hasBoss == (ofBoss != null))
            return;
        if (!hasBoss)
        {
            // Whatever began to play since then knows better.
            if (SoundHandler.cacheBackgroundMusic == ofBoss)
                SoundHandler.PlayBackgroundMusic(BattleMusic.AfterBoss, Volume);
            ofBoss = null;
            return;
        }
        ofBoss = BattleMusic.OfBoss(BattleManager.instance!.missionId);
        SoundHandler.PlayBackgroundMusic(ofBoss, Volume);
    }

    /// <summary>How many are after the player, and whether one of them owns the floor.</summary>
    private static (int Count, bool HasBoss) Hunters()
    {
        if (BattleManager.instance is not { player: { } player } battle || player.IsDead())
            return default;
        var (count, hasBoss) = (0, false);
        foreach (var enemy in battle.enemys)
        {
            if (enemy is not { IsDestroyed: false, Owner.IsActiveInWorld: true, Mind: EnemyAIController { isInBattle: true } } || enemy.IsDead() || Vector3.Distance(enemy.Owner.Position, player.Owner.Position) > Near)
                continue;
            count++;
            hasBoss |= enemy.roleType is RoleType.Enemy_Boss or RoleType.Enemy_LordOfTheFloor;
        }
        return (count, hasBoss);
    }
}
