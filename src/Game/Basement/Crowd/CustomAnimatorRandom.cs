using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Lets a person wait in another way each time.</summary>
public sealed class CustomAnimatorRandom : StateHook<Hooks.RandomVariant>
{
    /// <inheritdoc/>
    public override void Enter(Animator animator) =>
        animator.Set(Parameters.CustomAnimatorRandomValue, SeededRandom.Shared.Range(0, Values.Count));
}
