using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The set of animations of an AI enemy. Its controller sets triggers and watches state names; a move that is left out is not available.</summary>
internal sealed record EnemyMoveSet
{
    public required Motion Idle { get; init; }

    public required Motion Run { get; init; }

    public required Motion Attack { get; init; }

    public required ReactionClips Reactions { get; init; }

    public Motion? Dead { get; init; }

    /// <summary>Replaces the flinches of <see cref="Reactions"/>.</summary>
    public Motion? GetHit { get; init; }

    public Motion? Shooting { get; init; }

    public Motion? Jump { get; init; }

    public Motion? Strafe { get; init; }

    public Motion? Action { get; init; }

    public Motion? Rage { get; init; }

    public Motion? PhaseChange { get; init; }

    public Motion? Appear { get; init; }

    /// <summary>The state that the trigger "Action" leads to. Different AI controllers expect different names.</summary>
    public string ActionState { get; init; } = "OtherAction";

    /// <summary>Builds the state machine. Each move can start from any state and ends in "Idle".</summary>
    public StateMachine ToMachine()
    {
        (string State, string Trigger, Motion? Motion)[] moves =
        [
            ("Transformer", "Transformer", PhaseChange),
            ("Anger", "Anger", Rage),
            ("Attack", "Attack", Attack),
            ("Shooting", "Shooting", Shooting),
            ("JumpAttack", "JumpAttack", Jump),
            (ActionState, "Action", Action),
        ];
        moves = [.. moves.Where(static move => move.Motion != null)];
        return new(
            [
                new(
                    "Body",
                    [
                        new("Idle", Idle)
                        {
                            Transitions =
                            [
                                .. Strafe == null ? [] : new[] { To("MoveAround", "MoveAround") },
                                To("Run", "Run") with
                                {
                                    Fade = 0.25f,
                                },
                                To("Run", "Walk") with
                                {
                                    Fade = 0.25f,
                                },
                                .. Action == null ? [] : new[] { To(ActionState, "OtherAction") },
                            ],
                            Hooks = ["BehaviourResetEnemy"],
                        },
                        new("Run", Run)
                        {
                            SpeedParameter = "RunMultiplier",
                            Transitions =
                            [
                                .. Strafe == null ? [] : new[] { To("MoveAround", "MoveAround") },
                                To("Idle", "!Run", "!Walk") with
                                {
                                    Fade = 0.25f,
                                },
                            ],
                        },
                        .. Strafe == null
                            ? []
                            : new AnimationState[] { new("MoveAround", Strafe) { Transitions = [To("Idle", "!MoveAround") with { Fade = 0.25f }] } },
                        .. moves.Select(static move => new AnimationState(move.State, move.Motion)
                        {
                            SpeedParameter = "AttackSpeed",
                            Speed = 1 / AttackSpeed,
                            Transitions = [Then("Idle")],
                            Hooks = ["BehaviourSuperIvoLookAt"],
                        }),
                        .. Appear == null
                            ? []
                            : new AnimationState[]
                            {
                                new("Appear", Appear) { Transitions = [Then("Idle")], Hooks = ["EnemyAfterAppearBehavior"] },
                                new("Skill", Rage ?? Appear) { Transitions = [Then("Idle")] },
                            },
                        .. HitReactionStates.States(Reactions, GetHit),
                        new("Dead", Dead ?? Reactions.Dead) { Transitions = [Then("Idle", "!Dead")] },
                    ]
                )
                {
                    Ease = ReactionBlendTime,
                    FromAny = [HitReactionStates.Death, .. moves.Select(static move => To(move.State, move.Trigger, "!Dead"))],
                },
                new("Upper body", new AnimationState("Empty")) { Mask = JointMask.Of(Humanoid.Standard, (Humanoid.Spine, 1)) },
            ],
            triggers: [.. moves.Select(static move => move.Trigger)],
            extraParameters:
            [
                "Run",
                "Walk",
                "MoveAround",
                "OtherAction",
                "RunSpeed",
                "AttackType",
                "RandomValue",
                "StageType",
                "ZombieType",
                "WeaponType",
                "RunType",
                "RunMultiplier",
                "AttackSpeed",
                "GetHit",
                "OnStab",
                "Dead",
                "PreDead",
                "GetHitType",
                "RandomGetHit",
                "Axis_HitHorizontal",
                "Axis_HitVertical",
                "BackstabType",
                "CounterAttackType",
                "CounterAttack",
                "Energy",
                "EnergyCount",
                "Working",
            ]
        )
        {
            Defaults = { ["AttackSpeed"] = AttackSpeed, ["RunMultiplier"] = 1 },
        };
    }
}
