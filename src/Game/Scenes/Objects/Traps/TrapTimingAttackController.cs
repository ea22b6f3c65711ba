using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A grating that breathes out fire, steam or poison, and holds its breath for a while.</summary>
public sealed class TrapTimingAttackController : TrapBase
{
    private const float Pulse = 0.5f, Gap = 0.1f;

    private double _time;
    private bool _isActive;
    private Action<float>? pulse;

    /// <summary>What is seen of its breath.</summary>
    public required SceneObject psEffect { get; init; }

    /// <summary>Whether it never holds its breath.</summary>
    public bool isForeverOpen { get; init; }

    /// <summary>Whether it is heard.</summary>
    public bool playSound { get; init; } = true;

    /// <summary>What is heard of it.</summary>
    public string soundName { get; init; } = "IvoSound/Flame_4S";

    /// <summary>Seconds between two breaths.</summary>
    public float _activeTime { get; init; } = 4;

    /// <summary>Seconds of a breath.</summary>
    public float _attackTime { get; init; } = 3.55f;

    /// <summary>A grating in the floor.</summary>
    public static SceneObject Make(Breath breath, AttackTargetType target)
    {
        var seen = new SceneObject("Breath") { IsActive = false, Components = [new ParticleEffect { Data = BattleEffects.Of($"Trap_{breath}")! }] };
        var trap = new TrapTimingAttackController { trapType = Enum.Parse<GameTrapType>($"{breath}"), targetType = target, psEffect = seen };
        trap.trapNode = new() { trap = trap };
        return new("Grating")
        {
            Components = [new MeshRenderer { Mesh = Hazards.Grate(breath).Plain }, trap],
            Children = [seen, new("Touch") { Components = [new BoxCollider { Centre = new(0, 1, 0), Size = new(1.2f, 2, 1.2f), IsTrigger = true }, trap.trapNode] }],
        };
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        if (isForeverOpen)
            Breathe();
        else
        {
            Hold();
            _time = Clock.Now + _activeTime + Chance.Shared.Range(1f, 6f);
        }
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (isForeverOpen || Clock.Now <= _time)
            return;
        if (_isActive)
            Hold();
        else
            Breathe();
        _time = Clock.Now + (_isActive ? _attackTime : _activeTime);
    }

    // Whoever stands in it is touched anew twice a second.
    private void Breathe()
    {
        _isActive = true;
        psEffect.IsActive = true;
        Tween.Cancel(psEffect);
        Tween.Value(psEffect, 0, 1, Pulse, pulse ??= part => trapNode?.IsOn = part > Gap).Repeat();
        if (playSound)
            SoundHandler.Play3DSound(psEffect, soundName, 1);
        trapAnimation?.Play("Open");
    }

    private void Hold()
    {
        _isActive = false;
        Tween.Cancel(psEffect);
        psEffect.IsActive = false;
        trapNode?.IsOn = false;
        trapAnimation?.Play("Close");
    }
}
