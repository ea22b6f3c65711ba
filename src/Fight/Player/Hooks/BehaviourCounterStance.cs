using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The counter stance, which counters hits except at its very start and end. The player's costs energy and strikes back with half the force of
/// the combat skill.
/// </summary>
public sealed class BehaviourCounterStance : FighterHook<Hooks.CounterStance>
{
    private const float From = 0.1f,
        To = 0.9f,
        Cost = 15,
        Share = 0.5f;

    /// <summary>Whether the counter window is open at a fraction of the stance.</summary>
    public static bool IsOpen(float fraction) => fraction is >= From and <= To;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.Action.SetNextAttackFalse();
        if (unit.IsPlayer && !BattleManager.IsLesson && !MapManager.IsAtHome)
            unit.Stats.currentFP -= Cost;
        if (unit.IsPlayer)
            unit.Finishers.CounterShare = Share;
        FaceOpponent(unit);
        ShowCounterReady(unit);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        unit.Action.isCounterAttack = animator.StateTime >= Values.OpensAt && IsOpen(animator.StateTime);
        HideLayers(animator);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.Action.isCounterAttack = false;
        unit.Finishers.counterReadyParticle?.Destroy();
    }
}
