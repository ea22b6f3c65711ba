namespace GreyBastion.Fight;

/// <summary>
/// The boss room of a mission. It creates the bosses, offers its door to the player, plays the entrance, brings in one
/// stage boss after the other, and raises <see cref="isWin"/> when the last one is dead.
/// </summary>
public sealed partial class BossGameAreaManager : Behaviour
{
    private const float CreateInterval = 0.1f,
        StageDelay = 3,
        MusicVolume = 1;

    private static readonly Singleton<BossGameAreaManager> singleton = new();

    private readonly List<DetectorHandler> _bosses = [],
        _stageBosses = [];
    private int _stageIndex = -1;
    private bool isStagePending;

    /// <summary>The boss room of the current scene; null where there is none.</summary>
    public static BossGameAreaManager? instance => singleton.Value;

    /// <summary>The bosses that fight here.</summary>
    public required BossEncounter Encounter { get; init; }

    /// <summary>Where each of the first bosses starts. Stage bosses start at the first point.</summary>
    public required IReadOnlyList<SceneObject> bossStartPoints { get; init; }

    /// <summary>Where the player stands when the fight starts.</summary>
    public required SceneObject playerStartPoint { get; init; }

    /// <summary>The room's door.</summary>
    public required BossDoor Door { get; init; }

    /// <summary>The entrance in which the stage rises, and the gate before the exit.</summary>
    public required BattleBossAnimationManager LongEntrance { get; init; }

    /// <summary>The bosses of the current stage.</summary>
    public IReadOnlyList<DetectorHandler> Bosses => _bosses;

    /// <summary>Whether the fight has been triggered.</summary>
    public bool hasInit { get; private set; }

    /// <summary>Whether the door has been opened, so that it is no longer offered.</summary>
    public bool hasOpen { get; private set; }

    /// <summary>Whether the fight runs: from the trigger until the last boss dies.</summary>
    public bool onBattle { get; private set; }

    /// <summary>The boss that died last.</summary>
    public DetectorHandler? LastKilled { get; private set; }

    /// <summary>Whether every boss of every stage is dead.</summary>
    public bool isWin { get; private set; }

    /// <summary>Whether the bosses stand in view from the start.</summary>
    public bool isShowAtBeginning => Encounter.IsShownAtStart;

    private static BattleManager Battle => BattleManager.instance!;

    /// <summary>Whether every boss has a start point and a unit file, and the first one a table row.</summary>
    public bool IsReady() =>
        Encounter.BossIds.Length > 0
        && bossStartPoints.Count >= Encounter.BossIds.Length
        && StaticBossData.GetBossById(Encounter.BossIds[0]) != null
        && Encounter.BossIds.Concat(Encounter.StageBossIds).All(static id => EnemyUnit.Of(id) != null);

    /// <summary>Creates the bosses of all stages, invincible and without AI. A room that is set up wrongly gets none.</summary>
    public IEnumerator<Wait> Init()
    {
        if (!IsReady())
        {
            Debug.LogError($"The boss room lacks a start point, unit or table row for bosses {string.Join(", ", Encounter.BossIds)}");
            yield break;
        }
        SoundHandler.PrepareMusic(BattleMusic.OfBoss(Battle.missionId));
        foreach (var (id, point) in Encounter.BossIds.Zip(bossStartPoints))
        {
            _bosses.Add(BossFactory.Create(id, Encounter.StatsOf(id), point));
            yield return Wait.Seconds(CreateInterval);
        }
        foreach (var id in Encounter.StageBossIds)
        {
            _stageBosses.Add(BossFactory.Create(id, Encounter.StatsOf(Encounter.BossIds[0]), bossStartPoints[0]));
            yield return Wait.Seconds(CreateInterval);
        }
        if (!isShowAtBeginning)
            yield break;
        ShowBosses();
        OpenDoor();
    }

    /// <summary>Starts the fight; only the first call counts.</summary>
    public void TriggerBossFight()
    {
        if (hasInit || _bosses.Count == 0 || Battle.player?.IsDead() != false)
            return;
        hasInit = hasOpen = onBattle = true;
        EnemyTargetHandler.instance?.IsBossFight = true;
        UISpeechManager.instance?.ClearLastTopInstruction();
        Door.SetOpen(false);
        ThrowItemHandler.RemoveThrowItem();
        // In an open room a challenge may still need them.
        if (!isShowAtBeginning)
            RemoveEnemies();
        PlacePlayer();
        ShowBosses();
        BattleKillBossStory.PlayIntro(this, StartFight);
    }

    /// <summary>Called when a boss dies. Once all are dead, the next stage follows or the room is won.</summary>
    public void KilledBoss(DetectorHandler boss)
    {
        LastKilled = boss;
        if (!onBattle || isStagePending || _bosses.Exists(static boss => !boss.IsDead()))
            return;
        if (_stageIndex + 1 < _stageBosses.Count)
        {
            isStagePending = true;
            StartRoutine(NextStage());
            return;
        }
        (onBattle, isWin) = (false, true);
        BossFactory.EndFight();
        Door.SetOpen(true);
        LongEntrance.OnBossDead();
    }

    /// <summary>Starts the boss music.</summary>
    public static void PlayBossSound() => SoundHandler.PlayBackgroundMusic(BattleMusic.OfBoss(Battle.missionId), MusicVolume);

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnDestroy() => EnemyTargetHandler.instance?.IsBossFight = false;

    private IEnumerator<Wait> NextStage()
    {
        yield return Wait.Seconds(StageDelay);
        yield return Wait.Until(static () => Battle is { isPauseBattle: false, player: { } player } && !player.IsDead());
        RemoveEnemies();
        _bosses.Clear();
        _bosses.Add(_stageBosses[++_stageIndex]);
        isStagePending = false;
        PlacePlayer();
        ShowBosses();
        BossCutscenes.PlayEntrance(_bosses, StartFight);
    }

    /// <summary>Takes out the enemies that the player left behind, or the dead bosses of the last stage.</summary>
    private static void RemoveEnemies()
    {
        foreach (var enemy in Battle.enemys.Where(static enemy => !enemy.IsDestroyed))
        {
            enemy.DelayDisable();
            enemy.Owner.IsActive = false;
        }
        Battle.enemys.Clear();
    }

    private void PlacePlayer()
    {
        var player = Battle.player!;
        player.StandStill();
        PlayerRoot.Place(player, playerStartPoint.Position, playerStartPoint.Heading);
        foreach (var follower in World.Current.Roots.Select(static root => root.Get<FollowerHandler>()))
            follower?.TeleportToPlayer();
    }

    private void ShowBosses() => _bosses.ForEach(static boss => boss.Owner.IsActive = true);

    private void StartFight() => BossFactory.StartFight(_bosses);
}
