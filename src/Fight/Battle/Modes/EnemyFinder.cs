namespace GreyBastion.Fight;

/// <summary>
/// Shows a player who has lost his way where the nearest enemy is, until he stands before it. Behind a shut gate, what opens that comes
/// first.
/// </summary>
/// <param name="restore">Shows the objective again, without the arrow.</param>
public sealed class EnemyFinder(Action restore)
{
    private const int TicksBetweenSearches = 15;

    /// <summary>Seconds without an enemy in sight after which the arrow appears.</summary>
    private const float SearchTime = 5;
    private const float SightRange = 14,
        FoundRange = 7;

    private SceneObject? leadsTo;
    private double sawEnemyAt = Clock.Unpaused;

    /// <summary>Looks for enemies from time to time; called every tick.</summary>
    public void Update(IEnumerable<DetectorHandler> living)
    {
        if (
            Clock.Ticks % TicksBetweenSearches != 0
            || BattleManager.instance?.player?.Owner is not { } player
            || UISpeechManager.instance is not { IsHinting: false, arrowHandler: var arrow }
        )
            return;
        var goals = GameAreaManager.GateOpeners.ToList();
        if (goals.Count == 0)
            goals.AddRange(living.Select(static enemy => enemy.Owner));
        if (goals.Count == 0 || living.Any(IsSeen))
        {
            sawEnemyAt = Clock.Unpaused;
            StopLeading();
        }
        else if (leadsTo != null && !goals.Contains(leadsTo))
            StopLeading();
        else if (Clock.Unpaused > sawEnemyAt + SearchTime && arrow.Distance == null)
        {
            leadsTo = goals.MinBy(goal => Vector3.DistanceSquared(goal.Position, player.Position))!;
            arrow.PointAt(leadsTo);
        }

        // Another one in plain sight needs no arrow to the one behind the wall.
        bool IsSeen(DetectorHandler enemy) =>
            Vector3.Distance(enemy.Owner.Position, player.Position) < (enemy.Owner == leadsTo ? FoundRange : SightRange)
            && EnemyTargetHandler.IsInView(enemy)
            && World.Current.WalkMap.IsStraight(player.Position, enemy.Owner.Position);
    }

    private void StopLeading()
    {
        if (leadsTo != null)
            restore();
        leadsTo = null;
    }
}
