namespace GreyBastion.Game;

/// <summary>A blow has done with him.</summary>
public sealed class BehaviourResetEnemyGetHit : StateHook
{
    /// <inheritdoc/>
    public override void Leave(Animator animator) => animator.Set("GetHit", false);
}
