using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Plays an explosion when the wreck of a mission object appears, and lets it smoulder.</summary>
internal sealed class WreckEffect : Behaviour
{
    /// <inheritdoc/>
    protected override void OnCreate() =>
        Owner.Add(new SceneObject("Smoulder") { Components = [new ParticleEffect { Data = BattleEffects.Of("Wreck_Smoke")! }] });

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        PSEffectManager.PSEffect("Explosion_Weak", Owner.Position + Vector3.UnitY);
        v3rdPersonCamera.instance?.ShakeCamera(0.2f);
    }
}
