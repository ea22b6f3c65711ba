namespace GreyBastion.Fight;

/// <summary>
/// The hit box of a weapon, foot or fist. It is off until a clip enables it, and then reports each object it touches to its owner once.
/// </summary>
public sealed class DetectorNode : Behaviour
{
    private const float HighestSwing = 2.2f,
        ArmRadius = 0.45f;

    private readonly List<SceneObject> targets = [];

    /// <summary>The unit that owns the hit box.</summary>
    public DetectorHandler? detectorHandler
    {
        get => field.Alive();
        set;
    }

    /// <summary>The follower who owns the hit box, when no unit does.</summary>
    public FollowerHandler? followerHandler { get; set; }

    /// <summary>Whether a target counts again each time it comes in.</summary>
    public bool isMultipleSameTarget { get; set; }

    /// <summary>The trigger that it listens to.</summary>
    public Collider? myCollider => field ??= Get<Collider>();

    /// <summary>Whether the hit box is enabled.</summary>
    public bool IsOpen => myCollider?.IsEnabled == true;

    /// <summary>Starts a new hit: everything can be hit again, including what already overlaps.</summary>
    public void EnableDetector() => Switch(true);

    /// <summary>Ends the hit.</summary>
    public void DisableDetector() => Switch(false);

    /// <summary>Whether this hit has already touched an object.</summary>
    public bool HasTarget(SceneObject target) => targets.Contains(target);

    /// <inheritdoc/>
    protected override void OnCreate() => Switch(false);

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (
            own != myCollider
            || BattleManager.instance?.isPauseBattle == true
            || TargetOf(other) is not { } target
            || target == detectorHandler?.Owner
            || !isMultipleSameTarget && HasStruck(target)
        )
            return;
        if (detectorHandler is { } owner)
            owner.Strike(new DetectData(target, other.ClosestPoint(Owner.Position)));
        else
            followerHandler?.Strike(target, other.ClosestPoint(Owner.Position));
        targets.Add(target);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (
            !IsOpen
            || detectorHandler is not ({ roleType: RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss } or { zombieType: ZombieType.Tank })
            || BattleManager.instance is not { isPauseBattle: false, player: { } player }
            || Get<WeaponHandler>() is not { } weapon
            || !IsUnderArm(detectorHandler.Owner.Position, weapon.Tip, player.Owner.Position)
        )
            return;
        if (HasStruck(player.Owner))
            return;
        targets.Add(player.Owner);
        detectorHandler.Strike(new DetectData(player.Owner, player.Owner.Position + Vector3.UnitY));
    }

    /// <summary>Whether this hit has already touched an object. An enemy's blow with both hands is still one blow.</summary>
    private bool HasStruck(SceneObject target)
    {
        if (HasTarget(target))
            return true;
        if (detectorHandler is not { bodyNode: { } body } owner || !owner.IsGameEnemy() || Get<WeaponHandler>() == null)
            return false;
        foreach (var hand in body.Weapons)
            if (hand.detectorNode?.HasTarget(target) == true)
                return true;
        return false;
    }

    /// <summary>
    /// Whether someone stands between a body and the weapon that it swings. The long arms of a giant would otherwise reach over those at its
    /// feet.
    /// </summary>
    private static bool IsUnderArm(Vector3 body, Vector3 tip, Vector3 place)
    {
        if (tip.Y - place.Y > HighestSwing)
            return false;
        var (arm, offset) = ((tip - body) with { Y = 0 }, (place - body) with { Y = 0 });
        var along = Math.Clamp(Vector3.Dot(offset, arm) / MathF.Max(0.01f, arm.LengthSquared()), 0, 1);
        return Vector3.Distance(offset, arm * along) < ArmRadius;
    }

    /// <summary>The object that a collider belongs to: the unit for its solid colliders, null for its triggers.</summary>
    internal static SceneObject? TargetOf(Collider other) =>
        other.Body.Alive() is not { } body || other.Owner.Get<DetectorHandler>() != null ? other.Owner
        : other.IsTrigger ? null
        : body.Owner;

    private void Switch(bool isOpen)
    {
        targets.Clear();
        if (myCollider is not { } collider)
            return;
        collider.IsEnabled = false;
        collider.IsEnabled = isOpen;
    }
}
