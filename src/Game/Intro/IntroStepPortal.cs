namespace GreyBastion.Game;

/// <summary>The places that the player is led to in the street, and its second half: a chest, a fight, the climb and the boss.</summary>
public sealed class IntroStepPortal : Behaviour
{
    private const int StreetMission = 100100,
        Raider = 1000001,
        Visitor = 2401902,
        VisitorHp = 2500,
        VisitorAttack = 105;
    private const float BossMusicVolume = 0.8f,
        LastBreath = 1.6f,
        Weakened = 0.7f,
        NoticeDistance = 9,
        HealthAfterFight = 0.6f;

    private static readonly Singleton<IntroStepPortal> singleton = new();

    private readonly List<DetectorHandler>[] raiders =
    [
        [],
        [],
    ];
    private DetectorHandler visitor = null!;
    private bool hasWarned;

    /// <summary>The places of the street; null anywhere else.</summary>
    public static IntroStepPortal? instance => singleton.Value;

    /// <summary>The places in order.</summary>
    public required IReadOnlyList<IntroStepReachTarget> Targets { get; init; }

    /// <summary>Where each group of raiders waits.</summary>
    public required IReadOnlyList<SceneObject>[] Camps { get; init; }

    /// <summary>How many places lie behind the player.</summary>
    public int currentReachTarget { get; private set; } = -1;

    /// <summary>The weapon from the crate; null until it is broken.</summary>
    public DropItemHandler? Weapon { get; set; }

    /// <summary>The person or place that the player has to reach now; null while a scene plays.</summary>
    public SceneObject? Goal { get; private set; }

    /// <summary>Whether the boss at its end is dead, so that only a talk is left.</summary>
    internal bool IsOver => visitor.IsDead();

    private static BattleManager Battle => BattleManager.instance!;

    private static IntroPrompt Prompt => IntroManager.instance!.Prompt;

    /// <summary>The place that the player is on the way to.</summary>
    public SceneObject GetCurrentReachTarget() => Targets[Math.Clamp(currentReachTarget, 0, Targets.Count - 1)].Entry;

    /// <summary>Has the raiders wait at their fires, and the boss behind the gate.</summary>
    internal void PlaceEnemies()
    {
        var spawner = BattleEnemySpawningHandler.instance!;
        spawner.WeaponPicker.ResetGunManLimit(0);
        foreach (var (group, camp) in raiders.Zip(Camps))
            group.AddRange(camp.Select(place => spawner.CreateEnemy(Raider, place, in_onAI: false)).OfType<DetectorHandler>());
        SoundHandler.PrepareMusic(BattleMusic.OfBoss(0));
        var row = StaticBossData.GetBossById(Visitor)!;
        visitor = BossFactory.Create(
            Visitor,
            new BossData
            {
                id = row.id,
                level = row.level,
                element = row.element,
                hp = VisitorHp,
                attack = VisitorAttack,
                defense = row.defense,
            },
            MissionRoom.instance!.bossSpawnPoint
        );
    }

    /// <summary>Sends the player to the next place.</summary>
    internal IntroStepReachTarget Next(int objective)
    {
        currentReachTarget++;
        var target = Targets[currentReachTarget];
        Lead((Text)objective, target.Owner);
        return target;
    }

    /// <summary>Leads the player to something, with a line at the top of the screen.</summary>
    internal void Lead(string objective, SceneObject goal)
    {
        Goal = goal;
        UISpeechManager.instance?.EnterTopInstruction(objective, goal);
    }

    /// <summary>
    /// Waits until a group of raiders is dead, whenever that was, and with it all others that the player has roused. A lesson is shown from
    /// the first death on, and some health returns.
    /// </summary>
    internal IEnumerator<Wait> Fight(int group, IntroLesson lesson)
    {
        Wake(raiders[group]);
        Battle.onAllEnemyDeadHandler = Count;
        Count();
        yield return Wait.Until(() => Fought().All(IsOut));
        Battle.onAllEnemyDeadHandler = null;
        var stats = Battle.player!.Stats;
        if (stats.HpBarValue < HealthAfterFight)
            Battle.player.RegenHp(stats.MaxHp * HealthAfterFight - stats.currentHp, displayParticle: true);

        IEnumerable<DetectorHandler> Fought() =>
            raiders[group].Concat(raiders.Skip(group + 1).Where(IsRoused).SelectMany(static later => later));

        void Count()
        {
            var enemies = Fought().ToList();
            var dead = enemies.Count(IsOut);
            if (dead > 0)
                Prompt.Show(lesson);
            if (enemies.Find(static enemy => !IsOut(enemy)) is { } next)
                Lead($"{GameLanguageManager.GetStringById(BattleTexts.ClearStreet)} {dead}/{enemies.Count}", next.Owner);
        }

        static bool IsOut(DetectorHandler enemy) => enemy.IsDestroyed || enemy.IsDead();
    }

