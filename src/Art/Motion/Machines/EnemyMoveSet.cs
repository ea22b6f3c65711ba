/*
 * Turns the motions of an AI enemy into a state machine. ToMachine lists the triggered moves in
 * one table, drops those without a motion and derives states, transitions and triggers from what
 * is left, so the three cannot disagree. Idle, run, strafing, entrance, hit reactions and death
 * are written out separately because they have their own conditions. The moves return to Idle when
 * they end.
 */
using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The set of animations of an AI enemy. Its controller sets triggers and watches state names; a move that is left out is not available.</summary>
internal sealed record EnemyMoveSet
{
    public required Motion Idle { get; init; }

    public required Motion Run { get; init; }

    public required Motion Attack { get; init; }

    /// <summary>
    /// Supplies the hit reaction states, and the death motion when Dead is left out.
    /// </summary>
    public required ReactionClips Reactions { get; init; }

    public Motion? Dead { get; init; }

    /// <summary>Replaces the flinches of <see cref="Reactions"/>.</summary>
    public Motion? GetHit { get; init; }

    public Motion? Shooting { get; init; }

    public Motion? Jump { get; init; }

    /// <summary>
    /// Played in the state MoveAround. When it is null, that state and the transitions to it from
    /// Idle and Run are left out together.
    /// </summary>
    public Motion? Strafe { get; init; }

    /// <summary>
    /// Reached from any state by the trigger Action, and from Idle also by the parameter
    /// OtherAction.
    /// </summary>
    public Motion? Action { get; init; }

    /// <summary>
    /// Played in the state Anger, and also in the state Skill if there is an entrance.
    /// </summary>
    public Motion? Rage { get; init; }

    public Motion? PhaseChange { get; init; }

    /// <summary>
    /// Adds two states, Appear and Skill. Skill plays Rage, or this motion when there is no Rage;
    /// without an entrance neither state exists, even if Rage is set.
    /// </summary>
    public Motion? Appear { get; init; }

    /// <summary>The state that the trigger "Action" leads to. Different AI controllers expect different names.</summary>
    public StateKey ActionState { get; init; } = States.OtherAction;

    /// <summary>Builds the state machine. Each move can start from any state and ends in "Idle".</summary>
    public StateMachine ToMachine()
    {
        (StateKey State, ParameterKey Trigger, Motion? Motion)[] moves =
        [
            (States.Transformer, Parameters.Transformer, PhaseChange),
            (States.Anger, Parameters.Anger, Rage),
            (States.Attack, Parameters.Attack, Attack),
            (States.Shooting, Parameters.Shooting, Shooting),
            (States.JumpAttack, Parameters.JumpAttack, Jump),
            (ActionState, Parameters.Action, Action),
        ];
        // Has to run before the table is used below. A row without a motion would otherwise yield
        // an empty state that its trigger could still enter.
        moves = [.. moves.Where(static move => move.Motion != null)];
        // The body layer does the work. The upper body layer has a single empty state and a mask
        // from the spine, so it plays no clip of its own.
        return new(
            [
                new(
                    "Body",
                    [
                        new(States.Idle, Idle)
                        {
                            // The checks for null keep out transitions to states that are not
                            // built. Run has the opposite condition for the way back, with the
                            // same fade of 0.25.
                            Transitions =
                            [
                                .. Strafe == null ? [] : new[] { To(States.MoveAround, Parameters.MoveAround) },
                                To(States.Run, Parameters.Run) with
                                {
                                    Fade = 0.25f,
                                },
                                .. Action == null ? [] : new[] { To(ActionState, Parameters.OtherAction) },
                            ],
                            Hooks = [new Hooks.ResetEnemy()],
                        },
                        new(States.Run, Run)
                        {
                            SpeedParameter = Parameters.RunMultiplier,
                            Transitions =
                            [
                                .. Strafe == null ? [] : new[] { To(States.MoveAround, Parameters.MoveAround) },
                                To(States.Idle, !Parameters.Run) with
                                {
                                    Fade = 0.25f,
                                },
                            ],
                        },
                        .. Strafe == null
                            ? []
                            : new AnimationState[]
                            {
                                new(States.MoveAround, Strafe) { Transitions = [To(States.Idle, !Parameters.MoveAround) with { Fade = 0.25f }] },
                            },
                        .. moves.Select(static move => new AnimationState(move.State, move.Motion)
                        {
                            SpeedParameter = Parameters.AttackSpeed,
                            Speed = 1 / AttackSpeed,
                            Transitions = [Then(States.Idle)],
                            Hooks = [new Hooks.TrackTarget()],
                        }),
                        .. Appear == null
                            ? []
                            : new AnimationState[]
                            {
                                new(States.Appear, Appear) { Transitions = [Then(States.Idle)], Hooks = [new Hooks.AfterAppear()] },
                                new(States.Skill, Rage ?? Appear) { Transitions = [Then(States.Idle)] },
                            },
                        .. HitReactionStates.Make(Reactions, GetHit),
                        new(States.Dead, Dead ?? Reactions.Dead) { Transitions = [Then(States.Idle, !Parameters.Dead)] },
                    ]
                )
                {
                    // Each move also requires that Dead is not set, so a trigger that arrives late
                    // cannot make a dead enemy act. The state Dead goes back to Idle only once the
                    // parameter is cleared.
                    Ease = ReactionBlendTime,
                    FromAny = [HitReactionStates.Death, .. moves.Select(static move => To(move.State, move.Trigger, !Parameters.Dead))],
                },
                new("Upper body", new AnimationState(States.Empty)) { Mask = JointMask.Of(Humanoid.Standard, (Humanoid.Spine, 1)) },
            ],
            triggers: [.. moves.Select(static move => move.Trigger)],
            extraParameters: [Parameters.GetHit, Parameters.RunSpeed, Parameters.WeaponType]
        )
        {
            // The moves have a speed of 1 / AttackSpeed and are scaled by this parameter, so the
            // default cancels out: a constant of 1.25 would give 0.8 × 1.25 = 1. Other values play
            // the moves faster or slower in proportion.
            Defaults = { [Parameters.AttackSpeed] = AttackSpeed, [Parameters.RunMultiplier] = 1 },
        };
    }
}
