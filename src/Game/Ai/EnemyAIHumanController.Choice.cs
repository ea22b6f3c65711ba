/*
 * Decides whom he fights and which status follows. FindTarget runs on each living, undefended tick
 * outside Hold and gains or drops a target by role and game mode; Think runs in ThinkingAction,
 * draws a status by weight and prepares what that action's method reads later, such as isDone,
 * hasBegun or comboAttackIndex. The draw itself changes no state, so Think alone turns its result
 * into an action.
 */
namespace GreyBastion.Game;

/// <summary>Whom he goes for, and what he does next.</summary>
public sealed partial class EnemyAIHumanController
{
    private const float NearestThrow = 4, FarthestThrow = 12, SafeToDrink = 4, NearEnoughToDodge = 8;
    private const float FarFromHome = 15, OutOfSight = 20, Forgetting = 3;

    private void FindTarget()
    {
        // Roles are tested in order, so a zombie or invader goes for the player even in a chasing
        // mission, and Watch serves only whoever no earlier case took.
        if (BattleManager.instance is not { } battle)
            return;
        switch (detectorHandler.roleType)
        {
            case RoleType.Pvp_AI:
                break;
            case RoleType.Enemy_Invader when battle.isPauseBattle:
                // Once Idle plays this is skipped; otherwise each paused tick would reset him and
                // draw a new idle time.
                if (!animatorHandler.IsPlaying("Idle"))
                {
                    LoseTarget();
                    ResetToIdle();
                }
                break;
            case RoleType.Enemy_Zombie or RoleType.Enemy_Invader:
                // A missing player fails this test too, since null is not equal to false. Distance
                // plays no part for these roles.
                if (Destination == null && battle.player?.IsDead() == false)
                    FoundedTarget(battle.player);
                break;
            case var _ when BattleManager.IsChasingMissionMode:
                if (isAllowAttack && FindNearest(isEscort: true) is { } nearest)
                    FoundedTarget(nearest);
                break;
            default:
                Watch(battle);
                break;
        }
    }

    /// <summary>Gives up whoever runs too far, and for a while doesn't look for anybody new.</summary>
    private void Watch(BattleManager battle)
    {
        if (Destination != null && targetDetector != null && BattleManager.IsAdventureMode && detectorHandler.roleType is RoleType.Enemy_Normal or RoleType.Enemy_Target && battle.player is { } player && !player.IsDead())
        {
            var (fromHome, fromPlayer) = (Vector3.Distance(Owner.Position, spawnPosition), Vector3.Distance(Owner.Position, player.Owner.Position));
            // The first pair must hold together: 16 from home and 16 from the player gives up, 5
            // from home and 16 from the player doesn't. Beyond 20 from the player he gives up
            // wherever he stands.
            if (fromHome > FarFromHome && fromPlayer > FarFromHome || fromPlayer > OutOfSight)
            {
                LoseTarget();
                status = AIStatus.BackToSpawnPoint;
                forgetful = Forgetting;
                battle.RefreshOnBattle();
            }
        }
        // He ignores everybody only while he walks home with time left on forgetful. Any other
        // status, or 3 seconds gone by, lets him look again.
        if (status != AIStatus.BackToSpawnPoint || forgetful <= 0)
            LookToDetectPlayer();
        if (forgetful > 0)
            forgetful -= Clock.Delta;
    }

