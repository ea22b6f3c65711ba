namespace GreyBastion.Fight;

/// <summary>Fruit mode: smash as many fruits as possible in a minute. Big ones split into smaller ones.</summary>
public sealed class BattleKillFruitModeHandler : BattleBase, IFruitStages
{
    private const int nextBigFruitByKilledCount = 23;
    private const float totalSecondTime = 60;

    private readonly UIKillEffectHandler killEffectHandler = new() { Top = 8, Offset = new(-150, 0) };
    private readonly Label timeCounterText = new()
    {
        Top = 26,
        TextSize = Style.Title,
        IsBold = true,
        Outline = 2,
        Wraps = false,
    };
    private int _nextBigFruitcount;
    private float _currentTime = totalSecondTime;

    /// <inheritdoc/>
    public IReadOnlyList<KillFruitData> fruitDatas { get; } =
    [
        new() { enemyId = StaticEnemyData.Melon },
        new() { enemyId = StaticEnemyData.Orange, numberOfEnemies = 3 },
        new() { enemyId = StaticEnemyData.Tomato, numberOfEnemies = 2 },
    ];

    /// <inheritdoc/>
    public override QuestType questType => QuestType.KillFruit;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        Owner.Add(
            new SafeArea
            {
                Tier = Tier.Hud,
                BlocksTouches = false,
                Children = [timeCounterText, killEffectHandler],
            }
        );
        yield return Wait.For(StartRoutine(SpawnBigFruits(isAwake: false)));
        hasInit = Battle.enemys.Count > 0;
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value)
    {
        if (in_type != questType || isFinishedMission)
            return;
        progressValue += in_value;
        _nextBigFruitcount += in_value;
        if (_nextBigFruitcount >= nextBigFruitByKilledCount)
        {
            _nextBigFruitcount = 0;
            StartRoutine(SpawnBigFruits(isAwake: true));
        }
        killEffectHandler.PlayEffect(progressValue);
    }

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        foreach (var fruit in Battle.enemys)
            SendAtPlayer(fruit);
    }

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (_currentTime <= 0)
        {
            (timeCounterText.Text, killEffectHandler.IsActive) = ("", false);
            StopRoutines();
            DisableAllEnemyAI(isSeen: true);
            FinishedMission();
        }
        else if (!Battle.isPauseBattle)
        {
            _currentTime -= Clock.Delta;
            timeCounterText.Text = GameLanguageManager.Format(
                ModeTexts.TimeLeft,
                ("<VALUE>", TimeManager.SecToStringTime((int)MathF.Ceiling(_currentTime)))
            );
        }
    }

    private static void SendAtPlayer(DetectorHandler fruit)
    {
        ControllerOf(fruit).onAI = true;
        ControllerOf(fruit).FoundedTarget(Battle.player);
    }

    // The fruits of earlier batches stay in the battle, so that they can still be locked on to and are hidden at the end.
    private IEnumerator<Wait> SpawnBigFruits(bool isAwake)
    {
        foreach (var point in Room.spawningPoints)
        {
            if (Spawner.CreateEnemy(fruitDatas[0].enemyId, point.Owner, in_onAI: false) is { } fruit && isAwake)
                SendAtPlayer(fruit);
            yield return Wait.Seconds(0.1f);
        }
    }

    [MissionMode(QuestType.KillFruit)]
    private static BattleKillFruitModeHandler For(MissionRoom room) => new();
}
