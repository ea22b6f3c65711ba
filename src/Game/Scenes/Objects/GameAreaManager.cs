namespace GreyBastion.Game;

/// <summary>
/// A part of a room whose gates fall when something springs them: a step over the threshold, a switch, a chest. Enemies come in,
/// and the gates rise again over the last of them, or free the switch that raises them.
/// </summary>
public sealed class GameAreaManager : Behaviour
{
    private const int DoorsOpen = 3012, SwitchReady = 3013;
    private const float MessageTime = 2;

    private static readonly Sole<GameAreaManager> sole = new();
    private static readonly WorldLocal<List<GameAreaManager>> all = new(static () => []);

    private bool isReadyToTriggerTrap, isUnlockedTrap, isReadyToKillTarget;
    private BattleManager? battle;

    /// <summary>The area that was made last; null where there is none.</summary>
    public static GameAreaManager? instance => sole.Value;

    /// <summary>All areas of the present room.</summary>
    public static IReadOnlyList<GameAreaManager> areaManagers => all.Value;

    public required TrapType trapType { get; init; }

    /// <summary>Where its enemies come in; all of them must die.</summary>
    public IReadOnlyList<EnemySpawningPoint> requireEnemies { get; init; } = [];

    public IReadOnlyList<SceneObject> doorObjects { get; init; } = [];

    /// <summary>How high the gates hang when they are open, and when they are shut.</summary>
    public float defaultDoorOpen_Y { get; init; } = 3.3f;

    /// <inheritdoc cref="defaultDoorOpen_Y"/>
    public float defaultDoorClose_Y { get; init; } = 0.24f;

    public float doorMovingTime { get; init; } = 0.6f;

    /// <summary>Its key among the doors that the player's profile remembers; 0 is forgotten when he leaves.</summary>
    public int uniqueTrapId { get; init; }

    /// <summary>If there is one, the gates wait for this switch when the area is free.</summary>
    public SwitchController? openDoorSwitchControl { get; init; }

    /// <summary>What springs it: steps, a switch or a chest.</summary>
    public IReadOnlyList<GenericAreaEvent> triggerPassArea { get; init; } = [];

    /// <inheritdoc cref="triggerPassArea"/>
    public SwitchController? trapSwitchController { get; init; }

    /// <inheritdoc cref="triggerPassArea"/>
    public TreasureBoxHandler? triggerTreasureBox { get; init; }

    /// <summary>The quest that mends a broken switch, and the step of the story that does.</summary>
    public int fixSwitchQuestId { get; init; }

    /// <inheritdoc cref="fixSwitchQuestId"/>
    public int minFixUserIntroStep { get; init; }

    /// <summary>Seconds between the fall of the gates and the enemies.</summary>
    public float delayEnemySpawnTime { get; init; }

    /// <summary>Something set it off; only the first time counts.</summary>
    public void OnTriggerEnterTrap()
    {
        if (!isReadyToTriggerTrap)
            return;
        isReadyToTriggerTrap = false;
        Move(defaultDoorClose_Y);
        Tween.Delay(Owner, MathF.Max(0, delayEnemySpawnTime), BringEnemies);
        isReadyToKillTarget = true;
        if (uniqueTrapId >= 1)
            SaveDataManager.GetProfile().userOpenedDoor.TryAdd(uniqueTrapId, 1);
    }

    /// <summary>Raises all gates.</summary>
    public void SwitchOpenAllDoor() => Move(defaultDoorOpen_Y);

    /// <summary>Sets the area free.</summary>
    /// <param name="needIndicator">Whether the player is told.</param>
    public void TriggerOpenDoorOrActivateSwitch(bool needIndicator)
    {
        if (isUnlockedTrap)
            return;
        isUnlockedTrap = true;
        if (openDoorSwitchControl is { } control)
        {
            control.turnOnSwitchHandler = SwitchOpenAllDoor;
            control.ActivateTheSwitch(true);
        }
        else
            SwitchOpenAllDoor();
        if (needIndicator)
            UIMessageManager.instance?.StartMessage(GameLanguageManager.GetStringById(openDoorSwitchControl == null ? DoorsOpen : SwitchReady), MessageTime);
        StopWatching();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        sole.Value = this;
        all.Value.Add(this);
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        battle = BattleManager.instance;
        if (battle != null)
            battle.onEnemyDie += OnEnemyDie;
        isReadyToTriggerTrap = trapType is TrapType.PassThroughAreaTrap or TrapType.TriggerSwitchTrap or TrapType.OpenTreasureTrap && !IsRemembered;
        if (trapType is TrapType.PassThroughAreaTrap or TrapType.TriggerSwitchTrap or TrapType.OpenTreasureTrap)
            foreach (var door in doorObjects)
                door.LocalPosition = door.LocalPosition with { Y = defaultDoorOpen_Y };
        foreach (var step in triggerPassArea)
            step.colliderHandler = this;
        if (triggerTreasureBox is { } chest)
            chest.onBoxOpenAction = OnTriggerEnterTrap;
        if (trapSwitchController is { } control)
        {
            control.turnOnSwitchHandler = OnTriggerEnterTrap;
            control.ActivateTheSwitch(true);
        }
        if (trapType == TrapType.BrokenSwitch)
            Judge(openDoorSwitchControl!);
        isReadyToKillTarget = trapType == TrapType.KillEnemyByDefault;
        if (isReadyToKillTarget && requireEnemies.Count == 0)
            TriggerOpenDoorOrActivateSwitch(false);
    }

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        all.Value.Remove(this);
        StopWatching();
    }

    private bool IsRemembered => uniqueTrapId >= 1 && SaveDataManager.GetProfile().userOpenedDoor.ContainsKey(uniqueTrapId);

    private void OnEnemyDie()
    {
        if (isReadyToKillTarget && requireEnemies.Count > 0 && requireEnemies.All(static point => point.IsKilledAllEnemy()))
            TriggerOpenDoorOrActivateSwitch(true);
    }

    private void StopWatching()
    {
        if (battle != null)
            battle.onEnemyDie -= OnEnemyDie;
    }

    // A switch that somebody was asked to mend works from then on.
    private void Judge(SwitchController control)
    {
        var profile = SaveDataManager.GetProfile();
        control.SetBrokenSwitch(!(minFixUserIntroStep >= 1 && profile.userIntroStep >= minFixUserIntroStep || profile.userFinishQuest.Contains(fixSwitchQuestId)));
        if (!control.isBrokenSwitch)
            control.ActivateTheSwitch(true);
    }

    private void BringEnemies()
    {
        if (BattleEnemySpawningHandler.instance is not { } spawner)
            return;
        foreach (var point in requireEnemies)
            if (StaticFloorEnemyGroupData.DrawEnemy(MapManager.currentGameExit?.floorNumber ?? 1, battle?.missionId ?? 0) is { } row && spawner.CreateEnemy(row.id, point.Owner, in_foundTarget: battle?.player) is { } unit)
                point.enemys.Add(unit);
    }

    private void Move(float height)
    {
        foreach (var door in doorObjects)
        {
            Tween.Cancel(door);
            Tween.MoveLocal(door, door.LocalPosition with { Y = height }, doorMovingTime).Along(height < 1 ? Ease.InQuad : Ease.OutQuad);
            SoundHandler.Play3DSound(door, "Gate_Open_1", 1);
        }
    }
}