    /// <summary>Chooses what to do next, once he has his hands free.</summary>
    private void Think()
    {
        animatorHandler.Set("Run", false);
        if (IsTargetGone)
        {
            ResetToIdle();
            return;
        }
        // A latch: once Idle has been seen with no skill or reload pending, it stays set until a
        // decision uses it up. Clearing it below makes each decision wait for Idle again, so an
        // action just asked for isn't overruled on the next tick.
        canThink |= animatorHandler.IsPlaying("Idle") && !animatorHandler.GetBool("Skill") && !animatorHandler.GetBool("Reloading");
        if (!canThink)
            return;
        canThink = false;
        // Being spent costs him this decision: NoEnergy plays, and the draw waits until the latch
        // is set again.
        if (isSpent)
        {
            isSpent = false;
            PlaySoftly("NoEnergy");
            return;
        }
        // Right after a normal blow hasAttack is false, which also rules out skill, counter stance
        // and throwing for this one draw. Clearing the flag afterwards lets the next draw offer
        // them again.
        var choice = RandomAIByActionRate(isAllowAttack && !wasNormalAttack, Chance.Shared);
        wasNormalAttack = false;
        switch (choice)
        {
            case AIStatus.Idle:
                ResetToIdle();
                break;
            case AIStatus.Attack when detectorHandler.IsMeleeWeapon():
                // Attack ends the combo once this index passes LongestCombo, so a value left from
                // the last combo would end the new one before its first blow.
                comboAttackIndex = -1;
                status = AIStatus.Attack;
                break;
            case AIStatus.Attack:
                animatorHandler.Set("RandomValue", Chance.Shared.Range(0, 6));
                Begin(AIStatus.Shooting);
                break;
            case AIStatus.Roll:
                (hasBegun, isSpent) = (false, true);
                dodgesAgainAt = Clock.Now + dodgePause;
                // The switch binds before the plus, so it picks an offset: a TargetHeading of 30
                // gives 120, -60, 210 or 165, never 30 itself.
                RollHeading = TargetHeading + Chance.Shared.Range(0, 4) switch { 0 => 90, 1 => -90, 2 => 180, _ => 135 };
                status = AIStatus.Roll;
                break;
            case AIStatus.Skill:
                // The skill is offered only above SkillAfter attacks, so from here it takes six
                // more to earn the next.
                attackCount = 0;
                status = AIStatus.Skill;
                break;
            case AIStatus.OtherAction:
                StopMove();
                status = Chance.Shared.Range(0, 2) == 1 ? AIStatus.MoveAround : AIStatus.OtherAction;
                break;
            case AIStatus.CountAttack:
                status = AIStatus.CountAttack;
                break;
            // Out of range neither this case nor the potion's matches. The status then stays
            // ThinkingAction and he draws again when the latch allows.
            case AIStatus.ThrowItem when TargetDistance is >= NearestThrow and <= FarthestThrow:
                animatorHandler.Set("SubActionType", (int)detectorHandler.CombatItemType);
                Begin(AIStatus.ThrowItem);
                break;
            case AIStatus.DrinkPotion when TargetDistance >= SafeToDrink:
                animatorHandler.Set("SubActionType", (int)SubActionButtonMode.HpPotion);
                Begin(AIStatus.DrinkPotion);
                break;
        }
    }

    /// <summary>What he might do next: blows only when it is his turn, and after a blow more readily another.</summary>
    public AIStatus RandomAIByActionRate(bool hasAttack, IChance chance)
    {
        var isMelee = detectorHandler.IsMeleeWeapon();
        var health = detectorHandler.currentHp / detectorHandler.MaxHp;
        var attacks = hasAttack && AI_ATTACK_RATE > 0;
        // An attack straight before this thought raises the default weight of 100 to 300 on a roll
        // of 60 or less; that roll is taken from chance only when the other conditions hold. Eight
        // attacks give the skill 5 + 4 = 9. A potion rate of 10 weighs 15 at a health value of
        // 0.5, and more as health falls, up to 20.
        return new ActionDraw()
            .Offer(AIStatus.Attack, AI_ATTACK_RATE + (attacks && _preStatus == AIStatus.Attack && chance.Range(0, 101) <= 60 ? 200 : 0), attacks)
            .Offer(AIStatus.Skill, AI_SKILL_RATE + 0.5f * attackCount, AI_SKILL_RATE > 0 && hasAttack && attackCount > SkillAfter)
            .Offer(AIStatus.CountAttack, AI_COUNTATTACK_RATE, hasAttack && isMelee)
            .Offer(AIStatus.Roll, AI_ROLL_RATE, Destination != null && TargetDistance <= NearEnoughToDodge && Clock.Now >= dodgesAgainAt)
            .Offer(AIStatus.OtherAction, AI_OtherACTION_RATE)
            .Offer(AIStatus.DrinkPotion, Math.Clamp(AI_DRINKPOTION_RATE * (2 - health), 0, 20), health <= 0.5f)
            .Offer(AIStatus.ThrowItem, AI_THROWITEM_RATE, hasAttack && LaunchSkillController.CanThrow(ItemOf(detectorHandler.CombatItemType)))
            .Pick(chance);
    }

    /// <summary>The combat skill behind an item on the button.</summary>
    private static SkillTreeType ItemOf(SubActionButtonMode item) =>
        item == SubActionButtonMode.Turret ? SkillTreeType.Skill_TankTurrent : SkillTreeType.Skill_Grenade + (item - SubActionButtonMode.Grenade);

    /// <summary>
    /// Shoot and UseItem fire their trigger only while isDone is false, so an action entered
    /// without this would count as already fired.
    /// </summary>
    private void Begin(AIStatus action)
    {
        isDone = false;
        status = action;
    }
}