    /// <summary>Starts the second half of the street.</summary>
    internal void StartIntroWalk() => StartRoutine(Walk());

    /// <summary>
    /// Ends the street, also for a player who has had enough of it: everything lent goes back, and the story begins in the basement.
    /// </summary>
    public void MoveToBasement()
    {
        Battle.onAllEnemyDeadHandler = null;
        currentReachTarget = 0;
        EnemyTargetHandler.instance?.IsBossFight = false;
        InterfaceManager.instance?.ForgetPower();
        Complete();
        Battle.RefreshPlayer();
        MapManager.TeleportFloor(MapManager.Basement, in_isSkipLiftAnimation: true);
    }

    /// <summary>Notes in the profile that the street is done with.</summary>
    internal static void Complete()
    {
        IntroLoan.TakeBack();
        UserIntroManager.HandleUserIntro();
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        EnemyTargetHandler.instance?.IsBossFight = false;
        BattleManager.instance?.onAllEnemyDeadHandler = null;
    }

    /// <summary>Raiders leave the player alone until he has his weapon and comes near, or strikes first.</summary>
    protected override void OnFrame()
    {
        if (BattleManager.instance?.player is not { Owner: var player } || Cutscene.IsPlaying)
            return;
        var isArmed = Weapon is { isPicked: true };
        foreach (var group in raiders)
            if (IsRoused(group) || isArmed && group.Exists(IsNear))
                Wake(group);
        if (hasWarned || isArmed || !raiders[0].Exists(IsNear))
            return;
        hasWarned = true;
        UISpeechManager.instance?.ShowSharpNotice((Text)StreetTexts.WeaponFirst, 2);

        bool IsNear(DetectorHandler raider) =>
            !raider.IsDestroyed && Vector3.Distance(raider.Owner.Position, player.Position) < NoticeDistance;
    }

    private static bool IsRoused(List<DetectorHandler> group) =>
        group.Exists(static raider =>
            raider.IsDestroyed || raider.Stats.HpBarValue < 1 || raider.Controller is EnemyAIController { onAI: true }
        );

    private static void Wake(List<DetectorHandler> group)
    {
        foreach (var raider in group)
            if (!raider.IsDestroyed && raider.Controller is EnemyAIController { onAI: false } controller)
                controller.onAI = true;
    }

    private IEnumerator<Wait> Walk()
    {
        var chest = Next(StreetTexts.OpenChest);
        Prompt.Show(IntroLesson.Use);
        yield return Wait.Until(() => chest.IsReached);

        Next(BattleTexts.ClearStreet);
        Prompt.Show(IntroLesson.Throw);
        yield return Wait.For(StartRoutine(Fight(1, IntroLesson.Strong)));

        var bus = Next(StreetTexts.ClimbBus);
        Prompt.Show(IntroLesson.Use);
        yield return Wait.Until(() => bus.IsReached);

        Prompt.Hide();
        var gate = Next(BattleTexts.ReachBuilding);
        yield return Wait.Until(() => gate.IsReached);
        StartGameIntro();
    }

    private void StartGameIntro()
    {
        Goal = null;
        UISpeechManager.instance?.ClearLastTopInstruction();
        Battle.player!.RegenAllHp(false);
        EnemyTargetHandler.instance?.IsBossFight = true;
        Cutscene.Play(scene => StreetScenes.Arrival(scene, visitor), () => StartRoutine(FightVisitor()));
    }

    private IEnumerator<Wait> FightVisitor()
    {
        BossFactory.StartFight([visitor]);
        SoundHandler.PlayBackgroundMusic(BattleMusic.OfBoss(0), BossMusicVolume);
        Goal = visitor.Owner;
        Prompt.Show(IntroLesson.Roll);
        yield return Wait.Until(() => visitor.Stats.HpBarValue < Weakened);
        Prompt.Hide();
        yield return Wait.Until(visitor.IsDead);
        BossFactory.EndFight();
        AttributionAgent.SubmitCompleteMission(StreetMission);
        Goal = null;
        Battle.player!.Action.isInvincible = true;
        yield return Wait.Seconds(LastBreath);
        Cutscene.Play(scene => StreetScenes.Ending(scene, visitor), MoveToBasement);
    }
}
