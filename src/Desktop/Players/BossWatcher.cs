using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Reads a boss's moves for the bot, like a player who has seen them before.</summary>
internal static class BossWatcher
{
    private const float ReactionTime = 0.25f,
        RollLead = 0.22f,
        MeleeRange = 4.5f,
        ChargeRange = 7,
        ShotSpeed = 28,
        LongMove = 3,
        BeamLane = 1.5f;

    /// <summary>Whether the boss's next hit or shot arrives within the invincibility of a roll that starts now.</summary>
    public static bool IsAboutToHit(DetectorHandler boss, float distance)
    {
        if (
            boss.Controller is not EnemyAIController { IsAttacking: true }
            || boss.animatorHandler is not { CurrentClip: { } clip, StateSeconds: > ReactionTime } animator
        )
            return false;
        foreach (var clipEvent in clip.Events)
        {
            var secondsLeft = (clipEvent.At - animator.StateTime) * clip.Length;
            var isHit = clipEvent.OpensHitWindow() && distance < (boss.Plays(States.JumpAttack) ? ChargeRange : MeleeRange);
            if (
                IsShot(clipEvent)
                    ? secondsLeft + distance / ShotSpeed is > 0 and < RollLead
                    : isHit && secondsLeft is > -RollLead and < RollLead
            )
                return true;
        }
        return false;
    }

    /// <summary>The blow or shot of an enemy's current attack that comes next, and the seconds until it arrives; null when there is none.</summary>
    public static (ClipEvent Blow, float Seconds)? NextBlow(DetectorHandler enemy, float distance)
    {
        if (
            enemy.Controller is not EnemyAIController { IsAttacking: true }
            || enemy.animatorHandler is not { CurrentClip: { } clip } animator
            || distance > ChargeRange && !clip.Events.Any(IsShot)
        )
            return null;
        foreach (var clipEvent in clip.Events)
            if (clipEvent.OpensHitWindow() || IsShot(clipEvent))
            {
                var seconds = (clipEvent.At - animator.StateTime) * clip.Length + (IsShot(clipEvent) ? distance / ShotSpeed : 0);
                if (seconds > 0)
                    return (clipEvent, seconds);
            }
        return null;
    }

    /// <summary>Whether a nearby boss has a hit or shot still to come, so that an attack now would leave no time to roll.</summary>
    public static bool IsWindingUp(DetectorHandler boss, float distance) =>
        boss
            is {
                roleType: RoleType.Enemy_Boss,
                Controller: EnemyAIController { IsAttacking: true },
                animatorHandler: { CurrentClip: { } clip, StateSeconds: > ReactionTime } animator
            }
        && distance < MeleeRange
        && clip.Events.Any(clipEvent => clipEvent.At > animator.StateTime && (clipEvent.OpensHitWindow() || IsShot(clipEvent)));

    /// <summary>The direction to run in while a boss spins or fires a barrage; null during other moves.</summary>
    public static Vector3? EscapeFrom(DetectorHandler boss, Vector3 position)
    {
        if (
            boss.roleType is not (RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss)
            || !boss.Plays(States.Shooting)
            || boss.animatorHandler is not { CurrentClip.Length: > LongMove, StateSeconds: > ReactionTime }
        )
            return null;
        var away = position - boss.Owner.Position;
        return Vector3.Transform(away, Angles.Rotation(away.Length() < MeleeRange ? 55 : 90));
    }

    /// <summary>The direction that leads out of an enemy's burning beams; null when they are off or point elsewhere.</summary>
    public static Vector3? WayOutOfBeam(DetectorHandler enemy, Vector3 position)
    {
        if (enemy.Owner.Get<LaunchSkillController>() is not { IsBeamOn: true })
            return null;
        var offset = position - enemy.Owner.Position;
        var aside = Vector3.Dot(offset, enemy.Owner.Right);
        return Vector3.Dot(offset, enemy.Owner.Forward) > 0 && MathF.Abs(aside) < BeamLane
            ? enemy.Owner.Right * (aside < 0 ? -1 : 1)
            : null;
    }

    /// <summary>Whether an event fires a shot.</summary>
    public static bool IsShot(ClipEvent clipEvent) => clipEvent.Key is AnimationEvent.EnemyLaunchShooting;
}
