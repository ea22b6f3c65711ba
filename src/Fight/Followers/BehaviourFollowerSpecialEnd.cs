using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Keeps a follower turned to its target while a special ends.</summary>
public sealed class BehaviourFollowerSpecialEnd : StateHook<Hooks.FollowerSpecialEnd>
{
    /// <inheritdoc/>
    public override void Tick(Animator animator) => animator.Get<FollowerHandler>()?.FaceTarget();
}
