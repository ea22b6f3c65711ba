namespace GreyBastion.Fight;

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
            || BattleBase.instance is not ({ onMission: true } or { isFinishedMission: true })
            || Cutscene.IsPlaying
        )
        {
            return;
        }
        // After a victory the player may still go back to a chest, but the enemies stay as they are.
        if (BattleBase.instance.onMission)
            CullEnemies(battle.enemys, viewer);
        foreach (var item in battle.breakableItems)
            Cull((Behaviour)item, viewer);
        foreach (var chest in battle.treasureBoxItems)
            Cull(chest, viewer);
    }

    private static void CullEnemies(List<DetectorHandler> enemies, Vector3 viewer)
    {
        foreach (var enemy in enemies)
        {
            if (enemy is { IsDestroyed: false, Controller: EnemyAIController controller } && !enemy.IsDead() && Cull(enemy, viewer))
                enemy.Owner.Position = controller.spawnPosition;
        }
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
