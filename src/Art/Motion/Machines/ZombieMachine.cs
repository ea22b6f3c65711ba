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
                        new(States.Idle, ByZombieType(static style => style.Idle()))
                        {
                            Transitions =
                            [
                                To(States.Hide, Parameters.Hide),
                                To(States.OtherAction, Parameters.OtherAction),
                                To(States.MoveAround, Parameters.MoveAround),
                                To(States.Run, Parameters.Run) with
                                {
                                    Fade = 0.25f,
                                },
                            ],
                            Hooks = [new Hooks.ResetEnemy()],
                        },
                        new(
                            States.Run,
                            ByZombieType(static style => new BlendTree(Parameters.RunSpeed, (-1, style.Turn()), (0, style.Shamble()), (1, style.Chase())))
                        )
                        {
                            SpeedParameter = Parameters.RunMultiplier,
                            Transitions =
                            [
                                To(States.OtherAction, Parameters.OtherAction),
                                To(States.MoveAround, Parameters.MoveAround),
                                To(States.Idle, !Parameters.Run) with
                                {
                                    Fade = 0.25f,
                                },
                            ],
                        },
                        new(
                            States.MoveAround,
                            ByZombieType(static style => new BlendTree(
                                Parameters.RandomValue,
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
                            Transitions = [To(States.Idle, !Parameters.MoveAround) with { Fade = 0.25f }],
                        },
                        new(States.OtherAction, ZombieClips.Scream) { Transitions = [Then(States.Idle, !Parameters.OtherAction)] },
                        new(States.Hide, ZombieClips.Hide) { Transitions = [To(States.HideToStand, !Parameters.Hide)] },
                        new(States.HideToStand, ZombieClips.Wake) { Transitions = [Then(States.Idle)] },
                        new(States.Attack, ZombieClips.Attack)
                        {
                            SpeedParameter = Parameters.AttackSpeed,
                            Speed = 1 / AttackSpeed,
                            Transitions = [Then(States.Idle)],
                        },
                        new(States.Shooting, ZombieClips.Throw) { Transitions = [Then(States.Idle)] },
                        new(States.Zombie_BiteAttack, ZombieClips.Bite) { Transitions = [Then(States.Idle)] },
                        new(States.Zombie_BiteAttack_QTE, BiteClips.Grip)
                        {
                            Transitions = [To(States.Zombie_Pushout, Parameters.QTE), From(2.5f / BiteClips.Grip.Length, States.Zombie_Biting)],
                        },
                        new(States.Zombie_Biting, BiteClips.Biting) { Transitions = [Then(States.Idle)] },
                        new(States.Zombie_Pushout, BiteClips.PushedOff) { Transitions = [Then(States.Idle)] },
                        .. HitReactionStates.Make(ZombieClips.Reactions),
                        new(States.ClimbFromWater, ZombieClips.ClimbFromWater) { Transitions = [Then(States.Idle)] },
                        new(States.Dead, ZombieClips.Die) { Transitions = [Then(States.Idle, !Parameters.Dead)] },
                    ]
                )
                {
                    Ease = ReactionBlendTime,
                    FromAny =
                    [
                        HitReactionStates.Death,
                        To(States.Attack, Parameters.Attack, !Parameters.Dead) with
                        {
                            Restarts = true,
                        },
                        To(States.Shooting, Parameters.Shooting, !Parameters.Dead) with
                        {
                            Restarts = true,
                        },
                    ],
                },
                new("Upper body", new AnimationState(States.Empty)) { Mask = JointMask.Of(Humanoid.Standard, (Humanoid.Spine, 1)) },
            ],
            triggers: [Parameters.Attack, Parameters.Shooting],
            extraParameters: [Parameters.GetHit, Parameters.WeaponType]
        )
        {
            Defaults = { [Parameters.AttackSpeed] = AttackSpeed },
        };

    private static BlendTree ByZombieType(Func<ZombieStyle, Motion> make) => new(Parameters.ZombieType, [.. ZombieStyle.All.Select(make)]) { IsChoice = true };
}
