namespace GreyBastion.Game;

/// <summary>Deactivates the enemies, crates and chests that are far from the player, in missions that are explored room by room.</summary>
public sealed class DistanceCulling : Behaviour
{
    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (
            BattleManager.instance is not { player.Owner.Position: var viewer } battle
            || !BattleManager.IsAdventureMode
            || BattleManager.CurrentGameMode != MultiPlayMode.None
            || BattleBase.instance is not { onMission: true }
            || Cutscene.IsPlaying
        )
        {
            return;
        }
        foreach (var enemy in battle.enemys)
        {
            if (enemy is { IsDestroyed: false, Controller: EnemyAIController controller } && !enemy.IsDead() && Cull(enemy, viewer))
                enemy.Owner.Position = controller.spawnPosition;
        }
        foreach (var item in battle.breakableItems)
            Cull((Behaviour)item, viewer);
        foreach (var chest in battle.treasureBoxItems)
            Cull(chest, viewer);
    }

    /// <summary>Activates what is near and deactivates what is far; true when it was deactivated just now.</summary>
    private static bool Cull(Behaviour item, Vector3 viewer)
    {
        var isNear = Vector3.Distance(item.Owner.Position, viewer) < MapGroupRef.visibleDist;
        if (isNear == item.Owner.IsActive)
            return false;
        item.Owner.IsActive = isNear;
        return !isNear;
    }
}
