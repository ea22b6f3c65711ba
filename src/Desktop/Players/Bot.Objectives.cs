using System.Numerics;

namespace GreyBastion.Desktop;

/// <content>What the bot does in missions that are not just about killing.</content>
public sealed partial class Bot
{
    private const int Counter = Gamepad.Right;
    private const float GuardRange = 9,
        FollowDistance = 3,
        BoulderRange = 9,
        BoulderLane = 2.4f;

    private double promptLitAt;
    private bool isCatchingUp;

    private static bool HasTimeForChests =>
        BattleBase.instance
            is not (BattleDarkZoneModeHandler or BattleGuardModeHandler or BattleKillFruitModeHandler or BattleDestroyItemWaveModeHandler)
        && BossGameAreaManager.instance is not { hasInit: true };

    /// <summary>The unit or object that the mission wants attacked now; null leaves the choice to the usual rules.</summary>
    private DetectorHandler? ObjectiveTarget() =>
        BattleBase.instance switch
        {
            BattleGuardModeHandler { Protected: { } ward } when !IsAttacking(opponent, ward) => enemies.Find(enemy =>
                IsAttacking(enemy, ward)
            ),
            BattleDestroyItemModeHandler when !enemies.Exists(static enemy => Distance(enemy) < SafeDistance) => Battle
                .protectedObjects.Where(static item => !item.IsDead())
                .MinBy(Distance),
            BattleDestroyItemModeHandler when opponent?.roleType == RoleType.Object => enemies[0],
            _ => null,
        };

    /// <summary>Where the mission wants the bot now; null when it should fight.</summary>
    private Vector3? ObjectiveGoal() =>
        BattleBase.instance switch
        {
            BattleDarkZoneModeHandler { NextGoal: { } goal } when Distance(opponent) > SafeDistance => goal.Position,
            BattleDeathRunModeHandler { onMission: true } => BoulderEscape()
                ?? (Distance(opponent) > SafeDistance ? MissionRoom.instance!.exitPoint.Position : null),
            BattleProtectNPCModeHandler { onMission: true, npc: var npc } when HasFallenBehind(npc) || Distance(opponent) > GuardRange =>
                npc.Owner.Position - npc.Owner.Forward * FollowDistance / 2,
            BattleDefendModeHandler { Protected: { } ward } when opponent.Alive()?.IsDead() != false && Distance(ward) > FollowDistance =>
                ward.Owner.Position,
            _ => null,
        };

    /// <summary>Whether to break off a fight until the bot is beside the escorted NPC again, who never waits.</summary>
    private bool HasFallenBehind(DetectorHandler npc) =>
        isCatchingUp = Distance(npc) > (isCatchingUp ? FollowDistance : GuardRange + FollowDistance);

    private static bool IsAttacking(DetectorHandler? enemy, DetectorHandler ward) =>
        enemy.Alive() is { Controller: EnemyAIController controller }
        && !enemy!.IsDead()
        && controller.targetDetector == ward
        && Vector3.Distance(enemy.Owner.Position, ward.Owner.Position) < SafeDistance;

    /// <summary>A point beside the lane of a boulder that is about to roll over the bot.</summary>
    private static Vector3? BoulderEscape()
    {
        foreach (var child in MissionRoom.instance!.Owner.Children)
        {
            if (child.Get<BattleDeathRunStoneController>() is not { IsRolling: true } boulder)
                continue;
            var (offset, leg) = (Position - child.Position, boulder.NextNode - child.Position);
            var aside = offset - leg * Math.Clamp(Vector3.Dot(offset, leg) / MathF.Max(0.01f, leg.LengthSquared()), 0, 1);
            if (offset.Length() < BoulderRange && aside.Length() is > 0.01f and < BoulderLane)
                return Position + Vector3.Normalize(aside) * BoulderLane;
        }
        return null;
    }

    /// <summary>Walks up to the sparring partner and presses the lesson's button a moment after it lights up.</summary>
    private void PlayLesson(BattleLessonModeHandler lesson)
    {
        promptLitAt = lesson.Prompt.IsHighlighted ? promptLitAt : Clock.Now;
        var isDue = Clock.Now - promptLitAt > ReactionTime;
        if (lesson is BattleLearnBackStabModeHandler backstab)
        {
            if (!lesson.Prompt.IsHighlighted)
                GoTo(backstab.tipsArea.Position);
            else if (isDue)
                Press(Attack, 1);
        }
        else if (Distance(lesson.enemy) > SafeDistance)
        {
            GoTo(lesson.enemy.Owner.Position);
        }
        else if (isDue)
        {
            Steer(lesson.enemy.Owner.Position - Position);
            Press(lesson.questType == QuestType.LearnDodge ? Roll : Counter, 1);
        }
    }
}
