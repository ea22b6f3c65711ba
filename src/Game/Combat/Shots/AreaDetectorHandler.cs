namespace GreyBastion.Game;

/// <summary>
/// A blast. It may fly to its place or wait there; then everything within the ball of its child node is hurt at once.
/// It comes out of a pool and goes back by itself.
/// </summary>
public sealed class AreaDetectorHandler : Behaviour
{
    private const float Life = 6, Ahead = 0.05f;

    private Collider? _collider;
    private Arc? arc;
    private Vector3 _hitPosition;
    private string _endEffectName = "";
    private float age, explodesAt;

    /// <summary>What gathers everybody within the blast.</summary>
    public required AreaDetectorNode areaNode { get; init; }

    private DetectorHandler? _sender { get => field.Alive(); set; }

    /// <summary>A blast of a size. What it looks like on its way is up to its template.</summary>
    /// <param name="reach">From its middle to its edge, in metres.</param>
    /// <param name="look">What is seen of it before it explodes.</param>
    public static SceneObject Make(float reach, params Behaviour[] look)
    {
        var node = new AreaDetectorNode();
        return new SceneObject
        {
            Tag = "Weapon",
            Layer = Layers.Weapon,
            Components = [new SphereCollider { Radius = 0.25f, IsTrigger = true, IsSwept = true }, new AreaDetectorHandler { areaNode = node }, .. look],
            Children = [new SceneObject("Blast") { Tag = "Weapon", Layer = Layers.Weapon, Components = [new SphereCollider { Radius = reach, IsTrigger = true }, node] }],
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

    /// <summary>Flies in a bend and explodes where it lands, or on whomever it meets.</summary>
    /// <param name="bending">How the way bends; left out, chance decides.</param>
    /// <param name="effect">What is seen when it explodes.</param>
    public void LaunchParabolaMissile(DetectorHandler sender, float travelTime, Vector3 endPosition, Vector3? bending = null, string effect = "Explosion")
    {
        Launch(sender, endPosition, effect);
        arc = new(Owner.Position, endPosition, bending ?? Arc.RandomBend(), travelTime);
        SetFlying(true);
        explodesAt = travelTime;
    }

    /// <summary>Ends it: it goes back into the pool.</summary>
    public void ResetDetector()
    {
        areaNode.ResetDetector();
        Owner.IsActive = false;
    }

    /// <summary>Everything that the blast reached is hurt.</summary>
    internal void ReceiverTargets(List<DetectData> targets)
    {
        v3rdPersonCamera.instance?.ShakeCamera(0.05f);
        _sender?.DamageAttach(targets);
        if (_endEffectName == "")
            return;
        PSEffectManager.PSEffect(_endEffectName, _hitPosition);
        ResetDetector();
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (own != _collider || _sender is not { } sender || other.IsTrigger || DetectorNode.TargetBehind(other) is not { } thing || thing == sender.Owner || thing.Tag is "Weapon" or "Follower" || thing.Tag == sender.Owner.Tag || thing.Get<DetectorHandler>() == null)
            return;
        SetFlying(false);
        arc = null;
        explodesAt = float.PositiveInfinity;
        _hitPosition = thing.Position;
        PSEffectManager.PSEffect(_endEffectName, _hitPosition);
        areaNode.LaunchAreaBoom(this, sender, new DetectData(thing, other.ClosestPoint(Owner.Position)));
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (BattleManager.instance?.isPauseBattle == true)
            return;
        age += Clock.Delta;
        if (arc is { } bent)
        {
            Owner.Position = bent.At(age);
            if (bent.At(age + Ahead) is var next && next != Owner.Position)
                Owner.Rotation = FormulaManager.getLookAtTargetRotationNonFixedY(next, Owner.Position);
        }
        if (age >= explodesAt && _sender is { } sender)
        {
            explodesAt = float.PositiveInfinity;
            arc = null;
            SetFlying(false);
            areaNode.LaunchAreaBoom(this, sender);
        }
        if (age >= Life)
            ResetDetector();
    }

    private void Launch(DetectorHandler sender, Vector3 endPosition, string effect)
    {
        ResetDetector();
        (_sender, _hitPosition, _endEffectName, arc, age) = (sender, endPosition, effect, null, 0);
        Owner.Rotation = FormulaManager.getLookAtTargetRotationNonFixedY(endPosition, Owner.Position);
        Owner.IsActive = true;
    }

    private void SetFlying(bool isFlying) => (_collider ??= Get<Collider>()!).IsEnabled = isFlying;
}
