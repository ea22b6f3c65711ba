namespace GreyBastion.Game;

/// <summary>Turns a unit to face its target.</summary>
public sealed class BehaviourLookAt : FighterHook
{
    /// <summary>Whether to face the finisher's victim rather than the AI's target.</summary>
    public bool isSavedLookTarget { get; set; }

    /// <summary>Whether to turn only once.</summary>
    public bool isOneTime { get; set; }

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (!isSavedLookTarget)
            Face(unit, unit.Controller?.Target);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (isSavedLookTarget && !isOneTime && animator.StateTime < 0.5f)
            Face(unit, unit.savedLookatTarget);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        if (isSavedLookTarget)
            unit.savedLookatTarget = null;
    }
}
