namespace GreyBastion.Fight;

/// <summary>The lesson on rolling through attacks. It ends by itself after three minutes.</summary>
public sealed class BattleLearnDodgeModeHandler() : BattleLessonModeHandler(PlayerAction.Roll, ModeTexts.DodgeAttacks, ModeTexts.Dodged)
{
    private const float TimeLimit = 180,
        ExtraDodgeTime = 0.05f;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.LearnDodge;

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        StartAttacking(weaponScale: 2.5f);
        Battle.player!.Stats.dodgeAddonTime = ExtraDodgeTime;
        Tween.Delay(this, TimeLimit, () => progressValue = totalNumberOfTimes);
    }

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        BattleManager.instance?.player?.Stats.dodgeAddonTime = 0;
    }

    [MissionMode(QuestType.LearnDodge)]
    private static BattleLearnDodgeModeHandler For(MissionRoom room) => new();
}
