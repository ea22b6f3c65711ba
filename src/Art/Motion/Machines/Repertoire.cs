using static GreyBastion.Art.Ways;

namespace GreyBastion.Art;

/// <summary>
/// What an enemy can do that has a mind but no player behind it. Minds pull triggers and watch the names of states;
/// what isn't given, that enemy can't do.
/// </summary>
internal sealed record Repertoire
{
    public required Motion Idle { get; init; }

    public required Motion Run { get; init; }

    public required Motion Attack { get; init; }

    public required Reactions Reactions { get; init; }

    public Motion? Dead { get; init; }

    public Motion? Shooting { get; init; }

    public Motion? Jump { get; init; }

    public Motion? Around { get; init; }

    public Motion? Action { get; init; }

    public Motion? Rage { get; init; }

    public Motion? Change { get; init; }

    public Motion? Appear { get; init; }

    /// <summary>The state that the trigger "Action" leads to; minds of different kinds look for different names.</summary>
    public string ActionState { get; init; } = "OtherAction";

    /// <summary>Its state machine. Each move ends in "Idle"; a move that is wanted begins out of any state.</summary>
    public StateMachine ToMachine()
    {
        (string State, string Trigger, Motion? Motion)[] moves =
        [
            ("Transformer", "Transformer", Change), ("Anger", "Anger", Rage), ("Attack", "Attack", Attack), ("Shooting", "Shooting", Shooting),
            ("JumpAttack", "JumpAttack", Jump), (ActionState, "Action", Action),
        ];
        moves = [.. moves.Where(static move => move.Motion != null)];
        return new(
        [
            new("Body",
            [
                new("Idle", Idle) { Transitions = [.. Around == null ? [] : new[] { To("MoveAround", "MoveAround") }, To("Run", "Run") with { Fade = 0.25f }, To("Run", "Walk") with { Fade = 0.25f }, .. Action == null ? [] : new[] { To(ActionState, "OtherAction") }], Hooks = ["BehaviourResetEnemy"] },
                new("Run", Run) { SpeedParameter = "RunMultiplier", Transitions = [.. Around == null ? [] : new[] { To("MoveAround", "MoveAround") }, To("Idle", "!Run", "!Walk") with { Fade = 0.25f }] },
                .. Around == null ? [] : new AnimationState[] { new("MoveAround", Around) { Transitions = [To("Idle", "!MoveAround") with { Fade = 0.25f }] } },
                .. moves.Select(static move => new AnimationState(move.State, move.Motion) { SpeedParameter = "AttackSpeed", Speed = 1 / AttackSpeed, Transitions = [Then("Idle")], Hooks = ["BehaviourSuperIvoLookAt"] }),
                .. Appear == null ? [] : new AnimationState[] { new("Appear", Appear) { Transitions = [Then("Idle")], Hooks = ["EnemyAfterAppearBehavior"] }, new("Skill", Rage ?? Appear) { Transitions = [Then("Idle")] } },
                .. Suffering.States(Reactions),
                new("Dead", Dead ?? Reactions.Dead) { Transitions = [Then("Idle", "!Dead")] },
            ])
            {
                Ease = Startle,
                FromAny = [Suffering.Death, .. moves.Select(static move => To(move.State, move.Trigger, "!Dead"))],
            },
            new("Upper body", new AnimationState("Empty")) { Mask = JointMask.Of(Humanoid.Standard, (Humanoid.Spine, 1)) },
        ],
        triggers: [.. moves.Select(static move => move.Trigger)],
        further:
        [
            "Run", "Walk", "MoveAround", "OtherAction", "RunSpeed", "AttackType", "RandomValue", "StageType", "ZombieType", "WeaponType", "RunType", "RunMultiplier", "AttackSpeed", "GetHit", "OnStab", "Dead", "PreDead",
            "GetHitType", "RandomGetHit", "Axis_HitHorizontal", "Axis_HitVertical", "BackstabType", "CounterAttackType", "CounterAttack", "Energy", "EnergyCount", "Working",
        ])
        {
            Defaults = { ["AttackSpeed"] = AttackSpeed, ["RunMultiplier"] = 1 },
        };
    }
}
