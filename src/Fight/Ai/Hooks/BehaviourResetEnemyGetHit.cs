using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Clears the hit flag when the hit reaction ends.</summary>
public sealed class BehaviourResetEnemyGetHit : StateHook<Hooks.ResetEnemyGetHit>
{
    /// <inheritdoc/>
    public override void Leave(Animator animator) => animator.Set(Parameters.GetHit, false);
}
