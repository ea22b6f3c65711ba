using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The states in which a unit reacts to being hit.</summary>
internal static class HitReactionStates
{
    /// <summary>Death interrupts any state, except lying knocked down.</summary>
    public static readonly Transition Death = To(States.Dead, Parameters.Dead, !Parameters.OnStab) with { Except = States.Knock_Down };

    public static AnimationState[] Make(ReactionClips reactions, Motion? getHit = null) =>
        [
            new(States.GetHit, getHit ?? reactions.GetHit) { Transitions = [Then(States.Idle)], Hooks = [new Hooks.GetHit(), new Hooks.ResetEnemyGetHit()] },
            new(States.BigGetHit, reactions.BigGetHit) { Transitions = [Then(States.Idle)], Hooks = [new Hooks.GetHit(), new Hooks.ResetEnemyGetHit()] },
            new(States.Knock_Down, reactions.KnockDown) { Transitions = [Then(States.Knock_StandUp, !Parameters.Dead)], Hooks = [new Hooks.KnockDown()] },
            new(States.Knock_StandUp, reactions.StandUp) { Transitions = [Then(States.Idle)] },
            new(States.Backstab_Dying, PairedClips.BackstabVictim)
            {
                Transitions = [Then(States.Backstab_StandUp, !Parameters.Dead)],
                Hooks = [new Hooks.BackStab()],
            },
            new(States.CounterAttack_Dying, PairedClips.RiposteVictim)
            {
                Transitions = [Then(States.CounterAttack_StandUp, !Parameters.Dead)],
                Hooks = [new Hooks.BackStab()],
            },
            new(States.Backstab_StandUp, PairedClips.RiseFromFront) { Transitions = [Then(States.Idle)] },
            new(States.CounterAttack_StandUp, reactions.Rise("CounterAttack_StandUp", 0.8f)) { Transitions = [Then(States.Idle)] },
        ];
}
