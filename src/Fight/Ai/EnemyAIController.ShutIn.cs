namespace GreyBastion.Fight;

/// <content>The way out for a unit that stands where no way leads, such as in the ruins of a store or behind its counter.</content>
public abstract partial class EnemyAIController
{
    private const float ShutInTime = 4,
        Opening = 0.8f;

    private double openSince;
    private List<Vector3>? way;

    /// <summary>
    /// Brings a unit that nobody could walk up to for some seconds to the nearest open ground: where the player is, or where it was created,
    /// if there may be a shut gate in between.
    /// </summary>
    private void ComeOutWhenShutIn()
    {
        var isHunting = BattleManager.IsChasingMissionMode;
        if (BattleManager.instance?.player?.Owner is not { } player || !isHunting && (CanArrive || HasArrived))
        {
            openSince = Clock.Unpaused;
            return;
        }
        if (Clock.Unpaused < openSince + ShutInTime)
            return;
        openSince = Clock.Unpaused;
        way ??= new(32);
        if (
            World.Current.WalkMap.Find(isHunting ? player.Position : spawnPosition, Owner.Position, way)
            || way.Count == 0
            || Vector3.Distance(way[^1], Owner.Position) < Opening
        )
            return;
        PSEffectManager.PSEffect("Jump_Smoke", Owner.Position, size: 2);
        Owner.Position = way[^1];
        PSEffectManager.PSEffect("Jump_Smoke", Owner.Position, size: 2);
    }
}
