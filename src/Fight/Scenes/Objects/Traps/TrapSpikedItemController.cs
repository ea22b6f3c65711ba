using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A trap that moves all the time and hurts whatever its moving part touches.</summary>
public sealed class TrapSpikedItemController : TrapBase
{
    /// <summary>How fast it moves.</summary>
    public float speed { get; init; } = 1;

    /// <summary>A saw that runs up and down in the floor.</summary>
    public static SceneObject MakeSaw(AttackTargetType target) =>
        Make("Saw", GameTrapType.SpikedItem, target, Hazards.Saw, Hazards.Slot, new SphereCollider { Radius = 0.45f, IsTrigger = true });

    /// <summary>A blade that swings from the ceiling and knocks fighters down.</summary>
    public static SceneObject MakeBlade(AttackTargetType target) =>
        Make(
            "SwingingBlade",
            GameTrapType.BigSwingTrap,
            target,
            HangingHazards.Blade,
            HangingHazards.BladeMount,
            new BoxCollider
            {
                Centre = new(0, -HangingHazards.BladeArm, 0),
                Size = new(0.2f, 0.8f, 1.7f),
                IsTrigger = true,
            }
        );

    /// <summary>A stone that trembles, drops and is wound up again.</summary>
    public static SceneObject MakeStone(AttackTargetType target) =>
        Make(
            "FallingStone",
            GameTrapType.Stone,
            target,
            HangingHazards.Stone,
            HangingHazards.StoneMark,
            new BoxCollider
            {
                Centre = new(0, 0.5f, 0),
                Size = new(HangingHazards.StoneSide, 1, HangingHazards.StoneSide),
                IsTrigger = true,
            }
        );

    /// <summary>Clip event: the blade passes.</summary>
    [On(AnimationEvent.Whoosh)]
    public void Whoosh() => SoundHandler.Play3DSound(Owner, "IvoSound/Whoosh_1", 0.6f);

    /// <summary>Clip event: the stone is about to fall.</summary>
    [On(AnimationEvent.Creak)]
    public void Creak() => SoundHandler.Play3DSound(Owner, "Far/Creak_1", 0.8f);

    /// <summary>Clip event: the stone lands.</summary>
    [On(AnimationEvent.Impact)]
    public void Impact()
    {
        SoundHandler.Play3DSound(Owner, "Step/Stomp_1", 1);
        PSEffectManager.PSEffect("Jump_Smoke", Owner.Position, size: 2.5f);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        // A blade or stone that hangs before the player turns see-through.
        trapAnimation?.Joint(0).Layer = Layers.IgnoreRaycast;
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (trapAnimation is not { } parts)
            return;
        parts.Speed = speed;
        parts.Play(States.Opened);
    }

    private static SceneObject Make(
        string name,
        GameTrapType type,
        AttackTargetType target,
        AnimatedProp moving,
        Model still,
        Collider touch
    )
    {
        var trap = new TrapSpikedItemController { trapType = type, targetType = target };
        var made = AnimatedPropFactory.Make(moving, new MeshRenderer { Mesh = still.Plain }, trap);
        (made.Name, trap.trapAnimation, trap.trapNode) = (name, made.Get<Animator>(), new() { trap = trap });
        made.Get<Animator>()!.Joint(0).Add(new SceneObject("Touch") { Components = [touch, trap.trapNode] });
        return made;
    }
}
