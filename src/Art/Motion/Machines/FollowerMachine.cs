using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The animation state machine of followers, with a rifle or a great sword.</summary>
internal static class FollowerMachine
{
    private const int GreatSword = 3,
        Rifle = 6;

    public static StateMachine Make() =>
        new([
            new(
                "Body",
                [
                    new(States.Idle, ByWeapon(Ready(FightingStyles.Rifle), Ready(FightingStyles.GreatSword)))
                    {
                        Transitions =
                        [
                            To(States.Attack, Parameters.Attack),
                            To(States.Shooting, Parameters.Shooting),
                            To(States.Run, Parameters.Run) with
                            {
                                Fade = 0.2f,
                            },
                        ],
                        Hooks = [new Hooks.FollowerIdle()],
                    },
                    new(States.Run, ByWeapon(Movement(Rifle), Movement(GreatSword)))
                    {
                        Transitions =
                        [
                            To(States.Attack, Parameters.Attack),
                            To(States.Shooting, Parameters.Shooting),
                            To(States.Idle, !Parameters.Run) with
                            {
                                Fade = 0.2f,
                            },
                        ],
                    },
                    new(States.Attack, Combo()) { Transitions = [From(0.3f, States.Idle, !Parameters.Attack), Then(States.Attack, Parameters.Attack)] },
                    new(States.Shooting, Burst()) { Transitions = [From(0.1f, States.Idle, !Parameters.Shooting)] },
                    new(States.Special, new BlendTree(Parameters.SpecialId, (101, Throw()), (110, Throw()), (111, Help())) { IsChoice = true })
                    {
                        Transitions = [Then(States.SpecialEnd)],
                    },
                    new(States.SpecialEnd, ByWeapon(Ready(FightingStyles.Rifle), Ready(FightingStyles.GreatSword)))
                    {
                        Transitions = [From(0.05f, States.Idle)],
                        Hooks = [new Hooks.FollowerSpecialEnd()],
                    },
                    new(States.Reaction, Pushed()) { Transitions = [Then(States.Idle)] },
                    new(States.Dead, ReactionClips.Warrior.Dead) { Transitions = [Then(States.Idle, !Parameters.Dead)] },
                ]
            )
            {
                Ease = ReactionBlendTime,
            },
        ]);

    private static BlendTree ByWeapon(Motion gun, Motion blade) => new(Parameters.AttackType, gun, blade) { IsChoice = true };

    private static Clip Ready(FightingStyle style) => IdleClips.Breathe($"Idle_{(int)style.Kind}", style.Guard, style.Right, style.Left);

    /// <summary>Runs straight ahead, or strafes around an enemy between bursts.</summary>
    private static BlendTree Movement(int type) =>
        new(Parameters.WaitingRunType, Locomotion.Forward(type), Locomotion.Sideways(type, 90), Locomotion.Sideways(type, -90), Locomotion.Sideways(type, 180))
        {
            IsChoice = true,
        };

    private static Clip Combo() =>
        AttackClips.Chain(
            "Follower_Attack",
            FightingStyles.GreatSword,
            3,
            [FightingStyles.GreatSword.Combo[0], FightingStyles.GreatSword.Combo[1], FightingStyles.GreatSword.Combo[2]]
        );

    private static Clip Burst() => GunClips.Volley("Follower_Shooting", 1.2f, 3);

    private static Clip Throw() => ActionClips.Throw("Follower_Throw", 1.1f);

    private static Clip Help() =>
        EmoteClips.Bless("Follower_Help", [new(0.4f, AnimationEvent.CreatePath_PrefabEffect), new(0.5f, AnimationEvent.DoFollowerSpecialAction)]);

    private static DirectionalBlend Pushed() => new(Parameters.DirectionX, Parameters.DirectionZ, null, [.. ReactionClips.Warrior.Shoves("Follower_Reaction")]);
}
