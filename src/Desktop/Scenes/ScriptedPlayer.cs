using System.Numerics;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>
/// Plays with the keys of a keyboard, and not very well: it goes for the nearest enemy, strikes, and rolls aside when it sees a blow
/// coming, a fifth of a second late.
/// </summary>
internal sealed class ScriptedPlayer : Behaviour
{
    private const float Reach = 2, Danger = 2.8f, Blast = 7, Safe = 5, Reaction = 0.2f, Breath = 30, Weak = 0.5f;

    private static readonly (Key Key, float Heading)[] stick = [(Key.W, 0), (Key.D, 90), (Key.S, 180), (Key.A, -90)];

    private readonly Dictionary<DetectorHandler, double> seen = [];
    private readonly List<Vector3> corners = [];
    private double nextPress;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        TutorialArrow2DPrefab.ClosePage();
        if (BattleManager.instance is not { player: { } player } battle || player.IsDead())
        {
            Steer(null);
            return;
        }
        if (MotionCameraHandler.current?.onMotion == true)
        {
            Press(Key.E, 0.12f);
            return;
        }
        var enemies = battle.enemys.Where(static enemy => !enemy.IsDestroyed && !enemy.IsDead()).OrderBy(enemy => Distance(player, enemy)).ToArray();
        if (enemies.Length == 0)
        {
            Steer(null);
            return;
        }
        var toNearest = Way(player, enemies[0]);
        if (Array.Find(enemies, static enemy => enemy.Mind is EnemyAIZombieBoomerController { isBoomTime: true }) is { } bomb && Distance(player, bomb) < Blast)
        {
            Steer(Angles.Of(player.Owner.Position - bomb.Owner.Position));
            return;
        }
        if (enemies.FirstOrDefault(enemy => IsAboutToHit(player, enemy)) is { } attacker)
        {
            Steer(Angles.Of(attacker.Owner.Position - player.Owner.Position) + 110);
            Press(Key.Space, 0.5f);
        }
        else if (player.HpBarValue < Weak && player.currentHpPotionCarry > 0 && Distance(player, enemies[0]) > Danger)
            Press(Key.C, 1);
        else if (player.currentFP < Breath)
            Steer(Distance(player, enemies[0]) > Safe ? null : toNearest + 150);
        else if (Distance(player, enemies[0]) > Reach)
            Steer(toNearest);
        else
        {
            Steer(toNearest);
            Press(Key.J, 0.25f);
        }
    }

    private static float Distance(DetectorHandler a, DetectorHandler b) => Vector3.Distance(a.Owner.Position, b.Owner.Position);

    /// <summary>The heading that leads round walls to somebody.</summary>
    private float Way(DetectorHandler player, DetectorHandler enemy)
    {
        var (here, goal, map) = (player.Owner.Position, enemy.Owner.Position, World.Current.WalkMap);
        if (!map.IsStraight(here, goal) && map.Find(here, goal, corners))
            goal = corners.Find(corner => Vector3.Distance(corner, here) > WalkMap.Grain);
        return Angles.Of(goal - here);
    }

    /// <summary>Whether a blow began long enough ago to be noticed, and doesn't hurt yet.</summary>
    private bool IsAboutToHit(DetectorHandler player, DetectorHandler enemy)
    {
        if (enemy.Mind is not EnemyAIController { IsStriking: true } || Distance(player, enemy) > Danger)
        {
            seen.Remove(enemy);
            return false;
        }
        seen.TryAdd(enemy, Clock.Now);
        return Clock.Now - seen[enemy] is > Reaction and < 0.7;
    }

    /// <summary>Holds the keys that lead nearest to a heading of the world, as the camera looks at it.</summary>
    private static void Steer(float? heading)
    {
        var input = World.Current.Input;
        var way = heading - (v3rdPersonCamera.instance?.Heading ?? 0);
        foreach (var (key, side) in stick)
        {
            var isWanted = way is { } wanted && MathF.Abs(Angles.Between(wanted, side)) < 67;
            if (isWanted && !input.IsDown(key))
                input.Press(key);
            else if (!isWanted && input.IsDown(key))
                input.Release(key);
        }
    }

    private void Press(Key key, float pause)
    {
        if (Clock.Now < nextPress)
            return;
        World.Current.Input.Tap(key);
        nextPress = Clock.Now + pause;
    }
}
