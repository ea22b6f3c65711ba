namespace GreyBastion.Game;

/// <summary>Moves an animator layer's weight towards a target once, when the state is entered.</summary>
public sealed class SuperSetLayerWeight : StateHook
{
    /// <summary>The layer index.</summary>
    public int layerNumber;

    /// <summary>The target weight.</summary>
    public float targetWeight;

    /// <summary>The interpolation factor, from 0 to 1.</summary>
    public float _lerpSpeed = 1;

    /// <inheritdoc/>
    public override void Enter(Animator animator)
    {
        var weight = animator.GetLayerWeight(layerNumber);
        animator.SetLayerWeight(layerNumber, weight + (targetWeight - weight) * Math.Clamp(_lerpSpeed, 0, 1));
    }
}
