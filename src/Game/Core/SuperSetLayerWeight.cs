namespace GreyBastion.Game;

/// <summary>Moves a layer's weight towards a value, once, when its state begins.</summary>
public sealed class SuperSetLayerWeight : StateHook
{
    /// <summary>Which layer.</summary>
    public int layerNumber;

    /// <summary>The weight that is wanted.</summary>
    public float targetWeight;

    /// <summary>How much of the way it goes, from 0 to 1.</summary>
    public float _lerpSpeed = 1;

    /// <inheritdoc/>
    public override void Enter(Animator animator)
    {
        var weight = animator.GetLayerWeight(layerNumber);
        animator.SetLayerWeight(layerNumber, weight + (targetWeight - weight) * Math.Clamp(_lerpSpeed, 0, 1));
    }
}
