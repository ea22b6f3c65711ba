using System.Numerics;

namespace GreyBastion.Desktop;

/// <content>Gates and switches.</content>
public sealed partial class Bot
{
    /// <summary>The area whose gates the bot has to open before it can go on: an ambush first, since that shuts it in.</summary>
    private static GameAreaManager? ShutArea()
    {
        GameAreaManager? shut = null;
        for (var i = 0; i < GameAreaManager.areaManagers.Count; i++)
            if (GameAreaManager.areaManagers[i] is { IsShut: true } area && (shut == null || area.trapType != TrapType.KillEnemyByDefault))
                shut = area;
        return shut;
    }

    /// <summary>Whether the opponent is near, with no gate or wall between.</summary>
    private bool IsEngaged => opponent.Alive()?.IsDead() == false && Distance(opponent) < SafeDistance && HasLineOfSight(opponent!);

    /// <summary>The nearest enemy whose death the area waits for.</summary>
    private DetectorHandler? GuardOf(GameAreaManager area) =>
        enemies.Find(enemy => area.requireEnemies.Any(point => point.enemys.Contains(enemy)));

    private void Pull(SwitchController lever, CharacterJoystickHandler controls)
    {
        GoTo(lever.Owner.Position + lever.Owner.Forward * 0.9f);
        if (controls.currentActionMode != ActionButtonMode.Attack && Vector3.Distance(lever.Owner.Position, Position) < Reach)
            Press(Attack, 0.5f);
    }
}
