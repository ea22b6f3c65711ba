namespace GreyBastion.Game;

/// <summary>
/// Knows whom the player is dealing with. With the camera locked it keeps one enemy until he is lost; otherwise it takes
/// the nearest one, to help the player aim.
/// </summary>
public sealed class EnemyTargetHandler : Behaviour
{
    private const float Step = 0.5f, HeightRange = 2, LockRange = 10, BossRange = 300, AssistRange = 5, Eyes = 1;

    private static readonly Sole<EnemyTargetHandler> sole = new();

    private static readonly HashSet<string> seeThrough = ["Enemy", "Player", "Weapon", "OtherPlayer"];

    private readonly List<DetectorHandler> candidates = [], left = [], right = [];

    public static EnemyTargetHandler? instance => sole.Value;

    /// <summary>The enemy that the player is dealing with.</summary>
    public DetectorHandler? target { get => field.Alive(); private set; }

    /// <summary>Whether it helps the player aim without a lock; a setting of this device.</summary>
    public bool onAimAssist { get; set; } = true;

    /// <summary>1 while the camera is locked on somebody.</summary>
    public float OnLockedTargetFloat { get; private set; }

    /// <summary>Whether the fight reaches as far as the eye: against bosses.</summary>
    public bool IsBossFight { get; set; }

    /// <summary>The moment at which this target was chosen, for marks that close in on him.</summary>
    public double ChosenAt { get; private set; }

    /// <summary>Whether the player is told that he could strike his target down from behind; lessons about other moves don't mention it.</summary>
    public bool OnBackStabKill => target is { } enemy && BattleManager.questType is not (null or QuestType.LearnDodge or QuestType.LearnCounterAttack) && Player?.characterJoystickHandler?.CanBackstab(enemy) == true;

    /// <summary>Where the mark of the target belongs in the world.</summary>
    public Vector3? AimPoint => target is not { } enemy ? null
        : enemy.bodyNode?.lockPoint?.Position ?? enemy.Owner.Position + Vector3.UnitY * ((enemy.collider?.Bounds.High.Y - enemy.collider?.Bounds.Low.Y) / 2 ?? 1);

    private static DetectorHandler? Player => BattleManager.instance?.player;

    private static bool IsLocked => v3rdPersonCamera.instance?.lockCamera == true;

    private float Range => !IsLocked ? onAimAssist ? AssistRange : 0 : IsBossFight || BattleManager.CurrentGameMode == MultiPlayMode.ZombieKing ? BossRange : LockRange;

    private List<DetectorHandler> Candidates
    {
        get
        {
            candidates.Clear();
            if (BattleManager.instance is not { } battle)
                return candidates;
            candidates.AddRange(battle.enemys);
            candidates.AddRange(battle.protectedObjects);
            candidates.DropDestroyed();
            return candidates;
        }
    }

    /// <summary>The lock button: on, and off again.</summary>
    public void TargetButton() => v3rdPersonCamera.instance?.LockCamera(!IsLocked);

    /// <summary>Forgets the target.</summary>
    public void LetGo() => target = null;

    /// <summary>The enemy close by who stands where the player points.</summary>
    public DetectorHandler? Toward(Vector3 way)
    {
        const float Close = 3.5f, Cone = 50;
        var (best, least) = ((DetectorHandler?)null, Cone);
        foreach (var unit in Candidates)
            if (Player is { } player && Distance(player, unit) < Close && CanFight(player, unit) && Angles.Between(way, unit.Owner.Position - player.Owner.Position) is var aside && aside < least)
                (best, least) = (unit, aside);
        return best;
    }

