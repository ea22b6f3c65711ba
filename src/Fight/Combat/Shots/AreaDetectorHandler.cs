namespace GreyBastion.Fight;

/// <summary>
/// A pooled area attack. It flies to its position or waits there, then damages everything in the sphere of its child node.
/// </summary>
public sealed class AreaDetectorHandler : InterruptibleShot
{
    private const float Lifetime = 6,
        LookAheadTime = 0.05f;

    private Collider? _collider;
    private ThrowArc? arc;
    private Vector3 _hitPosition;
    private string _endEffectName = "";
    private float age,
        power,
        explodesAt;
    private SceneObject? landingMark;

    /// <summary>Collects the targets within the blast.</summary>
    public required AreaDetectorNode areaNode { get; init; }

    private DetectorHandler? _sender
    {
        get => field.Alive();
        set;
    }

    /// <inheritdoc/>
    protected override IEnumerable<Behaviour> Visuals =>
        landingMark.Alive() is { } mark ? base.Visuals.Concat(VisualsOf(mark)) : base.Visuals;

    /// <summary>Builds an area attack.</summary>
    /// <param name="radius">The radius in metres.</param>
    /// <param name="visuals">The components that show it before it explodes.</param>
    public static SceneObject Make(float radius, params Behaviour[] visuals)
    {
        var node = new AreaDetectorNode();
        return new SceneObject
        {
            Tag = "Weapon",
            Layer = Layers.Weapon,
            Components =
            [
                new SphereCollider
                {
                    Radius = 0.25f,
                    IsTrigger = true,
                    IsSwept = true,
                },
                new AreaDetectorHandler { areaNode = node },
                .. visuals,
            ],
            Children =
            [
                new SceneObject("Blast")
                {
                    Tag = "Weapon",
                    Layer = Layers.Weapon,
                    Components = [new SphereCollider { Radius = radius, IsTrigger = true }, node],
                },
            ],
        };
    }

    /// <summary>The ground explodes at a place after a while.</summary>
    public void LaunchBoom(DetectorHandler sender, Vector3 endPosition, float delay)
    {
        Launch(sender, endPosition, "");
        Owner.Position = endPosition;
        SetFlying(false);
        explodesAt = delay;
    }

    /// <summary>Flies in an arc and explodes on landing or on the first unit it hits. A ring on the floor shows where.</summary>
    /// <param name="bending">The arc's bend; random by default.</param>
    /// <param name="effect">The explosion effect.</param>
    public void LaunchParabolaMissile(
        DetectorHandler sender,
        float travelTime,
        Vector3 endPosition,
        Vector3? bending = null,
        string effect = "Explosion"
    )
    {
        Launch(sender, endPosition, effect);
        arc = new(Owner.Position, endPosition, bending ?? ThrowArc.RandomBend(), travelTime);
        SetFlying(true);
        explodesAt = travelTime;
        if (sender.roleType is RoleType.Player or RoleType.Pvp_Player || PSEffectManager.isOutOfDistance(endPosition))
            return;
        landingMark = PSEffectManager.CreatePSEffect("Landing_Mark", endPosition);
        landingMark?.IsActive = true;
    }

    /// <summary>Ends it: it goes back into the pool.</summary>
    public void ResetDetector()
    {
        areaNode.ResetDetector();
        Owner.IsActive = false;
    }

    /// <summary>Damages everything that the blast reached.</summary>
    internal void ReceiverTargets(List<DetectData> targets)
    {
        v3rdPersonCamera.instance?.ShakeCamera(0.05f);
        _sender?.Strike(targets, power);
        if (_endEffectName == "")
            return;
        PSEffectManager.PSEffect(_endEffectName, _hitPosition);
        ResetDetector();
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (
            own != _collider
            || _sender is not { } sender
            || other.IsTrigger
            || DetectorNode.TargetOf(other) is not { } hitObject
            || hitObject == sender.Owner
            || hitObject.Tag is "Weapon" or "Follower"
            || hitObject.Tag == sender.Owner.Tag
            || hitObject.Get<DetectorHandler>() == null
        )
            return;
        SetFlying(false);
        arc = null;
        explodesAt = float.PositiveInfinity;
        _hitPosition = hitObject.Position;
        areaNode.LaunchAreaBoom(this, sender, new DetectData(hitObject, other.ClosestPoint(Owner.Position)));
    }

    /// <inheritdoc/>
    protected override void Advance()
    {
        age += Clock.Delta;
        if (arc is { } path)
        {
            Owner.Position = path.At(age);
            if (path.At(age + LookAheadTime) is var next && next != Owner.Position)
                Owner.Rotation = FormulaManager.getLookAtTargetRotationNonFixedY(next, Owner.Position);
        }
        if (age >= explodesAt && _sender is { } sender)
        {
            explodesAt = float.PositiveInfinity;
            arc = null;
            SetFlying(false);
            areaNode.LaunchAreaBoom(this, sender);
        }
        if (age >= Lifetime)
            ResetDetector();
    }

    private void Launch(DetectorHandler sender, Vector3 endPosition, string effect)
    {
        ResetDetector();
        power = sender.Stats.damagePower;
        _sender = sender;
        _hitPosition = endPosition;
        _endEffectName = effect;
        arc = null;
        age = 0;
        Owner.Rotation = FormulaManager.getLookAtTargetRotationNonFixedY(endPosition, Owner.Position);
        Owner.IsActive = true;
    }

    private void SetFlying(bool isFlying)
    {
        (_collider ??= Get<Collider>()!).IsEnabled = isFlying;
        if (isFlying)
            return;
        landingMark?.IsActive = false;
        landingMark = null;
    }
}
