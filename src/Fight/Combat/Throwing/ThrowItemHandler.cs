using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A thrown combat item. It flies, bounces, waits for its fuse, and then hits the fighters in its area or unfolds a turret.</summary>
public sealed class ThrowItemHandler(
    SkillTreeType kind,
    SceneObject model,
    SceneObject afterEffect,
    ThrowItemDetectorNode detectorNode,
    TurretAIController? turret
) : Behaviour
{
    // Lighter than the fighters' gravity, so that the eye can follow the arc.
    private const float Gravity = 16,
        SpeedPerForce = 0.03f,
        Radius = 0.09f,
        Bounciness = 0.3f,
        Grip = 0.78f,
        RestSpeed = 0.6f,
        SpinSpeed = 720,
        LongestFall = 20;

    private static readonly WorldLocal<List<ThrowItemHandler>> throwItems = new(static () => []);

    private readonly ThrownItem item = CombatItemHelper.combatItemMap[kind].Thrown!;
    private DetectorHandler sender = null!;
    private SceneObject? warning;
    private Vector3 velocity;
    private uint obstacles;
    private float damage,
        lowestHeight,
        spin,
        sinceLanding,
        sincePulse;
    private int bounceSounds = 3,
        pulses;
    private bool isFollower,
        hasLanded,
        isResting,
        isArmed,
        hasFirstDamage = true;

    /// <summary>A landed item of another team that can still hurt a fighter within a margin of its area.</summary>
    public static ThrowItemHandler? ThreatTo(DetectorHandler fighter, float margin)
    {
        foreach (var thrown in throwItems.Value)
            if (
                thrown.IsDangerous
                && thrown.sender.teamIndex != fighter.teamIndex
                && Vector3.Distance(thrown.Owner.Position, fighter.Owner.Position) < thrown.item.Radius + margin
            )
                return thrown;
        return null;
    }

    /// <summary>Removes every thrown item, with its fire, poison or turret.</summary>
    public static void RemoveThrowItem()
    {
        foreach (var thrown in throwItems.Value.ToArray())
            thrown.Owner.Destroy();
    }

    private bool IsDangerous => hasLanded && turret == null && (pulses < item.Pulses || sincePulse <= item.Window);

    /// <summary>Starts the flight.</summary>
    public void ThrowItem(float damage, DetectorHandler sender, Vector3 force, bool isFollower)
    {
        (this.damage, this.sender, this.isFollower) = (damage, sender, isFollower);
        (velocity, lowestHeight) = (force * SpeedPerForce, Owner.Position.Y - LongestFall);
        obstacles = Layers.Obstacles | 1u << Layers.Door | 1u << (sender.IsGameEnemy() ? Layers.Player : Layers.Enemy);
        Owner.Heading = Angles.Of(force);
        turret?.Setup(sender, (int)(isFollower ? damage : damage * sender.Stats.skillDamage), isFollower);
    }

    /// <summary>Hits an object that the area touched.</summary>
    public void OnDetected(in DetectData hit)
    {
        if (hit.target.Get<DetectorHandler>() is not { IsHurtFromAfar: true } target || target.IsDead())
        {
            hit.target.Get<IBreakable>()?.BreakItem(0);
            return;
        }
        if (sender.IsDestroyed || target.teamIndex == sender.teamIndex)
            return;
        var record = isFollower ? new DamageInfo((int)damage, DamageType.Follower) : new DamageInfo();
        record.skillType = kind;
        if (item.FollowerHitsOnce && !hasFirstDamage)
            record.damage = 0;
        hasFirstDamage = false;
        target.GetHit(sender, hit.hitPosition, record);
        if (item.KnocksDown && !sender.IsDead() && target.CanBeKnockedDown)
            target.animatorHandler?.Play(States.Knock_Down);
    }

    /// <inheritdoc/>
    protected override void OnEnable() => throwItems.Value.Add(this);

    /// <inheritdoc/>
    protected override void OnDisable() => throwItems.Value.Remove(this);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (BattleManager.instance?.isPauseBattle == true)
            return;
        if (!isResting)
            Fly();
        if (BattleManager.AreTimersHeld)
            return;
        if (hasLanded)
            sinceLanding += Clock.Delta;
        if (Owner.Position.Y < lowestHeight || !hasLanded && sender.IsDestroyed || sinceLanding >= item.Delay + item.Lifetime)
            Owner.Destroy();
        else if (isArmed)
            UpdateArea();
        else if (hasLanded && sinceLanding >= item.Delay)
            Arm();
    }

    private void Fly()
    {
        velocity.Y -= Gravity * Clock.Delta;
        var (direction, step) = (Vector3.Normalize(velocity), velocity.Length() * Clock.Delta);
        if (!hasLanded)
            model.LocalRotation = Angles.Rotation(spin += SpinSpeed * Clock.Delta, 0, 0);
        if (World.Current.Physics.Cast(Owner.Position, direction, step + Radius, obstacles, sender.Owner) is not { } hit)
        {
            Owner.Position += direction * step;
            return;
        }
        Owner.Position = hit.Point + hit.Normal * Radius;
        var into = hit.Normal * Vector3.Dot(velocity, hit.Normal);
        velocity = (velocity - into) * (1 - Grip) - into * Bounciness;
        isResting = hit.Normal.Y > 0.5f && velocity.Length() < RestSpeed;
        // After the first contact it drops past fighters instead of riding on them.
        obstacles &= ~(1u << Layers.Player | 1u << Layers.Enemy);
        if (item.Delay == 0)
            SoundHandler.Play3DSound(Owner.Position, "ThrowableItem_Molotov", 1);
        else if (bounceSounds-- > 0)
            SoundHandler.Play3DSound(Owner.Position, "ThrowableItem_HitOnGround", SeededRandom.Shared.Range(0.15f, 0.25f));
        if (!hasLanded && sender.IsGameEnemy() && turret == null)
            ShowWarning();
        hasLanded = true;
    }

    private void ShowWarning() =>
        warning = Owner.Add(
            new SceneObject("Warning")
            {
                LocalScale = new(item.Radius),
                Components = [new ParticleEffect { Data = BattleEffects.Of("Thrown_Warning")! }],
            }
        );

    private void Arm()
    {
        (isArmed, isResting) = (true, true);
        if (World.Current.Physics.Cast(Owner.Position, -Vector3.UnitY, LongestFall, Layers.Walls) is { } floor)
            Owner.Position = floor.Point;
        warning?.Destroy();
        (model.IsActive, afterEffect.IsActive) = (false, true);
        if (item.ArmingSound is { } sound)
            SoundHandler.Play3DSound(Owner.Position, sound, turret == null ? 0.6f : 0.4f);
        UpdateArea();
    }

    private void UpdateArea()
    {
        if (pulses < item.Pulses && sinceLanding - item.Delay >= item.FirstPulse + pulses * item.Interval)
            Pulse();
        else if ((sincePulse += Clock.Delta) > item.Window)
            detectorNode.DisableDetector();
    }

    private void Pulse()
    {
        hasFirstDamage &= pulses == 0;
        (pulses, sincePulse) = (pulses + 1, 0);
        detectorNode.EnableDetector();
        if (item.PulseSound is not { } sound)
            return;
        SoundHandler.Play3DSound(Owner.Position, sound, 0.4f);
        PSEffectManager.PSEffectWithPositionOnly($"Pulse_{kind}", Owner.Position, Quaternion.Identity);
    }
}