    /// <summary>Goes on to the next enemy on screen: to a side, or to whatever side has one.</summary>
    public void ChangeLockTarget(DirectionType way = DirectionType.Must)
    {
        if (!IsLocked || target is not { } old || Player is not { } player || v3rdPersonCamera.instance?.myCamera is not { } camera)
            return;
        left.Clear();
        right.Clear();
        var middle = ScreenX(old);
        foreach (var unit in Candidates)
            if (unit != old && CanFight(player, unit) && Distance(player, unit) < Range)
                (ScreenX(unit) < middle ? left : right).Add(unit);
        left.Sort((a, b) => ScreenX(b).CompareTo(ScreenX(a)));
        right.Sort((a, b) => ScreenX(a).CompareTo(ScreenX(b)));
        var next = way switch
        {
            DirectionType.Left => left.FirstOrDefault(),
            DirectionType.Right => right.FirstOrDefault(),
            DirectionType.Must => right.FirstOrDefault() ?? left.FirstOrDefault(),
            _ => null,
        };
        if (next != null)
            Choose(next);

        float ScreenX(DetectorHandler unit) => camera.ToScreen(unit.Owner.Position) is var seen && seen.Z > 0 ? seen.X : MathF.CopySign(1e6f, seen.X);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        sole.Value = this;
        onAimAssist = World.Current.Preferences.GetInt(nameof(LocalSaveKey.GameSetting_AimAssist)) == 0;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Player is not { } player)
            return;
        if (target is { } old && !KeepsTarget(player, old))
            Drop(player);
        if (!player.Plays("Skill") && (!IsLocked || target == null))
            Search(player);
        if (!player.Plays("Roll"))
            OnLockedTargetFloat = target != null && IsLocked ? 1 : 0;
        player.animatorHandler?.Set("OnShootingMode", v3rdPersonCamera.instance?.cameraMode == CameraMode.Shooting);
    }

    private static float Distance(DetectorHandler a, DetectorHandler b) => Vector3.Distance(a.Owner.Position, b.Owner.Position);

    private static float HeightBetween(DetectorHandler a, DetectorHandler b) => MathF.Abs(a.Owner.Position.Y - b.Owner.Position.Y);

    private static bool IsInView(DetectorHandler unit) => unit.bodyNode is not { } body || body.skinBody.IsInView;

    private static bool CanFight(DetectorHandler player, DetectorHandler unit) =>
        unit.Owner.IsActiveInWorld && !unit.IsDead() && unit.teamIndex != player.teamIndex && player.IsAttachDamage(unit, BattleManager.CurrentGameMode)
        && IsInView(unit) && HeightBetween(player, unit) < HeightRange;

    /// <summary>What stands between two fighters, if anything does.</summary>
    private static SceneObject? Between(DetectorHandler player, DetectorHandler unit)
    {
        var (from, to) = (player.Owner.Position + Vector3.UnitY * Eyes, unit.Owner.Position + Vector3.UnitY * Eyes);
        return World.Current.Physics.Cast(from, to - from, Vector3.Distance(from, to), Layers.Sight, player.Owner)?.Object;
    }

    /// <summary>A wall hides an enemy, but never a boss; one whom the camera doesn't show stays locked for now.</summary>
    private bool KeepsTarget(DetectorHandler player, DetectorHandler old)
    {
        if (!old.Owner.IsActiveInWorld || old.IsDead() || HeightBetween(player, old) >= HeightRange || Distance(player, old) > Range + Step)
            return false;
        return !IsLocked || old.roleType == RoleType.Enemy_Boss || !IsInView(old) || Between(player, old) is not { } thing || IsFighter(thing) || thing.Tag == "ProtectedObject";
    }

    private static bool IsFighter(SceneObject thing) => thing.GetAbove<DetectorHandler>() != null || seeThrough.Contains(thing.Tag);

    private void Search(DetectorHandler player)
    {
        var (best, bound) = ((DetectorHandler?)null, Range + Step);
        foreach (var unit in Candidates)
            if (CanFight(player, unit) && Distance(player, unit) is var distance && distance < bound - Step)
                (best, bound) = (unit, distance);
        if (best == null || best == target)
            return;
        if (Between(player, best) is not { } thing)
            return;
        if (IsFighter(thing) || thing.Tag == "ProtectedObject" && player.IsMeleeWeapon())
            Choose(best);
        else if (target?.roleType != RoleType.Enemy_Boss)
            Drop(player);
    }

    private void Choose(DetectorHandler enemy)
    {
        target = enemy;
        ChosenAt = Clock.Now;
    }

    /// <summary>In the middle of a roll the player still means the same enemy.</summary>
    private void Drop(DetectorHandler player)
    {
        if (!player.isRolling || !player.Plays("Roll"))
            target = null;
    }
}
