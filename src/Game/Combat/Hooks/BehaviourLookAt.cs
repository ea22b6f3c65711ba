namespace GreyBastion.Game;

/// <summary>Keeps a fighter turned to whom he deals with.</summary>
public sealed class BehaviourLookAt : FighterHook
{
    /// <summary>Whether it is the one he strikes down, and not the one he goes for.</summary>
    public bool isSavedLookTarget { get; set; }

    /// <summary>Whether one look is enough.</summary>
    public bool isOneTime { get; set; }

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (!isSavedLookTarget)
            Face(unit, unit.Mind?.Target);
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
