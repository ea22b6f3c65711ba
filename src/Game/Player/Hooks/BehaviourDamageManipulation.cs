namespace GreyBastion.Game;

/// <summary>How strong the blow of this state is. Only the body's own motion shows.</summary>
public sealed class BehaviourDamageManipulation : FighterHook
{
    /// <summary>Multiplies its damage.</summary>
    public float damagePower { get; set; } = 1;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        Hide(animator, 1, 2);
        unit.SetDamagePower(damagePower);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => Hide(animator);
}
