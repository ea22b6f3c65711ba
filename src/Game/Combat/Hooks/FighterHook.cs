namespace GreyBastion.Game;

/// <summary>Runs along with a state of a fighter. Without a fighter on the object it does nothing.</summary>
public abstract class FighterHook : StateHook
{
    private DetectorHandler? fighter;

    /// <inheritdoc/>
    public sealed override void Enter(Animator animator)
    {
        if ((fighter ??= animator.Get<DetectorHandler>()) is { } unit)
            Enter(unit, animator);
    }

    /// <inheritdoc/>
    public sealed override void Tick(Animator animator)
    {
        if (fighter is { } unit)
            Tick(unit, animator);
    }

    /// <inheritdoc/>
    public sealed override void Leave(Animator animator)
    {
        if (fighter is { } unit)
            Leave(unit, animator);
    }

    /// <summary>The state begins.</summary>
    protected virtual void Enter(DetectorHandler unit, Animator animator) { }

    /// <summary>The state goes on.</summary>
    protected virtual void Tick(DetectorHandler unit, Animator animator) { }

    /// <summary>The state is over.</summary>
    protected virtual void Leave(DetectorHandler unit, Animator animator) { }

    /// <summary>The player's hand, if it is his fighter.</summary>
    protected static CharacterJoystickHandler? Hand(DetectorHandler unit) => unit.IsPlayer ? unit.characterJoystickHandler : null;

    /// <summary>The enemy that the player is dealing with.</summary>
    protected static DetectorHandler? Target => EnemyTargetHandler.instance?.target;

    /// <summary>Turns somebody to another, if there is one.</summary>
    protected static void Face(DetectorHandler unit, SceneObject? other)
    {
        if (other != null)
            unit.Owner.LookAt(other.Position);
    }

    /// <summary>Turns him to whom he fights, for a blow that has to meet.</summary>
    protected static void FaceOpponent(DetectorHandler unit) => Face(unit, unit.IsPlayer && Target is { } target ? target.Owner : unit.Mind?.Target);

    /// <summary>A glint on the weapon says that he would turn a blow back now.</summary>
    protected static void ShowCounterReady(DetectorHandler unit)
    {
        unit.counterReadyParticle?.Destroy();
        unit.counterReadyParticle = PSEffectManager.CreatePSEffect("CounterAttack_Start", unit.Owner.Position);
        if (unit.counterReadyParticle is not { } glint)
            return;
        if (unit.bodyNode?.weaponNodeRight is { } hand)
        {
            glint.SetParent(hand);
            glint.LocalPosition = Vector3.Zero;
        }
        glint.IsActive = true;
    }

    /// <summary>From here on his clips lead him as far as they were made to.</summary>
    protected static void EndStep(DetectorHandler unit)
    {
        if (unit.walker is { } walker)
            walker.Stride = 1;
    }

    /// <summary>Lets a layer show more or less, softly.</summary>
    protected static void Ease(Animator animator, int layer, float weight) =>
        animator.SetLayerWeight(layer, animator.GetLayerWeight(layer) + (weight - animator.GetLayerWeight(layer)) * 0.15f);

    /// <summary>Hides the layers from one to another, so that only the body's own motion shows.</summary>
    protected static void Hide(Animator animator, int from = 1, int to = 6)
    {
        for (var layer = from; layer <= to; layer++)
            animator.SetLayerWeight(layer, 0);
    }
}
