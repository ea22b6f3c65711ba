using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A blade trap that moves all the time.</summary>
public sealed class TrapSpikedItemController : TrapBase
{
    /// <summary>How fast it moves.</summary>
    public float speed { get; init; } = 1;

    /// <summary>A saw that runs up and down in the floor.</summary>
    public static SceneObject Make(AttackTargetType target)
    {
        var blade = AnimatedPropFactory.Make(Hazards.Saw);
        var trap = new TrapSpikedItemController
        {
            trapType = GameTrapType.SpikedItem,
            targetType = target,
            trapAnimation = blade.Get<AnimatorHandler>(),
        };
        trap.trapNode = new() { trap = trap };
        blade
            .Get<Animator>()!
            .Joint(0)
            .Add(new SceneObject("Touch") { Components = [new SphereCollider { Radius = 0.45f, IsTrigger = true }, trap.trapNode] });
        return new("Saw") { Components = [new MeshRenderer { Mesh = Hazards.Slot.Plain }, trap], Children = [blade] };
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (trapAnimation is not { } parts)
            return;
        parts.SetSpeed(speed);
        parts.Play("Opened");
    }
}
