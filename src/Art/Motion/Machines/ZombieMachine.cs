using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The animation state machine of common zombies.</summary>
internal static class ZombieMachine
{
    public static StateMachine Make() =>
        new(
            [
                new(
                    "Body",
                    [
                        new("Idle", ByZombieType(static style => style.Idle()))
                        {
                            Transitions =
                            [
                                To("Hide", "Hide"),
                                To("OtherAction", "OtherAction"),
                                To("MoveAround", "MoveAround"),
                                To("Run", "Run") with
                                {
                                    Fade = 0.25f,
                                },
                            ],
                            Hooks = ["BehaviourResetEnemy"],
                        },
                        new("Run", ByZombieType(static style => new BlendTree("RunSpeed", (-1, style.Turn()), (0, style.Shamble()), (1, style.Chase()))))
                        {
                            SpeedParameter = "RunMultiplier",
                            Transitions = [To("OtherAction", "OtherAction"), To("MoveAround", "MoveAround"), To("Idle", "!Run") with { Fade = 0.25f }],
                        },
                        new(
                            "MoveAround",
                            ByZombieType(static style => new BlendTree(
                                "RandomValue",
                                style.Circle(0, 90),
                                style.Circle(1, -90),
                                style.Circle(2, 180),
                                style.Shamble()
                            )
                            {
                                IsChoice = true,
                            })
                        )
                        {
                            Transitions = [To("Idle", "!MoveAround") with { Fade = 0.25f }],
                        },
                        new("OtherAction", ZombieClips.Scream) { Transitions = [Then("Idle", "!OtherAction")] },
                        new("Hide", ZombieClips.Hide) { Transitions = [To("HideToStand", "!Hide")] },
                        new("HideToStand", ZombieClips.Wake) { Transitions = [Then("Idle")] },
                        new("Attack", ZombieClips.Attack)
                        {
                            SpeedParameter = "AttackSpeed",
                            Speed = 1 / AttackSpeed,
                            Transitions = [Then("Idle")],
                        },
                        new("Shooting", ZombieClips.Throw) { Transitions = [Then("Idle")] },
                        new("Zombie_BiteAttack", ZombieClips.Bite) { Transitions = [Then("Idle")] },
                        new("Zombie_BiteAttack_QTE", BiteClips.Grip)
                        {
                            Transitions = [To("Zombie_Pushout", "QTE"), From(2.5f / BiteClips.Grip.Length, "Zombie_Biting")],
                        },
                        new("Zombie_Biting", BiteClips.Biting) { Transitions = [Then("Idle")] },
                        new("Zombie_Pushout", BiteClips.PushedOff) { Transitions = [Then("Idle")] },
                        .. HitReactionStates.States(ZombieClips.Reactions),
                        new("ClimbFromWater", ZombieClips.ClimbFromWater) { Transitions = [Then("Idle")] },
                        new("Dead", ZombieClips.Die) { Transitions = [Then("Idle", "!Dead")] },
                    ]
                )
                {
                    Ease = ReactionBlendTime,
                    FromAny =
                    [
                        HitReactionStates.Death,
                        To("Attack", "Attack", "!Dead") with
                        {
                            Restarts = true,
                        },
                        To("Shooting", "Shooting", "!Dead") with
                        {
                            Restarts = true,
                        },
                    ],
                },
                new("Upper body", new AnimationState("Empty")) { Mask = JointMask.Of(Humanoid.Standard, (Humanoid.Spine, 1)) },
            ],
            triggers: ["Attack", "Shooting"],
            extraParameters:
            [
                "Run",
                "RunSpeed",
                "AttackType",
                "RandomValue",
                "ZombieType",
                "QTE",
                "OnStab",
                "Dead",
                "GetHit",
                "GetHitType",
                "RandomGetHit",
                "Axis_HitHorizontal",
                "Axis_HitVertical",
                "BackstabType",
                "CounterAttackType",
                "WeaponType",
                "AttackSpeed",
                "EnergyCount",
                "Energy",
                "PreDead",
                "CounterAttack",
                "Working",
            ]
        )
        {
            Defaults = { ["AttackSpeed"] = AttackSpeed },
        };

    private static BlendTree ByZombieType(Func<ZombieStyle, Motion> make) => new("ZombieType", [.. ZombieStyle.All.Select(make)]) { IsChoice = true };
}
