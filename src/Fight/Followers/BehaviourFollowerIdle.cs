using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Lets a follower think again once its animation is back at rest.</summary>
public sealed class BehaviourFollowerIdle : StateHook<Hooks.FollowerIdle>
{
    /// <inheritdoc/>
    public override void Enter(Animator animator)
    {
        animator.Get<SubFollowerDetector>()?.DisableWeaponDetection();
        animator.Get<FollowerHandler>()?.ResetStatus();
    }
}
