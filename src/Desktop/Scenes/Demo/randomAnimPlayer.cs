/*
 * Sets the random value to 0 or 0.36 and marks the animator dead before playing the dead state, so
 * both parameters are in place when it begins.
 */
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Plays one of two death clips.</summary>
internal sealed class randomAnimPlayer : Behaviour
{
    private const float SecondClip = 0.36f;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        var animator = Get<Animator>()!;
        animator.Set(Parameters.RandomValue, SeededRandom.Shared.Range(0, 2) * SecondClip);
        animator.Set(Parameters.Dead, true);
        animator.Play(States.Dead);
    }
}
