using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The states in which a unit reacts to being hit.</summary>
internal static class HitReactionStates
{
    /// <summary>Death interrupts any state, except lying knocked down.</summary>
    public static readonly Transition Death = To("Dead", "Dead", "!OnStab") with { Except = "Knock_Down" };

    public static AnimationState[] States(ReactionClips reactions, Motion? getHit = null) =>
        [
            new("GetHit", getHit ?? reactions.GetHit) { Transitions = [Then("Idle")], Hooks = ["BehaviourGetHit", "BehaviourResetEnemyGetHit"] },
            new("BigGetHit", reactions.BigGetHit) { Transitions = [Then("Idle")], Hooks = ["BehaviourGetHit", "BehaviourResetEnemyGetHit"] },
            new("Knock_Down", reactions.KnockDown) { Transitions = [Then("Knock_StandUp", "!Dead")], Hooks = ["BehaviourKnockDown"] },
            new("Knock_StandUp", reactions.StandUp) { Transitions = [Then("Idle")] },
            new("Backstab_Dying", PairedClips.BackstabVictim) { Transitions = [Then("Backstab_StandUp", "!Dead")], Hooks = ["BehaviourBackStab"] },
            new("CounterAttack_Dying", PairedClips.RiposteVictim) { Transitions = [Then("CounterAttack_StandUp", "!Dead")], Hooks = ["BehaviourBackStab"] },
            new("Backstab_StandUp", PairedClips.RiseFromFront) { Transitions = [Then("Idle")] },
            new("CounterAttack_StandUp", reactions.Rise("CounterAttack_StandUp", 0.8f)) { Transitions = [Then("Idle")] },
        ];
}
