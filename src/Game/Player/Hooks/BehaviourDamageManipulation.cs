namespace GreyBastion.Game;

/// <summary>Sets this state's damage multiplier and hides the upper animation layers.</summary>
public sealed class BehaviourDamageManipulation : FighterHook
{
    /// <summary>Multiplies its damage.</summary>
    public float damagePower { get; set; } = 1;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        HideLayers(animator, 1, 2);
        unit.SetDamagePower(damagePower);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => HideLayers(animator);
}
