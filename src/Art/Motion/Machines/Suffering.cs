using static GreyBastion.Art.Ways;

namespace GreyBastion.Art;

/// <summary>The states in which others put a unit.</summary>
internal static class Suffering
{
    /// <summary>Death comes in any state; but who lies on the ground already doesn't get up for it.</summary>
    public static readonly Transition Death = To("Dead", "Dead", "!OnStab") with { Except = "Knock_Down" };

    public static AnimationState[] States(Reactions reactions) =>
    [
        new("GetHit", reactions.GetHit) { Transitions = [Then("Idle")], Hooks = ["BehaviourGetHit", "BehaviourResetEnemyGetHit"] },
        new("BigGetHit", reactions.BigGetHit) { Transitions = [Then("Idle")], Hooks = ["BehaviourGetHit", "BehaviourResetEnemyGetHit"] },
        new("Knock_Down", reactions.KnockDown) { Transitions = [Then("Knock_StandUp", "!Dead")], Hooks = ["BehaviourKnockDown"] },
        new("Knock_StandUp", reactions.StandUp) { Transitions = [Then("Idle")] },
        new("Backstab_Dying", Pairs.BackstabVictim) { Transitions = [Then("Backstab_StandUp", "!Dead")], Hooks = ["BehaviourBackStab"] },
        new("CounterAttack_Dying", Pairs.RiposteVictim) { Transitions = [Then("CounterAttack_StandUp", "!Dead")], Hooks = ["BehaviourBackStab"] },
        new("Backstab_StandUp", Pairs.RiseFromFront) { Transitions = [Then("Idle")] },
        new("CounterAttack_StandUp", reactions.Rise("CounterAttack_StandUp", 0.8f)) { Transitions = [Then("Idle")] },
    ];
}
