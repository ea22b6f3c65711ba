/*
 * Reports health, attack and defence of each enemy that is not destroyed, and of the player last.
 */
namespace GreyBastion.Game;

/// <summary>Tells what the fighters in a room are worth.</summary>
internal static class TestAbility
{
    public static void ReportAll(Action<string> report)
    {
        // Both the battle and its player must exist; a room without enemies still reports the
        // player.
        if (BattleManager.instance is not { player: { } player } battle)
        {
            report("No fighters here");
            return;
        }
        // The casts cut off fractions, so 99.9 is shown as 99.
        foreach (var fighter in battle.enemys.Where(static enemy => !enemy.IsDestroyed).Append(player))
            report(
                $"{fighter.Owner.Name} ({fighter.roleType}): health {(int)fighter.Stats.MaxHp}, attack {(int)fighter.Stats.currentAttack}, defence {(int)fighter.Stats.currentDefense}"
            );
    }
}
