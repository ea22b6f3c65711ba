namespace GreyBastion.Game;

/// <summary>Enables a zombie's upper body layer during the state.</summary>
public sealed class BehaviourZombieSetAnimationLayer : FighterHook
{
    public int layerType { get; set; }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (layerType == 0)
            animator.SetLayerWeight(1, 1);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => animator.SetLayerWeight(1, 0);
}
