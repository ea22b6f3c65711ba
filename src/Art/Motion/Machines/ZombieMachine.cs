using static GreyBastion.Art.Ways;

namespace GreyBastion.Art;

/// <summary>Everything that a zombie can do.</summary>
internal static class ZombieMachine
{
    public static StateMachine Make() => new(
        [
            new("Body",
            [
                new("Idle", Sorts(static rot => rot.Idle()))
                {
                    Transitions = [To("Hide", "Hide"), To("OtherAction", "OtherAction"), To("MoveAround", "MoveAround"), To("Run", "Run") with { Fade = 0.25f }],
                    Hooks = ["BehaviourResetEnemy"],
                },
                new("Run", Sorts(static rot => new Blend("RunSpeed", (-1, rot.Shuffle()), (0, rot.Shamble()), (1, rot.Chase())))) { SpeedParameter = "RunMultiplier", Transitions = [To("OtherAction", "OtherAction"), To("MoveAround", "MoveAround"), To("Idle", "!Run") with { Fade = 0.25f }] },
                new("MoveAround", Sorts(static rot => new Blend("RandomValue", rot.Circle(0, 90), rot.Circle(1, -90), rot.Circle(2, 180), rot.Shamble()) { IsChoice = true })) { Transitions = [To("Idle", "!MoveAround") with { Fade = 0.25f }] },
                new("OtherAction", Hunger.Scream) { Transitions = [Then("Idle", "!OtherAction")] },
                new("Hide", Hunger.Hide) { Transitions = [To("HideToStand", "!Hide")] },
                new("HideToStand", Hunger.Wake) { Transitions = [Then("Idle")] },
                new("Attack", Hunger.Attack) { SpeedParameter = "AttackSpeed", Speed = 1 / AttackSpeed, Transitions = [Then("Idle")] },
                new("Shooting", Hunger.Throw) { Transitions = [Then("Idle")] },
                new("Zombie_BiteAttack", Hunger.Bite) { Transitions = [Then("Idle")] },
                new("Zombie_BiteAttack_QTE", Bites.Grip) { Transitions = [To("Zombie_Pushout", "QTE"), From(2.5f / Bites.Grip.Length, "Zombie_Biting")] },
                new("Zombie_Biting", Bites.Biting) { Transitions = [Then("Idle")] },
                new("Zombie_Pushout", Bites.PushedOff) { Transitions = [Then("Idle")] },
                .. Suffering.States(Hunger.Reactions),
                new("ClimbFromWater", Hunger.Surface) { Transitions = [Then("Idle")] },
                new("Dead", Hunger.Die) { Transitions = [Then("Idle", "!Dead")] },
            ])
            {
                Ease = Startle,
                FromAny = [Suffering.Death, To("Attack", "Attack", "!Dead") with { Restarts = true }, To("Shooting", "Shooting", "!Dead") with { Restarts = true }],
            },
            new("Upper body", new AnimationState("Empty")) { Mask = JointMask.Of(Humanoid.Standard, (Humanoid.Spine, 1)) },
        ],
        triggers: ["Attack", "Shooting"],
        further: ["Run", "RunSpeed", "AttackType", "RandomValue", "ZombieType", "QTE", "OnStab", "Dead", "GetHit", "GetHitType", "RandomGetHit", "Axis_HitHorizontal", "Axis_HitVertical", "BackstabType", "CounterAttackType", "WeaponType", "AttackSpeed", "EnergyCount", "Energy", "PreDead", "CounterAttack", "Working"])
    {
        Defaults = { ["AttackSpeed"] = AttackSpeed },
    };

    private static Blend Sorts(Func<Rot, Motion> make) => new("ZombieType", [.. Rot.All.Select(make)]) { IsChoice = true };
}
