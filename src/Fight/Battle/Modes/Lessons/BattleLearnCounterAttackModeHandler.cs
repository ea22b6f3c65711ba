namespace GreyBastion.Fight;

/// <summary>The lesson on countering attacks, with a partner who swings slowly.</summary>
public sealed class BattleLearnCounterAttackModeHandler()
    : BattleLessonModeHandler(PlayerAction.Counter, ModeTexts.CounterAttacks, ModeTexts.Countered)
{
    private const float SlowAttackSpeed = 6.5f;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.LearnCounterAttack;

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        enemy.Stats.attackSpeed = SlowAttackSpeed;
        StartAttacking(weaponScale: 2);
    }

    [MissionMode(QuestType.LearnCounterAttack)]
    private static BattleLearnCounterAttackModeHandler For(MissionRoom room) => new();
}
