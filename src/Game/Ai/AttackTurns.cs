namespace GreyBastion.Game;

/// <summary>
/// Lets a crowd attack in turns, so that it is dangerous but fair. Ordinary enemies wait for theirs; zombies, bosses and
/// whoever fights somebody else than the player's side never wait.
/// </summary>
public sealed class AttackTurns
{
    private const int ShortestTurn = 3, LongestTurn = 5;

    private readonly List<EnemyAIController> holders = [], waiting = [];

    /// <summary>How many may have their turn at once.</summary>
    public int Most { get; set; } = 1;

    /// <summary>Whose turn it is.</summary>
    public IReadOnlyList<EnemyAIController> Holders => holders;

    /// <summary>Ends turns and gives new ones. Call it every tick while a fight goes on.</summary>
    public void Share(List<DetectorHandler> enemies, DetectorHandler? player)
    {
        waiting.Clear();

        // Whoever loses his turn in the middle of a blow finishes it, and giants strike when they like; the next turn begins after that.
        var finishing = 0;
        foreach (var enemy in enemies)
            if (enemy is { IsDestroyed: false, Mind: EnemyAIController mind } && !holders.Contains(mind))
            {
                var waits = Waits(enemy, mind, player);
                finishing += mind.IsStriking && (waits || enemy.roleType == RoleType.Enemy_MiniBoss) ? 1 : 0;
                if (waits)
                    waiting.Add(mind);
                else
                    mind.isAllowAttack = true;
            }
        for (var i = holders.Count - 1; i >= 0; i--)
            if (IsOver(holders[i]))
            {
                finishing += holders[i] is { IsDestroyed: false, IsStriking: true } ? 1 : 0;
                holders.RemoveAt(i);
            }
        for (var free = Most - holders.Count - finishing; free > 0 && waiting.Count > 0; free--)
        {
            var place = Chance.Shared.Range(0, waiting.Count);
            waiting[place].isAllowAttack = true;
            waiting[place].allowAttackTime = Clock.Now + Chance.Shared.Range(ShortestTurn, LongestTurn + 1);
            holders.Add(waiting[place]);
            waiting.RemoveAt(place);
        }
        foreach (var mind in waiting)
            mind.isAllowAttack = false;
    }

    private static bool Waits(DetectorHandler enemy, EnemyAIController mind, DetectorHandler? player) =>
        enemy.roleType == RoleType.Enemy_Normal && mind.targetDetector is { } target && (target == player || target.roleType is RoleType.Object or RoleType.NPC);

    private static bool IsOver(EnemyAIController holder) =>
        holder.IsDestroyed || holder.detectorHandler.IsDead() || holder.allowAttackTime > 0 && Clock.Now >= holder.allowAttackTime;
}
