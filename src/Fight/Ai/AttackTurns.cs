namespace GreyBastion.Fight;

/// <summary>
/// Makes ordinary enemies attack in turns, so that a crowd is dangerous but fair. Zombies, bosses and enemies whose target is not on the
/// player's side never wait.
/// </summary>
public sealed class AttackTurns
{
    private const int ShortestTurn = 3,
        LongestTurn = 5;

    private readonly List<EnemyAIController> attackers = [],
        waiting = [];

    /// <summary>How many enemies may attack at once.</summary>
    public int MaxAttackers { get; set; } = 1;

    /// <summary>The enemies whose turn it is.</summary>
    public IReadOnlyList<EnemyAIController> Attackers => attackers;

    /// <summary>Ends turns and gives new ones. Call it every tick while a fight goes on.</summary>
    public void Update(List<DetectorHandler> enemies, DetectorHandler? player)
    {
        waiting.Clear();

        // An attack in progress is finished even after the turn ends, and mini-bosses attack at any time. The next turn waits for both.
        var finishing = 0;
        foreach (var enemy in enemies)
            if (enemy is { IsDestroyed: false, Controller: EnemyAIController controller } && !attackers.Contains(controller))
            {
                var waits = Waits(enemy, controller, player);
                finishing += controller.IsAttacking && (waits || enemy.roleType == RoleType.Enemy_MiniBoss) ? 1 : 0;
                if (waits)
                    waiting.Add(controller);
                else
                    controller.isAllowAttack = true;
            }
        for (var i = attackers.Count - 1; i >= 0; i--)
            if (IsOver(attackers[i]))
            {
                finishing += attackers[i] is { IsDestroyed: false, IsAttacking: true } ? 1 : 0;
                attackers.RemoveAt(i);
            }
        for (var free = MaxAttackers - attackers.Count - finishing; free > 0 && waiting.Count > 0; free--)
        {
            var index = SeededRandom.Shared.Range(0, waiting.Count);
            waiting[index].isAllowAttack = true;
            waiting[index].allowAttackTime = Clock.Unpaused + SeededRandom.Shared.Range(ShortestTurn, LongestTurn + 1);
            attackers.Add(waiting[index]);
            waiting.RemoveAt(index);
        }
        foreach (var controller in waiting)
            controller.isAllowAttack = false;
    }

    private static bool Waits(DetectorHandler enemy, EnemyAIController controller, DetectorHandler? player) =>
        enemy.roleType == RoleType.Enemy_Normal
        && controller.targetDetector is { } target
        && (target == player || target.roleType is RoleType.Object or RoleType.NPC);

    private static bool IsOver(EnemyAIController holder) =>
        holder.IsDestroyed || holder.detectorHandler.IsDead() || holder.allowAttackTime > 0 && Clock.Unpaused >= holder.allowAttackTime;
}
