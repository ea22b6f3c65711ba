using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A boulder that rolls along a path over and over, and knocks down every fighter that it hits.</summary>
public sealed class BattleDeathRunStoneController : Behaviour
{
    private const float Radius = MissionProps.BoulderRadius,
        ArrivalDistance = 0.1f,
        Acceleration = 0.5f,
        _stopTime = 0.8f,
        LongestPause = 2;
    private const float DamageShare = 0.25f,
        DropHeight = 3.2f,
        DropTime = 0.3f,
        ShakeRange = 9;

    private readonly SceneObject model = new("Model")
    {
        Layer = Layers.IgnoreRaycast,
        LocalPosition = new(0, Radius, 0),
        Components = [new MeshRenderer { Mesh = MissionProps.Boulder }],
    };
    private readonly SphereCollider _collider = new()
    {
        Centre = new(0, Radius, 0),
        Radius = Radius,
        IsTrigger = true,
    };
    private int _pathIndex;
    private float _accelerationSpeed;
    private double _waitingTime;

    /// <summary>Its path, from the start point to the end point.</summary>
    public required IReadOnlyList<BattleDeathRunPathNode> pathNodes { get; init; }

    /// <summary>Its top speed, in metres per tick.</summary>
    public float moveSpeed { get; init; } = 0.18f;

    /// <summary>Fire and poison boulders add their debuff to a hit.</summary>
    public GameTrapType trapType { get; init; } = GameTrapType.Stone;

    /// <summary>Whether it rolls; only then does it hurt.</summary>
    public bool IsRolling { get; private set; }

    /// <summary>The point that it rolls to.</summary>
    public Vector3 NextNode => pathNodes[_pathIndex].Position;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        Owner.Add(model);
        Owner.Attach(_collider);
        Owner.Attach(
            new Lamp
            {
                Colour = Colour.Hex(0xFF7A2A),
                Range = 5,
                Strength = 0.9f,
                Flicker = 0.1f,
                Offset = new(0, 0.4f, 0),
            }
        );
        var nearest = pathNodes.Index().MinBy(node => Vector3.DistanceSquared(node.Item.Position, Owner.Position)).Index;
        _pathIndex = (nearest + 1) % pathNodes.Count;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (pathNodes.Count < 2 || Clock.Unpaused <= _waitingTime)
            return;
        if (IsRolling = Vector3.Distance(Owner.Position, NextNode) >= ArrivalDistance)
            Roll();
        else
            Arrive();
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (
            IsRolling
            && other.Owner.Tag is "Player" or "Enemy"
            && other.Owner.Get<DetectorHandler>() is { } unit
            && (unit.canBackstab || unit.IsPlayer)
            && !unit.IsInvincibleAnimation()
            && !unit.IsDead()
            && BattleBase.instance is { onMission: true }
        )
        {
            Hit(unit);
        }
    }

    private void Roll()
    {
        _accelerationSpeed = float.Lerp(_accelerationSpeed, 1, Clock.Delta * Acceleration);
        var offset = NextNode - Owner.Position;
        var (direction, step) = (Vector3.Normalize(offset), MathF.Min(offset.Length(), moveSpeed * _accelerationSpeed));
        Owner.Position += direction * step;
        var spin = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitY, direction), step / Radius);
        model.LocalRotation = Quaternion.Normalize(spin * model.LocalRotation);
    }

    private void Arrive()
    {
        if (pathNodes[_pathIndex].hitWallEffect)
        {
            (_accelerationSpeed, _waitingTime) = (0, Clock.Unpaused + _stopTime);
            Crash("StoneGroundExplosion");
        }
        if (++_pathIndex < pathNodes.Count)
            return;
        var pause = SeededRandom.Shared.Range(0, LongestPause);
        (_pathIndex, _waitingTime) = (0, Clock.Unpaused + pause + DropTime);
        _collider.IsEnabled = model.IsActive = false;
        Crash("Explosion_Weak");
        Tween.Delay(this, pause, DropAtStart);
    }

    private void DropAtStart()
    {
        Owner.Position = pathNodes[0].Position;
        _collider.IsEnabled = model.IsActive = true;
        model.LocalPosition = new(0, Radius + DropHeight, 0);
        Tween.MoveLocal(model, new(0, Radius, 0), DropTime).WithEase(Ease.InQuad);
    }

    private void Crash(string effect)
    {
        PSEffectManager.PSEffect(effect, Owner.Position);
        if (BattleManager.instance?.player is { } player && Vector3.Distance(player.Owner.Position, Owner.Position) < ShakeRange)
            v3rdPersonCamera.instance?.ShakeCamera(0.1f);
    }

    private void Hit(DetectorHandler unit)
    {
        var (health, before) = (unit.Stats.MaxHp * (unit.IsGameEnemy() ? 0.5f : 1), unit.Stats.currentHp);
        unit.GetHit(
            null,
            unit.Owner.Position + Vector3.UnitY * 0.5f,
            new DamageInfo(Rounding.Nearest(health * DamageShare), DamageType.Bleeding)
        );
        if (unit.Stats.currentHp >= before)
            return;
        if (unit.IsPlayer)
        {
            v3rdPersonCamera.instance?.ShakeCamera(0.5f);
            BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_TriggerAnyTrap, 1);
        }
        if (unit.IsDead())
            return;
        TrapBase.ApplyDebuff(unit, trapType, health);
        unit.Owner.LookAt(Owner.Position);
        unit.Hold();
        unit.DeadToResetAnimator();
        unit.animatorHandler?.Play(States.Knock_Down);
    }
}
