namespace GreyBastion.Fight;

/// <summary>A state hook for combat units. It does nothing on other objects.</summary>
public abstract class FighterHook<T> : StateHook<T>
    where T : Hook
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

    /// <summary>Runs every tick of the state.</summary>
    protected virtual void Tick(DetectorHandler unit, Animator animator) { }

    /// <summary>The state is over.</summary>
    protected virtual void Leave(DetectorHandler unit, Animator animator) { }

    /// <summary>The input handler, if the unit is the local player.</summary>
    protected static CharacterJoystickHandler? PlayerInput(DetectorHandler unit) => unit.IsPlayer ? unit.characterJoystickHandler : null;

    /// <summary>The player's current target.</summary>
    protected static DetectorHandler? Target => EnemyTargetHandler.instance?.target;

    /// <summary>Turns a unit to face an object, if there is one.</summary>
    protected static void Face(DetectorHandler unit, SceneObject? other)
    {
        if (other != null)
            unit.Owner.LookAt(other.Position);
    }

    /// <summary>Turns a unit to face its target.</summary>
    protected static void FaceOpponent(DetectorHandler unit) =>
        Face(unit, unit.IsPlayer && Target is { } target ? target.Owner : unit.Controller?.Target);

    /// <summary>Shows the glint on the weapon that signals the counter stance.</summary>
    protected static void ShowCounterReady(DetectorHandler unit)
    {
        unit.Finishers.counterReadyParticle?.Destroy();
        unit.Finishers.counterReadyParticle = PSEffectManager.CreatePSEffect("CounterAttack_Start", unit.Owner.Position);
        if (unit.Finishers.counterReadyParticle is not { } glint)
            return;
        if (unit.bodyNode?.weaponNodeRight is { } hand)
        {
            glint.SetParent(hand);
            glint.LocalPosition = Vector3.Zero;
        }
        glint.IsActive = true;
    }

    /// <summary>Ends the step that carries an attack to its enemy.</summary>
    protected static void EndStep(DetectorHandler unit)
    {
        if (unit.motor is { } walker)
            (walker.RootMotionScale, walker.Drift) = (1, Vector3.Zero);
    }

    /// <summary>Moves a layer's weight smoothly towards a value.</summary>
    protected static void BlendLayer(Animator animator, int layer, float weight) =>
        animator.SetLayerWeight(layer, animator.GetLayerWeight(layer) + (weight - animator.GetLayerWeight(layer)) * 0.15f);

    /// <summary>Sets the weights of a range of layers to zero.</summary>
    protected static void HideLayers(Animator animator, int from = 1, int to = 6)
    {
        for (var layer = from; layer <= to; layer++)
            animator.SetLayerWeight(layer, 0);
    }
}
